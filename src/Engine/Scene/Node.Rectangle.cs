using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// Places the node's rectangle. Y points up, lengths are in design units, and a node's own space has its origin at its pivot.
public sealed partial class Node
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), position, sizeBeyondAnchors, positionOffset, scale = Vector2.One;
    float rotation;
    Matrix3x2 worldMatrix = Matrix3x2.Identity;
    Vector2 size;
    bool isPlacementUpToDate;

    /// <summary>The lower left anchor, as a fraction of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>The upper right anchor, as a fraction of the parent's size.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>
    /// The point that lies at <see cref="Position"/>, and around which the node rotates and scales, as a fraction of its size.
    /// </summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Position of the pivot, relative to the anchors.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    public float X { get => position.X; set => Position = new(value, position.Y); }

    public float Y { get => position.Y; set => Position = new(position.X, value); }

    /// <summary>Offset added to <see cref="Position"/>, so that animations can move the node without changing the position itself.</summary>
    public Vector2 PositionOffset { get => positionOffset; set => Set(ref positionOffset, value); }

    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            InvalidatePlacement();
        }
    }

    /// <summary>The actual size, even if the anchors stretch the node. Setting it keeps the pivot in place.</summary>
    public Vector2 Size
    {
        get
        {
            UpdatePlacement();
            return size;
        }
        set => SizeBeyondAnchors = value - AnchorSpan;
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }

    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The size minus the distance between the anchors: equal to <see cref="Size"/> if both anchors are the same.</summary>
    public Vector2 SizeBeyondAnchors { get => sizeBeyondAnchors; set => Set(ref sizeBeyondAnchors, value); }

    /// <summary>Offset of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => position - sizeBeyondAnchors * pivot;
        set
        {
            var high = OffsetMax;
            SetOffsets(value, high);
        }
    }

    /// <summary>Offset of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => position + sizeBeyondAnchors * (Vector2.One - pivot);
        set
        {
            var low = OffsetMin;
            SetOffsets(low, value);
        }
    }

    /// <summary>Position of the pivot in the parent's own space, without <see cref="PositionOffset"/>.</summary>
    public Vector2 LocalPosition
    {
        get => position + AnchorPoint;
        set => Position = value - AnchorPoint;
    }

    /// <summary>
    /// Position of the pivot in the world, with the origin in the middle of the screen. Only the getter includes <see cref="PositionOffset"/>.
    /// </summary>
    public Vector2 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.PointFromWorld(value);
    }

    /// <summary>Number of the last frame in which the node's position, size or rotation changed.</summary>
    internal long LastMovedFrame { get; private set; }

    /// <summary>The rectangle in the node's own space.</summary>
    public (Vector2 Low, Vector2 High) Bounds
    {
        get
        {
            var low = -Size * pivot;
            return (low, low + size);
        }
    }

    /// <summary><see cref="Bounds"/> for drawing, with y pointing down.</summary>
    public SKRect BoundsYDown
    {
        get
        {
            var (low, high) = Bounds;
            return new(low.X, -high.Y, high.X, -low.Y);
        }
    }

    /// <summary>Transforms the node's own space to the world's.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            UpdatePlacement();
            return worldMatrix;
        }
    }

    public Vector2 PointToWorld(Vector2 point) => Vector2.Transform(point, WorldMatrix);

    public Vector2 PointFromWorld(Vector2 point) => Matrix3x2.Invert(WorldMatrix, out var worldToNode) ? Vector2.Transform(point, worldToNode)
        : Vector2.Zero;

    /// <summary>Converts a point of the program window, in pixels, to the node's own space.</summary>
    public Vector2 PointFromWindow(Vector2 pixelPosition) => PointFromWorld(World.Screen.ToWorld(pixelPosition));

    /// <summary>Converts a point from another node's space to this node's space.</summary>
    public Vector2 PointFromNode(Node other, Vector2 point) => PointFromWorld(other.PointToWorld(point));

    /// <summary>Whether a point of the world lies in the node's rectangle. Always false if the node is scaled to nothing.</summary>
    /// <param name="marginFraction">How far to extend each edge, as a fraction of the node's size.</param>
    /// <param name="marginBelow">How much further to extend the lower edge.</param>
    public bool Contains(Vector2 worldPoint, float marginFraction = 0, float marginBelow = 0)
    {
        if (!Matrix3x2.Invert(WorldMatrix, out var worldToNode)) return false;
        var point = Vector2.Transform(worldPoint, worldToNode);
        var (low, high) = Bounds;
        var more = (high - low) * marginFraction;
        return point.X >= low.X - more.X && point.X <= high.X + more.X && point.Y >= low.Y - more.Y - marginBelow && point.Y <= high.Y + more.Y;
    }

    /// <summary>Returns the corners in the world: lower left, upper left, upper right, lower right.</summary>
    public Vector2[] GetWorldCorners()
    {
        var (low, high) = Bounds;
        return [PointToWorld(low), PointToWorld(new(low.X, high.Y)), PointToWorld(high), PointToWorld(new(high.X, low.Y))];
    }

    /// <summary>Places the node with a fixed size, in units. Anchor and pivot are fractions of the parent's size and of the node's own.</summary>
    public Node Place((float X, float Y) anchor, (float X, float Y) position, (float X, float Y) size, (float X, float Y)? pivot = null)
    {
        anchorMin = anchorMax = new(anchor.X, anchor.Y);
        if (pivot is { } p) this.pivot = new(p.X, p.Y);
        this.position = new(position.X, position.Y);
        sizeBeyondAnchors = new(size.X, size.Y);
        InvalidatePlacement();
        return this;
    }

    /// <summary>Gives the node a fixed size, and places it relative to the middle of its parent.</summary>
    public Node Place(float x, float y, float width, float height) => Place((0.5f, 0.5f), (x, y), (width, height));

    /// <summary>Stretches the node over its parent, less the given margins.</summary>
    public Node Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        SetOffsets(new(left, bottom), new(-right, -top));
        InvalidatePlacement();
        return this;
    }

    /// <summary>Stretches the node over its parent and far beyond its sides, because a window may span several monitors.</summary>
    public Node FillWindow(float topAndBottom = 0) => Fill(-6000, topAndBottom, -6000, topAndBottom);

    /// <summary>Lays out the node's descendants immediately, for code that needs their positions now.</summary>
    public void LayOutNow() => World.LayoutManager.Arrange(this);

    Vector2 AnchorSpan => Parent == null ? Vector2.Zero : (anchorMax - anchorMin) * Parent.Size;

    Vector2 AnchorPoint => Parent == null ? Vector2.Zero : (anchorMin + (anchorMax - anchorMin) * pivot - Parent.pivot) * Parent.Size;

    void SetOffsets(Vector2 lowerLeftOffset, Vector2 upperRightOffset)
    {
        sizeBeyondAnchors = upperRightOffset - lowerLeftOffset;
        position = lowerLeftOffset + sizeBeyondAnchors * pivot;
        InvalidatePlacement();
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        InvalidatePlacement();
    }

    void SetWorldMatrix(Matrix3x2 target)
    {
        if (!Matrix3x2.Invert(Parent!.WorldMatrix, out var worldToParent)) return;
        var local = target * worldToParent;
        LocalPosition = local.Translation - positionOffset;
        var turn = MathF.Atan2(local.M12, local.M11);
        var x = MathF.Sqrt(local.M11 * local.M11 + local.M12 * local.M12);
        Scale = new(x, x == 0 ? 0 : (local.M11 * local.M22 - local.M12 * local.M21) / x);
        Rotation = turn * 180 / MathF.PI;
    }

    // If the placement is already out of date, so is that of all descendants.
    void InvalidatePlacement()
    {
        World.MarkChanged();
        LastMovedFrame = World.FrameNumber;
        if (!isPlacementUpToDate) return;
        isPlacementUpToDate = false;
        foreach (var child in children) child.InvalidatePlacement();
    }

    void UpdatePlacement()
    {
        if (isPlacementUpToDate) return;
        if (Parent == null)
        {
            size = sizeBeyondAnchors;
            worldMatrix = Matrix3x2.Identity;
        }
        else
        {
            Parent.UpdatePlacement();
            size = sizeBeyondAnchors + (anchorMax - anchorMin) * Parent.size;
            var at = position + AnchorPoint + positionOffset;
            var local = Matrix3x2.CreateScale(scale);
            if (rotation != 0) local *= Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
            local.Translation = at;
            worldMatrix = local * Parent.worldMatrix;
        }
        isPlacementUpToDate = true;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// The rectangle: y up, lengths in design units. A node's own space has its origin at its pivot.
public sealed partial class Node
{
    Vector2 anchorLow = new(0.5f), anchorHigh = new(0.5f), pivot = new(0.5f), position, extra, shift, scale = Vector2.One;
    float rotation;
    Matrix3x2 toWorld = Matrix3x2.Identity;
    Vector2 size;
    bool isPlaced;

    /// <summary>The lower left anchor, as a fraction of the parent's size.</summary>
    public Vector2 AnchorLow { get => anchorLow; set => Set(ref anchorLow, value); }

    /// <summary>The upper right anchor, as a fraction of the parent's size.</summary>
    public Vector2 AnchorHigh { get => anchorHigh; set => Set(ref anchorHigh, value); }

    /// <summary>
    /// The point of the node that <see cref="Position"/> places, and around which it rotates and scales, as a fraction of its size.
    /// </summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Where the pivot lies, seen from the anchors.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    public float X { get => position.X; set => Position = new(value, position.Y); }

    public float Y { get => position.Y; set => Position = new(position.X, value); }

    /// <summary>Added to the position by clips, so that code can place the node without knowing of them.</summary>
    public Vector2 Shift { get => shift; set => Set(ref shift, value); }

    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            Invalidate();
        }
    }

    /// <summary>The real size, also of a stretched rectangle. Changing it keeps the pivot point in place.</summary>
    public Vector2 Size
    {
        get
        {
            UpdatePlacement();
            return size;
        }
        set => ExtraSize = value - Span;
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }

    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The size minus the distance between the anchors: equal to <see cref="Size"/> if both anchors are the same.</summary>
    public Vector2 ExtraSize { get => extra; set => Set(ref extra, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetLow
    {
        get => position - extra * pivot;
        set
        {
            var high = OffsetHigh;
            SetOffsets(value, high);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetHigh
    {
        get => position + extra * (Vector2.One - pivot);
        set
        {
            var low = OffsetLow;
            SetOffsets(low, value);
        }
    }

    /// <summary>Where the pivot lies in the parent's own space, without <see cref="Shift"/>.</summary>
    public Vector2 LocalPosition
    {
        get => position + AnchorPoint;
        set => Position = value - AnchorPoint;
    }

    /// <summary>
    /// Where the pivot lies in the world: the origin is the middle of the screen. The getter includes <see cref="Shift"/>, the setter doesn't.
    /// </summary>
    public Vector2 WorldPosition
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.FromWorld(value);
    }

    /// <summary>The last frame in which its place, size or rotation changed.</summary>
    internal long MovedInFrame { get; private set; }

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
    public SKRect PaintBounds
    {
        get
        {
            var (low, high) = Bounds;
            return new(low.X, -high.Y, high.X, -low.Y);
        }
    }

    /// <summary>From the node's own space to the world's.</summary>
    public Matrix3x2 ToWorld
    {
        get
        {
            UpdatePlacement();
            return toWorld;
        }
    }

    public Vector2 PointToWorld(Vector2 point) => Vector2.Transform(point, ToWorld);

    public Vector2 FromWorld(Vector2 point) => Matrix3x2.Invert(ToWorld, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    /// <summary>A point of the window, in pixels, in this node's own space.</summary>
    public Vector2 FromWindow(Vector2 pixels) => FromWorld(World.Screen.ToWorld(pixels));

    /// <summary>A point of another node's space in this one's.</summary>
    public Vector2 FromNode(Node other, Vector2 point) => FromWorld(other.PointToWorld(point));

    /// <summary>Whether a point of the world lies in the rectangle. Always false if the node is scaled to nothing.</summary>
    /// <param name="slack">How far it reaches beyond each edge, as a part of its size.</param>
    /// <param name="below">How much further it reaches below its lower edge.</param>
    public bool Contains(Vector2 worldPoint, float slack = 0, float below = 0)
    {
        if (!Matrix3x2.Invert(ToWorld, out var back)) return false;
        var point = Vector2.Transform(worldPoint, back);
        var (low, high) = Bounds;
        var more = (high - low) * slack;
        return point.X >= low.X - more.X && point.X <= high.X + more.X && point.Y >= low.Y - more.Y - below && point.Y <= high.Y + more.Y;
    }

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public Vector2[] WorldCorners()
    {
        var (low, high) = Bounds;
        return [PointToWorld(low), PointToWorld(new(low.X, high.Y)), PointToWorld(high), PointToWorld(new(high.X, low.Y))];
    }

    /// <summary>Gives the node a fixed size. Anchor and pivot are fractions, position and size are in units.</summary>
    public Node Place((float X, float Y) anchor, (float X, float Y) position, (float X, float Y) size, (float X, float Y)? pivot = null)
    {
        anchorLow = anchorHigh = new(anchor.X, anchor.Y);
        if (pivot is { } p) this.pivot = new(p.X, p.Y);
        this.position = new(position.X, position.Y);
        extra = new(size.X, size.Y);
        Invalidate();
        return this;
    }

    /// <summary>Gives the node a fixed size, and places it relative to the middle of its parent.</summary>
    public Node Place(float x, float y, float width, float height) => Place((0.5f, 0.5f), (x, y), (width, height));

    /// <summary>Stretches the node over its parent, less the given margins.</summary>
    public Node Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        anchorLow = Vector2.Zero;
        anchorHigh = Vector2.One;
        SetOffsets(new(left, bottom), new(-right, -top));
        Invalidate();
        return this;
    }

    /// <summary>Lays out all below the node inside this call, for code that needs the places now.</summary>
    public void LayOutNow() => World.Layouts.Arrange(this);

    Vector2 Span => Parent == null ? Vector2.Zero : (anchorHigh - anchorLow) * Parent.Size;

    Vector2 AnchorPoint => Parent == null ? Vector2.Zero : (anchorLow + (anchorHigh - anchorLow) * pivot - Parent.pivot) * Parent.Size;

    void SetOffsets(Vector2 low, Vector2 high)
    {
        extra = high - low;
        position = low + extra * pivot;
        Invalidate();
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Invalidate();
    }

    void PlaceAt(Matrix3x2 target)
    {
        if (!Matrix3x2.Invert(Parent!.ToWorld, out var back)) return;
        var local = target * back;
        LocalPosition = local.Translation - shift;
        var turn = MathF.Atan2(local.M12, local.M11);
        var x = MathF.Sqrt(local.M11 * local.M11 + local.M12 * local.M12);
        Scale = new(x, x == 0 ? 0 : (local.M11 * local.M22 - local.M12 * local.M21) / x);
        Rotation = turn * 180 / MathF.PI;
    }

    // If the node is not placed, none of the nodes below it is, and there is nothing to do for them.
    void Invalidate()
    {
        World.MarkChanged();
        MovedInFrame = World.FrameNumber;
        if (!isPlaced) return;
        isPlaced = false;
        foreach (var child in children) child.Invalidate();
    }

    void UpdatePlacement()
    {
        if (isPlaced) return;
        if (Parent == null)
        {
            size = extra;
            toWorld = Matrix3x2.Identity;
        }
        else
        {
            Parent.UpdatePlacement();
            size = extra + (anchorHigh - anchorLow) * Parent.size;
            var at = position + AnchorPoint + shift;
            var local = Matrix3x2.CreateScale(scale);
            if (rotation != 0) local *= Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
            local.Translation = at;
            toWorld = local * Parent.toWorld;
        }
        isPlaced = true;
    }
}

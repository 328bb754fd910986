using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// Arranges the active children of its node, in their order in the tree. This only happens after a change,
/// for example of a child's size, so that code can move the children in between.
/// </summary>
public abstract class ChildLayout : Component
{
    int lastLayoutHash;

    public (float Left, float Bottom, float Right, float Top) Padding { get; set => Set(ref field, value); }

    /// <summary>Where to place the content if the node is larger than necessary.</summary>
    public Alignment Alignment { get; set => Set(ref field, value); } = Alignment.Middle;

    /// <summary>Gives the node the width of its content.</summary>
    public bool FitsWidthToContent { get; set => Set(ref field, value); }

    /// <summary>Gives the node the height of its content.</summary>
    public bool FitsHeightToContent { get; set => Set(ref field, value); }

    protected override void Enabled()
    {
        lastLayoutHash = 0;
        World.LayoutManager.Add(this);
    }

    protected override void Disabled() => World.LayoutManager.Remove(this);

    /// <summary>Arranges the children if necessary. Returns true if it was.</summary>
    internal bool ArrangeIfChanged()
    {
        var layoutHash = GetLayoutHash();
        if (layoutHash == lastLayoutHash) return false;
        Arrange();
        lastLayoutHash = GetLayoutHash();
        return true;
    }

    protected abstract void Arrange();

    /// <summary>Returns a hash of everything that the layout depends on.</summary>
    protected virtual int GetLayoutHash()
    {
        var hash = new HashCode();
        hash.Add(Node.Size);
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!TakesSpace(child)) continue;
            hash.Add(child.Id);
            hash.Add(child.Size);
        }
        return hash.ToHashCode();
    }

    protected static bool TakesSpace(Node child) => child is { Active: true, Invisible: false, WillBeDestroyed: false };

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        lastLayoutHash = 0;
        Node?.World.MarkChanged();
    }

    /// <summary>
    /// Fits the node around content of this size, if <see cref="FitsWidthToContent"/> or <see cref="FitsHeightToContent"/>
    /// is set. Returns the content's upper left corner in the node's own space.
    /// </summary>
    protected Vector2 PlaceContent(Vector2 content)
    {
        var full = content + new Vector2(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);
        if (FitsWidthToContent || FitsHeightToContent)
            Node.Size = new(FitsWidthToContent ? full.X : Node.Width, FitsHeightToContent ? full.Y : Node.Height);
        var (low, high) = Node.Bounds;
        var free = Node.Size - full;
        return new(low.X + Padding.Left + free.X * ((int)Alignment % 3) / 2, high.Y - Padding.Top - free.Y * ((int)Alignment / 3) / 2);
    }

    /// <summary>Places the upper left corner of a child at a point of the parent's space, whatever the child's anchors and pivot.</summary>
    internal static void PlaceChild(Node child, Vector2 upperLeft) =>
        child.LocalPosition = new(upperLeft.X + child.Width * child.Pivot.X, upperLeft.Y - child.Height * (1 - child.Pivot.Y));
}

/*
 * Holds two nodes rather than a copy of the values, so counting, searching and enumerating walk
 * the live list each time.
 */
namespace Coralby.Game.Framework;

/// <summary>The nodes of a list from a first one up to, but not including, a terminal one. The empty range is invalid.</summary>
public readonly struct TesselLinkedListRange<T>
{
    public TesselLinkedListRange(LinkedListNode<T> first, LinkedListNode<T> terminal)
    {
        if (first == terminal) throw new TesselException("Range is invalid.");
        (First, Terminal) = (first, terminal);
    }

    public LinkedListNode<T>? First { get; }

    public LinkedListNode<T>? Terminal { get; }

    /// <summary>
    /// A default instance bypasses the constructor and has no First: Count is then 0 and Contains
    /// false, but GetEnumerator throws.
    /// </summary>
    public bool IsValid => First != null;

    public int Count
    {
        get
        {
            var count = 0;
            // With the nodes A, B, C and C as Terminal, this counts 2. The null check ends the
            // walk if Terminal isn't reached.
            for (var node = First; node != null && node != Terminal; node = node.Next) count++;
            return count;
        }
    }

    public bool Contains(T value) => Find(value) != null;

    public IEnumerator<T> GetEnumerator()
    {
        if (!IsValid) throw new TesselException("Range is invalid.");
        // Walk is a separate iterator so that the check above throws at once, not at the first
        // MoveNext.
        return Walk(First, Terminal);
    }

    internal LinkedListNode<T>? Find(T value)
    {
        for (var node = First; node != null && node != Terminal; node = node.Next)
            if (EqualityComparer<T>.Default.Equals(node.Value, value)) return node;
        return null;
    }

    static IEnumerator<T> Walk(LinkedListNode<T>? node, LinkedListNode<T>? terminal)
    {
        for (; node != null && node != terminal; node = node.Next) yield return node.Value;
    }
}

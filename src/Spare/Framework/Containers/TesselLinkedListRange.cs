/*
 * Walks part of a linked list in place: a range holds only its two end nodes, and Count, Find and
 * the enumerator follow Next from First until they meet Terminal or run out of nodes. Nothing is
 * copied, so later walks see changes to the list. A default range skips the constructor and has a
 * null First: it counts zero and finds nothing, but enumerating it throws.
 */
using System.Collections;

namespace Coralby.Game.Framework;

/// <summary>The nodes of a list from a first one up to, but not including, a terminal one. The empty range is invalid.</summary>
public readonly struct TesselLinkedListRange<T>
{
    public TesselLinkedListRange(LinkedListNode<T> first, LinkedListNode<T> terminal)
    {
        // Two nulls are equal, so they are refused too. A non-null terminal must come after first
        // in the same list, or walks stop only at the list's end.
        if (first == terminal) throw new TesselException("Range is invalid.");
        (First, Terminal) = (first, terminal);
    }

    public LinkedListNode<T>? First { get; }

    public LinkedListNode<T>? Terminal { get; }

    public bool IsValid => First != null;

    public int Count
    {
        get
        {
            var count = 0;
            for (var node = First; node != null && node != Terminal; node = node.Next) count++;
            return count;
        }
    }

    public bool Contains(T value) => Find(value) != null;

    public Enumerator GetEnumerator() => new(this);

    internal LinkedListNode<T>? Find(T value)
    {
        for (var node = First; node != null && node != Terminal; node = node.Next)
            if (EqualityComparer<T>.Default.Equals(node.Value, value)) return node;
        return null;
    }

    /// <summary>Walks a range without allocating.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        readonly TesselLinkedListRange<T> m_TesselLinkedListRange;
        /// <summary>
        /// The node that the next MoveNext will visit, one ahead of Current, so a loop body may
        /// remove the current node from the list.
        /// </summary>
        LinkedListNode<T>? m_Current;

        public Enumerator(TesselLinkedListRange<T> range)
        {
            if (!range.IsValid) throw new TesselException("Range is invalid.");
            m_TesselLinkedListRange = range;
            m_Current = range.First;
        }

        public T Current { get; private set; } = default!;

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (m_Current == null || m_Current == m_TesselLinkedListRange.Terminal) return false;
            Current = m_Current.Value;
            m_Current = m_Current.Next;
            return true;
        }

        public void Reset() => this = new(m_TesselLinkedListRange);

        public readonly void Dispose() { }
    }
}

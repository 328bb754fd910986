/*
 * Wraps a linked list together with a queue of detached nodes. Adding a value takes a node from
 * the queue, or creates one if the queue is empty; removing a node resets its value and puts it in
 * the queue. A reference to a node that is kept after its removal can therefore later show a
 * different item, at another place in the list.
 */
using System.Collections;

namespace Coralby.Game.Framework;

/// <summary>A linked list that reuses its nodes, so that adding after removing allocates nothing.</summary>
public sealed class TesselLinkedList<T> : ICollection<T>, ICollection
{
    readonly LinkedList<T> m_LinkedList = new();
    readonly Queue<LinkedListNode<T>> m_CachedNodes = new();

    public int Count => m_LinkedList.Count;

    public int CachedNodeCount => m_CachedNodes.Count;

    public LinkedListNode<T>? First => m_LinkedList.First;

    public LinkedListNode<T>? Last => m_LinkedList.Last;

    public bool IsReadOnly => false;

    bool ICollection.IsSynchronized => false;

    object ICollection.SyncRoot => ((ICollection)m_LinkedList).SyncRoot;

    public LinkedListNode<T> AddFirst(T value)
    {
        var node = GetOrCreateNode(value);
        AddFirst(node);
        return node;
    }

    public LinkedListNode<T> AddLast(T value)
    {
        var node = GetOrCreateNode(value);
        AddLast(node);
        return node;
    }

    public LinkedListNode<T> AddAfter(LinkedListNode<T> node, T value)
    {
        var added = GetOrCreateNode(value);
        AddAfter(node, added);
        return added;
    }

    public LinkedListNode<T> AddBefore(LinkedListNode<T> node, T value)
    {
        var added = GetOrCreateNode(value);
        AddBefore(node, added);
        return added;
    }

    // These overloads add an existing node, which must not belong to a list.
    public void AddFirst(LinkedListNode<T> node) => m_LinkedList.AddFirst(node);
    public void AddLast(LinkedListNode<T> node) => m_LinkedList.AddLast(node);
    public void AddAfter(LinkedListNode<T> node, LinkedListNode<T> newNode) => m_LinkedList.AddAfter(node, newNode);
    public void AddBefore(LinkedListNode<T> node, LinkedListNode<T> newNode) => m_LinkedList.AddBefore(node, newNode);

    public void Add(T item) => AddLast(item);

    public bool Contains(T item) => m_LinkedList.Contains(item);

    public LinkedListNode<T>? Find(T value) => m_LinkedList.Find(value);

    public LinkedListNode<T>? FindLast(T value) => m_LinkedList.FindLast(value);

    /// <summary>
    /// Removes only the first match, found by a search from the front.
    /// </summary>
    public bool Remove(T item)
    {
        if (Find(item) is not { } node) return false;
        Remove(node);
        return true;
    }

    public void Remove(LinkedListNode<T> node)
    {
        // Throws if the node isn't in this list, so that such a node doesn't get into the queue.
        m_LinkedList.Remove(node);
        // Without this, a waiting node would keep the removed item alive.
        node.Value = default!;
        m_CachedNodes.Enqueue(node);
    }

    public void RemoveFirst() => Remove(First ?? throw new TesselException("First is invalid."));

    public void RemoveLast() => Remove(Last ?? throw new TesselException("Last is invalid."));

    /// <summary>
    /// Removes the nodes one by one, so that they can be reused: clearing 3 items raises
    /// CachedNodeCount by 3.
    /// </summary>
    public void Clear()
    {
        while (First != null) RemoveFirst();
    }

    /// <summary>
    /// Frees the waiting nodes and leaves the items alone. The next added value needs a new node.
    /// </summary>
    public void ClearCachedNodes() => m_CachedNodes.Clear();

    public void CopyTo(T[] array, int arrayIndex) => m_LinkedList.CopyTo(array, arrayIndex);

    public void CopyTo(Array array, int index) => ((ICollection)m_LinkedList).CopyTo(array, index);

    /// <summary>
    /// Returns the list's own struct, so that a foreach over this type allocates no enumerator.
    /// </summary>
    public LinkedList<T>.Enumerator GetEnumerator() => m_LinkedList.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    LinkedListNode<T> GetOrCreateNode(T value)
    {
        if (!m_CachedNodes.TryDequeue(out var node)) return new(value);
        node.Value = value;
        return node;
    }
}

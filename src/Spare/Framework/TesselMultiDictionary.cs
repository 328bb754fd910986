namespace Coralby.Game.Framework;

/// <summary>Several values for each key, in the order in which they were added. All are in one list; a terminal node ends the values of each key.</summary>
public sealed class TesselMultiDictionary<TKey, TValue> where TKey : notnull
{
    readonly TesselLinkedList<TValue> m_LinkedList = [];
    readonly Dictionary<TKey, TesselLinkedListRange<TValue>> m_Dictionary = [];

    /// <summary>The number of keys.</summary>
    public int Count => m_Dictionary.Count;

    /// <summary>Returns the values of a key; an invalid range if it has none.</summary>
    public TesselLinkedListRange<TValue> this[TKey key] => m_Dictionary.GetValueOrDefault(key);

    public bool Contains(TKey key) => m_Dictionary.ContainsKey(key);

    public bool Contains(TKey key, TValue value) => this[key].Contains(value);

    public bool TryGetValue(TKey key, out TesselLinkedListRange<TValue> range) => m_Dictionary.TryGetValue(key, out range);

    public void Add(TKey key, TValue value)
    {
        if (m_Dictionary.TryGetValue(key, out var range)) m_LinkedList.AddBefore(range.Terminal!, value);
        else m_Dictionary[key] = new(m_LinkedList.AddLast(value), m_LinkedList.AddLast(default(TValue)!));
    }

    /// <summary>Removes the first occurrence of a value from the values of a key.</summary>
    public bool Remove(TKey key, TValue value)
    {
        var range = this[key];
        if (range.Find(value) is not { } node) return false;
        if (node == range.First)
        {
            if (node.Next == range.Terminal) return RemoveAll(key);
            m_Dictionary[key] = new(node.Next!, range.Terminal!);
        }
        m_LinkedList.Remove(node);
        return true;
    }

    public bool RemoveAll(TKey key)
    {
        if (!m_Dictionary.Remove(key, out var range)) return false;
        for (var node = range.First; node != null;)
        {
            var next = node == range.Terminal ? null : node.Next;
            m_LinkedList.Remove(node);
            node = next;
        }
        return true;
    }

    public void Clear()
    {
        m_Dictionary.Clear();
        m_LinkedList.Clear();
    }

    public Dictionary<TKey, TesselLinkedListRange<TValue>>.Enumerator GetEnumerator() => m_Dictionary.GetEnumerator();
}

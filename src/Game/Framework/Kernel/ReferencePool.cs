/*
 * Recycles objects through one queue per concrete type, kept in the current world. Acquire takes
 * an idle object or makes one, and Release clears it and queues it again, so a caller must give
 * back an object once and then drop its own reference. Add and Remove change the idle stock
 * without touching the acquire and release counts.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>An object that is used again and again.</summary>
public interface IReference
{
    /// <summary>Back to new.</summary>
    void Clear();
}

/// <summary>How many objects of a type came and went.</summary>
public readonly record struct ReferencePoolInfo(
    Type Type, int UnusedReferenceCount, int UsingReferenceCount, int AcquireReferenceCount, int ReleaseReferenceCount, int AddReferenceCount, int RemoveReferenceCount);

/// <summary>Objects that are made and dropped often, the longest idle one first.</summary>
public static class ReferencePool
{
    sealed class ReferenceCollection(Type type)
    {
        public readonly Queue<IReference> Idle = new();
        /// <summary>
        /// Using is Acquired minus Released. After an Add of 3 and one Acquire, Idle holds 2, Using
        /// and Acquired are 1, and Added stays 3.
        /// </summary>
        public int Using, Acquired, Released, Added, Removed;

        public ReferencePoolInfo Info => new(type, Idle.Count, Using, Acquired, Released, Added, Removed);
    }

    sealed class State
    {
        public readonly Dictionary<Type, ReferenceCollection> Collections = [];
        public bool IsStrict;
    }

    static State Here => World.Current.Service<State>();

    /// <summary>Looks for objects that are given back twice.</summary>
    public static bool EnableStrictCheck { get => Here.IsStrict; set => Here.IsStrict = value; }

    public static int Count => Here.Collections.Count;

    public static ReferencePoolInfo[] GetAllReferencePoolInfos() => [.. Here.Collections.Values.Select(collection => collection.Info)];

    public static T Acquire<T>() where T : class, IReference, new()
    {
        var collection = CollectionOf(typeof(T));
        collection.Using++;
        collection.Acquired++;
        if (collection.Idle.TryDequeue(out var idle)) return (T)idle;
        collection.Added++;
        return new();
    }

    public static void Release(IReference reference)
    {
        // Goes by the runtime class, so an object held as a plain IReference still returns to the
        // queue that Acquire reads.
        var collection = CollectionOf(reference.GetType());
        reference.Clear();
        // Contains walks the idle queue, so the check costs more as the queue grows. Without it,
        // an object released twice is queued twice, and two later Acquire calls share it.
        if (EnableStrictCheck && collection.Idle.Contains(reference)) throw new TesselException("The reference has been released.");
        collection.Idle.Enqueue(reference);
        collection.Released++;
        collection.Using--;
    }

    public static void Add<T>(int count) where T : class, IReference, new()
    {
        var collection = CollectionOf(typeof(T));
        collection.Added += count;
        for (var i = 0; i < count; i++) collection.Idle.Enqueue(new T());
    }

    /// <summary>Drops idle objects, at most as many as there are.</summary>
    public static void Remove<T>(int count) where T : class, IReference
    {
        var collection = CollectionOf(typeof(T));
        // The cap lets RemoveAll pass int.MaxValue: with 2 idle and a count of 5, two go. A
        // negative count removes nothing.
        for (count = Math.Min(count, collection.Idle.Count); count > 0; count--)
        {
            collection.Idle.Dequeue();
            collection.Removed++;
        }
    }

    public static void RemoveAll<T>() where T : class, IReference => Remove<T>(int.MaxValue);

    /// <summary>
    /// Drops the counts along with the idle objects; IsStrict stays as it was.
    /// </summary>
    public static void ClearAll() => Here.Collections.Clear();

    static ReferenceCollection CollectionOf(Type type)
    {
        if (!Here.Collections.TryGetValue(type, out var collection)) Here.Collections[type] = collection = new(type);
        return collection;
    }
}

/*
 * Keeps one queue of idle objects for each concrete class, in a service of the current world.
 * Acquire takes from the queue or creates an object, and Release clears the object and puts it
 * back at the end. The static methods find or create the collection for a type and pass the work
 * on to it. TesselEntry.Shutdown empties the whole pool after the modules have shut down, so that
 * they can still return objects.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>An object that a pool can reuse.</summary>
public interface IReference
{
    /// <summary>Resets the object for its next use.</summary>
    void Clear();
}

/// <summary>How many objects of a type are in the pool and in use, and how often they were created, taken and returned.</summary>
public readonly record struct ReferencePoolInfo(
    Type Type, int UnusedReferenceCount, int UsingReferenceCount, int AcquireReferenceCount, int ReleaseReferenceCount, int AddReferenceCount,
    int RemoveReferenceCount);

/// <summary>A pool for objects that are often created and dropped. Reuses the one that has been idle for longest.</summary>
public static class ReferencePool
{
    sealed class ReferenceCollection(Type type)
    {
        readonly Queue<IReference> m_References = new();
        /// <summary>
        /// For example, Add(3) and one Acquire give 3 added, 1 acquired, 1 in use and 2 idle.
        /// Releasing that object gives 1 released, 0 in use and 3 idle.
        /// </summary>
        int m_UsingReferenceCount, m_AcquireReferenceCount, m_ReleaseReferenceCount, m_AddReferenceCount, m_RemoveReferenceCount;

        public ReferencePoolInfo Info => new(
            type, m_References.Count, m_UsingReferenceCount, m_AcquireReferenceCount, m_ReleaseReferenceCount, m_AddReferenceCount, m_RemoveReferenceCount);

        public IReference Acquire()
        {
            m_UsingReferenceCount++;
            m_AcquireReferenceCount++;
            return m_References.TryDequeue(out var known) ? known : CreateReference();
        }

        public void Release(IReference reference)
        {
            // Clearing on return, not on reuse, means that an idle object doesn't hold on to what
            // its Clear method lets go.
            reference.Clear();
            // Contains scans the whole queue, so the cost grows with the number of idle objects;
            // it's paid only in strict mode. The counts below change only if the object was
            // accepted.
            if (EnableStrictCheck && m_References.Contains(reference)) throw new TesselException("The reference has been released.");
            m_References.Enqueue(reference);
            m_ReleaseReferenceCount++;
            m_UsingReferenceCount--;
        }

        public void Add(int count)
        {
            // Fills the pool ahead of use. The objects count as added, not as acquired or in use;
            // a count of zero or less does nothing.
            for (; count > 0; count--) m_References.Enqueue(CreateReference());
        }

        public void Remove(int count)
        {
            // The limit keeps Dequeue from throwing on an empty queue, and lets RemoveAll pass
            // int.MaxValue. Objects in use aren't affected.
            for (count = Math.Min(count, m_References.Count); count > 0; count--)
            {
                m_References.Dequeue();
                m_RemoveReferenceCount++;
            }
        }

        /// <summary>
        /// Serves both Add and an Acquire that finds no idle object, so the added count covers
        /// every object made here. The class needs a public constructor without parameters; only
        /// the generic callers have that checked at compile time.
        /// </summary>
        IReference CreateReference()
        {
            m_AddReferenceCount++;
            return (IReference)Activator.CreateInstance(type)!;
        }
    }

    sealed class State
    {
        public readonly Dictionary<Type, ReferenceCollection> s_ReferenceCollections = [];
        public bool m_EnableStrictCheck;
    }

    static State Current => World.Current.GetService<State>();

    /// <summary>Whether to look for types that can't be pooled, and for objects that are returned twice.</summary>
    public static bool EnableStrictCheck { get => Current.m_EnableStrictCheck; set => Current.m_EnableStrictCheck = value; }

    /// <summary>
    /// The number of types that have a collection, not of objects.
    /// </summary>
    public static int Count => Current.s_ReferenceCollections.Count;

    public static ReferencePoolInfo[] GetAllReferencePoolInfos() => [.. Current.s_ReferenceCollections.Values.Select(static collection => collection.Info)];

    /// <summary>
    /// Drops the counts along with the idle objects. An object still in use can be released later;
    /// it then goes into a new collection.
    /// </summary>
    public static void ClearAll() => Current.s_ReferenceCollections.Clear();

    public static T Acquire<T>() where T : class, IReference, new() => (T)GetOrAddCollection(typeof(T)).Acquire();

    public static IReference Acquire(Type pooledType) => GetOrAddCollection(pooledType).Acquire();

    /// <summary>
    /// Uses the runtime class, so an object held through an interface or base class still returns
    /// to the collection it came from.
    /// </summary>
    public static void Release(IReference reference) => GetOrAddCollection(reference.GetType()).Release(reference);

    public static void Add<T>(int count) where T : class, IReference, new() => Add(typeof(T), count);

    public static void Add(Type pooledType, int count) => GetOrAddCollection(pooledType).Add(count);

    /// <summary>Removes up to this many idle objects.</summary>
    public static void Remove<T>(int count) where T : class, IReference => Remove(typeof(T), count);

    /// <inheritdoc cref="Remove{T}"/>
    public static void Remove(Type pooledType, int count) => GetOrAddCollection(pooledType).Remove(count);

    public static void RemoveAll<T>() where T : class, IReference => RemoveAll(typeof(T));

    public static void RemoveAll(Type pooledType) => Remove(pooledType, int.MaxValue);

    static ReferenceCollection GetOrAddCollection(Type type)
    {
        // Checked before the lookup, so a refused type leaves no empty collection behind.
        if (EnableStrictCheck) Check(type);
        var collections = Current.s_ReferenceCollections;
        if (!collections.TryGetValue(type, out var collection)) collections[type] = collection = new(type);
        return collection;
    }

    static void Check(Type type)
    {
        if (!type.IsClass || type.IsAbstract) throw new TesselException("Reference type is not a non-abstract class type.");
        if (!type.IsAssignableTo(typeof(IReference))) throw new TesselException($"Reference type '{type.FullName}' is invalid.");
    }
}

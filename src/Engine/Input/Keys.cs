namespace Coralby.Engine;

/// <summary>The keyboard. Locks on touches do not hold keys: each handler looks for itself whether it may act.</summary>
public sealed class Keys(World world)
{
    readonly HashSet<Key> held = [], fresh = [];

    /// <summary>Once for each press, however long the key is held.</summary>
    public event Action<Key>? Down;

    public event Action<Key>? Up;

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>Whether the key was pressed in this frame.</summary>
    public bool WentDown(Key key) => fresh.Contains(key);

    internal void BeginFrame() => fresh.Clear();

    internal void Press(Key key)
    {
        if (!held.Add(key)) return;
        fresh.Add(key);
        Tell(Down, key, nameof(Down));
    }

    internal void Release(Key key)
    {
        if (held.Remove(key)) Tell(Up, key, nameof(Up));
    }

    internal void ReleaseAll()
    {
        foreach (var key in held.ToArray()) Release(key);
    }

    void Tell(Action<Key>? handlers, Key key, string name)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(key); }
            catch (Exception error) { world.Log.Error($"Key {key} {name}", error); }
        }
    }
}

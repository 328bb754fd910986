namespace Coralby.Engine;

/// <summary>The keyboard. Touch locks don't affect it: each handler decides for itself whether to act.</summary>
public sealed class Keys(World world)
{
    readonly HashSet<Key> heldKeys = [];

    /// <summary>Raised once for each press, however long the key is held.</summary>
    public event Action<Key>? Down;

    internal void Press(Key key)
    {
        if (heldKeys.Add(key)) world.Raise(Down, key, nameof(Keys), nameof(Down));
    }

    internal void Release(Key key) => heldKeys.Remove(key);

    internal void ReleaseAll() => heldKeys.Clear();
}

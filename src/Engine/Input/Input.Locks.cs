namespace Coralby.Engine;

// Locks: while there is any, every touch is swallowed. Keys are not.
public sealed partial class Input
{
    readonly List<Hold> holds = [];

    public bool IsLocked => holds.Count > 0;

    /// <summary>The locks of this moment, the oldest first.</summary>
    public IReadOnlyList<Hold> Holds => holds;

    /// <summary>Keeps all touches away until the result is disposed or the owner is disabled or destroyed.</summary>
    public Hold Lock(Component owner) => Lock(owner.Exists() && owner.Node.ActiveInTree ? owner.Owned : null, owner.ToString());

    /// <inheritdoc cref="Lock(Component)"/>
    public Hold Lock(Node owner) => Lock(owner.Exists() && owner.ActiveInTree ? owner.Owned : null, owner.Path);

    /// <summary>Ends all locks. Releasing them later changes nothing.</summary>
    public void ReleaseAll()
    {
        foreach (var hold in holds.ToArray()) hold.Dispose();
    }

    internal void End(Hold hold) => holds.Remove(hold);

    Hold Lock(Owned? owned, string owner)
    {
        var hold = new Hold(this, owned, owner);
        if (owned == null)
        {
            world.Log.Warn($"{owner} is inactive or gone and cannot lock the input; touches go on.");
            return hold;
        }
        CancelPress();
        holds.Add(hold);
        return hold;
    }
}

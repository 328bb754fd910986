namespace Coralby.Engine;

// While there is any lock, all touches are swallowed. Keys are not.
public sealed partial class Input
{
    readonly List<TouchLock> locks = [];

    public bool IsLocked => locks.Count > 0;

    /// <summary>Current locks, the oldest first.</summary>
    public IReadOnlyList<TouchLock> Locks => locks;

    /// <summary>Blocks touches until the result is disposed, or the owner is disabled or destroyed.</summary>
    public TouchLock Lock(Component owner) =>
        Lock(owner.Exists() && owner.Node.ActiveInTree ? owner.OwnedActivities : null, owner.ToString());

    /// <inheritdoc cref="Lock(Component)"/>
    public TouchLock Lock(Node owner) => Lock(owner.Exists() && owner.ActiveInTree ? owner.OwnedActivities : null, owner.Path);

    /// <summary>Ends all locks. Releasing them later changes nothing.</summary>
    public void ReleaseLocks()
    {
        foreach (var touchLock in locks.ToArray()) touchLock.Dispose();
    }

    internal void End(TouchLock touchLock) => locks.Remove(touchLock);

    TouchLock Lock(OwnedActivities? ownerActivities, string owner)
    {
        var touchLock = new TouchLock(this, ownerActivities, owner);
        if (ownerActivities == null)
        {
            world.Log.Warn($"{owner} is inactive or gone and cannot lock the input; touches go on.");
            return touchLock;
        }
        CancelPress();
        // A handler that was called when the press ended may have hidden the owner.
        if (!touchLock.HasEnded) locks.Add(touchLock);
        return touchLock;
    }
}

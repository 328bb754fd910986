namespace Coralby.Engine;

// While there is any lock, all touches are swallowed, except on areas that may cut an animation short. Keys are not swallowed.
public sealed partial class Input
{
    readonly List<TouchLock> locks = [];

    public bool IsLocked => locks.Count > 0;

    /// <summary>Whether all current locks, if any, only protect animations that may be cut short.</summary>
    public bool CanInterruptLocks => locks.TrueForAll(static touchLock => touchLock.CanBeInterrupted);

    /// <summary>Current locks, the oldest first.</summary>
    public IReadOnlyList<TouchLock> Locks => locks;

    /// <summary>Blocks touches until the result is disposed, or the owner is disabled or destroyed.</summary>
    public TouchLock Lock(Component owner, bool canBeInterrupted = false) =>
        Lock(owner.Exists() && owner.Node.ActiveInTree ? owner.OwnedActivities : null, owner.ToString(), canBeInterrupted);

    /// <inheritdoc cref="Lock(Component, bool)"/>
    public TouchLock Lock(Node owner) =>
        Lock(owner.Exists() && owner.ActiveInTree ? owner.OwnedActivities : null, owner.Path, canBeInterrupted: false);

    /// <summary>Ends all locks. Releasing them later changes nothing.</summary>
    public void ReleaseLocks()
    {
        foreach (var touchLock in locks.ToArray()) touchLock.Dispose();
    }

    internal void End(TouchLock touchLock) => locks.Remove(touchLock);

    bool IsLockedFor(TouchArea? area) => IsLocked && !(area is { InterruptsAnimations: true } && CanInterruptLocks);

    TouchLock Lock(OwnedActivities? ownerActivities, string owner, bool canBeInterrupted)
    {
        var touchLock = new TouchLock(this, ownerActivities, owner, canBeInterrupted);
        if (ownerActivities == null)
        {
            world.Log.Warn($"{owner} is inactive or gone and cannot lock the input; touches go on.");
            return touchLock;
        }
        if (!canBeInterrupted || press?.Area is not { InterruptsAnimations: true }) CancelPress();
        // A handler that was called when the press ended may have hidden the owner.
        if (!touchLock.HasEnded) locks.Add(touchLock);
        return touchLock;
    }
}

namespace Coralby.Engine;

/// <summary>One lock on all touches. It ends when it is disposed, or when its owner is disabled or destroyed.</summary>
public sealed class TouchLock : IDisposable, IOwned
{
    readonly Input input;
    readonly OwnedItems? ownedItems;

    internal TouchLock(Input input, OwnedItems? ownedItems, string owner, bool canBeInterrupted)
    {
        this.input = input;
        this.ownedItems = ownedItems;
        (Owner, CanBeInterrupted) = (owner, canBeInterrupted);
        ownedItems?.Add(this);
    }

    /// <summary>For logs and failed tests.</summary>
    public string Owner { get; }

    /// <summary>Whether the lock only protects an animation, which a player in a hurry may cut short.</summary>
    public bool CanBeInterrupted { get; }

    internal bool HasEnded { get; private set; }

    public void Dispose()
    {
        ownedItems?.Remove(this);
        End();
    }

    void IOwned.HandleOwnerGone() => End();

    void End()
    {
        HasEnded = true;
        input.End(this);
    }
}

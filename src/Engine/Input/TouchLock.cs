namespace Coralby.Engine;

/// <summary>One lock on all touches. It ends when it is disposed, or when its owner is disabled or destroyed.</summary>
public sealed class TouchLock : IDisposable, IOwnedActivity
{
    readonly Input input;
    readonly OwnedActivities? ownerActivities;

    internal TouchLock(Input input, OwnedActivities? ownerActivities, string owner)
    {
        this.input = input;
        this.ownerActivities = ownerActivities;
        Owner = owner;
        ownerActivities?.Add(this);
    }

    /// <summary>For logs and failed tests.</summary>
    public string Owner { get; }

    internal bool HasEnded { get; private set; }

    public void Dispose()
    {
        ownerActivities?.Remove(this);
        End();
    }

    void IOwnedActivity.HandleOwnerGone() => End();

    void End()
    {
        HasEnded = true;
        input.End(this);
    }
}

namespace Coralby.Engine;

/// <summary>An animation that the world advances in each frame while it runs.</summary>
interface IAnimation
{
    AnimationState AnimationState { get; }

    void Advance(float seconds);

    void Fail(Exception error);

    /// <summary>
    /// The node whose <see cref="Node.IsMotionStopped"/> also stops this animation.
    /// Null: it always runs, because it ends by itself and code may wait for that.
    /// </summary>
    Node? Scene { get; }
}

sealed class AnimationState
{
    public bool IsRunning, IsInAnimationList;

    /// <summary>The frame in which the animation started. Its time advances from the next frame on, as it does for waits.</summary>
    public long StartFrameNumber;
}

/// <summary>All animations of one kind, in the order in which they started. They may start and stop while the list is iterated.</summary>
sealed class AnimationList<T>(World world) where T : class, IAnimation
{
    readonly List<T> list = [];

    public int Count => list.Count;

    public T this[int index] => list[index];

    public void Start(T item)
    {
        var state = item.AnimationState;
        state.StartFrameNumber = world.FrameNumber;
        state.IsRunning = true;
        if (state.IsInAnimationList) return;
        state.IsInAnimationList = true;
        list.Add(item);
    }

    public void Stop(T item) => item.AnimationState.IsRunning = false;

    public void Step()
    {
        Advance(world.FrameTime);
        list.RemoveAll(static item =>
        {
            item.AnimationState.IsInAnimationList = item.AnimationState.IsRunning;
            return !item.AnimationState.IsRunning;
        });
    }

    public void Advance(float seconds)
    {
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            var item = list[i];
            if (!item.AnimationState.IsRunning || world.WasMotionEverStopped && item.Scene is { IsMotionStoppedInTree: true }) continue;
            try { item.Advance(world.FrameNumber > item.AnimationState.StartFrameNumber ? seconds : 0); }
            catch (Exception error) { item.Fail(error); }
        }
    }
}

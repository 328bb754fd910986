namespace Coralby.Engine;

/// <summary>Something that the world moves each frame while it runs.</summary>
interface IMover
{
    MoverState Mover { get; }

    void Advance(float seconds);

    void Fail(Exception error);

    /// <summary>
    /// The node with which it stands still if <see cref="Node.IsMotionStopped"/> is set.
    /// Null: it always moves, because it ends by itself and code may wait for that.
    /// </summary>
    Node? Scene { get; }
}

sealed class MoverState
{
    public bool IsRunning, IsListed;

    /// <summary>The frame in which it started. Its time counts from the end of that frame, as it does for waits.</summary>
    public long StartFrame;
}

/// <summary>All movers of one kind, in the order in which they started. They may start and stop while they are walked.</summary>
sealed class Movers<T>(World world) where T : class, IMover
{
    readonly List<T> list = [];

    public int Count => list.Count;

    public T this[int index] => list[index];

    public void Start(T item)
    {
        var mover = item.Mover;
        mover.StartFrame = world.FrameNumber;
        mover.IsRunning = true;
        if (mover.IsListed) return;
        mover.IsListed = true;
        list.Add(item);
    }

    public void Stop(T item) => item.Mover.IsRunning = false;

    public void Step()
    {
        Advance(world.FrameTime);
        list.RemoveAll(static item =>
        {
            item.Mover.IsListed = item.Mover.IsRunning;
            return !item.Mover.IsRunning;
        });
    }

    public void Advance(float seconds)
    {
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            var item = list[i];
            if (!item.Mover.IsRunning || world.HasStoppedMotion && item.Scene is { IsMotionStoppedInTree: true }) continue;
            try { item.Advance(world.FrameNumber > item.Mover.StartFrame ? seconds : 0); }
            catch (Exception error) { item.Fail(error); }
        }
    }
}

namespace Coralby.Engine;

/// <summary>All that moves by itself in one world, in game time.</summary>
public sealed class Motion(World world)
{
    readonly List<Tween> tweens = [];

    internal World World => world;

    /// <summary>Tweens that run now.</summary>
    public int Count => tweens.Count(static tween => tween.IsRunning);

    /// <summary>Leaves a node's tweens where they are and calls nothing. Those of its children go on.</summary>
    public void Stop(Node node)
    {
        for (var i = 0; i < tweens.Count; i++)
            if (tweens[i].Owner == node && tweens[i].IsRunning) tweens[i].Stop();
    }

    /// <summary>Brings a node's tweens to their ends and calls back inside this call. Those of its children go on.</summary>
    public void Finish(Node node)
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
            if (tweens[i].Owner == node && tweens[i].IsRunning) Guard(tweens[i], static tween => tween.Finish());
    }

    /// <summary>Stops all that moves on a node and below it, where it stands.</summary>
    public void StopBelow(Node node)
    {
        for (var i = 0; i < tweens.Count; i++)
            if (tweens[i].IsRunning && tweens[i].Owner?.IsBelow(node) == true) tweens[i].Stop();
    }

    internal void Start(Tween tween)
    {
        tween.StartFrame = world.FrameNumber;
        tween.IsRunning = true;
        if (tween.IsListed) return;
        tween.IsListed = true;
        tweens.Add(tween);
    }

    internal void Step()
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (!tween.IsRunning) continue;
            if (tween.IsOrphan) tween.Stop();
            else Guard(tween, static tween => tween.Advance());
        }
        tweens.RemoveAll(static tween => !(tween.IsListed = tween.IsRunning));
    }

    void Guard(Tween tween, Action<Tween> action)
    {
        try { action(tween); }
        catch (Exception error)
        {
            tween.Stop();
            world.Log.Error($"Tween of {tween.Owner?.Path ?? "no node"}", error);
        }
    }
}

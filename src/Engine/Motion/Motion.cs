namespace Coralby.Engine;

/// <summary>A group of tweens that only move when code calls <see cref="Motion.Advance"/>.</summary>
public sealed class TweenGroup;

/// <summary>All that moves by itself in one world, in game time: first tweens, then clips, then particles, then bent images.</summary>
public sealed class Motion(World world)
{
    internal World World => world;

    internal Movers<Tween> Tweens { get; } = new(world);

    /// <summary>The group that is just being advanced; null during the world's own step.</summary>
    internal TweenGroup? AdvancingGroup { get; private set; }

    internal Movers<ClipPlayer> Clips { get; } = new(world);

    internal Movers<Effect> Effects { get; } = new(world);

    internal Movers<BentImage> BentImages { get; } = new(world);

    /// <summary>Random numbers for looks only. Particles don't use the world's own, so they change nothing in the game.</summary>
    internal RandomNumbers Random { get; } = new(world.Setup.Seed);

    /// <summary>Stops a node's tweens where they are, without their callbacks. Those of its children go on.</summary>
    public void Stop(Node node)
    {
        for (var i = 0; i < Tweens.Count; i++)
            if (Tweens[i].Owner == node && Tweens[i].Mover.IsRunning) Tweens[i].Stop();
    }

    /// <summary>Brings a node's tweens to their ends and calls back inside this call. Those of its children go on.</summary>
    public void Finish(Node node)
    {
        var count = Tweens.Count;
        for (var i = 0; i < count; i++)
            if (Tweens[i].Owner == node && Tweens[i].Mover.IsRunning) Tweens[i].Finish();
    }

    /// <summary>Stops the tweens of a node and of all below it, where they are.</summary>
    public void StopWithChildren(Node node)
    {
        for (var i = 0; i < Tweens.Count; i++)
            if (Tweens[i].Mover.IsRunning && Tweens[i].Owner?.IsWithin(node) == true) Tweens[i].Stop();
    }

    /// <summary>Moves the tweens of a group on by some seconds.</summary>
    public void Advance(TweenGroup group, float seconds)
    {
        var before = AdvancingGroup;
        AdvancingGroup = group;
        Tweens.Advance(seconds);
        AdvancingGroup = before;
    }

    internal void Step()
    {
        Tweens.Step();
        Clips.Step();
        Effects.Step();
        BentImages.Step();
    }
}

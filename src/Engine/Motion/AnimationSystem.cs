namespace Coralby.Engine;

/// <summary>A group of tweens that only move when code calls <see cref="AnimationSystem.Advance"/>.</summary>
public sealed class TweenGroup;

/// <summary>All animations of one world, in game time. Tweens are advanced first, then clips, particles and bent images.</summary>
public sealed class AnimationSystem(World world)
{
    internal World World => world;

    internal AnimationList<Tween> Tweens { get; } = new(world);

    /// <summary>Whether to log when tweens begin, end and stop. For developers.</summary>
    public bool LogsTweens { get; set; }

    /// <summary>The group that is just being advanced; null during the world's own step.</summary>
    internal TweenGroup? GroupBeingAdvanced { get; private set; }

    internal AnimationList<AnimationPlayer> Animators { get; } = new(world);

    internal AnimationList<Effect> Effects { get; } = new(world);

    internal AnimationList<BentImage> BentImages { get; } = new(world);

    /// <summary>Random numbers for effects. They are separate from the world's own, so that effects change nothing in the game.</summary>
    internal RandomGenerator Random { get; } = new(world.Setup.Seed);

    /// <summary>Stops a node's tweens where they are, without their callbacks. Those of its children go on.</summary>
    public void Stop(Node node)
    {
        for (var i = 0; i < Tweens.Count; i++)
            if (Tweens[i].Owner == node && Tweens[i].AnimationState.IsRunning) Tweens[i].Stop();
    }

    /// <summary>Finishes a node's tweens, including their callbacks, before it returns. The tweens of its children go on.</summary>
    public void Finish(Node node)
    {
        var count = Tweens.Count;
        for (var i = 0; i < count; i++)
            if (Tweens[i].Owner == node && Tweens[i].AnimationState.IsRunning) Tweens[i].Finish();
    }

    /// <summary>Stops the tweens of a node and its descendants where they are, without their callbacks.</summary>
    public void StopWithChildren(Node node)
    {
        for (var i = 0; i < Tweens.Count; i++)
            if (Tweens[i].AnimationState.IsRunning && Tweens[i].Owner?.IsWithin(node) == true) Tweens[i].Stop();
    }

    public void Advance(TweenGroup group, float seconds)
    {
        var before = GroupBeingAdvanced;
        GroupBeingAdvanced = group;
        Tweens.Advance(seconds);
        GroupBeingAdvanced = before;
    }

    internal void Step()
    {
        Tweens.Step();
        Animators.Step();
        Effects.Step();
        BentImages.Step();
    }
}

namespace Coralby.Engine;

public sealed partial class Node
{
    int timesShownAsEffect;

    /// <summary>Plays the node's clips. The component is attached if there is none yet.</summary>
    public AnimationPlayer Animator => GetOrAttach<AnimationPlayer>();

    /// <summary>All particle effects on the node and below it.</summary>
    public EffectGroup Effects => new(this);

    /// <summary>
    /// Shows an instance of an effect's template from the pool as this node's first child, at place 0 and scale 1.
    /// Calls back with null if there is no such template, and not at all if this node has been destroyed by then.
    /// </summary>
    /// <param name="seconds">Game seconds until it goes back to the pool; without them the caller gives it back.</param>
    public void ShowEffect(string template, float? seconds = null, Action<Node?>? then = null) => World.Pool.Take(template, taken =>
    {
        if (!taken.Failed && !this.Exists())
        {
            World.Pool.Return(taken.Node);
            return;
        }
        if (taken.Node is { } effect)
        {
            effect.SetParent(this, PlacementToKeep.None);
            effect.MoveToBack();
            effect.Effects.Restart();
            // By the end of that time, the instance may have been given back and shown again.
            var showing = ++effect.timesShownAsEffect;
            if (seconds is { } time) World.Routines.Run(Timers.RunAfter(time, () =>
            {
                if (effect.timesShownAsEffect == showing) World.Pool.Return(effect);
            }), $"end of {template}");
        }
        then?.Invoke(taken.Node);
    });
}

namespace Coralby.Engine;

public sealed partial class Node
{
    int timesShownAsEffect;

    /// <summary>Plays the node's clips. The component is attached if there is none yet.</summary>
    public AnimationPlayer Animator => GetOrAttach<AnimationPlayer>();

    /// <summary>All particle effects on the node and its descendants.</summary>
    public EffectGroup Effects => new(this);

    /// <summary>
    /// Shows an instance of an effect's template from the pool as this node's first child, at position 0 and scale 1.
    /// Calls back with null if there is no such template, and not at all if this node has been destroyed by then.
    /// </summary>
    /// <param name="seconds">Game seconds after which the instance returns to the pool. Null: the caller returns it.</param>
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
            // When the time is over, the instance may already have been returned and shown again.
            var showing = ++effect.timesShownAsEffect;
            if (seconds is { } time) World.Routines.Run(Timers.RunAfter(time, () =>
            {
                if (effect.timesShownAsEffect == showing) World.Pool.Return(effect);
            }), $"end of {template}");
        }
        then?.Invoke(taken.Node);
    });
}

namespace Coralby.Engine;

/// <summary>All effects on a node and its descendants, inactive ones included, as if they were one.</summary>
public readonly struct EffectGroup(Node node)
{
    public void Restart() => ForEach(static effect => effect.Restart());

    public void Pause() => ForEach(static effect => effect.Pause());

    public void Resume() => ForEach(static effect => effect.Resume());

    /// <summary>Stops emitting. Existing particles live to their end.</summary>
    public void Stop() => ForEach(static effect => effect.Stop());

    /// <summary>Sets the alpha of the effects' tint. After a fade, restore it before the next use.</summary>
    public void SetAlpha(float alpha)
    {
        foreach (var effect in node.FindAll<Effect>()) effect.Alpha = alpha;
    }

    void ForEach(Action<Effect> action)
    {
        foreach (var effect in node.FindAll<Effect>()) action(effect);
    }
}

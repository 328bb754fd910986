namespace Coralby.Engine;

/// <summary>An alpha for a node and all below it, through inner canvases too. It never changes touches.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set => this.Put(ref field, Math.Clamp(value, 0, 1)); } = 1;

    float firstAlpha = 1;

    public override void Reset() => Alpha = firstAlpha;

    private protected override void Remember() => firstAlpha = Alpha;
}

namespace Coralby.Engine;

/// <summary>An alpha for a node and all below it, through inner canvases too. It has no effect on touches.</summary>
public sealed class AlphaGroup : Component
{
    public float Alpha { get; set => this.SetField(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Whether the node and all below it also cover the sides of a window that is wider than the game.</summary>
    public bool CoversWindow { get; set => this.SetField(ref field, value); }

    float initialAlpha = 1;

    public override void Reset() => Alpha = initialAlpha;

    private protected override void SaveInitialValues() => initialAlpha = Alpha;
}

namespace Coralby.Engine;

/// <summary>Alpha of a node and its descendants, including those on inner canvases. It has no effect on touches.</summary>
public sealed class AlphaGroup : Component
{
    public float Alpha { get; set => this.SetField(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Whether the node and its descendants also cover the sides of a program window that is wider than the game.</summary>
    public bool CoversWindow { get; set => this.SetField(ref field, value); }

    float initialAlpha = 1;

    public override void Reset() => Alpha = initialAlpha;

    private protected override void SaveInitialValues() => initialAlpha = Alpha;
}

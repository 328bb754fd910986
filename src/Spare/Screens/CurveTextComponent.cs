using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Bends a line of text along a curve; without one it is an arch.</summary>
public sealed class CurveTextComponent : Component
{
    const float UnitsAtOne = 10;

    static readonly Curve arch = new((0, 0), (0.25f, 0.8f), (0.5f, 1), (0.75f, 0.8f), (1, 0));

    /// <summary>The height over the text's width.</summary>
    public Ease VertexCurve
    {
        get;
        set
        {
            field = value;
            WarpText();
        }
    } = arch;

    public float CurveScale
    {
        get;
        set
        {
            field = value;
            WarpText();
        }
    } = 1;

    protected override void Created() => WarpText();

    void WarpText()
    {
        var (curve, height) = (VertexCurve, CurveScale * UnitsAtOne);
        Node?.Get<Text>()?.Bend = part => curve.At(part) * height;
    }
}

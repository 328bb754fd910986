using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Bends a line of text along a curve, by default an arch.</summary>
public sealed class CurveTextComponent : Component
{
    const float UnscaledCurveHeight = 10;

    /// <summary>The shape of the curve: its height across the width of the text.</summary>
    public Ease VertexCurve
    {
        get;
        set
        {
            field = value;
            WarpText();
        }
    } = new Arch();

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
        var (curve, height) = (VertexCurve, CurveScale * UnscaledCurveHeight);
        Node?.Get<Text>()?.BaselineCurve = textWidthFraction => curve.Evaluate(textWidthFraction) * height;
    }

    /// <summary>Rises from 0 to 1 and falls back to 0. Starts and ends with a slope of 2.5, and is flat at the top.</summary>
    sealed class Arch : Ease
    {
        public override float Evaluate(float progress)
        {
            var up = 2 * Math.Clamp(Math.Min(progress, 1 - progress), 0, .5f);
            return up * (1.25f + up * (.5f - .75f * up));
        }
    }
}

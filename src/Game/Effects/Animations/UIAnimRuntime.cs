using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>
/// One small animation: up to four channels that share a duration. An easing comes from its standard name or else from the
/// curve library; "FromCurrent" starts from what the target shows.
/// </summary>
public sealed record UIAnimRuntime
{
    public UIAnimConfigEnum ActName { get; private init; }
    public string InOut { get; private init; } = "";
    public float durction { get; private init; }

    public bool OwnBrightnessAnim { get; private init; }
    public float BrightnessFrom { get; private init; }
    public float BrightnessTo { get; private init; }
    public Ease? BrightnessCurve { get; private init; }

    public bool OwnAlphaAnim { get; private init; }
    public bool AlphaFromCurrent { get; private init; }
    public float AlphaFrom { get; private init; }
    public float AlphaTo { get; private init; }
    public Ease? AlphaCurve { get; private init; }

    public bool OwnScaleAnim { get; private init; }
    public bool SizeFromCurrent { get; private init; }
    public float SizeFrom { get; private init; }
    public float SizeTo { get; private init; }
    public Ease? SizeCurve { get; private init; }

    public bool OwnPosAnim { get; private init; }
    public bool PosFromCurrent { get; private init; }
    public Ease? PosCurve { get; private init; }

    public static UIAnimRuntime Convent(UIAnimConfig row)
    {
        var (alphaFromCurrent, alphaFrom) = row.AlphaCurve == "" ? default : row.AlphaStart;
        var (sizeFromCurrent, sizeFrom) = row.SizeCurve == "" ? default : row.SizeStart;
        return new()
        {
            ActName = row.ActionName,
            InOut = row.InAndOut,
            durction = row.Duration,
            OwnBrightnessAnim = row.BrightnessCurve.Length > 0,
            BrightnessFrom = row.BrightnessStart,
            BrightnessTo = row.BrightnessEnd,
            BrightnessCurve = GetCurve(row.BrightnessCurve),
            OwnAlphaAnim = row.AlphaCurve.Length > 0,
            AlphaFromCurrent = alphaFromCurrent,
            AlphaFrom = alphaFrom,
            AlphaTo = row.AlphaEnd,
            AlphaCurve = GetCurveOrDefault(row.AlphaCurve),
            OwnScaleAnim = row.SizeCurve.Length > 0,
            SizeFromCurrent = sizeFromCurrent,
            SizeFrom = sizeFrom,
            SizeTo = row.SizeEnd,
            SizeCurve = GetCurveOrDefault(row.SizeCurve),
            OwnPosAnim = row.PosCurve.Length > 0,
            PosFromCurrent = row.PosCurve.Length > 0 && row.InAndOut != "in",
            PosCurve = GetCurveOrDefault(row.PosCurve),
        };
    }

    /// <summary>Returns the standard easing of exactly this name, or null.</summary>
    public static Ease? GetCurve(string name) => Ease.Find(name);

    static Ease? GetCurveOrDefault(string name) => name.Length == 0 ? null : GetCurve(name) ?? CommonAniCurve.Instance?.GetUIAnimationCurve(name)
        ?? Ease.Linear;
}

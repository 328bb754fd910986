/*
 * Turns a row of the UI animation table into an immutable record that the animation components
 * read while they play. Convent switches a channel off if its curve name is empty, and the Own
 * flags tell the players which properties to leave alone. Only the easing and the kind of start
 * are kept for a move: the component that plays it supplies the positions.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>
/// One UI animation: up to four channels that share a duration. An easing is looked up by its standard name, then in the curve library;
/// "FromCurrent" starts from the target's current value.
/// </summary>
public sealed record UIAnimRuntime
{
    public UIAnimConfigEnum ActName { get; private init; }
    public string InOut { get; private init; } = "";
    public float durction { get; private init; }

    public bool OwnBrightnessAnim { get; private init; }
    public float BrightnessFrom { get; private init; }
    public float BrightnessTo { get; private init; }
    /// <summary>
    /// Null also for a name that isn't a standard easing: unlike the other curves, this one is
    /// neither sought in the curve library nor replaced by a linear one.
    /// </summary>
    public Ease? BrightnessCurve { get; private init; }

    public bool OwnAlphaAnim { get; private init; }
    public bool AlphaFromCurrent { get; private init; }
    public float AlphaFrom { get; private init; }
    public float AlphaTo { get; private init; }
    public Ease? AlphaCurve { get; private init; }

    public bool OwnScaleAnim { get; private init; }
    public bool SizeFromCurrent { get; private init; }
    /// <summary>
    /// UIItemBaseAnimation applies the sizes as they are, BaseButtonAnimPlayer as factors of its
    /// RestScale: with a RestScale of 0.5, a SizeTo of 0.9 ends at a scale of 0.45.
    /// </summary>
    public float SizeFrom { get; private init; }
    public float SizeTo { get; private init; }
    public Ease? SizeCurve { get; private init; }

    public bool OwnPosAnim { get; private init; }
    /// <summary>
    /// True for a move unless InOut is exactly "in", in lower case. Only then does
    /// UIItemBaseAnimation put the target at startMovePosition first.
    /// </summary>
    public bool PosFromCurrent { get; private init; }
    public Ease? PosCurve { get; private init; }

    public static UIAnimRuntime Convent(UIAnimConfig config)
    {
        // The start value is read only if the channel has a curve; otherwise the pair becomes
        // false and 0.
        var (alphaFromCurrent, alphaFrom) = config.AlphaCurve == "" ? default : config.AlphaStart;
        var (sizeFromCurrent, sizeFrom) = config.SizeCurve == "" ? default : config.SizeStart;
        return new()
        {
            ActName = config.ActionName,
            InOut = config.InAndOut,
            durction = config.Duration,
            OwnBrightnessAnim = config.BrightnessCurve.Length > 0,
            BrightnessFrom = config.BrightnessStart,
            BrightnessTo = config.BrightnessEnd,
            BrightnessCurve = GetCurve(config.BrightnessCurve),
            OwnAlphaAnim = config.AlphaCurve.Length > 0,
            AlphaFromCurrent = alphaFromCurrent,
            AlphaFrom = alphaFrom,
            AlphaTo = config.AlphaEnd,
            AlphaCurve = GetCurveOrDefault(config.AlphaCurve),
            OwnScaleAnim = config.SizeCurve.Length > 0,
            SizeFromCurrent = sizeFromCurrent,
            SizeFrom = sizeFrom,
            SizeTo = config.SizeEnd,
            SizeCurve = GetCurveOrDefault(config.SizeCurve),
            OwnPosAnim = config.PosCurve.Length > 0,
            PosFromCurrent = config.PosCurve.Length > 0 && config.InAndOut != "in",
            PosCurve = GetCurveOrDefault(config.PosCurve),
        };
    }

    /// <summary>Returns the standard easing of exactly this name, or null.</summary>
    public static Ease? GetCurve(string name) => Ease.Find(name);

    /// <summary>
    /// Null only for an empty name, so UIItemHideAnimation can use its own easing where there is no
    /// fade. A name that neither source knows, or a missing curve library, gives a linear motion.
    /// </summary>
    static Ease? GetCurveOrDefault(string name) => name.Length == 0 ? null : GetCurve(name) ?? CommonAniCurve.Instance?.GetUIAnimationCurve(name)
        ?? Ease.Linear;
}

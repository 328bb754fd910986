using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>
/// Moves a piece of a window by a row of the table of small animations. Each channel acts on its own target; a channel without
/// a target is left out.
/// </summary>
public abstract partial class UIItemBaseAnimation : Component, IItemAnimation
{
    readonly List<Tween> runningTweens = [];
    Action? finished;

    public UIAnimConfigEnum animationType { get; set; }

    /// <summary>If true, the animation ends at once, without motion.</summary>
    public bool FinishNow { get; set; }

    /// <summary>Whether a group fades, or only an image.</summary>
    public bool useFadeGroup { get; set; } = true;

    public AlphaGroup? alphaPoint { get; set; }
    public Image? alphaImagePoint { get; set; }
    public Node? scalePoint { get; set; }
    public Node? movePoint { get; set; }

    /// <summary>Where a move inwards begins.</summary>
    public Vector2 startMovePosition { get; set; }

    public Vector2 endMovePosition { get; set; }

    /// <summary>Whether the window plays this animation and waits for its end.</summary>
    public bool IsControlByUIMgr { get; set; } = true;

    /// <summary>Plays the animation. Calls back once: at its end, or at once if nothing moves. A new call drops the earlier callback.</summary>
    public virtual void PlayAnimation(Action? finished)
    {
        StopAnimation();
        this.finished = finished;
        if (FinishNow || AnimMgr.Instance.GetConfigInfo(animationType) is not { } row)
        {
            Finish();
            return;
        }
        if (row.OwnAlphaAnim) Fade(row);
        if (row.OwnScaleAnim && scalePoint.Exists())
        {
            if (!row.SizeFromCurrent) scalePoint.Scale = new(row.SizeFrom);
            Start(scalePoint.ScaleTo(row.SizeTo, row.durction), row.SizeCurve);
        }
        if (row.OwnPosAnim && movePoint.Exists())
        {
            if (!row.PosFromCurrent) movePoint.Position = startMovePosition;
            Start(movePoint.MoveTo(endMovePosition, row.durction), row.PosCurve);
        }
        if (runningTweens.Count == 0) Finish();
    }

    /// <summary>Stops the animation where it is, without calling back.</summary>
    public virtual void StopAnimation()
    {
        foreach (var tween in runningTweens) tween.Stop();
        runningTweens.Clear();
        finished = null;
    }

    void Fade(UIAnimRuntime row)
    {
        if (useFadeGroup && alphaPoint.Exists())
        {
            if (!row.AlphaFromCurrent) alphaPoint.Alpha = row.AlphaFrom;
            Start(alphaPoint.FadeTo(row.AlphaTo, row.durction), row.AlphaCurve);
        }
        else if (!useFadeGroup && alphaImagePoint.Exists())
        {
            if (!row.AlphaFromCurrent) alphaImagePoint.Alpha = row.AlphaFrom;
            Start(alphaImagePoint.FadeTo(row.AlphaTo, row.durction), row.AlphaCurve);
        }
    }

    void Start(Tween tween, Ease? by) => runningTweens.Add(tween.Ease(by).Then(Finish));

    void Finish()
    {
        var call = finished;
        finished = null;
        call?.Invoke();
    }
}

/// <summary>Brings a piece of a window in when the window opens.</summary>
public sealed class UIItemShowAnimation : UIItemBaseAnimation, IItemShowAnimation;

/// <summary>Takes a piece of a window out when the window closes. Its particles fade a little sooner.</summary>
public sealed class UIItemHideAnimation : UIItemBaseAnimation, IItemHideAnimation
{
    readonly List<(Effect Effect, float Alpha)> fadingEffects = [];
    Ease? hideCurve;

    public override void PlayAnimation(Action? finished)
    {
        base.PlayAnimation(finished);
        if (AnimMgr.Instance.GetConfigInfo(animationType) is { } row) PlayParticleAnimation(row.durction, row.AlphaCurve ?? Ease.OutQuad);
    }

    public override void Reset() => Restore();

    // The window comes back from the pool, and its faded effects must be visible again.
    protected override void Disabled() => Restore();

    void PlayParticleAnimation(float seconds, Ease curve)
    {
        Restore();
        foreach (var effect in Node.FindAll<Effect>(activeOnly: true))
        {
            effect.Pause();
            fadingEffects.Add((effect, effect.Alpha));
        }
        if (fadingEffects.Count == 0) return;
        Node.TweenValue(0, 1, seconds, part =>
        {
            foreach (var (effect, alpha) in fadingEffects)
                if (effect.Exists()) effect.Alpha = alpha * (1 - GetCurveValue(curve, part));
        }).Ease(Ease.Linear);
    }

    /// <summary>How much has faded, by the row's own curve or by that for particles, whichever is ahead.</summary>
    float GetCurveValue(Ease curve, float part)
    {
        hideCurve ??= CommonAniCurve.Instance?.GetUIAnimationCurve("ParticleHideCurve") ?? Ease.Linear;
        return Math.Clamp(Math.Max(hideCurve.At(part), curve.At(part)), 0, 1);
    }

    void Restore()
    {
        foreach (var (effect, alpha) in fadingEffects)
            if (effect.Exists()) effect.Alpha = alpha;
        fadingEffects.Clear();
    }
}

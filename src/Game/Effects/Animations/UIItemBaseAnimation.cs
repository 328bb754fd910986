using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>
/// Animates the opacity, scale and position of a piece of a window, as a row of the UI animation table describes. Each has its own target, and is
/// left out without one.
/// </summary>
public abstract partial class UIItemBaseAnimation : Component, IItemAnimation
{
    readonly List<Tween> runningTweens = [];
    Action? onFinished;

    public UIAnimConfigEnum animationType { get; set; }

    /// <summary>If true, the animation ends at once, without motion.</summary>
    public bool FinishNow { get; set; }

    /// <summary>Whether a group fades instead of a single image.</summary>
    public bool useFadeGroup { get; set; } = true;

    public AlphaGroup? alphaPoint { get; set; }
    public Image? alphaImagePoint { get; set; }
    public Node? scalePoint { get; set; }
    public Node? movePoint { get; set; }

    /// <summary>Start position, unless a move starts from the current one.</summary>
    public Vector2 startMovePosition { get; set; }

    public Vector2 endMovePosition { get; set; }

    /// <summary>Whether the window plays this animation and waits for its end.</summary>
    public bool IsControlByUIMgr { get; set; } = true;

    /// <summary>Plays the animation. Calls back once: at its end, or at once if nothing moves. A new call drops the earlier callback.</summary>
    public virtual void PlayAnimation(Action? onFinished)
    {
        StopAnimation();
        this.onFinished = onFinished;
        if (FinishNow || AnimMgr.Instance.GetConfigInfo(animationType) is not { } animation)
        {
            Finish();
            return;
        }
        if (animation.OwnAlphaAnim) Fade(animation);
        if (animation.OwnScaleAnim && scalePoint.Exists())
        {
            if (!animation.SizeFromCurrent) scalePoint.Scale = new(animation.SizeFrom);
            Start(scalePoint.ScaleTo(animation.SizeTo, animation.durction), animation.SizeCurve);
        }
        if (animation.OwnPosAnim && movePoint.Exists())
        {
            if (!animation.PosFromCurrent) movePoint.Position = startMovePosition;
            Start(movePoint.MoveTo(endMovePosition, animation.durction), animation.PosCurve);
        }
        if (runningTweens.Count == 0) Finish();
    }

    /// <summary>Stops the animation where it is, without calling back.</summary>
    public virtual void StopAnimation()
    {
        foreach (var tween in runningTweens) tween.Stop();
        runningTweens.Clear();
        onFinished = null;
    }

    void Fade(UIAnimRuntime animation)
    {
        if (useFadeGroup && alphaPoint.Exists())
        {
            if (!animation.AlphaFromCurrent) alphaPoint.Alpha = animation.AlphaFrom;
            Start(alphaPoint.FadeTo(animation.AlphaTo, animation.durction), animation.AlphaCurve);
        }
        else if (!useFadeGroup && alphaImagePoint.Exists())
        {
            if (!animation.AlphaFromCurrent) alphaImagePoint.Alpha = animation.AlphaFrom;
            Start(alphaImagePoint.FadeTo(animation.AlphaTo, animation.durction), animation.AlphaCurve);
        }
    }

    void Start(Tween tween, Ease? ease) => runningTweens.Add(tween.Ease(ease).Then(Finish));

    void Finish()
    {
        var call = onFinished;
        onFinished = null;
        call?.Invoke();
    }
}

/// <summary>Animates a piece of a window when the window opens.</summary>
public sealed class UIItemShowAnimation : UIItemBaseAnimation, IItemShowAnimation;

/// <summary>Animates a piece of a window when the window closes. Its particles fade a little sooner.</summary>
public sealed class UIItemHideAnimation : UIItemBaseAnimation, IItemHideAnimation
{
    readonly List<(Effect Effect, float Alpha)> fadingEffects = [];
    Ease? hideCurve;

    public override void PlayAnimation(Action? onFinished)
    {
        base.PlayAnimation(onFinished);
        if (AnimMgr.Instance.GetConfigInfo(animationType) is { } animation)
            PlayParticleAnimation(animation.durction, animation.AlphaCurve ?? Ease.OutQuad);
    }

    public override void Reset() => RestoreAlpha();

    // The pool reuses the window, so its faded effects must become visible again.
    protected override void Disabled() => RestoreAlpha();

    void PlayParticleAnimation(float seconds, Ease curve)
    {
        RestoreAlpha();
        foreach (var effect in Node.FindAll<Effect>(activeOnly: true))
        {
            effect.Pause();
            fadingEffects.Add((effect, effect.Alpha));
        }
        if (fadingEffects.Count == 0) return;
        Node.TweenValue(0, 1, seconds, progress =>
        {
            foreach (var (effect, alpha) in fadingEffects)
                if (effect.Exists()) effect.Alpha = alpha * (1 - GetCurveValue(curve, progress));
        }).Ease(Ease.Linear);
    }

    /// <summary>Returns the greater of two faded fractions: by the animation's own curve, and by the curve for particles.</summary>
    float GetCurveValue(Ease curve, float progress)
    {
        hideCurve ??= CommonAniCurve.Instance?.GetUIAnimationCurve("ParticleHideCurve") ?? Ease.Linear;
        return Math.Clamp(Math.Max(hideCurve.Evaluate(progress), curve.Evaluate(progress)), 0, 1);
    }

    void RestoreAlpha()
    {
        foreach (var (effect, alpha) in fadingEffects)
            if (effect.Exists()) effect.Alpha = alpha;
        fadingEffects.Clear();
    }
}

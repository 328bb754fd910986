using Coralby.Engine;

namespace Coralby.Game.Effects;

public enum FlashEffectPlayMode { Once, Repeat }

/// <summary>Moves a band of light across an image, with a pause before each sweep.</summary>
public sealed class FlashEffectController : Component, IUpdate
{
    float nowMakeTime;
    bool wait = true, tempLock = true;
    ImageShading? lightSweep;
    Tween? fadeTween;

    public required Image TargetRender { get; init; }
    public FlashEffectPlayMode playMode { get; set; } = FlashEffectPlayMode.Repeat;

    /// <summary>Whether the effect starts automatically whenever it is shown.</summary>
    public bool autoPlay { get; set; } = true;

    /// <summary>Pause before each sweep of the light, in seconds.</summary>
    public float Interval { get; set; } = 2;

    /// <summary>Duration of a sweep of the light, in seconds.</summary>
    public float Speed { get; set; } = 0.7f;

    public float FinialAlpha { get; set; } = 0.65f;

    /// <summary>Strength of the light during a sweep.</summary>
    public Ease alphaCurve { get; set; } = new Curve((0, 0), (0.2f, 1), (0.8f, 1), (1, 0));

    ImageShading Light => lightSweep ??= ImageShadingFactory.LightSweep();

    public void ResetState()
    {
        nowMakeTime = 0;
        SetAlphaDirectly(alphaCurve.Evaluate(0));
        Light["_MoveValue"] = 0;
    }

    /// <summary>Plays the effect once, on another picture if one is given. Does nothing if autoPlay is set.</summary>
    public void PlayFlashEffectOnce(Picture? picture)
    {
        if (autoPlay) return;
        playMode = FlashEffectPlayMode.Once;
        if (picture != null) TargetRender.Picture = picture;
        tempLock = false;
        ResetState();
    }

    public void SetAlphaDirectly(float value) => Light["_Alpha"] = value;

    /// <summary>Fades the light in and then starts it, or fades it out and then stops it.</summary>
    public void FadeInOut(bool isFadeIn, float seconds)
    {
        tempLock = true;
        fadeTween?.Stop();
        fadeTween = Node.TweenValue(Light["_Alpha"], isFadeIn ? 1f : 0, seconds, SetAlphaDirectly).Then(() => tempLock = !isFadeIn);
    }

    public void Update()
    {
        if (tempLock || !TargetRender.Exists()) return;
        Light["_FinialAlpha"] = FinialAlpha;
        nowMakeTime += World.FrameTime;
        if (wait)
        {
            if (nowMakeTime < Interval) return;
            (wait, nowMakeTime) = (false, 0);
            SetAlphaDirectly(alphaCurve.Evaluate(0));
            return;
        }
        var progress = Math.Clamp(nowMakeTime / Speed, 0, 1);
        Light["_MoveValue"] = 1 - progress;
        SetAlphaDirectly(alphaCurve.Evaluate(progress));
        if (nowMakeTime < Speed) return;
        (wait, nowMakeTime) = (true, 0);
        SetAlphaDirectly(alphaCurve.Evaluate(0));
        tempLock = playMode == FlashEffectPlayMode.Once;
    }

    protected override void Enabled()
    {
        TargetRender.Shading = Light;
        if (autoPlay) tempLock = false;
        ResetState();
    }

    protected override void Disabled() => ResetState();
}

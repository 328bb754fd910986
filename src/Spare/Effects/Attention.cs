using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Effects;

/// <summary>Repeatedly fades an image out and in again.</summary>
public sealed class ImageBreath : Component, IUpdate
{
    const float MinAlpha = 0.3f;

    float alpha = 1;
    bool add;

    public required Image image { get; init; }

    /// <summary>The change of alpha per second.</summary>
    public float speed { get; set; } = 1;

    public void Update()
    {
        alpha += (add ? speed : -speed) * World.FrameTime;
        if (alpha >= 1) add = false;
        else if (alpha <= MinAlpha) add = true;
        image.Alpha = alpha = Math.Clamp(alpha, MinAlpha, 1);
    }

    protected override void Created() => alpha = image.Alpha;
}

/// <summary>Fades an image once, when this component is created.</summary>
public sealed class ImageAlphaAnimation : Component
{
    public required Image image { get; init; }
    public float AnimTime { get; set; } = 1;
    public float StartAlpha { get; set; }
    public float EndAlpha { get; set; } = 1;

    protected override void Created()
    {
        image.Alpha = StartAlpha;
        image.FadeTo(EndAlpha, Math.Max(0, AnimTime)).Ease(Ease.Linear);
    }
}

/// <summary>A figure that swings back upright when it is pushed.</summary>
public sealed class NewTumbler : Component, ILateUpdate
{
    const float FramesPerSecond = 60, SlowSwingSpeedLoss = 0.06f;

    /// <summary>A child that always stays upright.</summary>
    public Node? lightLayer { get; set; }

    public float maxForce { get; set; } = 15;
    public float slefDrag { get; set; } = 2;

    /// <summary>Degrees per second. Setting it pushes the figure.</summary>
    public float angularVelocity { get; set; }

    public void LateUpdate()
    {
        var tilt = Node.Rotation % 360;
        if (tilt > 180) tilt -= 360;
        else if (tilt < -180) tilt += 360;
        if (Math.Abs(angularVelocity) < 0.5f && Math.Abs(tilt) < 0.3f) return;
        var frames = World.FrameTime * FramesPerSecond;
        Node.Rotation += angularVelocity * World.FrameTime;
        // Slow swings lose a fraction of their speed: a constant drag would stop the figure while it still leans.
        angularVelocity -= Math.Sign(angularVelocity) * Math.Min(slefDrag, Math.Abs(angularVelocity) * SlowSwingSpeedLoss) * frames;
        angularVelocity -= maxForce * tilt / 180 * frames;
        if (lightLayer.Exists()) lightLayer.Rotation = -Node.Rotation;
    }
}

/// <summary>Plays a sound when a clip raises an event with the sound's name.</summary>
public sealed class SoundInAnimationItem : Component
{
    public void PlaySound(SoundConfigEnum soundId)
    {
        if (soundId > 0) SoundConfigManager.PlayAudio(soundId);
    }

    protected override void Created() => Node.Animator.EventRaised += name =>
    {
        if (Enum.TryParse<SoundConfigEnum>(name, out var sound)) PlaySound(sound);
    };
}

/// <summary>An icon that appears with an animation of its own.</summary>
public sealed class UICommonAppearWithAnimatorItem : Component
{
    public required Image icon { get; init; }

    public AnimationPlayer animator => Node.Animator;
}

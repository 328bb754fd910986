using Coralby.Engine;
using Coralby.Game.Common;
using SkiaSharp;

namespace Coralby.Game.Table;

/// <summary>A card drawn in two colours only, without a rank or suit.</summary>
public sealed class CardByColor : Component
{
    public required Image grayImage { get; init; }
    public required Image lightImage { get; init; }
    public required AlphaGroup contentCG { get; init; }

    public void SetColors(SKColor grayImageTint, SKColor lightImageTint) => (grayImage.Tint, lightImage.Tint) = (grayImageTint, lightImageTint);

    public Tween FadeInOut(bool isFadeIn, float duration, float delay) => contentCG.FadeTo(isFadeIn ? 1 : 0, duration).Delay(delay);
}

/// <summary>Turns a card over with an animation clip, and back by playing the clip in reverse.</summary>
public sealed class CardTurnOverItem : Component
{
    public required string animationName { get; init; }

    public bool IsPlayForward { get; private set; } = true;

    public void PlayTurnOverToFace() => Play(isForward: true);

    public void PlayTurnOverToBack() => Play(isForward: false);

    void Play(bool isForward)
    {
        if (Node.Get<AnimationPlayer>() is not { } animator) return;
        IsPlayForward = isForward;
        animator.Speed = isForward ? 1 : -1;
        animator.Play(animationName, from: isForward ? 0 : 1);
    }
}

/// <summary>Particles that glow around a card, and a burst on top.</summary>
public sealed class GameCardHintEffect : Component
{
    const float FadeTime = 0.13f, GlowAlpha = 0.5f;

    public required Node explodeGo { get; init; }

    public void ShowHintEffect(bool isShow, bool withExplode) => (Node.Active, explodeGo.Active) = (isShow, withExplode);

    /// <summary>Fades the glow from its current alpha. If that is 1, the glow is new: a fade-in starts at 0, a fade-out at GlowAlpha.</summary>
    public void FadeEffect(bool isFadeIn)
    {
        var (present, final) = (ToolEffect.GetMaterialColor(Node).Alpha / 255f, isFadeIn ? GlowAlpha : 0);
        if (present == 1) present = GlowAlpha - final;
        // Alphas are kept in 255 steps.
        if (Math.Abs(present - final) > 1 / 255f) ToolEffect.FadeMaterialAnimation(Node, present, final, FadeTime);
    }
}

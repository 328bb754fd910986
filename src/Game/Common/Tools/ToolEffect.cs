using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Common;

/// <summary>Even fades, moves and blinks. Each begins at once and can be stopped by what it returns.</summary>
public static class ToolEffect
{
    public static Tween? fadeSprite(Visual? sprite, bool isFadeIn, float duration)
    {
        if (!sprite.Exists()) return null;
        sprite.Alpha = isFadeIn ? 0 : 1;
        return sprite.FadeTo(isFadeIn ? 1 : 0, duration).Ease(Ease.Linear);
    }

    public static Tween? fadeFadeGroupWithStartEnd(Group? group, float startAlpha, float endAlpha, float duration, float delay = 0) => !group.Exists() ? null
        : group.Node.Count(startAlpha, endAlpha, duration, alpha => group.Alpha = alpha).Delay(delay).Ease(Ease.Linear);

    /// <summary>Between nothing and a final alpha; then the node may be switched off.</summary>
    public static Tween? fadeFadeGroup(Group? group, bool isFadeIn, float duration, float final = 1, bool disableAfterFadeOut = false, Action? callBack = null, float delay = 0) =>
        fadeFadeGroupWithStartEnd(group, isFadeIn ? 0 : final, isFadeIn ? final : 0, duration, delay)?.Then(() =>
        {
            if (disableAfterFadeOut) group!.Node.Active = false;
            callBack?.Invoke();
        });

    /// <param name="times">-1 blinks until it is stopped.</param>
    public static Tween? blinkSprite(Visual? sprite, int times, float duration)
    {
        if (!sprite.Exists() || times is 0 or < -1) return null;
        sprite.Alpha = 1;
        return sprite.FadeTo(0, duration).Ease(Ease.Linear).Repeat(Math.Max(0, times * 2), backAndForth: true);
    }

    /// <summary>Fades all particles on and below a node.</summary>
    public static Tween FadeMaterialAnimation(Node point, float startAlpha, float finalAlpha, float time, float delayTime = 0)
    {
        point.Effects.SetAlpha(startAlpha);
        return point.Count(startAlpha, finalAlpha, time, point.Effects.SetAlpha).Delay(delayTime).Ease(Ease.Linear);
    }

    /// <summary>The mean tint of all particles on and below a node; white without any.</summary>
    public static SKColor GetMaterialColor(Node point)
    {
        var tints = point.AllBelow<Effect>().ConvertAll(static effect => effect.Tint);
        return tints.Count == 0 ? SKColors.White : new(Mean(static tint => tint.Red), Mean(static tint => tint.Green), Mean(static tint => tint.Blue), Mean(static tint => tint.Alpha));

        byte Mean(Func<SKColor, byte> channel) => (byte)Math.Round(tints.Average(tint => channel(tint)));
    }
}

using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Common;

/// <summary>Fades, scales, moves and blinks nodes. Each method starts at once, and returns a tween that can be stopped.</summary>
public static class ToolEffect
{
    public static Tween? fadeSprite(Visual? sprite, bool isFadeIn, float duration)
    {
        if (!sprite.Exists()) return null;
        sprite.Alpha = isFadeIn ? 0 : 1;
        return sprite.FadeTo(isFadeIn ? 1 : 0, duration).Ease(Ease.Linear);
    }

    /// <inheritdoc cref="fadeSprite"/>
    public static Tween? fadeGraphicUIObject(Visual? img, bool isFadeIn, float duration) => fadeSprite(img, isFadeIn, duration);

    public static void fadeSpriteImmediately(Visual sprite, bool isFadeIn) => sprite.Tint = SKColors.White.WithAlpha(isFadeIn ? byte.MaxValue : byte.MinValue);

    public static Tween? fadeFadeGroupWithStartEnd(AlphaGroup? group, float startAlpha, float endAlpha, float duration) =>
        Fade(group, startAlpha, endAlpha, duration, 0);

    /// <summary>Fades from begin to final, or back if isFadeIn is false. disableAfterFadeOut hides the node at the end, even after a fade-in.</summary>
    public static Tween? fadeFadeGroupWithDelay(AlphaGroup? group, bool isFadeIn, float delay, float duration, float begin, float final,
        bool disableAfterFadeOut, Action? callBack) =>
        Fade(group, isFadeIn ? begin : final, isFadeIn ? final : begin, duration, delay)?.Then(() =>
        {
            if (disableAfterFadeOut) group!.Node.Active = false;
            callBack?.Invoke();
        });

    public static Tween? fadeFadeGroupWithDelay(AlphaGroup? group, bool isFadeIn, float delay, float duration, float final, bool disableAfterFadeOut,
        Action? callBack) =>
        fadeFadeGroupWithDelay(group, isFadeIn, delay, duration, 0, final, disableAfterFadeOut, callBack);

    public static Tween? fadeFadeGroup(AlphaGroup? group, bool isFadeIn, float duration, float final = 1, bool disableAfterFadeOut = false,
        Action? callBack = null) =>
        fadeFadeGroupWithDelay(group, isFadeIn, 0, duration, final, disableAfterFadeOut, callBack);

    public static Tween? fadeFadeGroupOwnBegin(AlphaGroup? group, bool isFadeIn, float duration, float begin, float final, bool disableAfterFadeOut,
        Action? callBack) =>
        fadeFadeGroupWithDelay(group, isFadeIn, 0, duration, begin, final, disableAfterFadeOut, callBack);

    /// <summary>Animates from begin to final. Sets begin at once, even before a delay, and ends exactly at final, whatever the curve.</summary>
    public static Tween? ScaleAnim(Node? target, Vector2 begin, Vector2 final, float delay, float duration, Ease curve) =>
        TweenVector(target, begin, final, delay, duration, curve, static (node, scale) => node.Scale = scale);

    /// <inheritdoc cref="ScaleAnim"/>
    public static Tween? MovePositionAnim(Node? target, Vector2 begin, Vector2 final, float delay, float duration, Ease curve) =>
        TweenVector(target, begin, final, delay, duration, curve, static (node, position) => node.LocalPosition = position);

    /// <param name="times">Number of blinks; -1 = until it is stopped.</param>
    public static Tween? blinkSprite(Visual? sprite, int times, float duration)
    {
        if (!sprite.Exists() || times is 0 or < -1) return null;
        sprite.Alpha = 1;
        return sprite.FadeTo(0, duration).Ease(Ease.Linear).Repeat(Math.Max(0, times * 2), backAndForth: true);
    }

    /// <summary>Fades the particles on a node and all its descendants.</summary>
    public static Tween FadeMaterialAnimation(Node point, float startAlpha, float finalAlpha, float time, float delayTime = 0)
    {
        point.Effects.SetAlpha(startAlpha);
        return point.TweenValue(startAlpha, finalAlpha, time, point.Effects.SetAlpha).Delay(delayTime).Ease(Ease.Linear);
    }

    /// <summary>Returns the average tint of the particles on a node and all its descendants; white if there are none.</summary>
    public static SKColor GetMaterialColor(Node? point)
    {
        if (!point.Exists())
        {
            Debugger.LogDError("The node is destroyed and has no particles; white is used.");
            return SKColors.White;
        }
        var tints = point.FindAll<Effect>().ConvertAll(static effect => effect.Tint);
        return tints.Count == 0 ? SKColors.White
            : new(Mean(static tint => tint.Red), Mean(static tint => tint.Green), Mean(static tint => tint.Blue), Mean(static tint => tint.Alpha));

        byte Mean(Func<SKColor, byte> channel) => (byte)Math.Round(tints.Average(tint => channel(tint)));
    }

    static Tween? Fade(AlphaGroup? group, float startAlpha, float endAlpha, float duration, float delay)
    {
        if (!group.Exists()) return null;
        if (delay <= 0) group.Alpha = startAlpha;
        return group.Node.TweenValue(startAlpha, endAlpha, duration, alpha => group.Alpha = alpha).Delay(delay).Ease(Ease.Linear);
    }

    static Tween? TweenVector(Node? target, Vector2 begin, Vector2 final, float delay, float duration, Ease curve, Action<Node, Vector2> apply)
    {
        if (!target.Exists()) return null;
        apply(target, begin);
        return target.TweenValue(0, 1, duration, progress => apply(target, begin + (final - begin) * progress)).Delay(delay).Ease(curve).Then(() =>
            apply(target, final));
    }
}

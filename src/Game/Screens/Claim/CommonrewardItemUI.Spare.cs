/*
 * Computes sizes that keep a picture's proportions when one side is given: 200 by 100 at width 50
 * becomes 50 by 25.
 */
using System.Numerics;

namespace Coralby.Game.Screens;

partial class CommonrewardItemUI
{
    public static Vector2 GetTargetSizeForNativeSizeByWidth(float width, float height, float targetWidth) => new(targetWidth, height / width * targetWidth);

    public static Vector2 GetTargetSizeForNativeSizeByHeight(float width, float height, float targetHeight) =>
        new(width / height * targetHeight, targetHeight);
}

using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Constants that screens share. Times are in seconds.</summary>
public static partial class CommonUIConst
{
    public const float TIME_DURATION_NORMAL = 0.26f;

    public static readonly SKColor COLOR_HALF_TRANSPARENT = SKColors.White.WithAlpha(128);
}

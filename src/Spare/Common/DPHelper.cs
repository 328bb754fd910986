using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Converts lengths on a phone's screen between pixels, density-independent pixels and design units.</summary>
public static class DPHelper
{
    const float MIN_BANNER_HEIGHT = 105, TabletBannerHeight = 126, MinTabletDiagonalInches = 7;

    /// <summary>Assumed number of pixels per inch; the real one isn't known on desktops.</summary>
    const float Dpi = 96;

    static Vector2 ScreenSizeInPixels => World.Current.Screen.SizeInPixels;

    /// <summary>Design units per pixel if the design is fitted to the window's height.</summary>
    static float screenAdaptValueHeight => ScreenInfo.DESIGN_SCREEN_HEIGHT / ScreenSizeInPixels.Y;

    static float screenAdaptValueWidth => ScreenInfo.DESIGN_SCREEN_WIDTH / ScreenSizeInPixels.X;

    public static float DpToPx(float dp) => dp * Dpi switch
    {
        < 0 or >= 480 => 4,
        < 120 => 0.75f,
        < 160 => 1,
        < 240 => 1.5f,
        < 320 => 2,
        _ => 3,
    };

    /// <summary>Whether the screen measures seven inches or more.</summary>
    public static bool IsPad() => ScreenSizeInPixels.Length() / Dpi >= MinTabletDiagonalInches;

    public static float GetBannerHeightPixel() => IsPad() ? GetBannerHeightPixelNew() : GetBannerHeightPixelOriginal();

    public static float GetBannerHeightPixelNew() => IsPad() ? TabletBannerHeight : MIN_BANNER_HEIGHT;

    /// <summary>Returns the banner's height in design units.</summary>
    public static float GetBannerHeightPixelOriginal() =>
        DpToPx(IsPad() ? 90 : 50) * Math.Max(screenAdaptValueWidth, screenAdaptValueHeight);

    public static bool IsScreenMoreThinThanDesign() =>
        ScreenSizeInPixels.X / ScreenSizeInPixels.Y < ScreenInfo.DESIGN_SCREEN_WIDTH / ScreenInfo.DESIGN_SCREEN_HEIGHT - ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;

    public static float GetBannerHeightByPixel(float heightPixel) => heightPixel * screenAdaptValueHeight;

    public static float GetBannerWidthByPixel(float widthPixel) => widthPixel * screenAdaptValueWidth;

    /// <summary>Returns the design's height or, if the screen is at least twice as high as wide, the screen's height in design units.</summary>
    public static float GetScreenHeightInLogic() =>
        (int)(ScreenSizeInPixels.Y / ScreenSizeInPixels.X) < 2 ? ScreenInfo.DESIGN_SCREEN_HEIGHT : ScreenSizeInPixels.Y * screenAdaptValueWidth;
}

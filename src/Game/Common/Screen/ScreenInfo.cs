namespace Coralby.Game.Common;

/// <summary>The screen for which all windows are laid out.</summary>
public static class ScreenInfo
{
    public const float DESIGN_SCREEN_WIDTH = Engine.Screen.DesignWidth;
    public const float DESIGN_SCREEN_HEIGHT = Engine.Screen.DesignHeight;

    /// <summary>Smaller differences between aspect ratios are ignored.</summary>
    public const float MIN_VALUE_FOR_SCREEN_ASPECT = 0.005f;
}

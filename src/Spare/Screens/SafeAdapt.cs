using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Keeps a panel out of the unsafe areas at a screen's edges. A desktop window has none.</summary>
public sealed class SafeAdapt : CanvasFitter
{
    const float DesignHeightToWidthRatio = ScreenInfo.DESIGN_SCREEN_HEIGHT / ScreenInfo.DESIGN_SCREEN_WIDTH;

    static Engine.Screen Window => World.Current.Screen;

    /// <summary>Design units per pixel.</summary>
    public static float screenAdaptValue => 1 / Window.Scale;

    /// <summary>Returns the canvas's width, and the height of the unsafe area at the top.</summary>
    public static System.Numerics.Vector2 GetSafeAreaSize() => new(Window.Size.X, 0);

    public static float GetSafeAreaHeightFromBottom() => 0;

    public static float GetDeviceCanvasWidth() => Window.Size.X;

    public static float GetDeviceCanvasHeight() => Window.Size.Y;

    public static bool IsScreenMoreThinThanDesign() => HeightToWidthRatio > DesignHeightToWidthRatio + ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;

    public static bool IsScreenMoreThickThanDesign() => HeightToWidthRatio < DesignHeightToWidthRatio - ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;

    public static bool IsIPhonePlayer() => false;

    static float HeightToWidthRatio => Window.SizeInPixels.Y / Window.SizeInPixels.X;

    protected override void Created() => Debugger.LogD($"The window has {Window.SizeInPixels.X} x {Window.SizeInPixels.Y} pixels.");

    protected override void SetScale() => SetAdapt(IsIPhonePlayer());

    public void SetAdapt(bool needBottomSafe)
    {
        Node.OffsetMax = Node.OffsetMax with { Y = -GetSafeAreaSize().Y };
        if (needBottomSafe) Node.OffsetMin = new(0, GetSafeAreaHeightFromBottom());
    }
}

/// <summary>Extends a node into the unsafe areas that its panel avoids.</summary>
public sealed class SafeReverseAdapt : CanvasFitter
{
    protected override void SetScale() => SetAdapt(SafeAdapt.IsIPhonePlayer());

    public void SetAdapt(bool needBottomSafe)
    {
        Node.OffsetMax = Node.OffsetMax with { Y = SafeAdapt.GetSafeAreaSize().Y };
        if (needBottomSafe) Node.OffsetMin = Node.OffsetMin with { Y = -SafeAdapt.GetSafeAreaHeightFromBottom() };
    }
}

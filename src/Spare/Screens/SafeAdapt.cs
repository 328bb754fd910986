using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Keeps a panel out of the bands that a screen's edge takes away. A desktop window has none: all of it is safe.</summary>
public sealed class SafeAdapt : ScreenAdapter
{
    const float DesignAspect = ScreenInfo.DESIGN_SCREEN_HEIGHT / ScreenInfo.DESIGN_SCREEN_WIDTH;

    static Engine.Screen Window => World.Current.Screen;

    /// <summary>Design units to a pixel.</summary>
    public static float screenAdaptValue => 1 / Window.Scale;

    /// <summary>The canvas's width, and the height of the band above.</summary>
    public static System.Numerics.Vector2 GetSafeAreaSize() => new(Window.Size.X, 0);

    public static float GetSafeAreaHeightFromBottom() => 0;

    public static float GetDeviceCanvasWidth() => Window.Size.X;

    public static float GetDeviceCanvasHeight() => Window.Size.Y;

    public static bool IsScreenMoreThinThanDesign() => Aspect > DesignAspect + ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;

    public static bool IsScreenMoreThickThanDesign() => Aspect < DesignAspect - ScreenInfo.MIN_VALUE_FOR_SCREEN_ASPECT;

    public static bool IsIPhonePlayer() => false;

    static float Aspect => Window.Pixels.Y / Window.Pixels.X;

    protected override void Created() => Debugger.LogD($"The window has {Window.Pixels.X} x {Window.Pixels.Y} pixels.");

    protected override void SetScale() => SetAdapt(IsIPhonePlayer());

    public void SetAdapt(bool needBottomSafe)
    {
        Node.OffsetHigh = Node.OffsetHigh with { Y = -GetSafeAreaSize().Y };
        if (needBottomSafe) Node.OffsetLow = new(0, GetSafeAreaHeightFromBottom());
    }
}

/// <summary>Reaches back into the bands from a panel that keeps out of them.</summary>
public sealed class SafeReverseAdapt : ScreenAdapter
{
    protected override void SetScale() => SetAdapt(SafeAdapt.IsIPhonePlayer());

    public void SetAdapt(bool needBottomSafe)
    {
        Node.OffsetHigh = Node.OffsetHigh with { Y = SafeAdapt.GetSafeAreaSize().Y };
        if (needBottomSafe) Node.OffsetLow = Node.OffsetLow with { Y = -SafeAdapt.GetSafeAreaHeightFromBottom() };
    }
}

using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>A background picture that is as high as the canvas, with a little more at the edges, and keeps its proportions.</summary>
public class ToolBackgroundAdpat : CanvasFitter
{
    const float Overscan = 10;

    public float imageWidth { get; set; } = 1024;
    public float imageBaseWidth { get; set; } = 1024;

    protected override void Created() => LogDesignSize(Node);

    internal static void LogDesignSize(Node background) =>
        Debugger.LogD($"{background.Path} is fitted to a canvas of {ScreenInfo.DESIGN_SCREEN_WIDTH} x {ScreenInfo.DESIGN_SCREEN_HEIGHT} units.");

    protected override void SetScale()
    {
        var height = (ScreenInfo.DESIGN_SCREEN_HEIGHT + Overscan) * HeightToDesignRatio;
        Node.Size = new(height * imageWidth / imageBaseWidth, height);
    }
}

/// <summary>Fits an effect like a background picture, but doesn't log that, since effects come and go.</summary>
public sealed class ToolBackgroundAdpatForEffect : ToolBackgroundAdpat
{
    protected override void Created() { }
}

/// <summary>Fits a background picture to the height of windows that are taller than the reference shape, and to the width of wider ones.</summary>
public sealed class ToolBackgroundAdpatExpand : CanvasFitter
{
    const float Overscan = 2;

    public float imageWidth { get; set; } = 1024;
    public float imageHeight { get; set; } = 1024;
    public float referenceWidth { get; set; } = ScreenInfo.DESIGN_SCREEN_WIDTH;
    public float referenceHeight { get; set; } = ScreenInfo.DESIGN_SCREEN_HEIGHT;

    protected override void Created() => ToolBackgroundAdpat.LogDesignSize(Node);

    protected override void SetScale()
    {
        var pixels = World.Screen.SizeInPixels;
        var taller = referenceWidth * pixels.Y / (referenceHeight * pixels.X);
        if (ToolMath.floatEquals(taller, 1)) Node.Size = new(referenceWidth, referenceHeight);
        else if (taller > 1) Node.Size = new Vector2(imageWidth / imageHeight, 1) * taller * (referenceHeight + Overscan);
        else Node.Size = new Vector2(1, imageHeight / imageWidth) * (referenceWidth + Overscan) / taller;
    }
}

/// <summary>Applies the scale of a sliced picture to its size.</summary>
public sealed class SlicedImageSizeSet : Component
{
    public float ImageBaseScale { get; set; } = 1;
    public bool runScale { get; set; } = true;

    /// <summary>Multiplies the size by the scale relative to <see cref="ImageBaseScale"/>, and sets the scale to the inverse of that factor.</summary>
    public void ResetImageSize()
    {
        if (!runScale) return;
        var scale = Node.Scale.X / ImageBaseScale;
        Node.Size *= scale;
        Node.Scale = new(1 / scale);
    }

    /// <summary>Makes the image as high as its parent.</summary>
    public void SetImageStretch()
    {
        Node.OffsetMin = Node.OffsetMin with { Y = 0 };
        Node.OffsetMax = Node.OffsetMax with { Y = 0 };
    }
}

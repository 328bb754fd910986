using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A square picture that covers the whole canvas.</summary>
public class ScreenAdaptImage : CanvasFitter
{
    /// <summary>One unit more at each edge, so that no gap shows there.</summary>
    protected virtual float Margin => 2;

    protected override void SetScale()
    {
        Node.Position = Vector2.Zero;
        Node.Size = new((Screen.DesignHeight + 1) * HeightToDesignRatio + Margin);
    }
}

/// <summary>Covers the canvas without a margin, for the splash picture.</summary>
public sealed class ScreenAdaptImageSplash : ScreenAdaptImage
{
    protected override float Margin => 0;
}

/// <summary>Scales a panel of the design's size to fit the canvas, and moves it away from a banner.</summary>
public sealed class SafeAdaptForScale : CanvasFitter
{
    float topUnSafeArea, bottomUnSafeArea;

    /// <summary>Makes room for a banner at the top or at the bottom. Its height is 0 if there is none.</summary>
    public void RefreshUI(bool topBanner, float bannerUnSafeArea)
    {
        (topUnSafeArea, bottomUnSafeArea) = topBanner ? (bannerUnSafeArea, 0f) : (0f, bannerUnSafeArea);
        SetScale();
    }

    protected override void SetScale()
    {
        var size = World.Screen.Size;
        var scaleValue = Math.Min(size.X / Screen.DesignWidth, size.Y / Screen.DesignHeight);
        Node.Position = new(0, (bottomUnSafeArea - topUnSafeArea) / 2);
        (Node.Size, Node.Scale) = (size / scaleValue, new(scaleValue));
    }
}

/// <summary>A picture above the upper edge of its parent. It is as wide as the parent, or wider if it wouldn't be high enough otherwise.</summary>
public sealed class TopImgAdapter : CanvasFitter
{
    public float liuhaiHeight { get; set; } = 200;
    public float preferredDistanceToTopEdge { get; set; } = 200;

    Image targetImg => field ??= Node.GetOrAttach<Image>();

    protected override void SetScale()
    {
        if (targetImg.Picture is not { Size: { X: > 0, Y: > 0 } picture } || Node.Parent is not { } parent) return;
        var need = liuhaiHeight + preferredDistanceToTopEdge - (picture.Y - preferredDistanceToTopEdge);
        var (width, height) = (parent.Width, parent.Width * picture.Y / picture.X);
        if (height < need) (width, height) = (width * need / height, need);
        Node.Pivot = new(0.5f, 0);
        (Node.Position, Node.Size) = (new(0.5f, 1), new(width, height));
    }
}

/// <summary>A piece of the background that is enlarged in wide and in tall windows.</summary>
public sealed class ScreenBgItemAdapter : CanvasFitter
{
    const float ExtraBackgroundHeight = 200;

    public float originalScale { get; set; } = 1;

    protected override void Created()
    {
        if (originalScale == 1) originalScale = Node.Scale.X;
    }

    protected override void SetScale()
    {
        var (width, height) = (World.Screen.WindowSize.X, World.Screen.WindowSize.Y);
        Node.Scale = new(Math.Max(width / Screen.DesignWidth,
            (height + ExtraBackgroundHeight) * Screen.DesignWidth / (width * Screen.DesignHeight)) * originalScale);
    }
}

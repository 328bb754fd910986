using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Effects;

/// <summary>Draws a streak of light on an image. Change <see cref="m_Location"/> to move it.</summary>
public sealed class ShinyEffect : Component
{
    ImageShading? shading;

    public required Image image { get; init; }

    /// <summary>Position of the streak across the image, from 0 to 1.</summary>
    public float m_Location { get; set => Set(ref field, value); }

    /// <summary>The streak's width, as a fraction of the image's.</summary>
    public float m_Width { get; set => Set(ref field, value); } = 0.25f;

    public float m_Brightness { get; set => Set(ref field, value); } = 1;

    /// <summary>Rotation of the streak, in degrees.</summary>
    public float m_Rotation { get; set => Set(ref field, value); }

    /// <summary>How much of the streak fades towards its edges: 0 = nothing, 1 = all.</summary>
    public float m_Softness { get; set => Set(ref field, value); } = 1;

    /// <summary>Colour of the light: 0 = that of the image below it, 1 = its own.</summary>
    public float m_Highlight { get; set => Set(ref field, value); } = 1;

    /// <summary>Only parts of the image that are at least this bright shine.</summary>
    public float m_HighlightThreshold { get; set => Set(ref field, value); }

    /// <summary>How far below <see cref="m_HighlightThreshold"/> the light fades out.</summary>
    public float m_HighlightSoftFactor { get; set => Set(ref field, value); }

    public SKColor m_ShinyColor { get; init; } = SKColors.White;

    protected override void Created()
    {
        image.Shading = shading = ImageShadingFactory.Shine(m_ShinyColor);
        UpdateShading();
    }

    void Set(ref float field, float value)
    {
        field = value;
        UpdateShading();
    }

    void UpdateShading()
    {
        if (shading == null) return;
        (shading["_ShinyLocation"], shading["_ShinyWidth"], shading["_ShinyRotation"], shading["_ShinyBrightness"]) =
            (m_Location, m_Width, m_Rotation, m_Brightness);
        (shading["_ShinySoftness"], shading["_ShinyHighlight"], shading["_HighlightThreshold"], shading["_HighlightSoftFactor"]) =
            (m_Softness, m_Highlight, m_HighlightThreshold, m_HighlightSoftFactor);
    }
}

public enum GradientType { Vertical, Horizontal }

/// <summary>A colour gradient over an image, from the bottom up or from left to right.</summary>
public sealed class GradientUI : Component
{
    ImageShading? shading;

    public required Image image { get; init; }
    public required SKColor[] gradient { get; init; }
    public GradientType GradientType { get; init; }

    /// <summary>Shift of the colours, as a fraction of the image's size.</summary>
    public float Offset
    {
        get;
        set
        {
            field = value;
            ApplyOffset();
        }
    }

    protected override void Created()
    {
        image.Shading = shading =
            ImageShadingFactory.Gradient(GradientType == GradientType.Vertical ? [.. gradient.Reverse()] : gradient,
                GradientType == GradientType.Horizontal);
        ApplyOffset();
    }

    void ApplyOffset() => shading?["_Offset"] = GradientType == GradientType.Vertical ? -Offset : Offset;
}

/// <summary>Moves an image's colour through a list of colours and back, in a loop.</summary>
public sealed class GradientColorYoyo : Component, IUpdate
{
    public required Image Image { get; init; }

    /// <summary>The colours, evenly spaced.</summary>
    public required SKColor[] Color { get; init; }

    public void Update()
    {
        var place = MathF.Abs(MathF.Cos((float)(World.Time % Math.Tau))) * (Color.Length - 1);
        var index = Math.Min((int)place, Color.Length - 1);
        var (from, to, fraction) = (Color[index], Color[Math.Min(index + 1, Color.Length - 1)], place - index);
        Image.Tint = new(Interpolate(from.Red, to.Red), Interpolate(from.Green, to.Green), Interpolate(from.Blue, to.Blue),
            Interpolate(from.Alpha, to.Alpha));

        byte Interpolate(byte a, byte b) => (byte)MathF.Round(a + (b - a) * fraction);
    }
}

/// <summary>Shows the cells of a sprite sheet one after the other, from left to right and then down.</summary>
public sealed class UVMoveAnimation : Component, ILateUpdate
{
    float nowTime;

    public required Image TargetRenderer { get; init; }
    public int HorizontalNumber { get; init; } = 2;
    public int VerticalNumber { get; init; } = 2;

    /// <summary>-1 plays all cells. Any other number stays at the first one.</summary>
    public int NeedFrame { get; init; } = -1;

    /// <summary>How long each cell of the sprite sheet is shown, in seconds.</summary>
    public float delay { get; set; } = 1;

    /// <summary>Extra seconds for which the first cell is shown at the start.</summary>
    public float waitToBegin { get; set; }

    public int nowNumber { get; private set; }
    public bool begin { get; private set; }

    public void LateUpdate()
    {
        nowTime += World.FrameTime;
        if (nowTime < (begin ? delay : waitToBegin)) return;
        nowTime = 0;
        if (begin && NeedFrame == -1) nowNumber = (nowNumber + 1) % (HorizontalNumber * VerticalNumber);
        begin = true;
        Show();
    }

    protected override void Created() => Show();

    void Show()
    {
        if (TargetRenderer.Picture is not { } sheet) return;
        var (width, height) = (sheet.Size.X / HorizontalNumber, sheet.Size.Y / VerticalNumber);
        TargetRenderer.SourceRect = SKRect.Create(nowNumber % HorizontalNumber * width, nowNumber / HorizontalNumber * height, width, height);
    }
}

/// <summary>An outline around the whole canvas, whatever its height. Shrinks into place when it is shown, and grows off-screen when it is hidden.</summary>
public sealed class OutLineEffectAdapt : Component
{
    Tween? runningTween;

    /// <summary>The canvas size that the outline was made for. By default, it is one unit wide and high.</summary>
    public Vector2 InitEffectSize { get; init; } = Vector2.One;

    public float InitInScale { get; init; } = 1.1f;
    public float InTime { get; init; } = 1;
    public Ease? InCurve { get; init; }
    public float InitOutScale { get; init; } = 1.1f;
    public float OutTime { get; init; } = 1;
    public Ease? OutCurve { get; init; }

    public void ShowEffect()
    {
        CloseAnim();
        Node.Scale = InitInScale * FullScreenScale;
        Node.Active = true;
        runningTween = Node.ScaleTo(FullScreenScale, InTime).Ease(InCurve);
    }

    public void HideEffect()
    {
        CloseAnim();
        runningTween = Node.ScaleTo(InitOutScale * FullScreenScale, OutTime).Ease(OutCurve).Then(() => Node.Active = false);
    }

    /// <summary>Stops the animation where it is.</summary>
    public void CloseAnim() => runningTween?.Stop();

    Vector2 FullScreenScale => World.Screen.Size / InitEffectSize;
}

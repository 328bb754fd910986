using SkiaSharp;

namespace Coralby.Engine;

/// <summary>One picture, painted at one size.</summary>
sealed class PaintedPicture(Picture picture, Painting painting, float scale)
{
    const int LargestSide = 8192;

    readonly Lock painter = new();
    volatile SKImage? image;

    public Picture Picture => picture;

    public float Scale => scale;

    public SKImage? Image => image;

    public bool IsDone { get; private set; }

    /// <summary>In milliseconds; the longest unused goes first when memory is short.</summary>
    public long LastUse { get; set; }

    public long Bytes { get; private set; }

    /// <summary>Whether a worker has it in hand: 1 for later, 2 because it is seen.</summary>
    public int Urgency { get; set; }

    /// <summary>The pixels for a drawing. A graphics card draws its own copy, which takes the place of the painted one.</summary>
    public SKImage? Use(GRContext? card)
    {
        LastUse = Environment.TickCount64;
        if (card != null && image is { IsTextureBacked: false }) PaintShop.Move(this, card);
        return image;
    }

    public void PaintNow()
    {
        lock (painter)
        {
            if (IsDone) return;
            try
            {
                image = Paint();
                PaintShop.Keep(this);
            }
            catch (Exception error)
            {
                picture.Error = error;
            }
            IsDone = true;
        }
    }

    /// <summary>Puts the graphics card's copy in place of the raster one.</summary>
    public void Replace(SKImage texture) => image = texture;

    public SKImage? TakeImage()
    {
        var before = image;
        image = null;
        return before;
    }

    SKImage Paint()
    {
        var wanted = Math.Min(scale * painting.Detail, painting.Finest);
        var bleed = painting.Bleed;
        var (fullWidth, fullHeight) = (painting.Width + bleed.Left + bleed.Right, painting.Height + bleed.Top + bleed.Bottom);
        var width = Math.Clamp((int)MathF.Ceiling(fullWidth * wanted - 0.01f), 1, LargestSide);
        var height = Math.Clamp((int)MathF.Ceiling(fullHeight * wanted - 0.01f), 1, LargestSide);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"No memory for {width} x {height} pixels.");
        surface.Canvas.Scale(width / fullWidth, height / fullHeight);
        surface.Canvas.Translate(bleed.Left, bleed.Top);
        painting.Paint(surface.Canvas);
        Bytes = 4L * width * height;
        return surface.Snapshot();
    }
}

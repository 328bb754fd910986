using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;

namespace Coralby.Game.Art.Sea;

// The same water behind the card table: soft and far away where cards lie, and sharp at its foot, where the eye finds rest.
partial record Tank
{
    /// <summary>How much larger a tank is behind the cards. Its picture is then painted for just as many pixels as the window has.</summary>
    public const float CalmScale = 1.125f;

    /// <summary>From where to where the sharp reef appears, seen from the top.</summary>
    const float ReefTop = Floor - 190, ReefWhole = Floor - 40;

    /// <summary>Behind the cards all is as much further away: dull by the water between, and out of focus.</summary>
    const float Away = .2f;

    /// <summary>Out of focus, so that cards read at a glance.</summary>
    public Painting Calm(float width = Width, float height = Height) => new(width, height, canvas =>
    {
        const float blur = 4;
        var all = SKRect.Create(width, height);
        Coarse(canvas, all, .5f, small =>
        {
            using var soft = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp, null, all);
            using var layer = new SKPaint { ImageFilter = soft };
            small.SaveLayer(all, layer);
            PaintBehind(small, width, height, Away);
            small.Restore();
        });
    })
    { Detail = .5f };

    /// <summary>The foot of the tank as it is, which fades into the soft water above it.</summary>
    public Painting CalmReef(float width = Width, float height = Height) => new(width, Height - ReefTop, canvas =>
    {
        var strip = SKRect.Create(width, Height - ReefTop);
        canvas.ClipRect(strip);
        canvas.SaveLayer(strip, null);
        canvas.Translate(0, strip.Height - height);
        PaintBehind(canvas, width, height);
        canvas.Translate(0, height - strip.Height);
        using (var fade = Down(0, ReefWhole - ReefTop, SKColors.Transparent, SKColors.White))
        {
            fade.BlendMode = SKBlendMode.DstIn;
            canvas.DrawPaint(fade);
        }
        canvas.Restore();
    });
}

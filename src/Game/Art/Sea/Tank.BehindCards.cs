using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;

namespace Coralby.Game.Art.Sea;

// Paints the tank behind the card table: blurred and hazy where cards lie, and sharp at the bottom.
partial record Tank
{
    /// <summary>
    /// Scale of a tank behind the cards. It is a multiple of 1/64, the step between the scales at which pictures are painted, so that the
    /// tank's picture has exactly as many pixels as the window.
    /// </summary>
    public const float ScaleBehindCards = 1.125f;

    /// <summary>Heights at which the sharp picture of the reef begins and becomes opaque, measured from the top of the tank.</summary>
    const float ReefTopY = FloorY - 190, OpaqueReefTopY = FloorY - 40;

    /// <summary>Extra haze that makes a tank behind the cards duller, from 0 to 1.</summary>
    const float ExtraHazeBehindCards = .2f;

    /// <summary>The tank out of focus, so that cards in front of it are easy to recognise.</summary>
    public Painting BackgroundBehindCards(float width = Width, float height = Height) => new(width, height, canvas =>
    {
        const float blur = 4;
        var all = SKRect.Create(width, height);
        PaintCoarsely(canvas, all, .5f, coarseCanvas =>
        {
            using var soft = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp, null, all);
            using var layer = new SKPaint { ImageFilter = soft };
            coarseCanvas.SaveLayer(all, layer);
            PaintBackground(coarseCanvas, width, height, ExtraHazeBehindCards);
            coarseCanvas.Restore();
        });
    })
    { ResolutionScale = .5f };

    /// <summary>The sharp lower part of the tank, which fades into the blurred water above it.</summary>
    public Painting ReefBehindCards(float width = Width, float height = Height) => new(width, Height - ReefTopY, canvas =>
    {
        var strip = SKRect.Create(width, Height - ReefTopY);
        canvas.ClipRect(strip);
        canvas.SaveLayer(strip, null);
        canvas.Translate(0, strip.Height - height);
        PaintBackground(canvas, width, height);
        canvas.Translate(0, height - strip.Height);
        using (var fade = VerticalGradient(0, OpaqueReefTopY - ReefTopY, SKColors.Transparent, SKColors.White))
        {
            fade.BlendMode = SKBlendMode.DstIn;
            canvas.DrawPaint(fade);
        }
        canvas.Restore();
    });
}

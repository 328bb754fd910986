using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;

namespace Coralby.Game.Art.Sea;

// The tank's water behind the card table: blurred and far away where cards lie, and sharp at its foot.
partial record Tank
{
    /// <summary>
    /// How much larger a tank is shown behind the cards. Pictures are painted for scales in steps of 1/64. A multiple of that gives the
    /// tank's picture exactly as many pixels as the window has.
    /// </summary>
    public const float ScaleBehindCards = 1.125f;

    /// <summary>The sharp picture of the reef begins at the first height, and is opaque below the second. Both are measured from the top of the tank.</summary>
    const float ReefTopY = FloorY - 190, OpaqueReefTopY = FloorY - 40;

    /// <summary>How much further away everything is behind the cards. The water in between makes it duller.</summary>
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

    /// <summary>The sharp foot of the tank, which fades into the blurred water above it.</summary>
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

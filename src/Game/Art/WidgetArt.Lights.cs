/*
 * Builds soft light effects as paintings and draws confetti directly on a canvas. Rays and Glow
 * return square pictures with a reduced ResolutionScale, while PaintConfettiPiece draws around the
 * canvas origin, so its caller must position the canvas first.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

public static partial class WidgetArt
{
    /// <summary>Rays that turn behind a prize.</summary>
    public static Painting Rays(float size, SKColor? colour = null) => new(size, size, c =>
    {
        const int count = 14;
        var light = colour ?? new SKColor(0xFF7FE6FF);
        var radius = size / 2;
        using var rays = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            // Each ray fills 52% of its sector: with 14 rays a sector is about 25.7° and a ray
            // about 13.4°, which leaves gaps of about 12.3°.
            float angle = i * MathF.Tau / count, half = MathF.PI / count * .52f;
            rays.AddPoly([new(radius, radius), Rim(angle - half), Rim(angle + half)], true);
        }
        // Fades to nothing at the rim, so the straight outer edges of the triangles don't show.
        using (var fill = Ink.RadialGradient(radius, radius, radius, light.A(.62f), light.A(.22f), light.A(0)))
        using (var shape = rays.Detach()) c.DrawPath(shape, fill);
        using var core = Ink.RadialGradient(radius, radius, radius * .62f, SKColors.White.A(.6f), light.A(.25f), light.A(0));
        c.DrawCircle(radius, radius, radius * .62f, core);

        SKPoint Rim(float angle) => new(radius + radius * MathF.Cos(angle), radius + radius * MathF.Sin(angle));
    })
    { ResolutionScale = .6f };

    public static Painting Glow(float size, SKColor colour) =>
        new(size, size, c => Ink.PaintGlow(c, size / 2, size / 2, size / 2, colour)) { ResolutionScale = .4f };

    /// <summary>Paints one piece of confetti: a dot, a star, a streamer or a strip. It is white, so that its effect can tint it.</summary>
    public static void PaintConfettiPiece(SKCanvas c, int kind)
    {
        // Any kind other than 0, 1 or 2, even a negative one, gives the strip.
        var shape = kind switch
        {
            0 => Ink.Oval(0, 0, 6),
            1 => Ink.Star(10, 5, .5f, 1.5f),
            2 => Ink.ThickLine("M-12,0 q6,-9.6 12,0 t12,0", 4.3f),
            _ => Ink.Box(-8.4f, -4.3f, 16.8f, 8.6f, 1.5f),
        };
        // The shadow goes first, so that the white shape leaves only its lower edge visible.
        Ink.FillShape(c, shape.PlacedAt(0, 3), DeepBlue.A(.25f));
        Ink.FillShape(c, shape, SKColors.White);
    }
}

using SkiaSharp;
using static Coralby.Game.Art.Ink;

namespace Coralby.Game.Art.Sea;

/// <summary>Helper methods for colours, mainly for their look under water.</summary>
static class ColourExtensions
{
    static readonly SKColor Sunlight = new(255, 252, 232);

    public static SKColor ParseHexColour(string hex) => SKColor.Parse("#" + hex);

    public static SKColor[] ParseHexColours(string hexValues) => [.. hexValues.Split(' ').Select(ParseHexColour)];

    /// <summary>
    /// Returns a darker colour. Its hue turns towards violet-blue, and it stays saturated, never black or grey. Only pastels and reds lose
    /// saturation; otherwise they would look neon.
    /// </summary>
    public static SKColor Darken(this SKColor colour, float t)
    {
        const float violet = 255;
        colour.ToHsl(out var hue, out var strength, out var light);
        var turn = (violet - hue + 540) % 360 - 180;
        var pastel = SmoothStep(62, 92, light);
        var red = SmoothStep(45, 5, Math.Min(hue, 360 - hue));
        return SKColor.FromHsl((hue + turn * t * .16f + 360) % 360, Math.Min(100, strength * (1 + .12f * t)) * (1 - .62f * t * pastel) * (1 - .5f * t * red),
            light * (1 - t), colour.Alpha);
    }

    /// <summary>Returns a lighter colour, mixed with warm white.</summary>
    public static SKColor Lighten(this SKColor colour, float t) => Mix(colour, Sunlight.WithAlpha(colour.Alpha), t);

    /// <summary>A colour seen through water: unchanged at a haze amount of 0, as at the glass, and lost in the haze at 1.</summary>
    public static SKColor SeenThrough(this SKColor colour, SKColor hazeColour, float hazeAmount)
    {
        if (hazeAmount <= 0) return colour;
        colour.ToHsl(out _, out var own, out _);
        hazeColour.ToHsl(out _, out var water, out _);
        Mix(colour, hazeColour.WithAlpha(colour.Alpha), hazeAmount).ToHsl(out var hue, out var strength, out var light);
        // Mixing red with blue gives grey, so the saturation is restored.
        return SKColor.FromHsl(hue, Math.Max(strength, Lerp(own, water, hazeAmount) * .72f), light, colour.Alpha);
    }

    /// <summary>Paints as if seen through some water: a little paler and bluer, but as saturated as before.</summary>
    public static void PaintThroughWater(this SKCanvas canvas, Action<SKCanvas> paint, float hazeAmount = .2f)
    {
        const float strength = 1.4f;
        const float red = .2126f, green = .7152f, blue = .0722f;
        var (own, grey) = ((1 - hazeAmount) * strength, (1 - hazeAmount) * (1 - strength));
        var hazeColour = ParseHexColour("7FD4EC");
        using var water = SKColorFilter.CreateColorMatrix(
        [
            own + grey * red, grey * green, grey * blue, 0, hazeAmount * hazeColour.Red / 255,
            grey * red, own + grey * green, grey * blue, 0, hazeAmount * hazeColour.Green / 255,
            grey * red, grey * green, own + grey * blue, 0, hazeAmount * hazeColour.Blue / 255,
            0, 0, 0, 1, 0,
        ]);
        using var layer = new SKPaint { ColorFilter = water };
        canvas.SaveLayer(layer);
        paint(canvas);
        canvas.Restore();
    }

    public static float Lerp(float a, float b, float t) => a + (b - a) * t;

    /// <summary>
    /// Returns 0 if <paramref name="x"/> hasn't reached <paramref name="from"/>, 1 if it is beyond <paramref name="to"/>, and a smooth transition
    /// between them (smoothstep). From may be the larger of the two.
    /// </summary>
    public static float SmoothStep(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    public static float Next(this Random random, float from, float to) => from + (to - from) * random.NextSingle();
}

using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Makes looks for images.</summary>
public static class Looks
{
    // The band of light leans by this, and is as wide as this part of the image's height.
    const float Lean = -0.4f, Band = 0.9f;

    /// <summary>Without colours: what cannot be used now.</summary>
    public static Look Grey() => new("Grey") { IsGrey = true };

    /// <summary>
    /// A band of light that runs over the image from left to right: by itself after each pause of so many seconds, or by
    /// "_MoveValue", which goes from 1 to 0. "_Alpha" and "_FinialAlpha" are its strength.
    /// </summary>
    public static Look LightSweep(float every = 0, float seconds = 0.7f) => new("LightSweep")
    {
        ["_Alpha"] = 1,
        ["_FinialAlpha"] = 0.65f,
        ["every"] = every,
        ["seconds"] = seconds,
        IsLit = static (look, world) =>
        {
            if (look["every"] > 0) Run(look, world);
            return look["_MoveValue"] is > 0 and < 1 && look["_Alpha"] * look["_FinialAlpha"] > 0;
        },
        Light = static (look, surface, box) =>
        {
            var width = box.Height * Band;
            var reach = box.Height * -Lean;
            var x = box.Left - width - reach + (box.Width + width + reach) * (1 - look["_MoveValue"]);
            surface.Canvas.Translate(x, box.Bottom);
            surface.Canvas.Skew(Lean, 0);
            surface.Canvas.Scale(width, 1);
            surface.Canvas.DrawRect(0, -box.Height, 1, box.Height, surface.Renderer.LightBand(look["_Alpha"] * look["_FinialAlpha"] * surface.Alpha));
        },
    };

    /// <summary>A light on a button while it is pressed; "_Gloss" is its strength.</summary>
    public static Look ButtonLight(Picture light, float gloss) => new("ButtonLight")
    {
        Picture = light,
        ["_Gloss"] = gloss,
        IsLit = static (look, _) => look["_Gloss"] > 0 && look.Picture != null,
        Light = static (look, surface, box) =>
        {
            if (surface.Pixels(look.Picture!) is { } image)
                surface.Canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear), surface.Renderer.Overlay(Math.Min(1, look["_Gloss"]) * surface.Alpha));
        },
    };

    static void Run(Look look, World world)
    {
        var (pause, seconds) = (look["every"], look["seconds"]);
        var phase = (float)(world.Time % (pause + seconds)) - pause;
        look["_MoveValue"] = phase <= 0 ? 0 : 1 - phase / seconds;
        world.Renderer.WakeAt(phase <= 0 ? world.Time - phase : world.Time);
    }
}

using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Creates effects for images, such as a band of light.</summary>
public static class ImageShadingFactory
{
    // The slant of the band of light, and its width as a fraction of the image's height.
    const float LightBandSlant = -0.4f, LightBandWidth = 0.9f;

    /// <summary>
    /// Creates a band of light that moves over the image from left to right, by itself or controlled
    /// by "_MoveValue", which goes from 1 to 0. Its strength is "_Alpha" times "_FinialAlpha".
    /// </summary>
    /// <param name="pause">Seconds between two sweeps; 0 = it moves only by "_MoveValue".</param>
    /// <param name="seconds">Duration of a sweep.</param>
    public static ImageShading LightSweep(float pause = 0, float seconds = 0.7f) => new("LightSweep")
    {
        ["_Alpha"] = 1,
        ["_FinialAlpha"] = 0.65f,
        ["every"] = pause,
        ["seconds"] = seconds,
        IsLit = static (shading, world) =>
        {
            if (shading["every"] > 0) MoveLightSweep(shading, world);
            return shading["_MoveValue"] is > 0 and < 1 && shading["_Alpha"] * shading["_FinialAlpha"] > 0;
        },
        Light = static (shading, context, box) =>
        {
            var strength = Math.Min(1, shading["_Alpha"] * shading["_FinialAlpha"]);
            DrawLightBand(context, box, 1 - shading["_MoveValue"], box.Height * LightBandWidth, LightBandSlant,
                context.Renderer.GetLightBandBrush(strength * context.Alpha));
        },
    };

    /// <summary>
    /// Creates a streak of light. "_ShinyLocation" moves it across the image, from 0 to 1. "_ShinyWidth" is a fraction of the image's
    /// width, "_ShinyRotation" is in degrees, "_ShinyBrightness" is its strength, and "_ShinySoftness" the part of it that fades towards
    /// its edges. If "_ShinyHighlight" is less than 1, the streak takes on the image's colours. It only falls on colours as bright as
    /// "_HighlightThreshold", and fades out by "_HighlightSoftFactor" below that.
    /// </summary>
    public static ImageShading Shine(SKColor? colour = null) => new("Shiny")
    {
        Colour = colour ?? SKColors.White,
        ["_ShinyWidth"] = 0.25f,
        ["_ShinyBrightness"] = 1,
        ["_ShinySoftness"] = 1,
        ["_ShinyHighlight"] = 1,
        IsLit = static (shading, _) => shading["_ShinyLocation"] is > 0 and < 1 && shading["_ShinyBrightness"] > 0,
        Light = static (shading, context, box) =>
        {
            var lean = -MathF.Tan(Math.Clamp(shading["_ShinyRotation"], -80, 80) * MathF.PI / 180);
            using var uniforms = new SKRuntimeEffectUniforms(BlendShaders.Glow)
            {
                ["highlight"] = shading["_ShinyHighlight"], ["threshold"] = shading["_HighlightThreshold"],
                ["soft"] = Math.Max(shading["_HighlightSoftFactor"], 0.001f),
            };
            using var glow = BlendShaders.Glow.ToBlender(uniforms);
            var edge = Math.Clamp(shading["_ShinySoftness"], 0, 1) / 2;
            var clear = shading.Colour.WithAlpha(0);
            using var streak = SKShader.CreateLinearGradient(new(0, 0), new(1, 0), [clear, shading.Colour, shading.Colour, clear], [0, edge, 1 - edge, 1],
                SKShaderTileMode.Decal);
            using var paint = new SKPaint { Shader = streak, Blender = glow };
            paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * Math.Min(1, shading["_ShinyBrightness"]) * context.Alpha));
            DrawLightBand(context, box, shading["_ShinyLocation"], box.Width * shading["_ShinyWidth"], lean, paint);
        },
    };

    /// <summary>Creates a gradient that the image is multiplied by, from top to bottom or from left to right. "_Offset" shifts it.</summary>
    public static ImageShading Gradient(SKColor[] colours, bool isHorizontal = false) => new("Gradient")
    {
        Light = (shading, context, box) =>
        {
            var (x, y) = isHorizontal ? (box.Width, 0f) : (0f, box.Height);
            var (left, top) = (box.Left + x * shading["_Offset"], box.Top + y * shading["_Offset"]);
            using var run = SKShader.CreateLinearGradient(new(left, top), new(left + x, top + y), colours, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = run, BlendMode = SKBlendMode.Modulate };
            context.Canvas.DrawRect(box, paint);
        },
    };

    /// <summary>Creates the light on a pressed button; "_Gloss" is its strength.</summary>
    public static ImageShading ButtonLight(Picture lightPicture, float gloss) => new("ButtonLight")
    {
        Picture = lightPicture,
        ["_Gloss"] = gloss,
        IsLit = static (shading, _) => shading["_Gloss"] > 0 && shading.Picture != null,
        Light = static (shading, context, box) =>
        {
            if (context.GetImage(shading.Picture!) is { } image)
                context.Canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear),
                    context.Renderer.GetOverlayBrush(Math.Min(1, shading["_Gloss"]) * context.Alpha));
        },
    };

    // Draws the band beyond the left edge at progress 0, and beyond the right edge at 1.
    static void DrawLightBand(in DrawingContext context, SKRect box, float progress, float width, float slant, SKPaint lightPaint)
    {
        var reach = box.Height * Math.Abs(slant);
        var x = box.Left - width + (box.Width + width + reach) * progress - (slant < 0 ? reach : 0);
        context.Canvas.Translate(x, box.Bottom);
        context.Canvas.Skew(slant, 0);
        context.Canvas.Scale(width, 1);
        context.Canvas.DrawRect(0, -box.Height, 1, box.Height, lightPaint);
    }

    static void MoveLightSweep(ImageShading shading, World world)
    {
        var (pause, seconds) = (shading["every"], shading["seconds"]);
        var phase = (float)(world.Time % (pause + seconds)) - pause;
        shading["_MoveValue"] = phase <= 0 ? 0 : 1 - phase / seconds;
        world.Renderer.RequestRedrawAt(phase <= 0 ? world.Time - phase : world.Time);
    }

    /// <summary>A class of its own, so that the shader is only compiled if it is used.</summary>
    static class BlendShaders
    {
        internal static readonly SKRuntimeEffect Glow = SKRuntimeEffect.CreateBlender("""
            uniform half highlight, threshold, soft;

            half4 main(half4 light, half4 image) {
                half3 own = image.rgb / max(image.a, 0.001);
                half bright = dot(own, half3(0.299, 0.587, 0.114));
                light *= image.a * clamp((bright - threshold) / soft + 1, 0, 1);
                return half4(min(half3(image.a), light.rgb * mix(own, half3(1), highlight) + image.rgb * (1 - light.a * highlight)), image.a);
            }
            """, out _);
    }
}

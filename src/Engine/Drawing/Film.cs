using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Draws all below its node into a picture of its own, when that makes a difference: a group's alpha on the same node or
/// above then fades it as a whole, not piece by piece, and ripples run over it.
/// </summary>
public sealed class Film : Scope
{
    /// <summary>Pixels; nobody sees the water move by less.</summary>
    const float LeastShift = .3f;

    static readonly SKRuntimeEffect Water = SKRuntimeEffect.CreateShader("""
        uniform shader picture;
        uniform float2 size;
        uniform float4 way;   // start x and y, time, strength
        uniform float4 swing; // period, speed, duration, attenuation

        half4 main(float2 at) {
            float2 away = at / size.y - way.xy;
            float far = max(length(away), 0.0001);
            float late = way.z - far / swing.y;
            float2 shift = away / far * (way.w * exp(-swing.w * far) * sin(6.2831853 * late / swing.x) * step(0, late) * step(late, swing.z));
            return picture.eval(clamp(at + shift * size.y, float2(0.5), size - 0.5));
        }
        """, out _);

    readonly List<Ripple> ripples = [];
    readonly float[] way = new float[4], swing = new float[4];
    readonly SKPaint fade = new(), ring = new() { Style = SKPaintStyle.Stroke, IsAntialias = true };
    SKSurface? surface;
    float opacity = 1;

    /// <summary>Call <see cref="Changed"/> after moving it.</summary>
    public void Add(Ripple ripple)
    {
        ripples.Add(ripple);
        Changed();
    }

    public void Remove(Ripple ripple)
    {
        if (ripples.Remove(ripple)) Changed();
    }

    public void Changed() => Node?.World.MarkChanged();

    public override void Reset()
    {
        ripples.Clear();
        Changed();
    }

    /// <summary>Takes the alpha on itself; gives the one that is left for its contents.</summary>
    internal float TakeOver(float alpha)
    {
        opacity = alpha;
        return alpha > 0 ? 1 : 0;
    }

    internal override SKCanvas Begin(SKCanvas canvas, Renderer renderer)
    {
        fade.Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255));
        if (ripples.Count == 0)
        {
            surface?.Dispose();
            surface = null;
            if (opacity < 1) canvas.SaveLayer(fade);
            return canvas;
        }
        surface = renderer.Sheet(canvas, surface);
        surface.Canvas.Clear(SKColors.Transparent);
        return surface.Canvas;
    }

    internal override void End(SKCanvas canvas, Renderer renderer)
    {
        if (surface == null) return;
        using var drawn = surface.Snapshot();
        canvas.ResetMatrix();
        canvas.DrawImage(drawn, 0, 0, SKSamplingOptions.Default, fade);

        // Only the rings are in motion, and they are a small part of the water.
        using var picture = drawn.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        ring.Color = fade.Color;
        foreach (var ripple in ripples)
        {
            var (inner, outer) = (Math.Max(0, ripple.Time - ripple.Duration) * ripple.Speed * drawn.Height, ripple.Time * ripple.Speed * drawn.Height);
            if (outer <= inner || ripple.Strength * drawn.Height * MathF.Exp(-ripple.Attenuation * inner / drawn.Height) < LeastShift) continue;
            using var water = Shade(picture, ripple, drawn.Width, drawn.Height);
            (ring.Shader, ring.StrokeWidth) = (water, outer - inner);
            canvas.DrawCircle(ripple.Start.X * drawn.Width, (1 - ripple.Start.Y) * drawn.Height, (inner + outer) / 2, ring);
        }
        ring.Shader = null;
    }

    protected override void Destroyed()
    {
        surface?.Dispose();
        fade.Dispose();
        ring.Dispose();
    }

    SKShader Shade(SKShader picture, Ripple ripple, float width, float height)
    {
        (way[0], way[1], way[2], way[3]) = (ripple.Start.X * width / height, 1 - ripple.Start.Y, ripple.Time, ripple.Strength);
        (swing[0], swing[1], swing[2], swing[3]) = (ripple.Period, ripple.Speed, ripple.Duration, ripple.Attenuation);
        using var uniforms = new SKRuntimeEffectUniforms(Water) { ["size"] = new SKSize(width, height), ["way"] = way, ["swing"] = swing };
        using var children = new SKRuntimeEffectChildren(Water) { ["picture"] = picture };
        return Water.ToShader(uniforms, children);
    }
}

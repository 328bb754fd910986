using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Draws all below its node into a picture of its own, when that makes a difference: a group's alpha on the same node or
/// above then fades it as a whole, not piece by piece, and ripples run over it.
/// </summary>
public sealed class Film : Scope
{
    const int MostRipples = 8;

    /// <summary>Pixels; nobody sees the water move by less.</summary>
    const float LeastShift = .3f;

    static readonly SKRuntimeEffect Water = SKRuntimeEffect.CreateShader($$"""
        uniform shader picture;
        uniform float2 size;
        uniform float count;
        uniform float4 ways[{{MostRipples}}];   // start x and y, time, strength
        uniform float4 swings[{{MostRipples}}]; // period, speed, duration, attenuation

        half4 main(float2 at) {
            float2 shift = float2(0);
            for (int i = 0; i < {{MostRipples}}; i++) {
                if (float(i) >= count) break;
                float4 way = ways[i];
                float4 swing = swings[i];
                float2 away = at / size.y - way.xy;
                float far = length(away);
                float late = way.z - far / swing.y;
                if (late > 0 && late < swing.z && far > 0.0001)
                    shift += away / far * way.w * exp(-swing.w * far) * sin(6.2831853 * late / swing.x);
            }
            return picture.eval(clamp(at + shift * size.y, float2(0.5), size - 0.5));
        }
        """, out _);

    readonly List<Ripple> ripples = [];
    readonly float[] ways = new float[MostRipples * 4], swings = new float[MostRipples * 4];
    readonly SKPaint fade = new(), ring = new() { Style = SKPaintStyle.Stroke, IsAntialias = true };
    SKSurface? surface;
    float opacity = 1;

    /// <summary>Of more than eight only the last ones show. Call <see cref="Changed"/> after moving one.</summary>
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
        using var water = Shade(picture, drawn.Width, drawn.Height);
        (ring.Shader, ring.Color) = (water, fade.Color);
        foreach (var ripple in ripples)
        {
            var (inner, outer) = (Math.Max(0, ripple.Time - ripple.Duration) * ripple.Speed * drawn.Height, ripple.Time * ripple.Speed * drawn.Height);
            if (outer <= inner || ripple.Strength * drawn.Height * MathF.Exp(-ripple.Attenuation * inner / drawn.Height) < LeastShift) continue;
            ring.StrokeWidth = outer - inner;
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

    SKShader Shade(SKShader picture, float width, float height)
    {
        var count = Math.Min(ripples.Count, MostRipples);
        for (var i = 0; i < count; i++)
        {
            var ripple = ripples[ripples.Count - count + i];
            (ways[i * 4], ways[i * 4 + 1], ways[i * 4 + 2], ways[i * 4 + 3]) = (ripple.Start.X * width / height, 1 - ripple.Start.Y, ripple.Time, ripple.Strength);
            (swings[i * 4], swings[i * 4 + 1], swings[i * 4 + 2], swings[i * 4 + 3]) = (ripple.Period, ripple.Speed, ripple.Duration, ripple.Attenuation);
        }
        using var uniforms = new SKRuntimeEffectUniforms(Water) { ["size"] = new SKSize(width, height), ["count"] = (float)count, ["ways"] = ways, ["swings"] = swings };
        using var children = new SKRuntimeEffectChildren(Water) { ["picture"] = picture };
        return Water.ToShader(uniforms, children);
    }
}

using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Draws its node and all descendants as one picture while they are translucent or have ripples. An alpha
/// group on the same node or an ancestor then fades them as a whole, not piece by piece.
/// </summary>
public sealed class OffscreenLayer : SubtreeDrawingScope
{
    readonly List<Ripple> ripples = [];
    readonly SKPaint fadePaint = new(), ripplePaint = new();
    readonly RingMesh rippleMesh = new();
    SKSurface? surface;
    SKPictureRecorder? recorder;
    float opacity = 1;

    /// <summary>Adds a ripple. Call <see cref="MarkChanged"/> whenever the ripple has moved.</summary>
    public void Add(Ripple ripple)
    {
        ripples.Add(ripple);
        MarkChanged();
    }

    public void Remove(Ripple ripple)
    {
        if (ripples.Remove(ripple)) MarkChanged();
    }

    public void MarkChanged()
    {
        Version++;
        Node?.World.MarkChanged();
    }

    public override void Reset()
    {
        ripples.Clear();
        MarkChanged();
    }

    internal override bool HasNoEffect => !HasRipples && opacity >= 1;

    internal bool HasRipples => ripples.Count > 0;

    /// <summary>Applies the alpha to the off-screen picture. Returns the alpha with which the contents are still to be drawn.</summary>
    internal float ApplyAlphaToLayer(float alpha)
    {
        if (opacity != alpha) Version++;
        opacity = alpha;
        return alpha > 0 ? 1 : 0;
    }

    internal override SKCanvas Begin(SKCanvas canvas, Renderer renderer)
    {
        fadePaint.Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255));
        if (ripples.Count == 0)
        {
            surface?.Dispose();
            surface = null;
            if (opacity < 1) canvas.SaveLayer(fadePaint);
            return canvas;
        }
        surface = renderer.GetOffscreenSurface(canvas, surface);
        surface.Canvas.Clear(SKColors.Transparent);
        if (canvas.Context != null) return surface.Canvas;
        recorder ??= new();
        return recorder.BeginRecording(surface.Canvas.DeviceClipBounds, useRTree: true);
    }

    internal override void End(SKCanvas canvas, Renderer renderer)
    {
        if (surface == null) return;
        if (canvas.Context == null) DrawRecordedContents(surface, renderer.NeedsFullRedraw);
        using var drawn = surface.Snapshot();
        canvas.ResetMatrix();
        canvas.DrawImage(drawn, 0, 0, SKSamplingOptions.Default, fadePaint);

        // Only the rings distort the picture, and they cover a small part of it.
        using var picture = drawn.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        (ripplePaint.Color, ripplePaint.Shader) = (fadePaint.Color, picture);
        foreach (var ripple in ripples) rippleMesh.Draw(canvas, ripple, drawn.Width, drawn.Height, ripplePaint);
        ripplePaint.Shader = null;
    }

    protected override void Destroyed()
    {
        surface?.Dispose();
        recorder?.Dispose();
        fadePaint.Dispose();
        ripplePaint.Dispose();
    }

    void DrawRecordedContents(SKSurface surface, bool needsSinglePass)
    {
        using var drawing = recorder!.EndRecording();
        using var pixels = surface.PeekPixels();
        ParallelDrawing.Draw(drawing, pixels.Info, pixels.GetPixels(), pixels.RowBytes, needsSinglePass);
    }
}

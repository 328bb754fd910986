using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>The direction in which a partly filled image fills up.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>Shows a picture in its node's rectangle. A negative scale of the node mirrors it.</summary>
public class Image : Visual
{
    Picture? oldPicture;
    bool isDrawn;
    (Picture?, SKRect?, float) initialValues;
    SKPath? clipSectorPath;
    (float FillAmount, FillDirection Way, SKRect Box) clipSectorSettings;

    public Image() => TakesTouch = true;

    /// <summary>
    /// The picture that is shown, or null. Setting a missing one has no effect. While a new one is being painted, the old one stays visible.
    /// </summary>
    public Picture? Picture
    {
        get;
        set
        {
            if (field == value || value is { IsMissing: true }) return;
            if (value == null) oldPicture = null;
            else if (field is { IsReady: true }) oldPicture = field;
            field = value;
            MarkChanged();
        }
    }

    public string PictureName
    {
        get => Picture?.Name ?? "";
        set => Picture = PictureLibrary.Get(value);
    }

    /// <summary>Fits the picture into the rectangle without distorting it.</summary>
    public bool KeepsAspectRatio { get; set => Set(ref field, value); }

    /// <summary>How much of the picture is shown, 0 to 1.</summary>
    public float FillAmount { get; set => Set(ref field, value); } = 1;

    public FillDirection FillDirection { get; set => Set(ref field, value); }

    /// <summary>Shows only this part of the picture, such as one frame of a sheet. In the picture's own units, with y pointing down.</summary>
    public SKRect? SourceRect { get; set => Set(ref field, value); }

    /// <summary>Parts of the picture with a lower alpha than this, 0 to 1, let touches through.</summary>
    public float MinHitAlpha { get; set; }

    /// <summary>The height of the part that is drawn, in units from the upper edge. Set it if other visuals hide the rest anyway.</summary>
    public float VisibleHeight { get; set => Set(ref field, value); } = float.PositiveInfinity;

    /// <summary>Margins that keep their size when the picture is stretched. Null: the picture's own.</summary>
    public SKRect? SliceMargins { get; set => Set(ref field, value); }

    /// <summary>Whether the picture is opaque everywhere. If so, and if the image covers all of the program window, nothing below it is drawn.</summary>
    public bool IsOpaque { get; set => Set(ref field, value); }

    internal bool IsDrawnWholeAtFullAlpha => isDrawn && Tint.Alpha == 255 && Shading == null && FillAmount >= 1;

    /// <summary>An effect on the picture, such as a light that moves over it, or null.</summary>
    public ImageShading? Shading
    {
        get;
        set
        {
            if (field == value) return;
            if (value?.Owner is { } other && other != this)
                throw new InvalidOperationException($"The shading {value.Name} already belongs to {other}.");
            if (field != null) field.Owner = null;
            if (value != null) value.Owner = this;
            field = value;
            MarkChanged();
        }
    }

    /// <summary>Gives the node the picture's own size.</summary>
    public Image UseNativeSize()
    {
        if (SourceRect is { } part) Node.Size = new(part.Width, part.Height);
        else if (Picture != null) Node.Size = Picture.Size;
        return this;
    }

    /// <summary>Includes the old picture, which is shown while a new one is being painted.</summary>
    public override SKRect? DrawnArea => oldPicture == null ? GetDrawnArea(Picture) : SKRect.Union(GetDrawnArea(Picture), GetDrawnArea(oldPicture));

    public override bool IsHit(Vector2 worldPoint) => base.IsHit(worldPoint)
        && (MinHitAlpha <= 0 || GetAlphaAt(Node.PointFromWorld(worldPoint)) >= MinHitAlpha);

    public override void Draw(in DrawingContext context)
    {
        if (Picture == null || FillAmount <= 0) return;
        if (Shading?.IsLit(Shading, World) != true)
        {
            DrawPicture(context);
            return;
        }
        var box = DrawnArea!.Value;
        var saved = context.Canvas.SaveLayer(box, null);
        DrawPicture(context);
        Shading.Light(Shading, context, box);
        context.Canvas.RestoreToCount(saved);
    }

    public override void Reset()
    {
        base.Reset();
        (Picture, SourceRect, FillAmount) = initialValues;
    }

    private protected override void SaveInitialValues()
    {
        base.SaveInitialValues();
        initialValues = (Picture, SourceRect, FillAmount);
    }

    protected override void Destroyed()
    {
        clipSectorPath?.Dispose();
        clipSectorPath = null;
    }

    SKRect GetDrawnArea(Picture? picture)
    {
        var box = Node.BoundsYDown;
        if (picture is not { OuterMargins: var outerMargins } || outerMargins == SKRect.Empty) return box;
        var enlarged = Math.Max(1, Math.Max(box.Width / picture.Size.X, box.Height / picture.Size.Y));
        return new(box.Left - outerMargins.Left * enlarged, box.Top - outerMargins.Top * enlarged, box.Right + outerMargins.Right * enlarged,
            box.Bottom + outerMargins.Bottom * enlarged);
    }

    float GetAlphaAt(Vector2 point)
    {
        if (Picture == null) return 0;
        var (low, high) = Node.Bounds;
        using var pixel = new SKBitmap(1, 1);
        pixel.Erase(SKColor.Empty);
        using var canvas = new SKCanvas(pixel);
        canvas.Translate(-(point.X - low.X) / (high.X - low.X) * Picture.Size.X, -(high.Y - point.Y) / (high.Y - low.Y) * Picture.Size.Y);
        Picture.Paint(canvas);
        return pixel.GetPixel(0, 0).Alpha / 255f;
    }

    void DrawPicture(in DrawingContext context)
    {
        var isHidden = VisibleHeight < Node.Height;
        if (isHidden)
        {
            context.Canvas.Save();
            context.Canvas.ClipRect(DrawnArea!.Value with { Bottom = Node.BoundsYDown.Top + VisibleHeight });
        }
        if (IsOpaque) Picture!.IsBackground = true;
        isDrawn = Draw(context, Picture!);
        if (isDrawn) oldPicture = null;
        else if (oldPicture != null) isDrawn = DrawOldPicture(context, oldPicture);
        if (!isDrawn && IsOpaque) context.Renderer.IsBackgroundMissing = true;
        if (isHidden) context.Canvas.Restore();
    }

    /// <summary>
    /// Draws the old picture while the new one is being painted. If the new one is a background for a wider
    /// program window, the old one isn't stretched, but continued on both sides by its mirror image.
    /// </summary>
    bool DrawOldPicture(in DrawingContext context, Picture old)
    {
        var target = Node.BoundsYDown;
        if (!CoversWindow || Node.Size != Picture!.Size || old.Size.X == target.Width) return Draw(context, old);
        if (context.GetImage(old) is not { } pixels) return false;
        var (x, y) = (old.Size.X / pixels.Width, target.Height / pixels.Height);
        using var mirrors = pixels.ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScaleTranslation(x, y, target.MidX - old.Size.X / 2, target.Top));
        using var brush = context.GetBrush(Tint).Clone();
        brush.Shader = mirrors;
        context.Canvas.DrawRect(target, brush);
        return true;
    }

    bool Draw(in DrawingContext context, Picture picture)
    {
        var target = Node.BoundsYDown;
        if (target.Width <= 0 || target.Height <= 0) return true;
        var natural = SourceRect is { } frame ? new Vector2(frame.Width, frame.Height) : picture.Size;
        if (KeepsAspectRatio) target = Fit(natural, target);

        var margins = SourceRect == null ? SliceMargins ?? picture.SliceMargins : null;
        var isSliced = margins != null && (Math.Abs(target.Width - natural.X) > 0.5f || Math.Abs(target.Height - natural.Y) > 0.5f);
        if (FillAmount >= 1) return isSliced ? context.DrawSliced(picture, margins!.Value, target, Tint)
            : context.Draw(picture, target, Tint, SourceRect);

        context.Canvas.Save();
        if (FillDirection >= FillDirection.Clockwise) context.Canvas.ClipPath(GetClipSector(target), antialias: true);
        else context.Canvas.ClipRect(GetClipBox(target), antialias: true);
        var done = isSliced ? context.DrawSliced(picture, margins!.Value, target, Tint) : context.Draw(picture, target, Tint, SourceRect);
        context.Canvas.Restore();
        return done;
    }

    static SKRect Fit(Vector2 size, SKRect box)
    {
        var scale = Math.Min(box.Width / size.X, box.Height / size.Y);
        var half = size * scale / 2;
        return new(box.MidX - half.X, box.MidY - half.Y, box.MidX + half.X, box.MidY + half.Y);
    }

    // Only the side that moves as the image fills is cut: at the other sides, shadows reach beyond the box.
    SKRect GetClipBox(SKRect box)
    {
        const float far = 10000;
        return FillDirection switch
        {
            FillDirection.Right => new(-far, -far, box.Left + box.Width * FillAmount, far),
            FillDirection.Left => new(box.Right - box.Width * FillAmount, -far, far, far),
            FillDirection.Up => new(-far, box.Bottom - box.Height * FillAmount, far, far),
            _ => new(-far, -far, far, box.Top + box.Height * FillAmount),
        };
    }

    // A sector of a circle that starts at the top and reaches beyond the corners.
    SKPath GetClipSector(SKRect box)
    {
        if (clipSectorPath != null && clipSectorSettings == (FillAmount, FillDirection, box)) return clipSectorPath;
        clipSectorPath?.Dispose();
        clipSectorSettings = (FillAmount, FillDirection, box);
        var reach = (box.Width + box.Height) / 2;
        var round = new SKRect(box.MidX - reach, box.MidY - reach, box.MidX + reach, box.MidY + reach);
        using var builder = new SKPathBuilder();
        builder.MoveTo(box.MidX, box.MidY);
        builder.ArcTo(round, -90, (FillDirection == FillDirection.Clockwise ? 360 : -360) * FillAmount, false);
        builder.Close();
        return clipSectorPath = builder.Detach();
    }
}

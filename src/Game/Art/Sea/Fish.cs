using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Paints all fish. The constructor turns a row of the table into parts: points at rest, and paints. Drawing bends the points and fills
/// the parts. A body is about 200 units long, faces right, and has its middle at (0, 0).
/// </summary>
sealed partial class Fish
{
    readonly FishRow row;
    readonly List<Part> backParts = [], marks = [], shineParts = [], clothes = [], eyewear = [], frontParts = [];
    readonly Part body;
    readonly SKPoint[] topOutline, bottomOutline;

    // The body at rest: x of the nose and of the tail's root, and its height above and below the middle line.
    readonly float noseX, tailRootX, heightAbove, heightBelow;
    readonly SKColor backColour, sideColour, bellyColour, markColour, secondColour, finColour, irisColour, edgeColour;
    readonly SKPaint shade, rim, bounceLight, outline;
    readonly bool isSeahorse, isRay, isEel;
    readonly Random random;

    /// <param name="lineScale">The width of lines, relative to the usual one. A fish that is shown much larger than others needs finer lines.</param>
    public Fish(FishRow row, float lineScale = 1)
    {
        this.row = row;
        isSeahorse = row.Body == "horse";
        isRay = row.Body == "ray";
        isEel = row.Body == "eel";
        random = new(row.Name.Sum(letter => letter * 31));

        var colours = HexColours(row.Colours);
        (backColour, sideColour, bellyColour, markColour) = (colours[0], colours[1], colours[2], colours[3]);
        (secondColour, finColour, irisColour) = (colours[4], colours[5], colours[6]);
        var skin = Mix(backColour, sideColour, .4f);
        skin.ToHsl(out _, out _, out var light);
        // The edge of white fish takes the hue of their fins; otherwise it would be grey.
        edgeColour = light > 86 ? finColour.Darken(.55f) : skin.Darken(.52f);

        (topOutline, bottomOutline) = Outline(row);
        (noseX, tailRootX) = (topOutline[0].X, topOutline[^1].X);
        heightAbove = topOutline.Max(point => -point.Y);
        heightBelow = bottomOutline.Max(point => point.Y);
        (width, tailSwing, tilt) = BodyProportions(row.Body);
        width *= heightAbove;

        AddFins();
        foreach (var extra in row.Extras.Split(' ', StringSplitOptions.RemoveEmptyEntries)) AddExtra(extra);
        body = new() { Points = BodyOutline(), Kind = PartKind.Skin, Fill = BodyFill() };
        foreach (var mark in row.Marks.Split(' ')) AddMark(mark);

        var clear = Fill(SKColors.Transparent);
        shade = isEel || isSeahorse ? clear
            : RadialGradient((noseX + tailRootX) / 2 + 16, -heightAbove * .22f, (noseX - tailRootX) * .60f, (heightAbove + heightBelow) * .66f,
                [edgeColour.A(0), edgeColour.A(0), edgeColour.A(.42f)], [0, .60f, 1]);
        rim = isSeahorse
            ? AsStroke(HorizontalGradient(-40, 50, edgeColour.A(.35f), SKColors.White.A(0), SKColors.White.A(.5f)), 8)
            : AsStroke(VerticalGradient(-heightAbove, heightBelow,
                [SKColors.White.A(.62f), SKColors.White.A(.10f), edgeColour.A(0), edgeColour.A(.30f)], [0, .34f, .55f, 1]), 11);
        bounceLight = isSeahorse ? clear : AsStroke(VerticalGradient(0, heightBelow, Hex("9FF3FF").A(0), Hex("9FF3FF").A(.55f)), 3);
        outline = Pen(edgeColour, 3.4f);

        eye = new(this, lineScale);
        AddMouth(row.Face.Split(' ')[1]);
        AddGloss();
        AddNearFin();
        AddEyewear();
        if (lineScale == 1) return;
        outline.StrokeWidth *= lineScale;
        foreach (var part in backParts.Concat(clothes).Concat(frontParts))
            if (part.Line is { } line) line.StrokeWidth *= lineScale;
    }

    /// <summary>The area that the fish covers in a pose, to within a few units.</summary>
    public SKRect Bounds(FishPose pose)
    {
        var facing = TakePose(pose, out _);
        var box = SKRect.Empty;
        foreach (var part in backParts.Append(body).Concat(clothes).Concat(frontParts))
        {
            var line = part.Line?.StrokeWidth / 2 + 1 ?? 0;
            foreach (var point in part.Points)
            {
                var bent = Bend(point, part, part.Side);
                box.Union(EllipseBounds(bent.X, bent.Y, line, line));
            }
        }
        foreach (var (at, _, size) in glints)
        {
            var bent = Bend(at, body, 1);
            box.Union(EllipseBounds(bent.X, bent.Y, size, size));
        }
        if (lamp is { } light)
        {
            var bent = Bend(light.At, light.Thread, 1);
            box.Union(EllipseBounds(bent.X, bent.Y, GlareRadius, GlareRadius));
        }
        box.Union(eye.Bounds(1));
        if (IsTurned) box.Union(eye.Bounds(-1));
        return facing.MapRect(box);
    }

    /// <summary>Paints the fish with its middle at (0, 0).</summary>
    public void Draw(SKCanvas canvas, FishPose pose)
    {
        canvas.Save();
        var facing = TakePose(pose, out var isMirrored);
        canvas.Concat(in facing);
        foreach (var part in backParts) Paint(canvas, part);
        if (lamp is { } light) PaintLamp(canvas, Bend(light.At, light.Thread, 1));
        using (var skin = Path(body))
        {
            PaintSkin(canvas, skin);
            PaintFlanks(canvas, clothes);
            var eyePose = new Eye.EyePose(pose.Blink, isMirrored, skin.TightBounds.Right);
            if (IsTurned) eye.Draw(canvas, eyePose, -1);
            eye.Draw(canvas, eyePose, 1);
            if (isRay) eye.Draw(canvas, eyePose, 1, isOtherEye: true);
        }
        PaintFlanks(canvas, eyewear);
        foreach (var part in frontParts) Paint(canvas, part);
        PaintGlints(canvas);
        canvas.Restore();
    }

    // Bends the spine, and returns how the whole fish is transformed besides.
    SKMatrix TakePose(FishPose pose, out bool isMirrored)
    {
        var (yaw, turn, effort) = (pose.Yaw, pose.Turn, pose.Effort);
        var facing = SKMatrix.Identity;
        // A fish that faces left is painted as a mirrored one that faces right.
        isMirrored = yaw > MathF.PI / 2;
        if (isMirrored)
        {
            facing = SKMatrix.CreateScale(-1, 1);
            (yaw, turn, effort) = (MathF.PI - yaw, -turn, -effort);
        }
        if (isRay)
        {
            // Rays are seen from above, so they rotate within the picture.
            facing = facing.PreConcat(SKMatrix.CreateRotation(-yaw));
            yaw = turn = 0;
        }
        else if (isSeahorse || isEel)
        {
            facing = facing.PreConcat(SKMatrix.CreateScale(MathF.Max(.30f, MathF.Cos(yaw)), 1));
            yaw = turn = 0;
        }
        BendSpine(pose.BeatPhase, yaw, turn, effort);
        return facing;
    }

    void PaintSkin(SKCanvas canvas, SKPath skin)
    {
        canvas.DrawPath(skin, body.Fill);
        canvas.Save();
        // Clipping without anti-aliasing is far cheaper, and the outline hides the hard edge.
        canvas.ClipPath(skin);
        PaintFlanks(canvas, marks);
        canvas.DrawPaint(shade);
        canvas.DrawPath(skin, rim);
        canvas.Translate(0, -5);
        canvas.DrawPath(skin, bounceLight);
        canvas.Translate(0, 5);
        foreach (var part in shineParts) Paint(canvas, part);
        canvas.Restore();
        canvas.DrawPath(skin, outline);
    }

    void PaintFlanks(SKCanvas canvas, List<Part> parts)
    {
        foreach (var part in parts)
        {
            Paint(canvas, part);
            if (IsTurned) Paint(canvas, part, -1);
        }
    }

    void Paint(SKCanvas canvas, Part part, float side = 1)
    {
        using var path = Path(part, side);
        if (part.Fill != null) canvas.DrawPath(path, part.Fill);
        if (part.Hem != null)
        {
            canvas.Save();
            canvas.ClipPath(path);
            canvas.DrawPath(path, part.Hem);
            canvas.Restore();
        }
        if (part.Line != null) canvas.DrawPath(path, part.Line);
    }

    SKPaint BodyFill()
    {
        if (isSeahorse) return HorizontalGradient(-34, 30, backColour, sideColour, bellyColour);
        if (isEel) return VerticalGradient(-heightAbove - 34, heightBelow + 34, backColour, sideColour, bellyColour);
        return VerticalGradient(-heightAbove, heightBelow, [backColour, Mix(backColour, sideColour, .75f), sideColour, bellyColour],
            [.04f, .34f, .58f, .95f]);
    }

    static SKPaint AsStroke(SKPaint paint, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }
}

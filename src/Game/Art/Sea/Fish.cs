using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Paints a fish. The constructor creates the parts of its design, each with paints and its points at rest. Drawing bends these points and fills
/// the parts. A body is about 200 units long, faces right, and has its middle at (0, 0).
/// </summary>
sealed partial class Fish
{
    readonly FishDesign design;
    readonly List<FishPart> backParts = [], markings = [], shineParts = [], clothes = [], eyewear = [], frontParts = [];
    readonly FishPart body;
    readonly SKPoint[] topOutline, bottomOutline;

    // The body at rest: x of the nose and of the tail's root, and its height above and below the middle line.
    readonly float noseX, tailRootX, heightAboveMiddle, heightBelowMiddle;
    readonly SKColor backColour, sideColour, bellyColour, markingColour, secondMarkingColour, finColour, irisColour, edgeColour;
    readonly SKPaint shade, rim, bounceLight, outline;
    readonly bool isSeahorse, isRay, isEel;
    readonly Random random;

    /// <param name="lineScale">The width of lines, relative to the usual one. A fish that is shown much larger than others needs finer lines.</param>
    public Fish(FishDesign design, float lineScale = 1)
    {
        this.design = design;
        isSeahorse = design.Body == "horse";
        isRay = design.Body == "ray";
        isEel = design.Body == "eel";
        random = new(design.Name.Sum(letter => letter * 31));

        var colours = ParseHexColours(design.Colours);
        (backColour, sideColour, bellyColour, markingColour) = (colours[0], colours[1], colours[2], colours[3]);
        (secondMarkingColour, finColour, irisColour) = (colours[4], colours[5], colours[6]);
        var skin = Mix(backColour, sideColour, .4f);
        skin.ToHsl(out _, out _, out var light);
        // The edge of white fish takes the hue of their fins; otherwise it would be grey.
        edgeColour = light > 86 ? finColour.Darken(.55f) : skin.Darken(.52f);

        (topOutline, bottomOutline) = CreateOutlines(design);
        (noseX, tailRootX) = (topOutline[0].X, topOutline[^1].X);
        heightAboveMiddle = topOutline.Max(point => -point.Y);
        heightBelowMiddle = bottomOutline.Max(point => point.Y);
        (bodyThickness, tailSwing, cameraTilt) = GetBendSettings(design.Body);
        bodyThickness *= heightAboveMiddle;

        AddFins();
        foreach (var accessory in design.Accessories.Split(' ', StringSplitOptions.RemoveEmptyEntries)) AddAccessory(accessory);
        body = new() { Points = CreateBodyOutline(), Kind = PartKind.VolumePart, FillPaint = CreateBodyPaint() };
        foreach (var marking in design.Markings.Split(' ')) AddMarking(marking);

        var clear = Fill(SKColors.Transparent);
        shade = isEel || isSeahorse ? clear
            : RadialGradient((noseX + tailRootX) / 2 + 16, -heightAboveMiddle * .22f, (noseX - tailRootX) * .60f,
                (heightAboveMiddle + heightBelowMiddle) * .66f, [edgeColour.A(0), edgeColour.A(0), edgeColour.A(.42f)], [0, .60f, 1]);
        rim = isSeahorse
            ? AsStroke(HorizontalGradient(-40, 50, edgeColour.A(.35f), SKColors.White.A(0), SKColors.White.A(.5f)), 8)
            : AsStroke(VerticalGradient(-heightAboveMiddle, heightBelowMiddle,
                [SKColors.White.A(.62f), SKColors.White.A(.10f), edgeColour.A(0), edgeColour.A(.30f)], [0, .34f, .55f, 1]), 11);
        bounceLight = isSeahorse ? clear
            : AsStroke(VerticalGradient(0, heightBelowMiddle, ParseHexColour("9FF3FF").A(0), ParseHexColour("9FF3FF").A(.55f)), 3);
        outline = Pen(edgeColour, 3.4f);

        eye = new(this, lineScale);
        AddMouth(design.Face.Split(' ')[1]);
        AddGloss();
        AddNearFin();
        AddEyewear();
        if (lineScale == 1) return;
        outline.StrokeWidth *= lineScale;
        foreach (var part in backParts.Concat(clothes).Concat(frontParts))
            if (part.LinePaint is { } line) line.StrokeWidth *= lineScale;
    }

    /// <summary>The area that the fish covers in a pose, to within a few units.</summary>
    public SKRect GetBounds(FishPose pose)
    {
        var facing = ApplyPose(pose, out _);
        var box = SKRect.Empty;
        foreach (var part in backParts.Append(body).Concat(clothes).Concat(frontParts))
        {
            var line = part.LinePaint?.StrokeWidth / 2 + 1 ?? 0;
            foreach (var point in part.Points)
            {
                var bent = Bend(point, part, part.SideSign);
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
        box.Union(eye.GetBounds(1));
        if (IsFarSideVisible) box.Union(eye.GetBounds(-1));
        return facing.MapRect(box);
    }

    /// <summary>Paints the fish with its middle at (0, 0).</summary>
    public void Draw(SKCanvas canvas, FishPose pose)
    {
        canvas.Save();
        var facing = ApplyPose(pose, out var isMirrored);
        canvas.Concat(in facing);
        foreach (var part in backParts) Paint(canvas, part);
        if (lamp is { } light) PaintLamp(canvas, Bend(light.At, light.Thread, 1));
        using (var skin = CreatePath(body))
        {
            PaintSkin(canvas, skin);
            PaintOnBothSides(canvas, clothes);
            var eyePose = new Eye.EyePose(pose.EyeClosure, isMirrored, skin.TightBounds.Right);
            if (IsFarSideVisible) eye.Draw(canvas, eyePose, -1);
            eye.Draw(canvas, eyePose, 1);
            if (isRay) eye.Draw(canvas, eyePose, 1, isMirroredAcrossBack: true);
        }
        PaintOnBothSides(canvas, eyewear);
        foreach (var part in frontParts) Paint(canvas, part);
        PaintGlints(canvas);
        canvas.Restore();
    }

    // Bends the spine, and returns the transformation of the whole fish.
    SKMatrix ApplyPose(FishPose pose, out bool isMirrored)
    {
        var (yaw, bodyBendAngle, tailSwingFactor) = (pose.Yaw, pose.BodyBendAngle, pose.TailSwingFactor);
        var facing = SKMatrix.Identity;
        // A fish that faces left is painted as a mirrored one that faces right.
        isMirrored = yaw > MathF.PI / 2;
        if (isMirrored)
        {
            facing = SKMatrix.CreateScale(-1, 1);
            (yaw, bodyBendAngle, tailSwingFactor) = (MathF.PI - yaw, -bodyBendAngle, -tailSwingFactor);
        }
        if (isRay)
        {
            // Rays are seen from above, so they rotate within the picture.
            facing = facing.PreConcat(SKMatrix.CreateRotation(-yaw));
            yaw = bodyBendAngle = 0;
        }
        else if (isSeahorse || isEel)
        {
            facing = facing.PreConcat(SKMatrix.CreateScale(MathF.Max(.30f, MathF.Cos(yaw)), 1));
            yaw = bodyBendAngle = 0;
        }
        BendSpine(pose.TailBeatPhase, yaw, bodyBendAngle, tailSwingFactor);
        return facing;
    }

    void PaintSkin(SKCanvas canvas, SKPath skin)
    {
        canvas.DrawPath(skin, body.FillPaint);
        canvas.Save();
        // Clipping without anti-aliasing is far cheaper, and the outline hides the hard edge.
        canvas.ClipPath(skin);
        PaintOnBothSides(canvas, markings);
        canvas.DrawPaint(shade);
        canvas.DrawPath(skin, rim);
        canvas.Translate(0, -5);
        canvas.DrawPath(skin, bounceLight);
        canvas.Translate(0, 5);
        foreach (var part in shineParts) Paint(canvas, part);
        canvas.Restore();
        canvas.DrawPath(skin, outline);
    }

    void PaintOnBothSides(SKCanvas canvas, List<FishPart> parts)
    {
        foreach (var part in parts)
        {
            Paint(canvas, part);
            if (IsFarSideVisible) Paint(canvas, part, -1);
        }
    }

    void Paint(SKCanvas canvas, FishPart part, float sideSign = 1)
    {
        using var path = CreatePath(part, sideSign);
        if (part.FillPaint != null) canvas.DrawPath(path, part.FillPaint);
        if (part.InnerLinePaint != null)
        {
            canvas.Save();
            canvas.ClipPath(path);
            canvas.DrawPath(path, part.InnerLinePaint);
            canvas.Restore();
        }
        if (part.LinePaint != null) canvas.DrawPath(path, part.LinePaint);
    }

    SKPaint CreateBodyPaint()
    {
        if (isSeahorse) return HorizontalGradient(-34, 30, backColour, sideColour, bellyColour);
        if (isEel) return VerticalGradient(-heightAboveMiddle - 34, heightBelowMiddle + 34, backColour, sideColour, bellyColour);
        return VerticalGradient(-heightAboveMiddle, heightBelowMiddle, [backColour, Mix(backColour, sideColour, .75f), sideColour, bellyColour],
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

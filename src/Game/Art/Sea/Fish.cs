using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Paints all fish. The constructor turns a row of the table into parts: points at rest, and paints. Drawing bends the points and fills
/// the parts. A body is about 200 units long, faces right, and has its middle at (0, 0).
/// </summary>
sealed partial class Fish
{
    readonly FishRow row;
    readonly List<Part> back = [], marks = [], shine = [], worn = [], eyewear = [], front = [];
    readonly Part body;
    readonly SKPoint[] top, bottom;

    // The body at rest: x of the nose and of the tail's root, and its height above and below the middle line.
    readonly float nose, root, half, low;
    readonly SKColor backColour, sideColour, bellyColour, markColour, secondColour, finColour, irisColour, edge;
    readonly SKPaint shade, rim, bounce, outline;
    readonly bool isHorse, isRay, isEel;
    readonly Random chance;

    /// <param name="ink">The width of lines, relative to the usual one. A fish that is shown much larger than others needs finer lines.</param>
    public Fish(FishRow row, float ink = 1)
    {
        this.row = row;
        isHorse = row.Body == "horse";
        isRay = row.Body == "ray";
        isEel = row.Body == "eel";
        chance = new(row.Name.Sum(letter => letter * 31));

        var colours = HexRow(row.Colours);
        (backColour, sideColour, bellyColour, markColour) = (colours[0], colours[1], colours[2], colours[3]);
        (secondColour, finColour, irisColour) = (colours[4], colours[5], colours[6]);
        var skin = Mix(backColour, sideColour, .4f);
        skin.ToHsl(out _, out _, out var light);
        // The edge of white fish takes the hue of their fins; otherwise it would be grey.
        edge = light > 86 ? finColour.Dark(.55f) : skin.Dark(.52f);

        (top, bottom) = Outline(row);
        (nose, root) = (top[0].X, top[^1].X);
        half = top.Max(point => -point.Y);
        low = bottom.Max(point => point.Y);
        (width, tailSwing, tilt) = BodyProportions(row.Body);
        width *= half;

        AddFins();
        foreach (var extra in row.Extras.Split(' ', StringSplitOptions.RemoveEmptyEntries)) AddExtra(extra);
        body = new() { Points = BodyOutline(), On = On.Skin, Fill = BodyFill() };
        foreach (var mark in row.Marks.Split(' ')) AddMark(mark);

        var clear = Fill(SKColors.Transparent);
        shade = isEel || isHorse ? clear
            : Glow((nose + root) / 2 + 16, -half * .22f, (nose - root) * .60f, (half + low) * .66f, [edge.A(0), edge.A(0), edge.A(.42f)], [0, .60f, 1]);
        rim = isHorse
            ? Stroked(Across(-40, 50, edge.A(.35f), SKColors.White.A(0), SKColors.White.A(.5f)), 8)
            : Stroked(Down(-half, low, [SKColors.White.A(.62f), SKColors.White.A(.10f), edge.A(0), edge.A(.30f)], [0, .34f, .55f, 1]), 11);
        bounce = isHorse ? clear : Stroked(Down(0, low, Hex("9FF3FF").A(0), Hex("9FF3FF").A(.55f)), 3);
        outline = Pen(edge, 3.4f);

        eye = new(this, ink);
        AddMouth(row.Face.Split(' ')[1]);
        AddGloss();
        AddNearFin();
        AddEyewear();
        if (ink == 1) return;
        outline.StrokeWidth *= ink;
        foreach (var part in back.Concat(worn).Concat(front))
            if (part.Line is { } line) line.StrokeWidth *= ink;
    }

    /// <summary>The area that the fish covers in a pose, to within a few units.</summary>
    public SKRect Bounds(FishPose pose)
    {
        var facing = TakePose(pose, out _);
        var box = SKRect.Empty;
        foreach (var part in back.Append(body).Concat(worn).Concat(front))
        {
            var line = part.Line?.StrokeWidth / 2 + 1 ?? 0;
            foreach (var point in part.Points)
            {
                var bent = Bend(point, part, part.Side);
                box.Union(Around(bent.X, bent.Y, line, line));
            }
        }
        foreach (var (at, _, size) in glints)
        {
            var bent = Bend(at, body, 1);
            box.Union(Around(bent.X, bent.Y, size, size));
        }
        if (lamp is { } light)
        {
            var bent = Bend(light.At, light.Thread, 1);
            box.Union(Around(bent.X, bent.Y, Glare, Glare));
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
        foreach (var part in back) Paint(canvas, part);
        if (lamp is { } light) PaintLamp(canvas, Bend(light.At, light.Thread, 1));
        using (var skin = Path(body))
        {
            PaintSkin(canvas, skin);
            PaintFlanks(canvas, worn);
            var glance = new Eye.Glance(pose.Blink, isMirrored, skin.TightBounds.Right);
            if (IsTurned) eye.Draw(canvas, glance, -1);
            eye.Draw(canvas, glance, 1);
            if (isRay) eye.Draw(canvas, glance, 1, isOther: true);
        }
        PaintFlanks(canvas, eyewear);
        foreach (var part in front) Paint(canvas, part);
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
        else if (isHorse || isEel)
        {
            facing = facing.PreConcat(SKMatrix.CreateScale(MathF.Max(.30f, MathF.Cos(yaw)), 1));
            yaw = turn = 0;
        }
        BendSpine(pose.Beat, yaw, turn, effort);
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
        canvas.DrawPath(skin, bounce);
        canvas.Translate(0, 5);
        foreach (var part in shine) Paint(canvas, part);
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
        if (isHorse) return Across(-34, 30, backColour, sideColour, bellyColour);
        if (isEel) return Down(-half - 34, low + 34, backColour, sideColour, bellyColour);
        return Down(-half, low, [backColour, Mix(backColour, sideColour, .75f), sideColour, bellyColour], [.04f, .34f, .58f, .95f]);
    }

    static SKPaint Stroked(SKPaint paint, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }
}

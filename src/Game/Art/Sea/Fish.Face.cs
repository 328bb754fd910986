using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Mouth and gloss.
partial class Fish
{
    static readonly SKColor ThroatColour = Hex("6B1231"), TongueColour = Hex("FF7C8C");

    readonly Eye eye;

    void AddMouth(string kind)
    {
        var ink = edgeColour.Darken(.35f);
        if (isSeahorse)
        {
            var lips = At(.015f, .15f);
            AddStroke(2.6f, ink, Points(lips, 0, 0, -6, 3, -12, 1));
            return;
        }
        if (isRay)
        {
            AddStroke(3.2f, ink, Points(new(noseX, 0), -16, -9, -9, -5, -7, 1, -9, 7, -16, 11));
            return;
        }

        var size = Math.Clamp(heightAbove / 60, .62f, 1.1f);
        var corner = row.Body switch
        {
            "eel" or "torpedo" or "long" or "dolphin" => At(.035f, .58f),
            "high" => At(.04f, .50f),
            _ => At(.045f, .50f),
        };
        SKPoint[] MouthPoints(params float[] xy) => Points(corner, [.. xy.Select(number => number * size)]);
        switch (kind)
        {
            case "open":
                AddShape(MouthPoints(1, -3, 1, -3, -14, 1, -28, -4, -28, -4, -22, 13, -9, 14), ThroatColour, ink);
                AddShape(MouthPoints(-8, 11, -14, 6, -21, 11, -15, 13.5f), TongueColour);
                break;
            case "teeth":
                AddShape(MouthPoints(2, 0, 2, 0, -18, 5, -38, -5, -38, -5, -27, 11, -10, 12), ThroatColour, ink);
                for (var i = 0; i < 4; i++)
                {
                    var (x, y) = (-6 - i * 7.4f, 2.6f - .5f * Math.Abs(i - 1));
                    AddShape(Sharpen(MouthPoints(x + 3.4f, y, x - 3.4f, y + .4f, x, y + 6.4f)), SKColors.White);
                }
                break;
            case "jaws":
                AddShape(MouthPoints(6, -6, 6, -6, -16, 3, -46, 2, -66, -12, -66, -12, -56, 14, -32, 25, -10, 20), ThroatColour, ink);
                AddShape(MouthPoints(-18, 20, -32, 12, -48, 13, -34, 22), TongueColour);
                for (var i = 0; i < 7; i++)
                {
                    var (x, y) = (-1 - i * 8.6f, 2.5f - .42f * (i - 3) * (i - 3));
                    AddShape(Sharpen(MouthPoints(x + 4.2f, y - 3, x - 4.2f, y - 3, x - .6f, y + 8)), SKColors.White);
                    if (i is > 0 and < 6) AddShape(Sharpen(MouthPoints(x + 3, y + 19, x - 4.4f, y + 18, x - 1, y + 10)), SKColors.White);
                }
                break;
            case "gape":
                AddShape(MouthPoints(9, -22, 9, -22, -14, -23, -36, -13, -45, 5, -36, 23, -14, 31, 6, 25, 6, 25, -3, 2), ThroatColour, ink);
                AddShape(MouthPoints(-6, 26, -15, 13, -31, 14, -32, 22, -18, 28), TongueColour);
                break;
            case "lips":
                foreach (var side in BothSides)
                {
                    var lip = new SKPoint(noseX - 3, corner.Y - 4 + side * 6.2f * size);
                    var shape = Points(lip, 9 * size, 0, 3 * size, -7 * size, -10 * size, -4 * size, -11 * size, 4 * size, 2 * size, 6 * size);
                    frontParts.Add(new() { Points = shape, Kind = PartKind.Flank, Hinge = corner,
                        Fill = VerticalGradient(lip.Y - 7, lip.Y + 7, Hex("FFA3B5"), Hex("F2476F")), Line = Pen(Hex("A81E4B"), 2.4f) });
                }
                break;
            case "o":
                AddShape(Points(new(noseX - 6 * size, corner.Y - 3 * size), 6 * size, 0, 0, -7 * size, -6 * size, 0, 0, 7 * size), ThroatColour, ink);
                break;
            case "beak":
                AddBeak(corner.Y, size);
                break;
            default:
                AddStroke(3.4f, ink, MouthPoints(1, -1, -8, 5, -17, 5, -25, -2));
                AddStroke(2.8f, ink, MouthPoints(-28.5f, 0, -25, -3, -21.5f, -4));
                break;
        }
    }

    void AddBeak(float y, float size)
    {
        var tip = new SKPoint(noseX + 13 * size, y - 3 * size);
        frontParts.Insert(0, new()
        {
            Points = [At(.13f, -.45f), new(noseX + 4, y - 16 * size), tip, tip, new(noseX + 4, y + 9 * size), At(.13f, .75f), At(.15f, .1f)],
            Kind = PartKind.Flank,
            Hinge = At(.13f, .1f),
            Fill = VerticalGradient(y - 20, y + 14, Hex("FFF3C4"), Hex("FFC24A")),
            Line = Pen(Hex("B06A12"), 2.6f),
        });
        AddStroke(2.6f, edgeColour.Darken(.35f), [new(noseX + 10 * size, y - 2 * size), new(noseX - 4, y + 1), new(noseX - 17 * size, y - 3 * size)]);
    }

    void AddGloss()
    {
        if (isSeahorse) return;
        var (from, to) = isEel ? (.22f, .5f) : (.33f, .66f);
        var light = VerticalGradient(-heightAbove * .95f, -heightAbove * .2f, SKColors.White.A(.85f), SKColors.White.A(.12f));
        var middle = (from + to) / 2;
        shineParts.Add(new() { Points = BodyPoints(from, -.70f, from + .08f, -.80f, middle, -.82f, to, -.74f, to + .03f, -.66f, middle, -.56f,
            from + .03f, -.52f), Kind = PartKind.Flank, Fill = light });
        shineParts.Add(new() { Points = BodyPoints(to + .07f, -.72f, to + .10f, -.72f, to + .12f, -.62f, to + .08f, -.58f), Kind = PartKind.Flank, Fill = light });
    }

    void AddStroke(float width, SKColor colour, SKPoint[] points) =>
        frontParts.Add(new() { Points = points, IsOpen = true, Kind = PartKind.Flank, Hinge = points[0], Line = Pen(colour, width) });

    void AddShape(SKPoint[] points, SKColor fill, SKColor? line = null) =>
        frontParts.Add(new() { Points = points, Kind = PartKind.Flank, Hinge = points[0], Fill = Fill(fill), Line = line is { } ink ? Pen(ink, 2.6f)
            : null });
}

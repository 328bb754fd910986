/*
 * Builds the mouth and the patches of gloss as parts in the lists of the fish: mouths go into
 * frontParts and gloss into shineParts. AddMouth picks a shape by kind and places it by points on
 * the body, so the measures, outline and colours of the fish must be ready first. AddFaceLine and
 * AddFaceShape wrap points in a part, and parts added later lie over earlier ones.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Adds the mouth and the gloss.
partial class Fish
{
    static readonly SKColor ThroatColour = ParseHexColour("6B1231"), TongueColour = ParseHexColour("FF7C8C");

    readonly Eye eye;

    /// <summary>
    /// Seahorses and rays get a fixed line and ignore the kind. An unknown kind ends in the
    /// default, a smile.
    /// </summary>
    void AddMouth(string kind)
    {
        var ink = edgeColour.Darken(.35f);
        if (isSeahorse)
        {
            var lips = GetBodyPoint(.015f, .15f);
            AddFaceLine(2.6f, ink, GetPointsAround(lips, 0, 0, -6, 3, -12, 1));
            return;
        }
        if (isRay)
        {
            AddFaceLine(3.2f, ink, GetPointsAround(new(noseX, 0), -16, -9, -9, -5, -7, 1, -9, 7, -16, 11));
            return;
        }

        // The offsets below are written for a height of 60: at 30 they shrink to .62, and from 66
        // up they stay at 1.1.
        var size = Math.Clamp(heightAboveMiddle / 60, .62f, 1.1f);
        var corner = design.Body switch
        {
            "eel" or "torpedo" or "long" or "dolphin" => GetBodyPoint(.035f, .58f),
            "high" => GetBodyPoint(.04f, .50f),
            _ => GetBodyPoint(.045f, .50f),
        };
        SKPoint[] GetMouthPoints(params float[] xy) => GetPointsAround(corner, [.. xy.Select(number => number * size)]);
        switch (kind)
        {
            case "open":
                // A repeated pair makes a sharp corner, here at both ends of the mouth. The tongue
                // follows so that it lies over the throat.
                AddFaceShape(GetMouthPoints(1, -3, 1, -3, -14, 1, -28, -4, -28, -4, -22, 13, -9, 14), ThroatColour, ink);
                AddFaceShape(GetMouthPoints(-8, 11, -14, 6, -21, 11, -15, 13.5f), TongueColour);
                break;
            case "teeth":
                AddFaceShape(GetMouthPoints(2, 0, 2, 0, -18, 5, -38, -5, -38, -5, -27, 11, -10, 12), ThroatColour, ink);
                for (var i = 0; i < 4; i++)
                {
                    // The teeth run backwards under the upper lip: x is -6, -13.4, -20.8 and
                    // -28.2, with y at 2.1, 2.6, 2.1 and 1.6 to follow its curve.
                    var (x, y) = (-6 - i * 7.4f, 2.6f - .5f * Math.Abs(i - 1));
                    AddFaceShape(SharpenCorners(GetMouthPoints(x + 3.4f, y, x - 3.4f, y + .4f, x, y + 6.4f)), SKColors.White);
                }
                break;
            case "jaws":
                AddFaceShape(GetMouthPoints(6, -6, 6, -6, -16, 3, -46, 2, -66, -12, -66, -12, -56, 14, -32, 25, -10, 20), ThroatColour, ink);
                AddFaceShape(GetMouthPoints(-18, 20, -32, 12, -48, 13, -34, 22), TongueColour);
                for (var i = 0; i < 7; i++)
                {
                    // The row sags like the upper lip: y is 2.5 for the fourth tooth and -1.28 for
                    // the first and last.
                    var (x, y) = (-1 - i * 8.6f, 2.5f - .42f * (i - 3) * (i - 3));
                    AddFaceShape(SharpenCorners(GetMouthPoints(x + 4.2f, y - 3, x - 4.2f, y - 3, x - .6f, y + 8)), SKColors.White);
                    // The lower teeth point up and leave out both ends of the row, where the mouth
                    // narrows.
                    if (i is > 0 and < 6) AddFaceShape(SharpenCorners(GetMouthPoints(x + 3, y + 19, x - 4.4f, y + 18, x - 1, y + 10)),
                        SKColors.White);
                }
                break;
            case "gape":
                AddFaceShape(GetMouthPoints(9, -22, 9, -22, -14, -23, -36, -13, -45, 5, -36, 23, -14, 31, 6, 25, 6, 25, -3, 2), ThroatColour, ink);
                AddFaceShape(GetMouthPoints(-6, 26, -15, 13, -31, 14, -32, 22, -18, 28), TongueColour);
                break;
            case "lips":
                foreach (var side in BothSides)
                {
                    var lip = new SKPoint(noseX - 3, corner.Y - 4 + side * 6.2f * size);
                    var shape = GetPointsAround(lip, 9 * size, 0, 3 * size, -7 * size, -10 * size, -4 * size, -11 * size, 4 * size, 2 * size,
                        6 * size);
                    // Both lips hinge on the corner of the mouth rather than on their own first
                    // point, so they share one pivot.
                    frontParts.Add(new() { Points = shape, Kind = PartKind.BodySide, Hinge = corner,
                        FillPaint = VerticalGradient(lip.Y - 7, lip.Y + 7, ParseHexColour("FFA3B5"), ParseHexColour("F2476F")),
                        LinePaint = Pen(ParseHexColour("A81E4B"), 2.4f) });
                }
                break;
            case "o":
                AddFaceShape(GetPointsAround(new(noseX - 6 * size, corner.Y - 3 * size), 6 * size, 0, 0, -7 * size, -6 * size, 0, 0, 7 * size),
                    ThroatColour, ink);
                break;
            case "beak":
                AddBeak(corner.Y, size);
                break;
            default:
                AddFaceLine(3.4f, ink, GetMouthPoints(1, -1, -8, 5, -17, 5, -25, -2));
                AddFaceLine(2.8f, ink, GetMouthPoints(-28.5f, 0, -25, -3, -21.5f, -4));
                break;
        }
    }

    void AddBeak(float y, float size)
    {
        var tip = new SKPoint(noseX + 13 * size, y - 3 * size);
        // Goes in at the start of the list, so that parts already there and the mouth line added
        // below lie over it.
        frontParts.Insert(0, new()
        {
            Points = [GetBodyPoint(.13f, -.45f), new(noseX + 4, y - 16 * size), tip, tip, new(noseX + 4, y + 9 * size), GetBodyPoint(.13f, .75f),
                GetBodyPoint(.15f, .1f)],
            Kind = PartKind.BodySide,
            Hinge = GetBodyPoint(.13f, .1f),
            FillPaint = VerticalGradient(y - 20, y + 14, ParseHexColour("FFF3C4"), ParseHexColour("FFC24A")),
            LinePaint = Pen(ParseHexColour("B06A12"), 2.6f),
        });
        AddFaceLine(2.6f, edgeColour.Darken(.35f),
            [new(noseX + 10 * size, y - 2 * size), new(noseX - 4, y + 1), new(noseX - 17 * size, y - 3 * size)]);
    }

    /// <summary>
    /// Adds a long patch high on the side and a small one behind it. On an eel they span .22 to .53
    /// and .57 to .62 of the body, on other fish .33 to .69 and .73 to .78.
    /// </summary>
    void AddGloss()
    {
        if (isSeahorse) return;
        var (from, to) = isEel ? (.22f, .5f) : (.33f, .66f);
        // One paint object serves both patches, so changing it for one changes the other.
        var light = VerticalGradient(-heightAboveMiddle * .95f, -heightAboveMiddle * .2f, SKColors.White.A(.85f), SKColors.White.A(.12f));
        var middle = (from + to) / 2;
        shineParts.Add(new() { Points = GetBodyPoints(from, -.70f, from + .08f, -.80f, middle, -.82f, to, -.74f, to + .03f, -.66f, middle, -.56f,
            from + .03f, -.52f), Kind = PartKind.BodySide, FillPaint = light });
        shineParts.Add(new() { Points = GetBodyPoints(to + .07f, -.72f, to + .10f, -.72f, to + .12f, -.62f, to + .08f, -.58f),
            Kind = PartKind.BodySide, FillPaint = light });
    }

    /// <summary>
    /// The first point doubles as the hinge, so the array must not be empty.
    /// </summary>
    void AddFaceLine(float width, SKColor colour, SKPoint[] points) =>
        frontParts.Add(new() { Points = points, IsOpenPath = true, Kind = PartKind.BodySide, Hinge = points[0], LinePaint = Pen(colour, width) });

    /// <summary>
    /// Without an outline colour LinePaint stays null, as for teeth and tongues.
    /// </summary>
    void AddFaceShape(SKPoint[] points, SKColor fillColour, SKColor? outlineColour = null) =>
        frontParts.Add(new() { Points = points, Kind = PartKind.BodySide, Hinge = points[0], FillPaint = Fill(fillColour),
            LinePaint = outlineColour is { } ink ? Pen(ink, 2.6f)
            : null });
}

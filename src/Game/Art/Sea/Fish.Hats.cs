/*
 * Dresses the fish in hats, a crown, a horn, a scarf or pearls, built from simple shapes. Hats are
 * written in a space of their own, and GetHatPoints turns their numbers into points on the head,
 * so that one set of numbers fits fish of different sizes. The order of the pieces matters, as
 * later ones partly cover earlier ones. The scarf and pearls take their points straight from the
 * body and go into backParts, clothes and frontParts.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Adds headwear and pearls.
partial class Fish
{
    static readonly SKColor Gilt = ParseHexColour("FFC12E"), Navy = ParseHexColour("2A3160");

    // Converts the points of a hat to points on the fish. The brim is at y 0, the hat rises to negative y, and it leans with the head.
    SKPoint[] GetHatPoints(params float[] xy)
    {
        var (front, rear) = (GetBodyPoint(isSeahorse ? .09f : .17f, -1), GetBodyPoint(isSeahorse ? .16f : .33f, -1));
        // The hat takes only .7 of the slope of the head. With the front point 10 lower than the
        // rear one and 40 ahead of it, the head slopes 14 degrees and the hat dips about 10
        // towards the nose.
        var slope = MathF.Atan2(rear.Y - front.Y, front.X - rear.X) * .7f;
        var (s, c) = MathF.SinCos(slope);
        var size = isSeahorse ? .8f : Math.Clamp(heightAboveMiddle / 58, .8f, 1.1f);
        // Y grows downwards, so the 4 sinks the brim into the head.
        SKPoint brim = new((front.X + rear.X) / 2, (front.Y + rear.Y) / 2 + 4);
        return Generate(xy.Length / 2, i =>
            new SKPoint(brim.X + size * (xy[2 * i] * c + xy[2 * i + 1] * s), brim.Y + size * (xy[2 * i + 1] * c - xy[2 * i] * s)));
    }

    /// <summary>
    /// Only the centre passes through the scale of the hat; the radius stays as given.
    /// </summary>
    SKPoint[] GetHatCircle(float x, float y, float radius) => Round(GetHatPoints(x, y)[0], radius);

    // A gradient from the top to the bottom of a piece of clothing.
    static SKPaint CreateClothPaint(SKPoint[] shape, SKColor colour) =>
        VerticalGradient(shape.Min(point => point.Y), shape.Max(point => point.Y), colour.Lighten(.3f), colour, colour.Darken(.25f));

    void AddHatPart(SKPoint[] shape, SKColor colour, SKColor outlineColour, float width = 3) =>
        Add(shape, CreateClothPaint(shape, colour), outlineColour, width);

    void AddTopHat()
    {
        var felt = ParseHexColour("161B3E");
        AddHatPart(SharpenCorners(GetHatPoints(-19, 2, -23, -44, 23, -44, 19, 2)), ParseHexColour("3A4580"), felt);
        // The band follows the taper of the hat: half widths of 19.5 and 21 against about 19.5 and
        // 20.5 for the felt.
        Add(SharpenCorners(GetHatPoints(-19.5f, -4, -21, -15, 21, -15, 19.5f, -4)), ParseHexColour("FF5F6A"));
        AddHatPart(GetHatPoints(-37, 1, 0, -6, 37, 1, 0, 8), ParseHexColour("3A4580"), felt);
    }

    void AddCaptainCap()
    {
        var outlineColour = Navy.Darken(.4f);
        AddHatPart(GetHatPoints(-30, -16, -34, -30, 0, -42, 34, -30, 30, -16), ParseHexColour("F4F8FF"), outlineColour);
        AddHatPart(SharpenCorners(GetHatPoints(-24, 2, -26, -17, 26, -17, 24, 2)), ParseHexColour("3A5FB8"), outlineColour);
        AddHatPart(GetHatPoints(4, -1, 26, -4, 44, 5, 26, 8), Navy, outlineColour);
        Add(GetHatCircle(6, -10, 7), Gilt, Brass, 2.4f);
    }

    void AddBicorne()
    {
        var shape = GetHatPoints(-48, -4, -30, -26, 0, -44, 30, -26, 48, -4, 24, 4, -24, 4);
        AddHatPart(shape, ParseHexColour("34478F"), ParseHexColour("121A40"));
        AddAccessoryLine(GetHatPoints(-44, -6, -28, -22, 0, -38, 28, -22, 44, -6), Gilt, 5, 0);
        Add(GetHatCircle(0, -14, 9), ParseHexColour("FF5F6A"), ParseHexColour("121A40"), 2.4f);
        Add(GetHatCircle(0, -14, 4), Gilt);
    }

    void AddStrawHat()
    {
        var outlineColour = ParseHexColour("8A5A1E");
        AddHatPart(GetHatPoints(-25, 0, -25, -24, 0, -38, 25, -24, 25, 0), ParseHexColour("FFD97A"), outlineColour);
        Add(SharpenCorners(GetHatPoints(-25, -2, -26, -14, 26, -14, 25, -2)), ParseHexColour("E8503F"));
        AddHatPart(GetHatPoints(-50, 1, -24, -7, 24, -7, 50, 1, 0, 10), ParseHexColour("FFD97A"), outlineColour);
    }

    void AddPartyHat()
    {
        AddHatPart(SharpenCorners(GetHatPoints(-21, 3, 0, -58, 21, 3)), ParseHexColour("FF6FA0"), ParseHexColour("8A1E4A"));
        // Half widths of 16 and 11 keep the stripe just inside the cone, which measures about 16.5
        // and 12.4 there.
        Add(SharpenCorners(GetHatPoints(-16, -10, -11, -22, 11, -22, 16, -10)), ParseHexColour("FFE04A"));
        Add(GetHatCircle(0, -60, 10), ParseHexColour("FFE04A"), Brass, 2.6f);
    }

    void AddCrown()
    {
        var outlineColour = ParseHexColour("9A5A08");
        if (isSeahorse)
        {
            AddHatPart(SharpenCorners(GetHatPoints(-23, 0, -28, -34, -12, -19, 0, -44, 12, -19, 28, -34, 23, 0)), Gilt, outlineColour, 2.6f);
            return;
        }
        AddHatPart(SharpenCorners(GetHatPoints(-25, 2, -31, -33, -13, -18, 0, -43, 13, -18, 31, -33, 25, 2)), Gilt, outlineColour, 2.8f);
        // Each jewel is centred 2 or 3 units above the tip of a spike, so with its radius of 5.5
        // it covers the point.
        foreach (var (x, y, colour) in (ReadOnlySpan<(float, float, string)>)[(-31, -35, "5FE0E8"), (0, -46, "FF6F8A"), (31, -35, "5FE0E8")])
            Add(GetHatCircle(x, y, 5.5f), ParseHexColour(colour), outlineColour, 2.2f);
        Add(GetHatPoints(0, -18, 6, -11, 0, -4, -6, -11), ParseHexColour("FF5F7E"), outlineColour, 1.8f);
    }

    void AddHorn()
    {
        var horn = SharpenCorners(GetHatPoints(-2, 4, 34, -62, 18, 4));
        Add(horn, HorizontalGradient(horn[0].X, horn[2].X, ParseHexColour("FFF4C4"), ParseHexColour("FFB83A")), Brass, 3);
        // The grooves climb the horn and shorten with its taper: they span 14, 10.5 and 7 units
        // across.
        for (var i = 0; i < 3; i++) AddAccessoryLine(GetHatPoints(4 + i * 8, -8 - i * 15, 18 + i * 4.5f, -12 - i * 15), Brass.A(.7f), 2.4f, 0);
    }

    // A cloth over the forehead, with its knot and ends behind.
    void AddScarf()
    {
        var outlineColour = secondMarkingColour.Darken(.5f);
        // The loose ends go behind the body and start at the point where the knot is added later,
        // which hides where they join.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-38, -30), (-50, -8)])
        {
            var end = GetPointsAround(GetBodyPoint(.46f, -.92f), 4, -6, x * .5f, y * .5f - 9, x, y - 8, x - 5, y + 8, x * .5f, y * .5f + 7, 4, 6);
            backParts.Add(new() { Points = end, FillPaint = CreateClothPaint(end, secondMarkingColour), LinePaint = Pen(outlineColour, 3),
                FlutterStrength = 1.4f });
        }
        // Values beyond -1 reach past the edge of the back, so the cloth covers the top of the
        // head.
        var cloth = GetBodyPoints(.075f, -1.02f, .11f, -.56f, .24f, -.66f, .38f, -.62f, .48f, -.66f, .48f, -1.12f, .3f, -1.2f, .16f, -1.2f);
        clothes.Add(new() { Points = cloth, Kind = PartKind.BodySide, FillPaint = CreateClothPaint(cloth, secondMarkingColour),
            LinePaint = Pen(outlineColour, 3) });
        Add(Round(GetBodyPoint(.46f, -.92f), 9), secondMarkingColour.Lighten(.2f), outlineColour);
    }

    // A string of pearls close around the neck, from the back to the belly.
    void AddPearls()
    {
        const float radius = 7;
        var (high, deep) = (GetBodyPoint(.41f, -1), GetBodyPoint(.41f, 1));
        // Pearls lie about 11.9 apart, less than their width of 14, so they overlap. A body 120
        // high here gives 10 steps and so 11 pearls.
        var count = (int)((deep.Y - high.Y) / (radius * 1.7f));
        for (var i = 0; i <= count; i++)
        {
            var down = 2f * i / count - 1;
            // The string bows towards the tail: it lies at .405 along the body at both ends and at
            // .45 half way down.
            var at = GetBodyPoint(.405f + .045f * (1 - down * down), down * .97f);
            frontParts.Add(new() { Points = Round(at, radius), Kind = PartKind.BodySide, Hinge = at,
                FillPaint = RadialGradient(at.X - 2, at.Y - 2, 10, 10, [SKColors.White, ParseHexColour("FFF4F8"), ParseHexColour("D0B4E0")]),
                LinePaint = Pen(ParseHexColour("8A6AA8"), 2) });
        }
    }
}

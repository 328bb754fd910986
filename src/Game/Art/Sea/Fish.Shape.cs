using SkiaSharp;
using static Coralby.Game.Art.Sea.ColourExtensions;

namespace Coralby.Game.Art.Sea;

// Creates the outline of the body, and finds points on it.
partial class Fish
{
    // Outlines from nose to tail. Each point has three numbers: x, y of the back, and y of the belly.
    static readonly Dictionary<string, float[]> BodyShapes = new()
    {
        ["round"] = [98, 4, 8, 92, -19, 29, 70, -48, 52, 24, -66, 65, -26, -57, 55, -64, -30, 28, -90, -15, 14],
        ["high"] = [100, 6, 10, 90, -13, 24, 62, -50, 50, 16, -84, 80, -32, -74, 70, -68, -34, 32, -90, -15, 14],
        ["long"] = [106, 2, 7, 98, -17, 20, 68, -36, 37, 14, -44, 44, -42, -35, 33, -82, -19, 17, -104, -12, 11],
        ["torpedo"] = [116, 0, 4, 98, -18, 15, 56, -38, 34, 2, -43, 40, -50, -27, 25, -90, -11, 10, -108, -8, 7],
        ["puffer"] = [90, 2, 8, 84, -27, 33, 58, -60, 64, 10, -76, 82, -38, -66, 70, -70, -34, 34, -88, -13, 12],
        ["box"] = [94, 2, 10, 88, -34, 34, 66, -57, 52, 14, -60, 58, -40, -57, 53, -66, -33, 30, -90, -12, 11],
        ["drop"] = [96, 2, 8, 90, -20, 28, 68, -44, 54, 20, -58, 76, -28, -52, 66, -64, -29, 30, -88, -14, 12],
        ["eel"] = [134, 0, 4, 126, -15, 16, 98, -25, 24, 40, -23, 22, -30, -21, 20, -100, -16, 15, -170, -7, 6],
        ["ray"] = [98, 2, 8, 88, -18, 22, 60, -34, 40, 20, -62, 66, -22, -104, 98, -46, -50, 48, -80, -10, 10],
        ["whale"] = [104, 4, 12, 99, -32, 30, 74, -58, 50, 22, -64, 58, -34, -44, 44, -76, -18, 20, -102, -8, 8],
        ["shark"] = [112, 2, 14, 104, -22, 34, 78, -46, 52, 24, -56, 58, -36, -42, 42, -84, -17, 17, -112, -8, 7],
        ["dolphin"] = [124, 6, 12, 112, -1, 18, 94, -7, 24, 82, -29, 29, 46, -42, 37, -4, -43, 38, -54, -25, 24, -100, -8, 8],
        ["horse"] = [142, -7, 7, 112, -9, 10, 92, -26, 17, 58, -29, 20, 20, -23, 23, -28, -31, 40, -84, -22, 26, -140, -14, 13, -200, -10, 9, -262, -6, 5],
    };

    /// <summary>
    /// Returns how a body bends: its thickness as a fraction of half its height, a factor for the swing of the tail, and the tilt of the camera
    /// that looks down on that swing.
    /// </summary>
    static (float Width, float TailSwing, float CameraTilt) GetBendSettings(string body) => body switch
    {
        "high" => (.40f, 1, .30f),
        "puffer" => (.85f, .6f, .30f),
        "box" => (.66f, .6f, .30f),
        "eel" => (.80f, 1.7f, .95f),
        "long" => (.80f, 1, .30f),
        "torpedo" or "dolphin" => (.80f, 1.1f, .30f),
        "whale" => (.66f, .8f, .30f),
        "ray" => (.66f, .5f, .30f),
        "horse" => (.66f, .35f, .30f),
        _ => (.66f, 1, .30f),
    };

    static (SKPoint[] Top, SKPoint[] Bottom) CreateOutlines(FishDesign design)
    {
        var numbers = BodyShapes[design.Body];
        var top = new SKPoint[numbers.Length / 3];
        var bottom = new SKPoint[top.Length];
        for (var i = 0; i < top.Length; i++)
        {
            top[i] = new(numbers[3 * i] * design.LengthFactor, numbers[3 * i + 1] * design.HeightFactor);
            bottom[i] = new(numbers[3 * i] * design.LengthFactor, numbers[3 * i + 2] * design.HeightFactor);
        }
        return (Subdivide(top), Subdivide(bottom));
    }

    // Bodies that bend strongly need more points. The nose has only one; otherwise the face would get a kink.
    SKPoint[] CreateBodyOutline()
    {
        var step = isSeahorse || isEel ? 2 : 8;
        var tip = new SKPoint(noseX + 1, (topOutline[0].Y + bottomOutline[0].Y) / 2);
        return [tip, .. topOutline.Where((_, i) => i > 0 && i % step == 0), .. bottomOutline.Where((_, i) => i > 0 && i % step == 0).Reverse()];
    }

    // Eight points for each given one, along a Catmull-Rom curve.
    static SKPoint[] Subdivide(SKPoint[] points)
    {
        const int parts = 8;
        var dense = new List<SKPoint>();
        for (var i = 0; i < points.Length - 1; i++)
            for (var k = 0; k < parts; k++)
            {
                var (a, b, c, d) = (points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(points.Length - 1, i + 2)]);
                var t = k / (float)parts;
                dense.Add(new(CatmullRom(a.X, b.X, c.X, d.X, t), CatmullRom(a.Y, b.Y, c.Y, d.Y, t)));
            }
        dense.Add(points[^1]);
        return [.. dense];
    }

    static float CatmullRom(float a, float b, float c, float d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    static float GetHeightAt(SKPoint[] outline, float x)
    {
        for (var i = 1; i < outline.Length; i++)
            if (outline[i].X <= x) return Lerp(outline[i - 1].Y, outline[i].Y,
                Math.Clamp((outline[i - 1].X - x) / Math.Max(.01f, outline[i - 1].X - outline[i].X), 0, 1));
        return outline[^1].Y;
    }

    /// <summary>A point on the body: x from 0 (nose) to 1 (tail root), y from -1 (back) to 1 (belly).</summary>
    SKPoint GetBodyPoint(float relativeX, float relativeY)
    {
        var x = Lerp(noseX, tailRootX, relativeX);
        return new(x, Lerp(GetHeightAt(topOutline, x), GetHeightAt(bottomOutline, x), (relativeY + 1) / 2));
    }

    /// <summary>Returns the points with the given offsets from an origin.</summary>
    static SKPoint[] GetPointsAround(SKPoint origin, params float[] xy)
    {
        var points = new SKPoint[xy.Length / 2];
        for (var i = 0; i < points.Length; i++) points[i] = new(origin.X + xy[2 * i], origin.Y + xy[2 * i + 1]);
        return points;
    }

    /// <summary>Doubles each point, which gives straight sides and sharp corners.</summary>
    static SKPoint[] SharpenCorners(params SKPoint[] points) => [.. points.SelectMany(point => new[] { point, point })];
}

using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>An animation: some frames of a fish's sheet, and how long they take.</summary>
public sealed record FishClip(Cel[] Cels, float Seconds);

/// <summary>
/// A fish painted once in all its movements, because bending one live costs a hundred times as much. The fish faces right and is
/// 150 units long or so; positions are measured from its middle, with y running down.
/// </summary>
public sealed class FishFrames
{
    const float Size = .75f, Margin = 4;

    static readonly Dictionary<int, Lazy<FishFrames>> Known = FishTable.All.ToDictionary(row => row.Id, row => new Lazy<FishFrames>(() => new(row)));

    readonly FishRow row;
    readonly FishPose[] poses;
    readonly Cel[] cels;

    FishFrames(FishRow row)
    {
        this.row = row;
        var fish = new Fish(row);
        var still = fish.Bounds(new(Effort: 0));
        Head = new(still.Right * Size, 0);
        Tail = new(still.Left * Size, 0);

        poses =
        [
            .. Each(20, i => new(i / 20f, Effort: .7f)),
            .. Each(2, i => new(i / 20f, Effort: .7f, Blink: 1 - i * .45f)),
            .. Each(8, i => new(i / 8f, Effort: 1.4f)),
            // With an even number of frames, none shows the fish exactly from the front, where its face would look flat.
            .. Each(8, i =>
            {
                var done = (i + 1) / 9f;
                return new(i / 8f, MathF.PI * Hues.SmoothStep(0, 1, done), -1.1f * MathF.Sin(MathF.PI * done), .7f);
            }),
        ];
        SKRect[] boxes = [.. poses.Select(pose => Outwards(fish.Bounds(pose)))];
        (cels, var size) = Enumerable.Range(0, 17).Select(i => Pack(boxes, 700 + i * 50)).MinBy(sheet => sheet.Size.Width * sheet.Size.Height);
        Swim = new(cels[..20], row.Beat);
        Blink = new(cels[20..22], row.Beat / 10);
        Dart = new(cels[22..30], row.Beat * .55f);
        Turn = new(cels[30..], row.TurnTime);
        Sheet = new(size.Width, size.Height, Paint) { MostPixelsPerUnit = 1.6f };
        SoftSheet = Sheet with { Detail = .4f, Paint = canvas => canvas.PaintThroughWater(Paint) };

        static IEnumerable<FishPose> Each(int count, Func<int, FishPose> pose) => Enumerable.Range(0, count).Select(pose);
    }

    // Packs the frames into rows, each as high as its highest frame.
    static (Cel[] Cels, SKSize Size) Pack(SKRect[] boxes, float widest)
    {
        float x = 0, y = 0, high = 0, wide = 0;
        var cels = new Cel[boxes.Length];
        for (var i = 0; i < boxes.Length; i++)
        {
            var box = boxes[i];
            if (x + box.Width > widest) (x, y, high) = (0, y + high, 0);
            cels[i] = new(SKRect.Create(x, y, box.Width, box.Height), box);
            x += box.Width;
            (high, wide) = (Math.Max(high, box.Height), Math.Max(wide, x));
        }
        return (cels, new(wide, y + high));
    }

    /// <summary>One beat of the tail, to be repeated.</summary>
    public FishClip Swim { get; }

    /// <summary>The first two frames of a beat, with the eyes first shut and then half open.</summary>
    public FishClip Blink { get; }

    /// <summary>A fast beat, for a fish that has seen food or was tapped.</summary>
    public FishClip Dart { get; }

    /// <summary>One turn from right to left, in which the fish looks at the player half-way. Afterwards its frames are shown mirrored.</summary>
    public FishClip Turn { get; }

    /// <summary>The area that the fish covers during a beat.</summary>
    public SKRect Outline => Swim.Cels.Select(static cel => SKRect.Inflate(cel.Box, -Margin, -Margin)).Aggregate(SKRect.Union);

    public SKPoint Head { get; }

    public SKPoint Tail { get; }

    public Painting Sheet { get; }

    /// <summary>The same sheet for fish behind the cards: out of focus, a little paler and bluer.</summary>
    public Painting SoftSheet { get; }

    public static FishFrames? Of(int id) => Known.TryGetValue(id, out var frames) ? frames.Value : null;

    void Paint(SKCanvas canvas)
    {
        var fish = new Fish(row);
        foreach (var (pose, cel) in poses.Zip(cels))
        {
            canvas.Save();
            canvas.ClipRect(cel.Part);
            canvas.Translate(cel.Part.Left - cel.Box.Left, cel.Part.Top - cel.Box.Top);
            canvas.Scale(Size);
            fish.Draw(canvas, pose);
            canvas.Restore();
        }
    }

    // Whole units, so that frames begin at whole pixels.
    static SKRect Outwards(SKRect box) =>
        new(MathF.Floor(box.Left * Size - Margin), MathF.Floor(box.Top * Size - Margin), MathF.Ceiling(box.Right * Size + Margin),
            MathF.Ceiling(box.Bottom * Size + Margin));
}

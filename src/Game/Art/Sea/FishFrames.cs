using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>An animation: some frames of a fish's sheet, and how long they take.</summary>
public sealed record FishClip(SpriteFrame[] Frames, float Seconds);

/// <summary>
/// A fish painted once in all its movements, because bending one live costs a hundred times as much. The fish faces right and is
/// 150 units long or so; positions are measured from its middle, with y running down.
/// </summary>
public sealed class FishFrames
{
    const float Size = .75f, Margin = 4;

    static readonly Dictionary<int,
        Lazy<FishFrames>> FramesByFish = FishTable.All.ToDictionary(row => row.Id, row => new Lazy<FishFrames>(() => new(row)));

    readonly FishRow row;
    readonly FishPose[] poses;
    readonly SpriteFrame[] frames;

    FishFrames(FishRow row)
    {
        this.row = row;
        var fish = new Fish(row);
        var still = fish.Bounds(new(Effort: 0));
        Head = new(still.Right * Size, 0);
        Tail = new(still.Left * Size, 0);

        poses =
        [
            .. Generate(20, i => new(i / 20f, Effort: .7f)),
            .. Generate(2, i => new(i / 20f, Effort: .7f, Blink: 1 - i * .45f)),
            .. Generate(8, i => new(i / 8f, Effort: 1.4f)),
            // With an even number of frames, none shows the fish exactly from the front, where its face would look flat.
            .. Generate(8, i =>
            {
                var done = (i + 1) / 9f;
                return new(i / 8f, MathF.PI * ColourExtensions.SmoothStep(0, 1, done), -1.1f * MathF.Sin(MathF.PI * done), .7f);
            }),
        ];
        SKRect[] boxes = [.. poses.Select(pose => RoundOutwards(fish.Bounds(pose)))];
        (frames, var size) = Enumerable.Range(0, 17).Select(i => PackFrames(boxes, 700 + i * 50)).MinBy(sheet =>
            sheet.Size.Width * sheet.Size.Height);
        Swim = new(frames[..20], row.TailBeatTime);
        Blink = new(frames[20..22], row.TailBeatTime / 10);
        Dart = new(frames[22..30], row.TailBeatTime * .55f);
        Turn = new(frames[30..], row.TurnTime);
        SpriteSheet = new(size.Width, size.Height, Paint) { MaxPixelsPerUnit = 1.6f };
        BlurredSheet = SpriteSheet with { ResolutionScale = .4f, Paint = canvas => canvas.PaintThroughWater(Paint) };

        static IEnumerable<FishPose> Generate(int count, Func<int, FishPose> pose) => Enumerable.Range(0, count).Select(pose);
    }

    // Packs the frames into rows, each as high as its highest frame.
    static (SpriteFrame[] Frames, SKSize Size) PackFrames(SKRect[] boxes, float maxWidth)
    {
        float x = 0, y = 0, high = 0, wide = 0;
        var packed = new SpriteFrame[boxes.Length];
        for (var i = 0; i < boxes.Length; i++)
        {
            var box = boxes[i];
            if (x + box.Width > maxWidth) (x, y, high) = (0, y + high, 0);
            packed[i] = new(SKRect.Create(x, y, box.Width, box.Height), box);
            x += box.Width;
            (high, wide) = (Math.Max(high, box.Height), Math.Max(wide, x));
        }
        return (packed, new(wide, y + high));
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
    public SKRect Outline => Swim.Frames.Select(static frame => SKRect.Inflate(frame.Box, -Margin, -Margin)).Aggregate(SKRect.Union);

    public SKPoint Head { get; }

    public SKPoint Tail { get; }

    public Painting SpriteSheet { get; }

    /// <summary>The same sheet for fish behind the cards: out of focus, a little paler and bluer.</summary>
    public Painting BlurredSheet { get; }

    public static FishFrames? Of(int id) => FramesByFish.TryGetValue(id, out var frames) ? frames.Value : null;

    void Paint(SKCanvas canvas)
    {
        var fish = new Fish(row);
        foreach (var (pose, frame) in poses.Zip(frames))
        {
            canvas.Save();
            canvas.ClipRect(frame.Part);
            canvas.Translate(frame.Part.Left - frame.Box.Left, frame.Part.Top - frame.Box.Top);
            canvas.Scale(Size);
            fish.Draw(canvas, pose);
            canvas.Restore();
        }
    }

    // Whole units, so that frames begin at whole pixels.
    static SKRect RoundOutwards(SKRect box) =>
        new(MathF.Floor(box.Left * Size - Margin), MathF.Floor(box.Top * Size - Margin), MathF.Ceiling(box.Right * Size + Margin),
            MathF.Ceiling(box.Bottom * Size + Margin));
}

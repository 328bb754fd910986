using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>An animation: frames of a fish's sprite sheet, and their total duration.</summary>
public sealed record FishClip(SpriteFrame[] Frames, float TotalSeconds);

/// <summary>
/// Pre-rendered frames of a fish in all its movements, because bending it live costs a hundred times as much. The fish faces right and is
/// about 150 units long; positions are relative to its middle, with y pointing down.
/// </summary>
public sealed class FishAnimationFrames
{
    const float FrameScale = .75f, Margin = 4;

    static readonly Dictionary<int,
        Lazy<FishAnimationFrames>> FramesByFish = FishCatalogue.All.ToDictionary(design => design.Id, design =>
            new Lazy<FishAnimationFrames>(() => new(design)));

    readonly FishDesign design;
    readonly FishPose[] poses;
    readonly SpriteFrame[] frames;

    FishAnimationFrames(FishDesign design)
    {
        this.design = design;
        var fish = new Fish(design);
        var still = fish.GetBounds(new(TailSwingFactor: 0));
        Head = new(still.Right * FrameScale, 0);
        Tail = new(still.Left * FrameScale, 0);

        poses =
        [
            .. Generate(20, i => new(i / 20f, TailSwingFactor: .7f)),
            .. Generate(2, i => new(i / 20f, TailSwingFactor: .7f, EyeClosure: 1 - i * .45f)),
            .. Generate(8, i => new(i / 8f, TailSwingFactor: 1.4f)),
            // With an even number of frames, none shows the fish exactly from the front, where its face would look flat.
            .. Generate(8, i =>
            {
                var done = (i + 1) / 9f;
                return new(i / 8f, MathF.PI * ColourExtensions.SmoothStep(0, 1, done), -1.1f * MathF.Sin(MathF.PI * done), .7f);
            }),
        ];
        SKRect[] boxes = [.. poses.Select(pose => RoundOutwards(fish.GetBounds(pose)))];
        (frames, var size) = Enumerable.Range(0, 17).Select(i => PackFrames(boxes, 700 + i * 50)).MinBy(sheet =>
            sheet.Size.Width * sheet.Size.Height);
        Swim = new(frames[..20], design.TailBeatTime);
        Blink = new(frames[20..22], design.TailBeatTime / 10);
        Dart = new(frames[22..30], design.TailBeatTime * .55f);
        Turn = new(frames[30..], design.TurnTime);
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

    /// <summary>One beat of the tail, as a loop.</summary>
    public FishClip Swim { get; }

    /// <summary>The first two frames of a tail beat, with the eyes first shut and then half open.</summary>
    public FishClip Blink { get; }

    /// <summary>A fast beat of the tail, for a fish that was tapped or struggles.</summary>
    public FishClip Dart { get; }

    /// <summary>A turn from right to left. Halfway through, the fish faces the player. Shown mirrored, it is a turn from left to right.</summary>
    public FishClip Turn { get; }

    /// <summary>The area that the fish covers during a tail beat.</summary>
    public SKRect FishBounds => Swim.Frames.Select(static frame => SKRect.Inflate(frame.DrawnArea, -Margin, -Margin)).Aggregate(SKRect.Union);

    public SKPoint Head { get; }

    public SKPoint Tail { get; }

    public Painting SpriteSheet { get; }

    /// <summary>The sprite sheet for fish behind the cards: out of focus, a little paler and bluer.</summary>
    public Painting BlurredSheet { get; }

    public static FishAnimationFrames? FindById(int id) => FramesByFish.TryGetValue(id, out var frames) ? frames.Value : null;

    void Paint(SKCanvas canvas)
    {
        var fish = new Fish(design);
        foreach (var (pose, frame) in poses.Zip(frames))
        {
            canvas.Save();
            canvas.ClipRect(frame.SheetArea);
            canvas.Translate(frame.SheetArea.Left - frame.DrawnArea.Left, frame.SheetArea.Top - frame.DrawnArea.Top);
            canvas.Scale(FrameScale);
            fish.Draw(canvas, pose);
            canvas.Restore();
        }
    }

    // Whole units, so that frames begin at whole pixels.
    static SKRect RoundOutwards(SKRect box) =>
        new(MathF.Floor(box.Left * FrameScale - Margin), MathF.Floor(box.Top * FrameScale - Margin), MathF.Ceiling(box.Right * FrameScale + Margin),
            MathF.Ceiling(box.Bottom * FrameScale + Margin));
}

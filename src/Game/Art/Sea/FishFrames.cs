using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Some frames of a fish's sheet. <paramref name="Box"/> is what one frame covers around the fish's middle, in design units;
/// <paramref name="Top"/> is where its rows begin in the sheet.
/// </summary>
public sealed record FishClip(int Count, float Seconds, SKRect Box, int Columns, float Top)
{
    internal float Height => (Count + Columns - 1) / Columns * Box.Height;

    /// <summary>Where a frame lies in the sheet.</summary>
    public SKRect Part(int frame) => SKRect.Create(frame % Columns * Box.Width, Top + frame / Columns * Box.Height, Box.Width, Box.Height);
}

/// <summary>
/// A fish painted once in all its movements, because bending one live costs a hundred times as much. The fish faces right and is
/// 150 units long or so; positions are measured from its middle, with y running down.
/// </summary>
public sealed class FishFrames
{
    const float Size = .75f, Widest = 1500, Margin = 6;

    static readonly Dictionary<int, Lazy<FishFrames>> Known = FishTable.All.ToDictionary(row => row.Id, row => new Lazy<FishFrames>(() => new(row)));

    readonly FishRow row;

    FishFrames(FishRow row)
    {
        this.row = row;
        var fish = new Fish(row);
        var still = Around(fish, .5f, 0);
        Head = new(still.Right, 0);
        Tail = new(still.Left, 0);
        var calm = Around(fish, .7f);
        var wild = Around(fish, 1.4f);
        var reach = Math.Max(-calm.Left, calm.Right);
        // A ray loops in the picture plane.
        var round = row.Body == "ray" ? new SKRect(-reach, -reach, reach, reach) : new(-reach, calm.Top, reach, calm.Bottom);

        Swim = Clip(20, row.Beat, calm, 0);
        Blink = Clip(3, row.Beat * 3 / 20, calm, Swim.Top + Swim.Height);
        Dart = Clip(10, row.Beat * .55f, wild, Blink.Top + Blink.Height);
        Turn = Clip(10, row.TurnTime, round, Dart.Top + Dart.Height);
        var clips = new[] { Swim, Blink, Dart, Turn };
        Sheet = new(clips.Max(clip => clip.Columns * clip.Box.Width), Turn.Top + Turn.Height, Paint);
    }

    /// <summary>One beat of the tail, without end.</summary>
    public FishClip Swim { get; }

    /// <summary>The first frames of a beat with the eyes shut.</summary>
    public FishClip Blink { get; }

    /// <summary>A hasty beat, after food or a tap.</summary>
    public FishClip Dart { get; }

    /// <summary>From facing right to facing left, once; the fish looks at the player half-way. Afterwards it swims in a mirror.</summary>
    public FishClip Turn { get; }

    public SKPoint Head { get; }

    public SKPoint Tail { get; }

    public Painting Sheet { get; }

    public static FishFrames? Of(int id) => Known.TryGetValue(id, out var frames) ? frames.Value : null;

    void Paint(SKCanvas canvas)
    {
        var fish = new Fish(row);
        for (var i = 0; i < Swim.Count; i++) Frame(Swim, i, () => fish.Draw(canvas, i / (float)Swim.Count, effort: .7f));
        for (var i = 0; i < Blink.Count; i++) Frame(Blink, i, () => fish.Draw(canvas, i / (float)Swim.Count, effort: .7f, blink: i == 1 ? 1 : .6f));
        for (var i = 0; i < Dart.Count; i++) Frame(Dart, i, () => fish.Draw(canvas, i / (float)Dart.Count, effort: 1.4f));
        for (var i = 0; i < Turn.Count; i++)
        {
            var done = (i + 1f) / (Turn.Count + 1);
            Frame(Turn, i, () => fish.Draw(canvas, i / (float)Turn.Count, MathF.PI * Hues.Step(0, 1, done), -1.1f * MathF.Sin(MathF.PI * done), .7f));
        }

        void Frame(FishClip clip, int index, Action paint)
        {
            var part = clip.Part(index);
            canvas.Save();
            canvas.ClipRect(part);
            canvas.Translate(part.Left - clip.Box.Left, part.Top - clip.Box.Top);
            canvas.Scale(Size);
            paint();
            canvas.Restore();
        }
    }

    static FishClip Clip(int count, float seconds, SKRect box, float top) => new(count, seconds, box, Math.Min(count, (int)(Widest / box.Width)), top);

    // What the fish covers during a beat, in whole units, so that frames begin at whole pixels.
    static SKRect Around(Fish fish, float effort, float margin = Margin)
    {
        var box = fish.Bounds(0, effort);
        for (var i = 1; i < 8; i++) box.Union(fish.Bounds(i / 8f, effort));
        return new(MathF.Floor(box.Left * Size - margin), MathF.Floor(box.Top * Size - margin), MathF.Ceiling(box.Right * Size + margin), MathF.Ceiling(box.Bottom * Size + margin));
    }
}

using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Film;

/// <summary>Plays without a window and pastes small pictures of every nth frame into one sheet, with the time above each.</summary>
sealed class FrameRecorder(Action<World> start, int seed = 7) : TestPlay(start, seed: seed)
{
    const int Gap = 4, Line = 20;

    /// <summary>
    /// Before the recording, only one frame in this many is drawn. That is needed because some pictures are painted when they are first
    /// shown, such as the calm sea behind the cards.
    /// </summary>
    const int FramesPerDraw = 60;

    readonly List<(int Frame, SKBitmap Picture)> taken = [];
    int frames, frameInterval;
    float size;

    /// <summary>Starts to record every nth frame, scaled by <paramref name="size"/>.</summary>
    public void BeginRecording(int frameInterval, float size) => (frames, this.frameInterval, this.size) = (0, frameInterval, size);

    public override void Step()
    {
        base.Step();
        if (frameInterval == 0)
        {
            if (frames++ % FramesPerDraw == 0) TakeScreenshot().Dispose();
        }
        else if (frames++ % frameInterval == 0) TakePicture();
    }

    /// <summary>Ends the recording and writes its sheet as a JPEG file.</summary>
    public void EndRecording(string file, int columns)
    {
        frameInterval = 0;
        if (taken is not [var (_, first), ..]) throw new TestFailure("No frame was recorded.");
        var (width, height) = (first.Width + Gap, first.Height + Gap + Line);
        var rows = (taken.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(width * Math.Min(columns, taken.Count), height * rows);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 16);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.Clear(SKColors.White);
        for (var i = 0; i < taken.Count; i++)
        {
            var (frame, picture) = taken[i];
            var (x, y) = (i % columns * width, i / columns * height);
            canvas.DrawBitmap(picture, x, y + Line, SKSamplingOptions.Default);
            canvas.DrawText(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{frame / 60.0:0.00}"), x + Gap, y + Line - Gap, SKTextAlign.Left, font, ink);
            picture.Dispose();
        }
        taken.Clear();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Jpeg, 90);
    }

    void TakePicture()
    {
        using var whole = TakeScreenshot();
        var info = new SKImageInfo((int)(whole.Width * size), (int)(whole.Height * size));
        taken.Add((frames - 1, whole.Resize(info, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear))));
    }
}

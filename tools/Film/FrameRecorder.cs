using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Film;

/// <summary>Plays without a window and pastes small pictures of every nth frame into one sheet, with the time above each.</summary>
sealed class FrameRecorder(Action<World> start, int seed = 7) : TestPlay(start, seed: seed)
{
    const int PictureGap = 4, CaptionHeight = 20;

    /// <summary>
    /// Before the recording, only every nth frame is drawn. That is enough to prepare pictures that are painted when they are first shown, such
    /// as the calm sea behind the cards.
    /// </summary>
    const int FramesPerWarmUpDraw = 60;

    readonly List<(int FrameNumber, SKBitmap Picture)> recordedPictures = [];
    int frameCount, framesPerPicture;
    float size;

    /// <summary>Starts to record every nth frame, scaled by <paramref name="size"/>.</summary>
    public void BeginRecording(int framesPerPicture, float size) => (frameCount, this.framesPerPicture, this.size) = (0, framesPerPicture, size);

    public override void Step()
    {
        base.Step();
        if (framesPerPicture == 0)
        {
            if (frameCount++ % FramesPerWarmUpDraw == 0) TakeScreenshot().Dispose();
        }
        else if (frameCount++ % framesPerPicture == 0) TakePicture();
    }

    /// <summary>Ends the recording and writes its pictures into one JPEG file.</summary>
    public void EndRecording(string filePath, int columns)
    {
        framesPerPicture = 0;
        if (recordedPictures is not [var (_, first), ..]) throw new TestFailure("No frame was recorded.");
        var (width, height) = (first.Width + PictureGap, first.Height + PictureGap + CaptionHeight);
        var rows = (recordedPictures.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(width * Math.Min(columns, recordedPictures.Count), height * rows);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 16);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.Clear(SKColors.White);
        for (var i = 0; i < recordedPictures.Count; i++)
        {
            var (frame, picture) = recordedPictures[i];
            var (x, y) = (i % columns * width, i / columns * height);
            canvas.DrawBitmap(picture, x, y + CaptionHeight, SKSamplingOptions.Default);
            canvas.DrawText(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{frame / 60.0:0.00}"), x + PictureGap,
                y + CaptionHeight - PictureGap, SKTextAlign.Left, font, ink);
            picture.Dispose();
        }
        recordedPictures.Clear();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(filePath))!);
        using var stream = File.Create(filePath);
        sheet.Encode(stream, SKEncodedImageFormat.Jpeg, 90);
    }

    void TakePicture()
    {
        using var whole = TakeScreenshot();
        var info = new SKImageInfo((int)(whole.Width * size), (int)(whole.Height * size));
        recordedPictures.Add((frameCount - 1, whole.Resize(info, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear))));
    }
}

using SkiaSharp;

namespace Coralby.Engine.Tests;

/// <summary>A bare world for tests of the engine's core. Logged errors fail the test at its end, unless it expects errors.</summary>
sealed class TestWorld : IDisposable
{
    readonly List<LogEntry> errors = [];

    public TestWorld()
    {
        Clock = new(new DateTime(2026, 12, 24, 12, 0, 0));
        World = new(new() { DataFolder = Path.Combine(Path.GetTempPath(), "coralby-test-" + Guid.NewGuid().ToString("n")), Clock = Clock, Seed = 1,
            Log = RecordError });
    }

    public World World { get; }
    public ManualClock Clock { get; }
    public IReadOnlyList<LogEntry> Errors => errors;
    public bool ExpectErrors { get; set; }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Clock.Advance(1 / 60.0);
            World.Step(1 / 60.0);
        }
    }

    /// <summary>Returns a picture of the window as it looks now.</summary>
    public SKBitmap Draw()
    {
        var bitmap = new SKBitmap((int)World.Screen.SizeInPixels.X, (int)World.Screen.SizeInPixels.Y);
        using var canvas = new SKCanvas(bitmap);
        World.Draw(canvas);
        return bitmap;
    }

    /// <summary>Draws the window, and returns its colours at some points. (0, 0) is its middle, and y points up.</summary>
    public SKColor[] ColoursAt(params (int X, int Y)[] points)
    {
        using var bitmap = Draw();
        return [.. points.Select(point => World.Screen.ToPixels(new(point.X, point.Y))).Select(pixel => bitmap.GetPixel((int)pixel.X, (int)pixel.Y))];
    }

    void RecordError(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error) errors.Add(entry);
    }

    public void Dispose()
    {
        World.Dispose();
        if (Directory.Exists(World.Setup.DataFolder)) Directory.Delete(World.Setup.DataFolder, recursive: true);
        if (!ExpectErrors && errors.Count > 0) throw new InvalidOperationException(string.Join('\n', errors));
    }
}

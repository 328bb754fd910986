using System.Diagnostics;
using SkiaSharp;

namespace Coralby.Engine.Tests.Drawing;

/// <summary>
/// Unloads all pictures that aren't in use. All worlds share them, and pictures would change in the middle of other tests, so no other test
/// runs at the same time.
/// </summary>
[CollectionDefinition(nameof(UnloadedPictureTests), DisableParallelization = true)]
[Collection(nameof(UnloadedPictureTests))]
public sealed class UnloadedPictureTests
{
    /// <summary>The longest time that a test waits for another thread to paint. A busy machine may need seconds for that.</summary>
    const int PaintTimeoutMilliseconds = 60_000;

    [Fact]
    public void An_unloaded_picture_that_took_long_to_paint_is_restored_without_repainting()
    {
        var (paintings, sand) = (0, new SKColor(230, 200, 120));
        using var fixture = new TestWorld();
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        fixture.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>().Picture = PictureLibrary.GetOrAdd("test reef", new(100, 100, canvas =>
        {
            Interlocked.Increment(ref paintings);
            canvas.Clear(sand);
            Thread.Sleep(20);
        }));
        // The picture is written to the cache file once the painting threads are idle. If it is unloaded before that, it has to be painted again.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            var before = paintings;
            PictureLibrary.ReleaseUnused(-1);
            return SpinWait.SpinUntil(() => fixture.ColoursAt((0, 0))[0] == sand, PaintTimeoutMilliseconds) && before > 0 && paintings == before;
        }, PaintTimeoutMilliseconds));
    }

    [Fact]
    public void Hidden_pictures_that_are_kept_are_not_painted_again()
    {
        var paintings = 0;
        using var fixture = new TestWorld();
        var sea = fixture.World.Root.Add("Sea");
        sea.Add("Reef").Place(0, 0, 100, 100).Attach<Image>().Picture = PictureLibrary.GetOrAdd("test hidden reef", new(100, 100, canvas =>
        {
            paintings++;
            canvas.Clear(SKColors.Red);
        }));
        Assert.Equal(SKColors.Red, fixture.ColoursAt((0, 0))[0]);
        sea.Active = false;
        Thread.Sleep(50);
        var hidden = Stopwatch.StartNew();
        Renderer.KeepPicturesInMemory(sea);
        PictureLibrary.ReleaseUnused((float)hidden.Elapsed.TotalSeconds + .02f);
        sea.Active = true;
        Assert.Equal((SKColors.Red, 1), (fixture.ColoursAt((0, 0))[0], paintings));
    }
}

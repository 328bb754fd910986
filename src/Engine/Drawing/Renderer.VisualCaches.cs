using SkiaSharp;

namespace Coralby.Engine;

// While the player touches nothing, neighbouring visuals that stand still are cached
// as one picture. Only the moving water between these caches takes time then.
public sealed partial class Renderer
{
    /// <summary>
    /// Frames for which a visual has to stand still before it is cached, and how
    /// often that number may double. It does so each time the visual moves after all.
    /// </summary>
    const int VisualCacheDelayFrames = 45, MaxCacheDelayDoublings = 8;

    /// <summary>
    /// Pixels that visuals must cover together to be worth a cache, and the most pixels of all caches, in multiples of the program window.
    /// </summary>
    const float MinCachePixels = 20_000, MaxCacheToWindowRatio = 5;

    readonly List<VisualCache> visualCaches = [];

    /// <summary>True while everything is drawn only to mark its pictures as used, and the result is thrown away.</summary>
    internal bool IsDryRun { get; private set; }

    readonly SKPictureRecorder recorder = new();

    void ClearVisualCaches()
    {
        foreach (var cache in visualCaches) cache.Dispose();
        visualCaches.Clear();
    }

    /// <summary>Drops the caches that are out of date, and notes what the others hide.</summary>
    void UpdateVisualCaches(DirtyRegion dirtyRegion)
    {
        for (var i = visualCaches.Count - 1; i >= 0; i--)
        {
            var cache = visualCaches[i];
            if (IsUpToDate(cache))
            {
                cache.Hide(dirtyRegion);
                continue;
            }
            cache.Dispose();
            visualCaches.RemoveAt(i);
        }
    }

    bool IsUpToDate(VisualCache cache)
    {
        var visuals = cache.Visuals;
        var zIndex = visuals[0].LastDrawnState.ZIndex;
        if (!cache.IsValid || zIndex + visuals.Length > visibleLayers.Count) return false;
        for (var i = 0; i < visuals.Length; i++)
            if (visibleLayers[zIndex + i].Visual != visuals[i]) return false;
        return true;
    }

    /// <summary>Makes one cache at most, so that the frame doesn't take long. The new cache replaces those that it contains.</summary>
    void MakeVisualCache(DirtyRegion dirtyRegion)
    {
        for (var start = 0; start < visibleLayers.Count; start++)
        {
            if (!CanCache(visibleLayers[start])) continue;
            var end = start;
            var area = 0f;
            var box = SKRect.Empty;
            VisualCache? last = null;
            var replacedBytes = 0L;
            var replacedCaches = 0;
            for (; end < visibleLayers.Count && CanCache(visibleLayers[end]); end++)
            {
                ref var lastDrawn = ref visibleLayers[end].Visual.LastDrawnState;
                if (lastDrawn.Cache != null && lastDrawn.Cache != last)
                {
                    last = lastDrawn.Cache;
                    replacedBytes += lastDrawn.Cache.ByteCount;
                    replacedCaches++;
                }
                var covered = SKRect.Intersect(lastDrawn.PixelBounds, Window);
                if (covered.IsEmpty) continue;
                if (lastDrawn.Cache == null) area += covered.Width * covered.Height;
                box = box.IsEmpty ? covered : SKRect.Union(box, covered);
            }
            if (area >= MinCachePixels || replacedCaches > 1)
            {
                var pixelsOfOthers = (visualCaches.Sum(static cache => cache.ByteCount) - replacedBytes) / 4;
                if (pixelsOfOthers + box.Width * box.Height <= MaxCacheToWindowRatio * dirtyRegion.WindowArea)
                {
                    MakeVisualCache(start, end, dirtyRegion.AlignToGrid(box));
                    return;
                }
            }
            start = end;
        }
    }

    bool CanCache(in Layer layer)
    {
        ref var lastDrawn = ref layer.Visual.LastDrawnState;
        // Frosted glass shows what lies below it, and that isn't in the cache.
        if (layer.Visual is BackdropBlur) return false;
        if (lastDrawn.HasUnfinishedPictures || lastDrawn.NextChangeTime < double.PositiveInfinity) return false;
        var delayFrames = VisualCacheDelayFrames << Math.Min(lastDrawn.InvalidationCount, MaxCacheDelayDoublings);
        if (frameNumber - lastDrawn.LastChangedFrame < delayFrames) return false;
        for (var scope = layer.Scope; scope != null; scope = scope.OuterScope)
            if (scope is OffscreenLayer { HasNoEffect: false }) return false;
        return true;
    }

    void MakeVisualCache(int start, int end, SKRectI box)
    {
        var canvas = recorder.BeginRecording(box, useRTree: true);
        // Caches aren't drawn at the sides of the game, so they must hide nothing there.
        if (HasSideAreas) canvas.ClipRect(GameArea);
        for (var i = start; i < end; i++) canvas = DrawLayer(canvas, visibleLayers[i]);
        Enter(null, canvas);
        using var drawing = recorder.EndRecording();
        var cache = new VisualCache([.. visibleLayers.GetRange(start, end - start).Select(static layer => layer.Visual)], drawing, box);
        for (var i = visualCaches.Count - 1; i >= 0; i--)
        {
            if (!visualCaches[i].Visuals.Contains(cache.Visuals[0]) && !cache.Visuals.Contains(visualCaches[i].Visuals[0])) continue;
            visualCaches[i].Dispose();
            visualCaches.RemoveAt(i);
        }
        visualCaches.Add(cache);
        foreach (var visual in cache.Visuals) visual.LastDrawnState.Cache = cache;
    }

    /// <summary>Draws everything once without showing it. Only pictures that are drawn count as used and stay in memory.</summary>
    void MarkAllPicturesUsed(IReadOnlyList<Layer> layers)
    {
        IsDryRun = true;
        DrawAll(recorder.BeginRecording(Window), layers, null);
        IsDryRun = false;
        recorder.EndRecording().Dispose();
    }
}

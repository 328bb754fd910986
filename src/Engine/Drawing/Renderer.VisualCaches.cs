using SkiaSharp;

namespace Coralby.Engine;

// While there is no input, neighbouring visuals that stand still are cached as one
// picture. Only the moving water between these caches is then drawn in each frame.
public sealed partial class Renderer
{
    /// <summary>
    /// A visual is cached after it has stood still for VisualCacheDelayFrames. This number doubles
    /// each time the visual makes its cache invalid, but at most MaxCacheDelayDoublings times.
    /// </summary>
    const int VisualCacheDelayFrames = 45, MaxCacheDelayDoublings = 8;

    /// <summary>
    /// Neighbouring visuals must together cover MinCachePixels to get a cache. All caches together may be
    /// MaxCacheToWindowRatio times as large as the program window.
    /// </summary>
    const float MinCachePixels = 20_000, MaxCacheToWindowRatio = 5;

    readonly List<VisualCache> visualCaches = [];

    /// <summary>Whether the current drawing only marks pictures as used and is then discarded.</summary>
    internal bool IsDryRun { get; private set; }

    readonly SKPictureRecorder recorder = new();

    void ClearVisualCaches()
    {
        foreach (var cache in visualCaches) cache.Dispose();
        visualCaches.Clear();
    }

    /// <summary>Drops outdated caches, and marks the tiles that the others cover.</summary>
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

    /// <summary>Creates one cache at most, to keep the frame short. The new cache replaces those that it includes.</summary>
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
        // Caches aren't drawn in the side areas, so they must not hide other visuals there.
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

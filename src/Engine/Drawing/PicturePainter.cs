using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Paints pictures on worker threads, visible ones first. If they take too much memory, unused ones are dropped, above all
/// large ones and those unused for long. Pictures that were slow to paint are read from a file the next time.
/// </summary>
static class PicturePainter
{
    /// <summary>Milliseconds until the pixels of a dropped picture are freed, since another thread may still be drawing them.</summary>
    const int DisposalDelayMilliseconds = 500;

    /// <summary>Bytes of pictures that may wait to be saved. Beyond that, saving takes priority over painting.</summary>
    const long UnsavedByteLimit = 32 << 20;

    /// <summary>Bytes that are moved to the graphics card in one frame. The rest waits, since a large picture takes some milliseconds.</summary>
    const long UploadBytesPerFrame = 2 << 20;

    static readonly int WorkerCount = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);
    static readonly Lock StateLock = new();
    static readonly Queue<ScaledPicture> FileSaveQueue = new(), LowPriorityPictures = new();

    /// <summary>
    /// Visible pictures to be painted: backgrounds first, since windows wait for them, then small ones, so that buttons don't wait behind fish.
    /// </summary>
    static readonly PriorityQueue<ScaledPicture, float> Visible = new();

    static readonly List<ScaledPicture> CachedPictures = [];
    static readonly List<(SKImage Image, long Since)> DiscardedImages = [];
    static int busyWorkerCount, pendingVisiblePictureCount;
    static long cachedBytes, unsavedBytes;
    static bool needsTextureUpload;

    /// <summary>
    /// Milliseconds without a request after which a picture is no longer visible, if any world has been drawn meanwhile. Visible pictures are
    /// requested in every frame. Only tests change this value.
    /// </summary>
    public static int VisibilityTimeoutMilliseconds { get; set; } = 1500;

    /// <summary>When a world was last drawn, in milliseconds.</summary>
    public static long LastDrawTime { get; set; }

    /// <summary>Whether visible pictures are still being painted.</summary>
    public static bool IsBusy => Volatile.Read(ref pendingVisiblePictureCount) > 0;

    /// <summary>Queues a picture. Returns false if it is already queued with the same priority or a higher one.</summary>
    public static bool Enqueue(ScaledPicture scaledPicture, bool isVisible)
    {
        lock (StateLock)
        {
            // A picture that is still in LowPriorityPictures when it becomes visible also joins Visible.
            // The worker that takes it second finds it done.
            var priority = isVisible ? 2 : 1;
            if (scaledPicture.PaintingPriority >= priority) return false;
            scaledPicture.PaintingPriority = priority;
            if (isVisible) Interlocked.Increment(ref pendingVisiblePictureCount);
            if (isVisible) Visible.Enqueue(scaledPicture, scaledPicture.Picture.IsBackground ? 0 : scaledPicture.Area);
            else LowPriorityPictures.Enqueue(scaledPicture);
            if (busyWorkerCount >= WorkerCount) return true;
            busyWorkerCount++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static _ => RunWorker(), null);
        return true;
    }

    public static void Add(ScaledPicture scaledPicture)
    {
        lock (StateLock)
        {
            CachedPictures.Add(scaledPicture);
            cachedBytes += scaledPicture.ByteCount;
            needsTextureUpload = true;
        }
    }

    /// <summary>
    /// Drops pictures that have not been used since the given moment until the rest fits the limit. Large ones and those
    /// unused for long go first: many small ones take little memory, but much time if all have to be painted again at once.
    /// </summary>
    /// <param name="unusedBytesKept">Bytes of unused pictures that are kept in any case.</param>
    public static void Release(long byteLimit, long minLastUseTime, long unusedBytesKept = 0)
    {
        lock (StateLock)
        {
            if (cachedBytes <= byteLimit) return;
            byteLimit = Math.Max(byteLimit,
                CachedPictures.Where(scaledPicture => scaledPicture.LastUseTime >= minLastUseTime)
                    .Sum(static scaledPicture => scaledPicture.ByteCount) + unusedBytesKept);
            // OrderByDescending reads each LastUseTime once. Sorting the list itself would read them repeatedly, while other worlds are changing them.
            var now = Environment.TickCount64;
            foreach (var scaledPicture in CachedPictures
                .Where(scaledPicture => scaledPicture.LastUseTime < minLastUseTime)
                .OrderByDescending(scaledPicture => (now - scaledPicture.LastUseTime) * scaledPicture.ByteCount))
            {
                if (cachedBytes <= byteLimit) break;
                Discard(scaledPicture);
            }
            CachedPictures.RemoveAll(static scaledPicture => scaledPicture.Image == null);
        }
    }

    /// <summary>Drops the old sizes of pictures that are now drawn at another size.</summary>
    public static void ReleaseOutdatedPictures()
    {
        lock (StateLock)
        {
            CachedPictures.RemoveAll(static scaledPicture =>
            {
                if (!scaledPicture.Picture.IsOutdated(scaledPicture)) return false;
                Discard(scaledPicture);
                return true;
            });
        }
    }

    static void Discard(ScaledPicture scaledPicture)
    {
        scaledPicture.Picture.RemoveScaledPicture(scaledPicture);
        if (scaledPicture.RemoveImage() is { } image) DiscardedImages.Add((image, Environment.TickCount64));
        cachedBytes -= scaledPicture.ByteCount;
    }

    /// <summary>
    /// Frees dropped pictures once nothing can still be drawing them. Textures are only freed by the thread that owns the graphics card.
    /// </summary>
    public static void Clean(bool canFreeTextures)
    {
        if (DiscardedImages.Count == 0) return;
        var now = Environment.TickCount64;
        lock (StateLock)
            for (var i = DiscardedImages.Count - 1; i >= 0; i--)
            {
                var (image, since) = DiscardedImages[i];
                if (image.IsTextureBacked ? !canFreeTextures : now - since < DisposalDelayMilliseconds) continue;
                image.Dispose();
                DiscardedImages.RemoveAt(i);
            }
    }

    /// <summary>Moves painted pictures to the graphics card. Returns true if some are left for the next frame.</summary>
    public static bool UploadTextures(GRContext graphicsContext, int maxPictureCount)
    {
        if (!needsTextureUpload) return false;
        var (count, moved) = (0, 0L);
        lock (StateLock)
        {
            foreach (var scaledPicture in CachedPictures)
            {
                if (scaledPicture.Image is not { IsTextureBacked: false }) continue;
                if (count == maxPictureCount || moved > UploadBytesPerFrame) return true;
                if (!MoveToGraphicsCard(scaledPicture, graphicsContext)) continue;
                count++;
                moved += scaledPicture.ByteCount;
            }
            needsTextureUpload = false;
        }
        return false;
    }

    /// <summary>
    /// Replaces painted pixels by a texture on the graphics card. Returns false if there are none to move, or if they are too large for the card.
    /// </summary>
    public static bool MoveToGraphicsCard(ScaledPicture scaledPicture, GRContext graphicsContext)
    {
        lock (StateLock)
        {
            if (scaledPicture.Image is not { IsTextureBacked: false } raster) return false;
            if (raster.ToTextureImage(graphicsContext, mipmapped: false, budgeted: false) is not { } texture) return false;
            scaledPicture.ReplaceImage(texture);
            // Safe to free at once: with a graphics card, only this thread draws.
            raster.Dispose();
            return true;
        }
    }

    /// <summary>
    /// Takes the next visible picture. Skips those that were visible only for a
    /// moment, such as sizes that the program window had while it was being resized.
    /// </summary>
    static bool TryDequeueVisiblePicture(out ScaledPicture? scaledPicture)
    {
        while (Visible.TryDequeue(out scaledPicture, out _))
        {
            if (scaledPicture.IsPaintingDone || LastDrawTime - scaledPicture.LastUseTime < VisibilityTimeoutMilliseconds) return true;
            // So that the picture can be queued again.
            scaledPicture.PaintingPriority = 0;
            Interlocked.Decrement(ref pendingVisiblePictureCount);
        }
        return false;
    }

    static void RunWorker()
    {
        while (true)
        {
            ScaledPicture? scaledPicture = null;
            bool isVisible = false, isPainted = false;
            lock (StateLock)
            {
                if (unsavedBytes > UnsavedByteLimit) isPainted = FileSaveQueue.TryDequeue(out scaledPicture);
                if (!isPainted) isVisible = TryDequeueVisiblePicture(out scaledPicture);
                if (!isPainted && !isVisible) isPainted = FileSaveQueue.TryDequeue(out scaledPicture);
                if (!isPainted && !isVisible && !LowPriorityPictures.TryDequeue(out scaledPicture))
                {
                    busyWorkerCount--;
                    return;
                }
                if (isPainted) unsavedBytes -= scaledPicture!.ByteCount;
            }
            if (isPainted)
            {
                scaledPicture!.Save();
                continue;
            }
            scaledPicture!.PaintNow(canSaveToFile: true);
            if (isVisible) Interlocked.Decrement(ref pendingVisiblePictureCount);
            if (!scaledPicture.NeedsSaving) continue;
            lock (StateLock)
            {
                FileSaveQueue.Enqueue(scaledPicture);
                unsavedBytes += scaledPicture.ByteCount;
            }
        }
    }
}

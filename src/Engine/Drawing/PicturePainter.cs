using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Paints pictures on worker threads, visible ones first. If they take too much memory, unused ones are dropped, above all
/// large ones and those unused for long. Pictures that were slow to paint are read from a file the next time.
/// </summary>
static class PicturePainter
{
    /// <summary>Milliseconds for which the pixels of a dropped picture still exist, since another thread may be drawing them.</summary>
    const int DisposalDelay = 500;

    /// <summary>Milliseconds. A visible picture is requested in every frame, so one that hasn't been for this long is no longer visible.</summary>
    const int VisibilityTimeout = 1500;

    /// <summary>Bytes of pictures that wait to be saved. If there are more, saving them comes before painting others.</summary>
    const long UnsavedByteLimit = 32 << 20;

    /// <summary>Bytes that are moved to the graphics card in one frame. The rest waits, since a large picture takes some milliseconds.</summary>
    const long UploadBytesPerFrame = 2 << 20;

    static readonly int WorkerCount = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);
    static readonly Lock Guard = new();
    static readonly Queue<PaintedPicture> UnsavedPictures = new(), LaterPictures = new();

    /// <summary>
    /// Backgrounds first, since windows wait for them, then small pictures: the buttons of a window don't wait behind all the fish of a tank.
    /// </summary>
    static readonly PriorityQueue<PaintedPicture, float> Visible = new();

    static readonly List<PaintedPicture> KeptPictures = [];
    static readonly List<(SKImage Image, long Since)> DiscardedImages = [];
    static int busyWorkers, pendingVisibleCount;
    static long keptBytes, unsavedBytes;
    static bool needsUpload;

    /// <summary>When a world was last drawn, in milliseconds.</summary>
    public static long LastDrawTime { get; set; }

    /// <summary>Whether visible pictures are still being painted.</summary>
    public static bool IsBusy => Volatile.Read(ref pendingVisibleCount) > 0;

    /// <summary>Queues a picture. Returns false if it is already queued with the same urgency or a higher one.</summary>
    public static bool Enqueue(PaintedPicture painted, bool isVisible)
    {
        lock (Guard)
        {
            // A picture that is still in LaterPictures when it becomes visible also joins Visible. The worker that takes it second finds it done.
            var urgency = isVisible ? 2 : 1;
            if (painted.Urgency >= urgency) return false;
            painted.Urgency = urgency;
            if (isVisible) Interlocked.Increment(ref pendingVisibleCount);
            if (isVisible) Visible.Enqueue(painted, painted.Picture.IsBackground ? 0 : painted.Area);
            else LaterPictures.Enqueue(painted);
            if (busyWorkers >= WorkerCount) return true;
            busyWorkers++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static _ => RunWorker(), null);
        return true;
    }

    public static void Add(PaintedPicture painted)
    {
        lock (Guard)
        {
            KeptPictures.Add(painted);
            keptBytes += painted.ByteCount;
            needsUpload = true;
        }
    }

    /// <summary>
    /// Drops pictures that have not been used since the given moment until the rest fits the limit. Large ones and those
    /// unused for long go first: many small ones take little memory, but much time if all have to be painted again at once.
    /// </summary>
    /// <param name="unusedBytesKept">Bytes of unused pictures that are kept in any case.</param>
    public static void Release(long byteLimit, long unusedSince, long unusedBytesKept = 0)
    {
        lock (Guard)
        {
            if (keptBytes <= byteLimit) return;
            byteLimit = Math.Max(byteLimit,
                KeptPictures.Where(painted => painted.LastUseTime >= unusedSince).Sum(static painted => painted.ByteCount) + unusedBytesKept);
            // OrderByDescending reads each LastUseTime once. Sorting the list itself would read them repeatedly, while other worlds are changing them.
            var now = Environment.TickCount64;
            foreach (var painted in KeptPictures.Where(painted => painted.LastUseTime < unusedSince).OrderByDescending(painted =>
                (now - painted.LastUseTime) * painted.ByteCount))
            {
                if (keptBytes <= byteLimit) break;
                Discard(painted);
            }
            KeptPictures.RemoveAll(static painted => painted.Image == null);
        }
    }

    /// <summary>Drops the old sizes of pictures that are now drawn at another size.</summary>
    public static void ReleaseOldSizes()
    {
        lock (Guard)
        {
            KeptPictures.RemoveAll(static painted =>
            {
                if (!painted.Picture.IsOldSize(painted)) return false;
                Discard(painted);
                return true;
            });
        }
    }

    static void Discard(PaintedPicture painted)
    {
        painted.Picture.RemovePaintedPicture(painted);
        if (painted.TakeImage() is { } image) DiscardedImages.Add((image, Environment.TickCount64));
        keptBytes -= painted.ByteCount;
    }

    /// <summary>
    /// Frees dropped pictures once nothing can still be drawing them. Textures are only freed by the thread that owns the graphics card.
    /// </summary>
    public static void Clean(bool ownsTextures)
    {
        if (DiscardedImages.Count == 0) return;
        var now = Environment.TickCount64;
        lock (Guard)
            for (var i = DiscardedImages.Count - 1; i >= 0; i--)
            {
                var (image, since) = DiscardedImages[i];
                if (image.IsTextureBacked ? !ownsTextures : now - since < DisposalDelay) continue;
                image.Dispose();
                DiscardedImages.RemoveAt(i);
            }
    }

    /// <summary>Moves painted pictures to the graphics card. Returns true if some are left for the next frame.</summary>
    public static bool Upload(GRContext graphicsContext, int atMost)
    {
        if (!needsUpload) return false;
        var (count, moved) = (0, 0L);
        lock (Guard)
        {
            foreach (var painted in KeptPictures)
            {
                if (painted.Image is not { IsTextureBacked: false }) continue;
                if (count == atMost || moved > UploadBytesPerFrame) return true;
                if (!MoveToGraphicsCard(painted, graphicsContext)) continue;
                count++;
                moved += painted.ByteCount;
            }
            needsUpload = false;
        }
        return false;
    }

    /// <summary>
    /// Replaces painted pixels by a texture on the graphics card. Returns false if there are none to move, or if they are too large for the card.
    /// </summary>
    public static bool MoveToGraphicsCard(PaintedPicture painted, GRContext graphicsContext)
    {
        lock (Guard)
        {
            if (painted.Image is not { IsTextureBacked: false } raster) return false;
            if (raster.ToTextureImage(graphicsContext, mipmapped: false, budgeted: false) is not { } texture) return false;
            painted.ReplaceImage(texture);
            // Safe to free at once: with a graphics card, only this thread draws.
            raster.Dispose();
            return true;
        }
    }

    /// <summary>
    /// Takes the next visible picture. Skips those that were visible only for a
    /// moment, such as sizes that the program window had while it was being resized.
    /// </summary>
    static bool TryTakeVisible(out PaintedPicture? painted)
    {
        while (Visible.TryDequeue(out painted, out _))
        {
            if (painted.IsDone || LastDrawTime - painted.LastUseTime < VisibilityTimeout) return true;
            // So that the picture can be queued again.
            painted.Urgency = 0;
            Interlocked.Decrement(ref pendingVisibleCount);
        }
        return false;
    }

    static void RunWorker()
    {
        while (true)
        {
            PaintedPicture? painted = null;
            bool isVisible = false, isPainted = false;
            lock (Guard)
            {
                if (unsavedBytes > UnsavedByteLimit) isPainted = UnsavedPictures.TryDequeue(out painted);
                if (!isPainted) isVisible = TryTakeVisible(out painted);
                if (!isPainted && !isVisible) isPainted = UnsavedPictures.TryDequeue(out painted);
                if (!isPainted && !isVisible && !LaterPictures.TryDequeue(out painted))
                {
                    busyWorkers--;
                    return;
                }
                if (isPainted) unsavedBytes -= painted!.ByteCount;
            }
            if (isPainted)
            {
                painted!.Save();
                continue;
            }
            painted!.PaintNow(keepForSaving: true);
            if (isVisible) Interlocked.Decrement(ref pendingVisibleCount);
            if (!painted.IsUnsaved) continue;
            lock (Guard)
            {
                UnsavedPictures.Enqueue(painted);
                unsavedBytes += painted.ByteCount;
            }
        }
    }
}

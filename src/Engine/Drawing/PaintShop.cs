using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Paints pictures on worker threads, visible ones first. If they take too much memory, unused ones are dropped, above all
/// large ones and those unused for long. Pictures that were slow to paint are read from a file the next time.
/// </summary>
static class PaintShop
{
    /// <summary>Milliseconds for which the pixels of a dropped picture still exist, since another thread may be drawing them.</summary>
    const int RestBeforeDisposal = 500;

    /// <summary>Milliseconds. A visible picture is requested in every frame, so one that hasn't been for this long is no longer visible.</summary>
    const int InvisibleAfter = 1500;

    /// <summary>Bytes of pictures that wait to be saved. If there are more, saving them comes before painting others.</summary>
    const long MostUnsaved = 32 << 20;

    /// <summary>Bytes that are moved to the graphics card in one frame. The rest waits, since a large picture takes some milliseconds.</summary>
    const long EnoughForAFrame = 2 << 20;

    static readonly int Workers = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);
    static readonly Lock Guard = new();
    static readonly Queue<PaintedPicture> Unsaved = new(), Later = new();

    /// <summary>
    /// Backgrounds first, since windows wait for them, then small pictures: the buttons of a window don't wait behind all the fish of a tank.
    /// </summary>
    static readonly PriorityQueue<PaintedPicture, float> Visible = new();

    static readonly List<PaintedPicture> Kept = [];
    static readonly List<(SKImage Image, long Since)> Waste = [];
    static int working, visibleLeft;
    static long bytes, unsaved;
    static bool hasRaster;

    /// <summary>When a world was last drawn, in milliseconds.</summary>
    public static long LastDrawing { get; set; }

    /// <summary>Whether visible pictures are still being painted.</summary>
    public static bool IsBusy => Volatile.Read(ref visibleLeft) > 0;

    /// <summary>Queues a picture. Returns false if it is already queued with the same urgency or a higher one.</summary>
    public static bool Enqueue(PaintedPicture painted, bool isVisible)
    {
        lock (Guard)
        {
            // A picture that is still in Later when it becomes visible also joins Visible. The worker that takes it second finds it done.
            var urgency = isVisible ? 2 : 1;
            if (painted.Urgency >= urgency) return false;
            painted.Urgency = urgency;
            if (isVisible) Interlocked.Increment(ref visibleLeft);
            if (isVisible) Visible.Enqueue(painted, painted.Picture.IsBackground ? 0 : painted.Area);
            else Later.Enqueue(painted);
            if (working >= Workers) return true;
            working++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static _ => Work(), null);
        return true;
    }

    public static void Add(PaintedPicture painted)
    {
        lock (Guard)
        {
            Kept.Add(painted);
            bytes += painted.Bytes;
            hasRaster = true;
        }
    }

    /// <summary>
    /// Drops pictures that have not been used since the given moment until the rest fits the limit. Large ones and those
    /// unused for long go first: many small ones take little memory, but much time if all have to be painted again at once.
    /// </summary>
    /// <param name="alwaysKept">Bytes of unused pictures that are kept in any case.</param>
    public static void Release(long limit, long unusedSince, long alwaysKept = 0)
    {
        lock (Guard)
        {
            if (bytes <= limit) return;
            limit = Math.Max(limit, Kept.Where(painted => painted.LastUse >= unusedSince).Sum(static painted => painted.Bytes) + alwaysKept);
            // OrderByDescending reads each LastUse once. Sorting the list itself would read them repeatedly, while other worlds are changing them.
            var now = Environment.TickCount64;
            foreach (var painted in Kept.Where(painted => painted.LastUse < unusedSince).OrderByDescending(painted => (now - painted.LastUse) * painted.Bytes))
            {
                if (bytes <= limit) break;
                Discard(painted);
            }
            Kept.RemoveAll(static painted => painted.Image == null);
        }
    }

    /// <summary>Drops the old sizes of pictures that are now drawn at another size.</summary>
    public static void ReleaseOutgrown()
    {
        lock (Guard)
        {
            Kept.RemoveAll(static painted =>
            {
                if (!painted.Picture.HasOutgrown(painted)) return false;
                Discard(painted);
                return true;
            });
        }
    }

    static void Discard(PaintedPicture painted)
    {
        painted.Picture.Forget(painted);
        if (painted.TakeImage() is { } image) Waste.Add((image, Environment.TickCount64));
        bytes -= painted.Bytes;
    }

    /// <summary>
    /// Frees dropped pictures once nothing can still be drawing them. Textures are only freed by the thread that owns the graphics card.
    /// </summary>
    public static void Clean(bool ownsTextures)
    {
        if (Waste.Count == 0) return;
        var now = Environment.TickCount64;
        lock (Guard)
            for (var i = Waste.Count - 1; i >= 0; i--)
            {
                var (image, since) = Waste[i];
                if (image.IsTextureBacked ? !ownsTextures : now - since < RestBeforeDisposal) continue;
                image.Dispose();
                Waste.RemoveAt(i);
            }
    }

    /// <summary>Moves painted pictures to the graphics card. Returns true if some are left for the next frame.</summary>
    public static bool Upload(GRContext card, int atMost)
    {
        if (!hasRaster) return false;
        var (count, moved) = (0, 0L);
        lock (Guard)
        {
            foreach (var painted in Kept)
            {
                if (painted.Image is not { IsTextureBacked: false }) continue;
                if (count == atMost || moved > EnoughForAFrame) return true;
                if (!Move(painted, card)) continue;
                count++;
                moved += painted.Bytes;
            }
            hasRaster = false;
        }
        return false;
    }

    /// <summary>
    /// Replaces painted pixels by a texture on the graphics card. Returns false if there are none to move, or if they are too large for the card.
    /// </summary>
    public static bool Move(PaintedPicture painted, GRContext card)
    {
        lock (Guard)
        {
            if (painted.Image is not { IsTextureBacked: false } raster) return false;
            if (raster.ToTextureImage(card, mipmapped: false, budgeted: false) is not { } texture) return false;
            painted.Replace(texture);
            // Safe to free at once: with a graphics card, only this thread draws.
            raster.Dispose();
            return true;
        }
    }

    /// <summary>
    /// Takes the next visible picture. Skips those that were visible only for a
    /// moment, such as sizes that the program window had while it was being resized.
    /// </summary>
    static bool TakeVisible(out PaintedPicture? painted)
    {
        while (Visible.TryDequeue(out painted, out _))
        {
            if (painted.IsDone || LastDrawing - painted.LastUse < InvisibleAfter) return true;
            // So that the picture can be queued again.
            painted.Urgency = 0;
            Interlocked.Decrement(ref visibleLeft);
        }
        return false;
    }

    static void Work()
    {
        while (true)
        {
            PaintedPicture? painted = null;
            bool isVisible = false, isPainted = false;
            lock (Guard)
            {
                if (unsaved > MostUnsaved) isPainted = Unsaved.TryDequeue(out painted);
                if (!isPainted) isVisible = TakeVisible(out painted);
                if (!isPainted && !isVisible) isPainted = Unsaved.TryDequeue(out painted);
                if (!isPainted && !isVisible && !Later.TryDequeue(out painted))
                {
                    working--;
                    return;
                }
                if (isPainted) unsaved -= painted!.Bytes;
            }
            if (isPainted)
            {
                painted!.Save();
                continue;
            }
            painted!.PaintNow(saves: true);
            if (isVisible) Interlocked.Decrement(ref visibleLeft);
            if (!painted.IsUnsaved) continue;
            lock (Guard)
            {
                Unsaved.Enqueue(painted);
                unsaved += painted.Bytes;
            }
        }
    }
}

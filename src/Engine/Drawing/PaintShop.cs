using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Paints pictures on worker threads, those that are seen first. When there are too many, the longest unused go; the slow ones are read from a
/// file the next time.
/// </summary>
static class PaintShop
{
    const int RestBeforeDisposal = 500;

    /// <summary>Milliseconds. What is seen asks for its pixels with every picture; what hasn't for so long is seen no more.</summary>
    const int Forgotten = 1500;

    /// <summary>Bytes of pictures that wait to be written down, after which that comes first.</summary>
    const long MostUnsaved = 32 << 20;

    /// <summary>Bytes after which the rest waits: a large picture takes some milliseconds to move.</summary>
    const long EnoughForAFrame = 2 << 20;

    static readonly int Workers = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);
    static readonly Lock Guard = new();
    static readonly Queue<PaintedPicture> Unsaved = new(), Later = new();

    /// <summary>Grounds first, since windows wait for them, then the small ones: the buttons of a window don't wait behind all the fish of a tank.</summary>
    static readonly PriorityQueue<PaintedPicture, float> Visible = new();

    static readonly List<PaintedPicture> Kept = [];
    static readonly List<(SKImage Image, long Since)> Waste = [];
    static int working, seen;
    static long bytes, unsaved;
    static bool hasRaster;

    /// <summary>When a window was last drawn, in milliseconds.</summary>
    public static long LastDrawing { get; set; }

    /// <summary>Whether pictures that are seen are still being painted.</summary>
    public static bool IsBusy => Volatile.Read(ref seen) > 0;

    /// <summary>Queues a picture; false when it already waits at least as far in front.</summary>
    public static bool Ask(PaintedPicture painted, bool isVisible)
    {
        lock (Guard)
        {
            // One that waits in the long queue also joins the short one when it is seen; the second worker finds it done.
            var urgency = isVisible ? 2 : 1;
            if (painted.Urgency >= urgency) return false;
            painted.Urgency = urgency;
            if (isVisible) Interlocked.Increment(ref seen);
            if (isVisible) Visible.Enqueue(painted, painted.Picture.IsGround ? 0 : painted.Area);
            else Later.Enqueue(painted);
            if (working >= Workers) return true;
            working++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static _ => Work(), null);
        return true;
    }

    public static void Keep(PaintedPicture painted)
    {
        lock (Guard)
        {
            Kept.Add(painted);
            bytes += painted.Bytes;
            hasRaster = true;
        }
    }

    /// <summary>
    /// Forgets what was not used since the given moment until no more than the limit is left, the large and long unused first: many small
    /// ones take little room, and much time when all are painted again at once.
    /// </summary>
    /// <param name="ready">Bytes that stay in any case beside what is in use.</param>
    public static void Release(long limit, long unusedSince, long ready = 0)
    {
        lock (Guard)
        {
            if (bytes <= limit) return;
            limit = Math.Max(limit, Kept.Where(painted => painted.LastUse >= unusedSince).Sum(static painted => painted.Bytes) + ready);
            // Other worlds go on using them meanwhile: this order asks each picture once, where sorting the list itself would ask again and again.
            var now = Environment.TickCount64;
            foreach (var painted in Kept.Where(painted => painted.LastUse < unusedSince).OrderByDescending(painted => (now - painted.LastUse) * painted.Bytes))
            {
                if (bytes <= limit) break;
                Discard(painted);
            }
            Kept.RemoveAll(static painted => painted.Image == null);
        }
    }

    /// <summary>Forgets the old sizes of pictures that are now drawn in another one.</summary>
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

    /// <summary>Frees what nobody can be drawing any more. Textures are freed only by the thread that owns the graphics card.</summary>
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

    /// <summary>True when some are left for the next frame.</summary>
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

    /// <summary>Puts the card's own copy in place of the painted pixels. False: it is too large for the card and stays as it is.</summary>
    public static bool Move(PaintedPicture painted, GRContext card)
    {
        lock (Guard)
        {
            if (painted.Image is not { IsTextureBacked: false } raster || raster.ToTextureImage(card, mipmapped: false, budgeted: false) is not { } texture) return false;
            painted.Replace(texture);
            // Where there is a card, nobody but its thread draws.
            raster.Dispose();
            return true;
        }
    }

    /// <summary>Passes over what was seen only for a moment, as the sizes of a window that is being resized are.</summary>
    static bool TakeVisible(out PaintedPicture? painted)
    {
        while (Visible.TryDequeue(out painted, out _))
        {
            if (painted.IsDone || LastDrawing - painted.LastUse < Forgotten) return true;
            // It can be asked for again.
            painted.Urgency = 0;
            Interlocked.Decrement(ref seen);
        }
        return false;
    }

    static void Work()
    {
        while (true)
        {
            PaintedPicture? painted;
            bool isVisible = false, isPainted = false;
            lock (Guard)
            {
                if (unsaved > MostUnsaved) isPainted = Unsaved.TryDequeue(out painted);
                else painted = null;
                if (!isPainted && !(isVisible = TakeVisible(out painted)) && !(isPainted = Unsaved.TryDequeue(out painted)) && !Later.TryDequeue(out painted))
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
            if (isVisible) Interlocked.Decrement(ref seen);
            if (!painted.IsUnsaved) continue;
            lock (Guard)
            {
                Unsaved.Enqueue(painted);
                unsaved += painted.Bytes;
            }
        }
    }
}

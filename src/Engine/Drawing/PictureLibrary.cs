using SkiaSharp;

namespace Coralby.Engine;

/// <summary>All pictures of the program by name. Worlds share them: a picture looks the same wherever it is shown.</summary>
public static class PictureLibrary
{
    /// <summary>
    /// Bytes that pictures may take in a program window with one pixel per unit, and up to four times
    /// as many in larger ones. Beyond that, unused pictures are dropped.
    /// </summary>
    const long MemoryLimit = 48L << 20;

    /// <summary>Bytes of unused pictures that are kept for the next window, even if the pictures in use alone exceed the memory limit.</summary>
    const long UnusedBytesKept = 24L << 20;

    static readonly Lock PictureLock = new();
    static readonly Dictionary<string, Picture> PicturesByName = [];
    static readonly List<Func<string, Painting?>> PaintingSources = [];

    /// <summary>
    /// Adds a function that returns the painting for a name, or null if it doesn't know the
    /// name. The first source with a painting is used. Adding a source twice has no effect.
    /// </summary>
    public static void AddPaintingSource(Func<string, Painting?> source)
    {
        lock (PictureLock)
            if (!PaintingSources.Contains(source)) PaintingSources.Add(source);
    }

    /// <summary>Returns the picture with the given name, never null. If it doesn't exist, <see cref="Picture.IsMissing"/> is true.</summary>
    public static Picture Get(string name)
    {
        lock (PictureLock)
            if (PicturesByName.TryGetValue(name, out var known)) return known;
        if (Find(name) is { } painting) return GetOrAdd(name, painting);
        if (World.HasCurrent) World.Current.Log.WarnOnce($"There is no picture \"{name}\"; what was shown before stays.");
        return new(name, null);
    }

    /// <summary>
    /// Returns a picture made by code. The same key always returns the same picture, so the key must contain everything that the painting depends on.
    /// </summary>
    public static Picture GetOrAdd(string key, Painting painting)
    {
        lock (PictureLock)
        {
            if (!PicturesByName.TryGetValue(key, out var known)) return PicturesByName[key] = new(key, painting);
            if ((known.Size.X, known.Size.Y) != (painting.Width, painting.Height) && World.HasCurrent)
                World.Current.Log.Error($"Two pictures have the key \"{key}\"; only the first one is shown.");
            return known;
        }
    }

    /// <summary>Returns a blurred copy of a picture, made only once. The radius is the blur's standard deviation, in the picture's units.</summary>
    public static Picture GetBlurred(Picture picture, float radius = 12)
    {
        if (picture.IsMissing) return picture;
        // Blurred pictures need few pixels.
        var detail = Math.Clamp(4 / radius, 0.1f, 1);
        return GetOrAdd(FormattableString.Invariant($"{picture.Name} blurred {radius}"), new(picture.Size.X, picture.Size.Y, canvas =>
        {
            using var blur = SKImageFilter.CreateBlur(radius, radius, SKShaderTileMode.Clamp, null, new(0, 0, picture.Size.X, picture.Size.Y));
            using var paint = new SKPaint { ImageFilter = blur };
            canvas.SaveLayer(paint);
            picture.Paint(canvas);
            canvas.Restore();
        }) { ResolutionScale = detail });
    }

    public static bool Has(string name)
    {
        lock (PictureLock)
            if (PicturesByName.ContainsKey(name)) return true;
        return Find(name) != null;
    }

    /// <summary>
    /// Paints pictures ahead of their use. Calls back with the name of each one that
    /// is done, even if it failed. In a world that paints at first use, it only calls back.
    /// </summary>
    /// <param name="enlargement">How many times larger the pictures will be shown than their own size.</param>
    public static IEnumerator<Wait> Preload(IReadOnlyCollection<string> names, Action<string>? onPictureReady = null, float enlargement = 1)
    {
        var renderer = World.Current.Renderer;
        var waiting = new List<(string Name, ScaledPicture? ScaledPicture)>();
        foreach (var name in names) waiting.Add((name, renderer.PaintsOnWorkerThreads
            ? Get(name).QueuePainting(renderer.GetEnlargedPictureScale(enlargement))
            : null));
        while (true)
        {
            for (var i = 0; i < waiting.Count; i++)
            {
                var (name, scaledPicture) = waiting[i];
                if (scaledPicture is { IsPaintingDone: false }) continue;
                waiting.RemoveAt(i--);
                if (scaledPicture != null) renderer.LogIfBroken(scaledPicture.Picture);
                onPictureReady?.Invoke(name);
            }
            if (waiting.Count == 0) yield break;
            yield return Wait.Frame;
        }
    }

    /// <summary>Drops all pictures that were not drawn during the last seconds. Their memory is freed a little later.</summary>
    public static void ReleaseUnused(float seconds = 2) => PicturePainter.Release(0, Environment.TickCount64 - (long)(seconds * 1000));

    /// <summary>Drops all pictures, so that they are painted anew. Call it before the graphics driver is closed, which destroys their textures.</summary>
    public static void ReleaseAll() => PicturePainter.Release(0, long.MaxValue);

    /// <summary>
    /// Moves painted pictures to the graphics card and frees their raster copies. The thread that owns the card calls it
    /// once a frame. Returns true if some are left for the next frame.
    /// </summary>
    public static bool UploadTextures(GRContext graphicsContext, int maxPictureCount = 4)
    {
        PicturePainter.Clean(canFreeTextures: true);
        return PicturePainter.UploadTextures(graphicsContext, maxPictureCount);
    }

    /// <summary>Drops outdated pictures, and unused ones beyond the limit.</summary>
    /// <param name="scale">The program window's pixels per unit.</param>
    internal static void EnforceMemoryLimit(float scale)
    {
        PicturePainter.ReleaseOutdatedPictures();
        PicturePainter.Release((long)(MemoryLimit * Math.Clamp(scale * scale, 1, 4)), Environment.TickCount64 - 2000, UnusedBytesKept);
        PicturePainter.Clean(canFreeTextures: false);
        SoftwareImageTransform.FreeUnusedBuffers();
    }

    static Painting? Find(string name)
    {
        Func<string, Painting?>[] sources;
        lock (PictureLock) sources = [.. PaintingSources];
        foreach (var source in sources)
            if (source(name) is { } painting) return painting;
        return null;
    }
}

using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws the world onto a canvas.</summary>
public sealed partial class Renderer : IDisposable
{
    // Milliseconds for which new pictures may hold up the frame that first shows them; what takes longer appears later.
    const int PictureWaitMilliseconds = 10;

    // Maximum milliseconds that the first frame waits for pictures. It may wait longer than others, since nothing is visible yet.
    const int FirstPictureWaitMilliseconds = 3000;

    // Seconds for which the program window's size must stay the same before pictures are painted for it.
    const double ResizeDelaySeconds = 0.5;

    /// <summary>
    /// Unused pictures are looked for every CleanupIntervalFrames frames, until nothing has changed for IdleCleanupSeconds.
    /// </summary>
    const int CleanupIntervalFrames = 60, IdleCleanupSeconds = 15;

    const int BestQualityLevel = 3;

    readonly World world;
    readonly List<(SubtreeDrawingScope Scope, SKCanvas Canvas, int Saved)> open = [];
    readonly HashSet<Picture> brokenPictures = [];
    double lastResizeTime = double.NegativeInfinity;
    float pictureScale;
    int missingPictureCount, requestedPictureCount, unfinishedPictureCount;
    bool hasMovingVisuals;
    SKMatrix window;
    GRContext? graphicsContext;

    internal Renderer(World world)
    {
        this.world = world;
        world.Screen.Resized += () => lastResizeTime = world.RealTime;
        world.Lifecycle.OnLowMemory(static () => PictureLibrary.ReleaseUnused());
    }

    /// <summary>
    /// True: worker threads paint the pictures, ahead of their use or while the game goes on.
    /// False: each picture is painted when it is first drawn, so that every drawing is complete.
    /// </summary>
    public bool PaintsOnWorkerThreads { get; set; }

    /// <summary>The graphics card that draws this world. Null: software rendering. Only the thread that owns the card draws with it.</summary>
    public GRContext? GraphicsContext { get; set; }

    /// <summary>Whether the last drawing lacked pictures that are still being painted.</summary>
    public bool IsLastDrawingIncomplete => missingPictureCount > 0;

    /// <summary>Whether an opaque background was still being painted in the last drawing or preparation.</summary>
    public bool IsBackgroundMissing { get; internal set; }

    /// <summary>
    /// Whether the last drawing can't be divided into parts, because something in it, such as frosted glass, depends on what surrounds it.
    /// </summary>
    public bool NeedsFullRedraw { get; internal set; }

    /// <summary>The colour below everything. If it is transparent, the canvas isn't cleared.</summary>
    public SKColor Background { get; set; } = SKColors.Black;

    /// <summary>Blurred picture at the sides of a program window that is wider than the game.</summary>
    public Picture? Backdrop
    {
        get;
        set
        {
            if (field == value || value is { IsMissing: true }) return;
            field = value;
            world.MarkChanged();
        }
    }

    /// <summary>The whole program window, in pixels.</summary>
    internal SKRect Window => SKRect.Create(world.Screen.SizeInPixels.X, world.Screen.SizeInPixels.Y);

    /// <summary>Debug text, drawn above everything else.</summary>
    public string DebugText
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            world.MarkChanged();
        }
    } = "";

    /// <summary>How sharp pictures are: 3 = painted for the program window's own pixels, 0 = a quarter as many in each direction.</summary>
    public int QualityLevel
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, BestQualityLevel);
            world.MarkChanged();
        }
    } = BestQualityLevel;

    float WantedPictureScale => world.Screen.Scale * (QualityLevel + 1) / (BestQualityLevel + 1);

    /// <summary>Pixels per unit at which pictures are painted. Follows the program window once its size has stayed the same for a moment.</summary>
    public float PictureScale
    {
        get
        {
            var scale = WantedPictureScale;
            if (pictureScale == scale) return scale;
            if (pictureScale == 0 || !PaintsOnWorkerThreads || world.RealTime - lastResizeTime >= ResizeDelaySeconds) pictureScale = scale;
            return pictureScale;
        }
    }

    internal SKCanvas Draw(SKCanvas canvas, Func<SKCanvas>? getRetryCanvas, DirtyRegion? dirtyRegion)
    {
        requestedPictureCount = 0;
        graphicsContext = GraphicsContext;
        PicturePainter.LastDrawTime = Environment.TickCount64;
        Begin();
        var layers = world.DrawOrderBuilder.Build();
        if (dirtyRegion != null)
        {
            FindDirtyRegion(dirtyRegion, layers, FindFirstVisible(layers));
            dirtyRegion.IsOneCoreEnough = world.NeededFrameRate < world.FrameRate;
            if (dirtyRegion.CanDrawOverLastFrame && dirtyRegion.IsOneCoreEnough) MakeVisualCache(dirtyRegion);
        }
        DrawAll(canvas, layers, dirtyRegion);
        if (requestedPictureCount > 0 && Background.Alpha > 0)
        {
            WaitForPictures(PictureWaitMilliseconds);
            canvas = getRetryCanvas?.Invoke() ?? canvas;
            DrawAll(canvas, layers, dirtyRegion);
        }
        DisposeRotatedImages();
        graphicsContext = null;
        dirtyRegion?.NeedsFullRedraw = NeedsFullRedraw;
        // A visual that comes to rest is drawn once more, because only then is it aligned with the window's pixels.
        if (missingPictureCount > 0 || unfinishedPictureCount > 0 || hasMovingVisuals || PictureScale != WantedPictureScale) world.MarkChanged();
        if (world.FrameNumber % CleanupIntervalFrames == 0)
        {
            if (dirtyRegion is { CanDrawOverLastFrame: true }) MarkAllPicturesUsed(layers);
            PictureLibrary.EnforceMemoryLimit(PictureScale);
        }
        return canvas;
    }

    /// <summary>Lays out all texts and paints all pictures that the next drawing shows. The program window need not be open yet.</summary>
    public void PreparePictures()
    {
        using var here = world.Enter();
        using var nowhere = new SKNoDrawCanvas((int)world.Screen.SizeInPixels.X, (int)world.Screen.SizeInPixels.Y);
        DrawAll(nowhere, world.DrawOrderBuilder.Build(), null);
        WaitForPictures(FirstPictureWaitMilliseconds);
        // Drop the backdrop at the sides: it was made without the graphics card.
        windowBackdrop?.Dispose();
        windowBackdrop = null;
    }

    /// <summary>
    /// Queues the pictures of a node and its descendants for painting, at the size that they will have
    /// at rest. The node may be invisible. Returns true if all of them are ready.
    /// </summary>
    public bool PreparePictures(Node node)
    {
        if (!PaintsOnWorkerThreads) return true;
        world.LayoutManager.Arrange(node);
        using var nowhere = new SKNoDrawCanvas((int)world.Screen.SizeInPixels.X, (int)world.Screen.SizeInPixels.Y);
        Begin();
        foreach (var visual in node.FindAll<Visual>(activeOnly: true))
            if (visual.IsEnabled) Draw(visual, nowhere, 1, isAtRest: true);
        return missingPictureCount == 0;
    }

    /// <summary>
    /// Queues the pictures of a node and its descendants for painting, since they may be needed at any moment. Inactive ones
    /// as large as the program window are left out: they are alternative backgrounds, and would only take memory.
    /// </summary>
    public void PaintPicturesAhead(Node node)
    {
        if (!PaintsOnWorkerThreads) return;
        var (scale, window) = (PictureScale, world.Screen.Size);
        foreach (var image in node.FindAll<Image>())
            if (image.Picture is { IsRequested: false } picture && (image.IsEnabled || picture.Size.X * picture.Size.Y < window.X * window.Y))
                picture.QueuePainting(scale);
    }

    static void WaitForPictures(int milliseconds)
    {
        var start = Stopwatch.GetTimestamp();
        while (PicturePainter.IsBusy && Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds) Thread.Sleep(1);
    }

    /// <param name="dirtyRegion">
    /// If given, the state in which each visual is drawn is saved for the next comparison. If the program window has kept its last
    /// frame, only the dirty parts are drawn.
    /// </param>
    void DrawAll(SKCanvas canvas, IReadOnlyList<Layer> layers, DirtyRegion? dirtyRegion)
    {
        this.dirtyRegion = dirtyRegion;
        hasMovingVisuals = false;
        Begin();
        if (Background.Alpha > 0) canvas.Clear(Background);
        var saved = canvas.Save();
        var first = FindFirstVisible(layers);
        if (HasSideAreas) DrawSideAreas(canvas, layers, first);
        DrawLayers(canvas, layers, first, sideAreasOnly: false);
        canvas.RestoreToCount(saved);
        if (DebugText.Length > 0) DrawDebugText(canvas);
        this.dirtyRegion = null;
    }

    void Begin()
    {
        missingPictureCount = 0;
        unfinishedPictureCount = 0;
        NeedsFullRedraw = false;
        IsBackgroundMissing = false;
        var (scale, pixels) = (world.Screen.Scale, world.Screen.SizeInPixels);
        window = SKMatrix.CreateScaleTranslation(scale, scale, pixels.X / 2, pixels.Y / 2);
    }

    void DrawLayers(SKCanvas canvas, IReadOnlyList<Layer> layers, int first, bool sideAreasOnly)
    {
        var count = layers.Count;
        VisualCache? last = null;
        for (var i = first; i < count; i++)
        {
            var layer = layers[i];
            if (layer.Alpha <= 0 || sideAreasOnly && !layer.CoversWindow) continue;
            ref var lastDrawn = ref layer.Visual.LastDrawnState;
            if (dirtyRegion is { CanDrawOverLastFrame: true } && !dirtyRegion.MustRedraw(lastDrawn.PixelBounds, lastDrawn.ZIndex))
            {
                // A visual that has only just stopped has to be drawn once more.
                hasMovingVisuals |= !IsAtRest(layer.Visual);
                continue;
            }
            if (dirtyRegion == null || sideAreasOnly || lastDrawn.Cache is not { } cache)
                canvas = DrawLayer(canvas, layer, wasDrawnInSideAreas: HasSideAreas && !sideAreasOnly && layer.CoversWindow);
            else if (cache != last)
            {
                canvas = Enter(null, canvas);
                cache.Draw(canvas);
                last = cache;
            }
        }
        Enter(null, canvas);
    }

    SKCanvas DrawLayer(SKCanvas canvas, in Layer layer, bool wasDrawnInSideAreas = false)
    {
        if (layer.Scope != (open.Count > 0 ? open[^1].Scope : null)) canvas = Enter(layer.Scope, canvas);
        var isAtRest = IsAtRest(layer.Visual);
        if (dirtyRegion != null) BeginVisual(layer.Visual, wasDrawnInSideAreas);
        if (Draw(layer.Visual, canvas, layer.Alpha, isAtRest) && !isAtRest) hasMovingVisuals = true;
        if (dirtyRegion != null) EndVisual(layer.Visual);
        return canvas;
    }

    /// <summary>Draws a visual. Returns false if it is off-screen.</summary>
    bool Draw(Visual visual, SKCanvas canvas, float alpha, bool isAtRest)
    {
        var saved = canvas.SaveCount;
        var matrix = SKMatrix.Concat(window, ToCanvasMatrix(visual.Node.WorldMatrix));
        canvas.SetMatrix(matrix);
        try
        {
            if (visual.DrawnArea is { } reach && canvas.QuickReject(reach)) return false;
            visual.Draw(new(canvas, alpha, world.Screen.Scale) { Renderer = this, Matrix = matrix, IsAtRest = isAtRest });
        }
        catch (Exception error)
        {
            world.Log.Error($"{visual}.Draw", error);
            canvas.RestoreToCount(saved);
        }
        return true;
    }

    /// <summary>Closes the open scopes that don't contain the given one, and opens those that do. Returns the canvas to draw on.</summary>
    SKCanvas Enter(SubtreeDrawingScope? scope, SKCanvas canvas)
    {
        while (open.Count > 0 && !open[^1].Scope.Encloses(scope))
        {
            (var last, canvas, var saved) = open[^1];
            open.RemoveAt(open.Count - 1);
            canvas.SetMatrix(SKMatrix.Concat(window, ToCanvasMatrix(last.Node.WorldMatrix)));
            try { last.End(canvas, this); }
            catch (Exception error) { world.Log.Error($"{last}.End", error); }
            canvas.RestoreToCount(saved);
        }
        return scope == null || open.Count > 0 && open[^1].Scope == scope ? canvas : Open(scope, canvas);
    }

    SKCanvas Open(SubtreeDrawingScope scope, SKCanvas canvas)
    {
        if (scope.OuterScope != null && (open.Count == 0 || open[^1].Scope != scope.OuterScope)) canvas = Open(scope.OuterScope, canvas);
        open.Add((scope, canvas, canvas.Save()));
        canvas.SetMatrix(SKMatrix.Concat(window, ToCanvasMatrix(scope.Node.WorldMatrix)));
        return scope.Begin(canvas, this);
    }

    void DrawDebugText(SKCanvas canvas)
    {
        canvas.SetMatrix(window);
        using var font = new SKFont(Fonts.GetTypeface(FontWeight.Regular), 30);
        var y = -world.Screen.WindowSize.Y / 2;
        foreach (var line in DebugText.Split('\n'))
        {
            y += 36;
            canvas.DrawText(line.TrimEnd('\r'), -world.Screen.Size.X / 2 + 10, y, SKTextAlign.Left, font, GetShapeBrush(SKColors.Red, 1));
        }
    }

    /// <summary>
    /// Returns a picture's pixels. If the visual is at rest, they are painted for its exact size on
    /// the screen. Otherwise it may be growing, and pixels of a similar size will do.
    /// </summary>
    /// <param name="enlargement">How many times larger than its own size the picture appears.</param>
    internal SKImage? GetImage(Picture picture, float enlargement, bool isAtRest = false)
    {
        if (picture.IsBlurred) return GetImageAtScale(picture, PictureScale);
        if (isAtRest) return GetImageAtScale(picture, GetEnlargedPictureScale(enlargement));
        var factor = enlargement > 1.1f ? MathF.Min(4, MathF.Ceiling(enlargement * 2) / 2) : 1;
        return picture.GetImageBetweenScales(PictureScale * enlargement, PictureScale * factor * 1.3f, graphicsContext)
            ?? GetImageAtScale(picture, PictureScale * factor);
    }

    /// <summary>Returns the pixels per unit at which to paint a picture that stays enlarged.</summary>
    internal float GetEnlargedPictureScale(float enlargement) =>
        PictureScale * (MathF.Abs(enlargement - 1) <= 0.02f ? 1 : Math.Clamp(MathF.Round(enlargement * 64) / 64, 1 / 64f, 4));

    SKImage? GetImageAtScale(Picture picture, float scale)
    {
        var image = picture.GetImageAtScale(scale, !PaintsOnWorkerThreads, graphicsContext, out var isNew, out var isPaintingDone);
        if (isNew) requestedPictureCount++;
        if (!isPaintingDone) MarkPictureUnfinished();
        if (image == null && !picture.IsMissing && !LogIfBroken(picture)) missingPictureCount++;
        return image;
    }

    /// <summary>Logs once that a picture could not be painted. Returns false if nothing is wrong with it.</summary>
    internal bool LogIfBroken(Picture picture)
    {
        if (picture.Error == null) return false;
        if (brokenPictures.Add(picture)) world.Log.Error($"Picture \"{picture.Name}\" could not be painted; its place stays empty.", picture.Error);
        return true;
    }

    /// <summary>Converts a matrix of the world to one for drawing, where y points down.</summary>
    internal static SKMatrix ToCanvasMatrix(in Matrix3x2 m) => new(m.M11, -m.M21, m.M31, -m.M12, m.M22, -m.M32, 0, 0, 1);
}

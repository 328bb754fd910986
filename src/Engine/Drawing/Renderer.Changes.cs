using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>How a visual looked when it was last drawn.</summary>
struct DrawnState
{
    /// <summary>The number of the last frame in which it was visible, and of the first one in which it looked as it does now.</summary>
    public long Frame, UnchangedSince;
    public int Place, Version;
    public SKMatrix Matrix;
    public SKRect Bounds;
    public SKColor Tint;
    public float Alpha;
    public bool IsAtRest;
    public DrawingScope? Scope;

    /// <summary>The area that the visual covered, in pixels.</summary>
    public SKRect Box;

    /// <summary>The game time at which the visual will change by itself.</summary>
    public double NextChangeTime;

    /// <summary>Whether some of the visual's pixels were still being painted.</summary>
    public bool IsUnfinished;

    /// <summary>The cache that contains the visual, if any, and how many times a change of the visual has made its cache invalid.</summary>
    public VisualCache? Cache;
    public int InvalidationCount;
}

// The program window keeps the last frame, so only what has changed since then is drawn.
public sealed partial class Renderer
{
    /// <summary>Units per second. Anything faster would visibly jump at a lower frame rate.</summary>
    const float FastMotionSpeed = 160;

    /// <summary>
    /// The part of the program window that a moving visual must cover to need the full frame rate. An arrow that points at something is smaller.
    /// </summary>
    const float SmallAreaFraction = 0.008f;

    /// <summary>Change of alpha per second. Anything that fades faster would visibly do so in steps at a lower frame rate.</summary>
    const float FastFadeSpeed = 2;

    readonly List<(SKRect Box, int Place)> changedAreas = [];
    List<Layer> visibleLayers = [], lastVisibleLayers = [];
    (Vector2, float, float, Picture?, string, string, SKColor, World?) lastSettings;
    DirtyRegion? dirtyRegion;
    Visual? currentVisual;
    Func<int, int, bool>? needsSquare;

    /// <summary>Counts the drawings that look for changes, unlike <see cref="World.FrameNumber"/>, which counts the steps.</summary>
    long frameNumber;
    double lastFrameTime, lastChangeTime = double.NegativeInfinity;
    bool isBackgroundUnfinished, hadRipples;

    /// <summary>When something last moved so fast that it needs the full frame rate, as <see cref="World.RealTime"/>.</summary>
    internal double LastFastMotionTime { get; private set; } = double.NegativeInfinity;

    void FindDirtyRegion(DirtyRegion dirtyRegion, IReadOnlyList<Layer> layers, int first)
    {
        var screen = world.Screen;
        dirtyRegion.Begin((int)screen.SizeInPixels.X, (int)screen.SizeInPixels.Y);
        frameNumber++;
        var settings = (screen.SizeInPixels, screen.Scale, PictureScale, Backdrop, DeveloperText, world.Language, Background, world.CoveringWorld);
        if (settings != lastSettings) ClearVisualCaches();
        if (settings != lastSettings || isBackgroundUnfinished || world.CoveringWorld != null) dirtyRegion.AddWholeWindow();
        (lastSettings, isBackgroundUnfinished) = (settings, false);
        var since = Math.Max(world.RealTime - lastFrameTime, 0.001);
        lastFrameTime = world.RealTime;
        (visibleLayers, lastVisibleLayers) = (lastVisibleLayers, visibleLayers);
        visibleLayers.Clear();
        changedAreas.Clear();
        var (highest, hasRipples) = (-1, false);
        for (var i = first; i < layers.Count; i++)
        {
            var layer = layers[i];
            if (layer.Alpha <= 0) continue;
            hasRipples |= HasRipples(layer.Scope);
            // Frosted glass depends on everything around it.
            if (layer.Visual is BackdropBlur) dirtyRegion.AddWholeWindow();
            Compare(layer, since, ref highest);
            visibleLayers.Add(layer);
        }
        foreach (var layer in lastVisibleLayers)
            if (layer.Visual.LastDrawnState.Frame != frameNumber) AddChangedAreas(layer.Visual, DirtyRegion.TopmostPlace);
        if (hasRipples || hadRipples) dirtyRegion.AddWholeWindow();
        if (hasRipples) LastFastMotionTime = world.RealTime;
        hadRipples = hasRipples;
        UpdateVisualCaches(dirtyRegion);
        foreach (var (box, place) in changedAreas) dirtyRegion.Add(box, place);
        dirtyRegion.End();
        if (dirtyRegion.Area > 0) lastChangeTime = world.RealTime;
    }

    void Compare(in Layer layer, double elapsedSeconds, ref int highestPlace)
    {
        var visual = layer.Visual;
        ref var last = ref visual.LastDrawnState;
        var now = last with
        {
            Frame = frameNumber, UnchangedSince = frameNumber, Place = visibleLayers.Count, Version = visual.Version,
            Matrix = SKMatrix.Concat(window, ToCanvasMatrix(visual.Node.WorldMatrix)), Bounds = visual.Node.PaintBounds, Tint = visual.Tint,
            Alpha = layer.Alpha, IsAtRest = IsAtRest(visual), Scope = layer.Scope,
        };
        var wasSeen = last.Frame == frameNumber - 1;
        var isRecoloured = now.Alpha != last.Alpha || now.Tint != last.Tint;
        var isOther = !wasSeen || last.Place < highestPlace || isRecoloured || now.Scope != last.Scope || HasChanged(now.Scope);
        var isUnchanged = now.Version == last.Version && now.Matrix == last.Matrix && now.Bounds == last.Bounds && now.IsAtRest == last.IsAtRest;
        if (!isOther && isUnchanged && !last.IsUnfinished && world.Time < last.NextChangeTime)
        {
            highestPlace = last.Place;
            (last.Frame, last.Place) = (frameNumber, visibleLayers.Count);
            // A visual that hasn't changed is perhaps not drawn now, so its own call of RequestRedrawAt is repeated here.
            nextRedrawTime = Math.Min(nextRedrawTime, last.NextChangeTime);
            return;
        }
        if (NeedsFullFrameRate(visual, last, now, wasSeen, elapsedSeconds)) LastFastMotionTime = world.RealTime;
        // If, for example, its place in the drawing order has changed, visuals that hide it now may not have hidden it before.
        var place = isOther ? DirtyRegion.TopmostPlace : now.Place;
        if (wasSeen) AddChangedAreas(visual, place);
        now.Box = now.Tint.Alpha == 0 ? SKRect.Empty : visual.GetCoveredBox(now.Matrix);
        if (now.Cache != null)
        {
            now.Cache.IsValid = false;
            now.InvalidationCount++;
        }
        last = now;
        AddChangedAreas(visual, place);
    }

    void AddChangedAreas(Visual visual, int place)
    {
        if (visual.CoveredAreas is not { } spots) changedAreas.Add((visual.LastDrawnState.Box, place));
        else
            foreach (var spot in spots) changedAreas.Add((spot, place));
    }

    /// <summary>Whether the visual that is just being drawn has to be redrawn in a square of the dirty region, by its column and row.</summary>
    internal Func<int, int, bool> NeedsSquare => needsSquare ??= (column, row) =>
        dirtyRegion is not { CanDrawOverLastFrame: true } || currentVisual == null
        || dirtyRegion.Touches(column, row, currentVisual.LastDrawnState.Place);

    /// <param name="isSecondPart">
    /// True if the visual has already been drawn at the sides of the game in this frame. What
    /// was noted then still counts: pictures may have been missing that are ready by now.
    /// </param>
    void BeginVisual(Visual visual, bool isSecondPart)
    {
        currentVisual = visual;
        if (!isSecondPart)
        {
            visual.LastDrawnState.NextChangeTime = double.PositiveInfinity;
            visual.LastDrawnState.IsUnfinished = false;
        }
    }

    void EndVisual(Visual visual)
    {
        currentVisual = null;
        // Changes that were made by the drawing itself are already visible.
        visual.LastDrawnState.Version = visual.Version;
    }

    void MarkUnfinished()
    {
        unfinishedPictureCount++;
        if (currentVisual != null) currentVisual.LastDrawnState.IsUnfinished = true;
        else isBackgroundUnfinished |= dirtyRegion != null;
    }

    bool IsAtRest(Visual visual) => world.FrameNumber > visual.Node.LastMovedFrame + 1;

    bool NeedsFullFrameRate(Visual visual, in DrawnState last, in DrawnState now, bool wasSeen, double elapsedSeconds)
    {
        if (visual is Effect { EndsByItself: true }) return true;
        // Puppets and bent images are fish and plants in the water, where nobody notices a lower frame rate.
        if (!wasSeen || visual is Puppet or BentImage) return false;
        if (MathF.Abs(now.Alpha * now.Tint.Alpha - last.Alpha * last.Tint.Alpha) / 255 > FastFadeSpeed * elapsedSeconds) return true;
        if (now.Matrix == last.Matrix || last.Box.Width * last.Box.Height < SmallAreaFraction * Window.Width * Window.Height) return false;
        var farthest = Math.Max(Distance(now.Bounds.Left, now.Bounds.Top, last, now), Distance(now.Bounds.Right, now.Bounds.Bottom, last, now));
        return farthest > FastMotionSpeed * world.Screen.Scale * elapsedSeconds;

        static float Distance(float x, float y, in DrawnState last, in DrawnState now) =>
            SKPoint.Distance(last.Matrix.MapPoint(x, y), now.Matrix.MapPoint(x, y));
    }

    /// <summary>Whether what lies below a scope is now drawn in another way.</summary>
    bool HasChanged(DrawingScope? scope)
    {
        if (scope == null) return false;
        if (scope.LastCheckedFrame == frameNumber) return scope.HasChanged;
        var state = (scope.OuterScope, scope.Version, scope.Node.WorldMatrix, scope.Node.PaintBounds);
        scope.HasChanged = HasChanged(scope.OuterScope) || scope.LastCheckedFrame != frameNumber - 1 || state != scope.State;
        (scope.LastCheckedFrame, scope.State) = (frameNumber, state);
        return scope.HasChanged;
    }

    static bool HasRipples(DrawingScope? scope)
    {
        for (; scope != null; scope = scope.OuterScope)
            if (scope is OffscreenLayer { HasRipples: true }) return true;
        return false;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>How a visual looked when it was last drawn.</summary>
struct DrawnVisualState
{
    /// <summary>Frame numbers: when the visual was last visible, and when its look last changed.</summary>
    public long FrameNumber, LastChangedFrame;
    public int ZIndex, Version;
    public SKMatrix Matrix;
    public SKRect BoundsYDown;
    public SKColor Tint;
    public float Alpha;
    public bool IsAtRest;
    public SubtreeDrawingScope? Scope;

    /// <summary>The area that the visual covered, in pixels.</summary>
    public SKRect PixelBounds;

    /// <summary>The game time at which the visual will change by itself.</summary>
    public double NextChangeTime;

    /// <summary>Whether some of the visual's pixels were still being painted.</summary>
    public bool HasUnfinishedPictures;

    /// <summary>The cache that contains the visual, or null, and the number of caches that its changes have made invalid.</summary>
    public VisualCache? Cache;
    public int InvalidationCount;
}

// The program window keeps the last frame, so only what has changed since then is drawn.
public sealed partial class Renderer
{
    /// <summary>Units per second. Anything faster would visibly jump at a lower frame rate.</summary>
    const float FastMotionSpeedThreshold = 160;

    /// <summary>
    /// Fraction of the program window that a moving visual must cover to need the full frame rate. Small hints, such as arrows, don't need it.
    /// </summary>
    const float MinWindowCoverageFraction = 0.008f;

    /// <summary>Change of alpha per second. Faster fades would show visible steps at a lower frame rate.</summary>
    const float FastFadeSpeedThreshold = 2;

    readonly List<(SKRect Box, int ZIndex)> changedAreas = [];
    List<Layer> visibleLayers = [], previousVisibleLayers = [];
    (Vector2, float, float, Picture?, string, string, SKColor, World?) lastDrawingSettings;
    DirtyRegion? dirtyRegion;
    Visual? currentVisual;
    Func<int, int, bool>? mustRedrawTile;

    /// <summary>Number of drawings that looked for changes so far. <see cref="World.FrameNumber"/> counts the steps instead.</summary>
    long frameNumber;
    double lastFrameTime, lastVisibleChangeTime = double.NegativeInfinity;
    bool isBackgroundUnfinished, lastFrameHadRipples;

    /// <summary>The <see cref="World.RealTime"/> of the last motion that was fast enough to need the full frame rate.</summary>
    internal double LastFastMotionTime { get; private set; } = double.NegativeInfinity;

    void FindDirtyRegion(DirtyRegion dirtyRegion, IReadOnlyList<Layer> layers, int first)
    {
        var screen = world.Screen;
        dirtyRegion.Begin((int)screen.SizeInPixels.X, (int)screen.SizeInPixels.Y);
        frameNumber++;
        var settings = (screen.SizeInPixels, screen.Scale, PictureScale, Backdrop, DebugText, world.Language, Background, world.OverlayWorld);
        if (settings != lastDrawingSettings) ClearVisualCaches();
        if (settings != lastDrawingSettings || isBackgroundUnfinished || world.OverlayWorld != null) dirtyRegion.AddWholeWindow();
        (lastDrawingSettings, isBackgroundUnfinished) = (settings, false);
        var since = Math.Max(world.RealTime - lastFrameTime, 0.001);
        lastFrameTime = world.RealTime;
        (visibleLayers, previousVisibleLayers) = (previousVisibleLayers, visibleLayers);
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
        foreach (var layer in previousVisibleLayers)
            if (layer.Visual.LastDrawnState.FrameNumber != frameNumber) AddChangedAreas(layer.Visual, DirtyRegion.TopmostZIndex);
        if (hasRipples || lastFrameHadRipples) dirtyRegion.AddWholeWindow();
        if (hasRipples) LastFastMotionTime = world.RealTime;
        lastFrameHadRipples = hasRipples;
        UpdateVisualCaches(dirtyRegion);
        foreach (var (box, zIndex) in changedAreas) dirtyRegion.Add(box, zIndex);
        dirtyRegion.End();
        if (dirtyRegion.Area > 0) lastVisibleChangeTime = world.RealTime;
    }

    void Compare(in Layer layer, double elapsedSeconds, ref int highestZIndex)
    {
        var visual = layer.Visual;
        ref var lastState = ref visual.LastDrawnState;
        var currentState = lastState with
        {
            FrameNumber = frameNumber, LastChangedFrame = frameNumber, ZIndex = visibleLayers.Count, Version = visual.Version,
            Matrix = SKMatrix.Concat(window, ToCanvasMatrix(visual.Node.WorldMatrix)), BoundsYDown = visual.Node.BoundsYDown, Tint = visual.Tint,
            Alpha = layer.Alpha, IsAtRest = IsAtRest(visual), Scope = layer.Scope,
        };
        var wasVisible = lastState.FrameNumber == frameNumber - 1;
        var isRecoloured = currentState.Alpha != lastState.Alpha || currentState.Tint != lastState.Tint;
        var isOther = !wasVisible || lastState.ZIndex < highestZIndex || isRecoloured || currentState.Scope != lastState.Scope
            || HasChanged(currentState.Scope);
        var isUnchanged = currentState.Version == lastState.Version && currentState.Matrix == lastState.Matrix
            && currentState.BoundsYDown == lastState.BoundsYDown && currentState.IsAtRest == lastState.IsAtRest;
        if (!isOther && isUnchanged && !lastState.HasUnfinishedPictures && world.Time < lastState.NextChangeTime)
        {
            highestZIndex = lastState.ZIndex;
            (lastState.FrameNumber, lastState.ZIndex) = (frameNumber, visibleLayers.Count);
            // An unchanged visual may not be drawn in this frame, so its request for a later redraw is repeated here.
            nextRedrawTime = Math.Min(nextRedrawTime, lastState.NextChangeTime);
            return;
        }
        if (NeedsFullFrameRate(visual, lastState, currentState, wasVisible, elapsedSeconds)) LastFastMotionTime = world.RealTime;
        // If the visual may not have been covered before, its whole area is redrawn, even where others cover it now.
        var zIndex = isOther ? DirtyRegion.TopmostZIndex : currentState.ZIndex;
        if (wasVisible) AddChangedAreas(visual, zIndex);
        currentState.PixelBounds = currentState.Tint.Alpha == 0 ? SKRect.Empty : visual.GetPixelBounds(currentState.Matrix);
        if (currentState.Cache != null)
        {
            currentState.Cache.IsValid = false;
            currentState.InvalidationCount++;
        }
        lastState = currentState;
        AddChangedAreas(visual, zIndex);
    }

    void AddChangedAreas(Visual visual, int zIndex)
    {
        if (visual.PartPixelBounds is not { } spots) changedAreas.Add((visual.LastDrawnState.PixelBounds, zIndex));
        else
            foreach (var spot in spots) changedAreas.Add((spot, zIndex));
    }

    /// <summary>Returns whether the current visual has to be redrawn in a tile of the dirty region, given by its column and row.</summary>
    internal Func<int, int, bool> MustRedrawTile => mustRedrawTile ??= (column, row) =>
        dirtyRegion is not { CanDrawOverLastFrame: true } || currentVisual == null
        || dirtyRegion.MustRedraw(column, row, currentVisual.LastDrawnState.ZIndex);

    /// <param name="wasDrawnInSideAreas">
    /// True if this frame has already drawn the visual at the sides of the game. Pictures that
    /// were missing there must not be forgotten, even if they are ready by now.
    /// </param>
    void BeginVisual(Visual visual, bool wasDrawnInSideAreas)
    {
        currentVisual = visual;
        if (!wasDrawnInSideAreas)
        {
            visual.LastDrawnState.NextChangeTime = double.PositiveInfinity;
            visual.LastDrawnState.HasUnfinishedPictures = false;
        }
    }

    void EndVisual(Visual visual)
    {
        currentVisual = null;
        // Changes that were made by the drawing itself are already visible.
        visual.LastDrawnState.Version = visual.Version;
    }

    void MarkPictureUnfinished()
    {
        unfinishedPictureCount++;
        if (currentVisual != null) currentVisual.LastDrawnState.HasUnfinishedPictures = true;
        else isBackgroundUnfinished |= dirtyRegion != null;
    }

    bool IsAtRest(Visual visual) => world.FrameNumber > visual.Node.LastMovedFrame + 1;

    bool NeedsFullFrameRate(Visual visual, in DrawnVisualState lastState, in DrawnVisualState currentState, bool wasVisible, double elapsedSeconds)
    {
        if (visual is Effect { EndsByItself: true }) return true;
        // Animated sprites and bent images are fish and plants in the water, where nobody notices a lower frame rate.
        if (!wasVisible || visual is AnimatedSprite or BentImage) return false;
        if (MathF.Abs(currentState.Alpha * currentState.Tint.Alpha - lastState.Alpha * lastState.Tint.Alpha) / 255
            > FastFadeSpeedThreshold * elapsedSeconds) return true;
        if (currentState.Matrix == lastState.Matrix
            || lastState.PixelBounds.Width * lastState.PixelBounds.Height < MinWindowCoverageFraction * Window.Width * Window.Height) return false;
        var farthest = Math.Max(Distance(currentState.BoundsYDown.Left, currentState.BoundsYDown.Top, lastState, currentState),
            Distance(currentState.BoundsYDown.Right, currentState.BoundsYDown.Bottom, lastState, currentState));
        return farthest > FastMotionSpeedThreshold * world.Screen.Scale * elapsedSeconds;

        static float Distance(float x, float y, in DrawnVisualState lastState, in DrawnVisualState currentState) =>
            SKPoint.Distance(lastState.Matrix.MapPoint(x, y), currentState.Matrix.MapPoint(x, y));
    }

    /// <summary>Whether a scope, or one around it, has changed since the last frame.</summary>
    bool HasChanged(SubtreeDrawingScope? scope)
    {
        if (scope == null) return false;
        if (scope.LastChangeCheckFrame == frameNumber) return scope.HasChanged;
        var state = (scope.OuterScope, scope.Version, scope.Node.WorldMatrix, scope.Node.BoundsYDown);
        scope.HasChanged = HasChanged(scope.OuterScope) || scope.LastChangeCheckFrame != frameNumber - 1 || state != scope.LastChangeCheckState;
        (scope.LastChangeCheckFrame, scope.LastChangeCheckState) = (frameNumber, state);
        return scope.HasChanged;
    }

    static bool HasRipples(SubtreeDrawingScope? scope)
    {
        for (; scope != null; scope = scope.OuterScope)
            if (scope is OffscreenLayer { HasRipples: true }) return true;
        return false;
    }
}

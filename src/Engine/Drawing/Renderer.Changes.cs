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
    public Scope? Scope;

    /// <summary>The area that the visual covered, in pixels.</summary>
    public SKRect Box;

    /// <summary>The game time at which the visual will change by itself.</summary>
    public double ChangesAt;

    /// <summary>Whether some of the visual's pixels were still being painted.</summary>
    public bool IsUnfinished;

    /// <summary>The sheet that contains the visual, if any, and how many times a change of the visual has made its sheet invalid.</summary>
    public Sheet? Sheet;
    public int Invalidations;
}

// The program window keeps the last frame, so only what has changed since then is drawn.
public sealed partial class Renderer
{
    /// <summary>Units per second. Anything faster would visibly jump at a lower frame rate.</summary>
    const float FastSpeed = 160;

    /// <summary>
    /// The part of the program window that a moving visual must cover to need the full frame rate. An arrow that points at something is smaller.
    /// </summary>
    const float SmallArea = 0.008f;

    /// <summary>Change of alpha per second. Anything that fades faster would visibly do so in steps at a lower frame rate.</summary>
    const float FastFade = 2;

    readonly List<(SKRect Box, int Place)> changed = [];
    List<Layer> seen = [], seenBefore = [];
    (Vector2, float, float, Picture?, string, string, SKColor, World?) lastSettings;
    Damage? damage;
    Visual? beingDrawn;
    Func<int, int, bool>? needsSquare;

    /// <summary>Counts the drawings that look for changes, unlike <see cref="World.FrameNumber"/>, which counts the steps.</summary>
    long frameNumber;
    double frameAt, changedAt = double.NegativeInfinity;
    bool isBackgroundUnfinished, hadRipples;

    /// <summary>When something last moved so fast that it needs the full frame rate, as <see cref="World.RealTime"/>.</summary>
    internal double FastMotionAt { get; private set; } = double.NegativeInfinity;

    void FindDamage(Damage damage, IReadOnlyList<Layer> layers, int first)
    {
        var screen = world.Screen;
        damage.Begin((int)screen.Pixels.X, (int)screen.Pixels.Y);
        frameNumber++;
        var settings = (screen.Pixels, screen.Scale, PictureScale, Backdrop, DeveloperText, world.Language, Background, world.Above);
        if (settings != lastSettings) ForgetSheets();
        if (settings != lastSettings || isBackgroundUnfinished || world.Above != null) damage.AddAll();
        (lastSettings, isBackgroundUnfinished) = (settings, false);
        var since = Math.Max(world.RealTime - frameAt, 0.001);
        frameAt = world.RealTime;
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        changed.Clear();
        var (highest, hasRipples) = (-1, false);
        for (var i = first; i < layers.Count; i++)
        {
            var layer = layers[i];
            if (layer.Alpha <= 0) continue;
            hasRipples |= HasRipples(layer.Scope);
            // Frosted glass depends on everything around it.
            if (layer.Visual is BackdropBlur) damage.AddAll();
            Compare(layer, since, ref highest);
            seen.Add(layer);
        }
        foreach (var layer in seenBefore)
            if (layer.Visual.LastDrawn.Frame != frameNumber) AddChange(layer.Visual, Damage.Uppermost);
        if (hasRipples || hadRipples) damage.AddAll();
        if (hasRipples) FastMotionAt = world.RealTime;
        hadRipples = hasRipples;
        UpdateSheets(damage);
        foreach (var (box, place) in changed) damage.Add(box, place);
        damage.End();
        if (damage.Area > 0) changedAt = world.RealTime;
    }

    void Compare(in Layer layer, double since, ref int highest)
    {
        var visual = layer.Visual;
        ref var last = ref visual.LastDrawn;
        var now = last with
        {
            Frame = frameNumber, UnchangedSince = frameNumber, Place = seen.Count, Version = visual.Version,
            Matrix = SKMatrix.Concat(window, ToCanvasMatrix(visual.Node.ToWorld)), Bounds = visual.Node.PaintBounds, Tint = visual.Tint, Alpha = layer.Alpha,
            IsAtRest = IsAtRest(visual), Scope = layer.Scope,
        };
        var wasSeen = last.Frame == frameNumber - 1;
        var isRecoloured = now.Alpha != last.Alpha || now.Tint != last.Tint;
        var isOther = !wasSeen || last.Place < highest || isRecoloured || now.Scope != last.Scope || HasChanged(now.Scope);
        var isUnchanged = now.Version == last.Version && now.Matrix == last.Matrix && now.Bounds == last.Bounds && now.IsAtRest == last.IsAtRest;
        if (!isOther && isUnchanged && !last.IsUnfinished && world.Time < last.ChangesAt)
        {
            highest = last.Place;
            (last.Frame, last.Place) = (frameNumber, seen.Count);
            // A visual that hasn't changed is perhaps not drawn now, so its own call of RedrawAt is repeated here.
            redrawAt = Math.Min(redrawAt, last.ChangesAt);
            return;
        }
        if (NeedsFullFrameRate(visual, last, now, wasSeen, since)) FastMotionAt = world.RealTime;
        // If, for example, its place in the drawing order has changed, visuals that hide it now may not have hidden it before.
        var place = isOther ? Damage.Uppermost : now.Place;
        if (wasSeen) AddChange(visual, place);
        now.Box = now.Tint.Alpha == 0 ? SKRect.Empty : visual.CoveredBox(now.Matrix);
        if (now.Sheet != null)
        {
            now.Sheet.IsValid = false;
            now.Invalidations++;
        }
        last = now;
        AddChange(visual, place);
    }

    void AddChange(Visual visual, int place)
    {
        if (visual.CoveredAreas is not { } spots) changed.Add((visual.LastDrawn.Box, place));
        else
            foreach (var spot in spots) changed.Add((spot, place));
    }

    /// <summary>Whether the visual that is just being drawn has to be redrawn in a square of the damage, by its column and row.</summary>
    internal Func<int, int, bool> NeedsSquare => needsSquare ??= (column, row) =>
        damage is not { HasLastFrame: true } || beingDrawn == null || damage.Touches(column, row, beingDrawn.LastDrawn.Place);

    /// <param name="isSecondPart">
    /// True if the visual has already been drawn at the sides of the game in this frame. What
    /// was noted then still counts: pictures may have been missing that are ready by now.
    /// </param>
    void BeginNote(Visual visual, bool isSecondPart)
    {
        beingDrawn = visual;
        if (!isSecondPart)
        {
            visual.LastDrawn.ChangesAt = double.PositiveInfinity;
            visual.LastDrawn.IsUnfinished = false;
        }
    }

    void EndNote(Visual visual)
    {
        beingDrawn = null;
        // Changes that were made by the drawing itself are already visible.
        visual.LastDrawn.Version = visual.Version;
    }

    void NoteUnfinished()
    {
        unfinished++;
        if (beingDrawn != null) beingDrawn.LastDrawn.IsUnfinished = true;
        else isBackgroundUnfinished |= damage != null;
    }

    bool IsAtRest(Visual visual) => world.FrameNumber > visual.Node.MovedInFrame + 1;

    bool NeedsFullFrameRate(Visual visual, in DrawnState last, in DrawnState now, bool wasSeen, double since)
    {
        if (visual is Effect { EndsByItself: true }) return true;
        // Puppets and bent images are fish and plants in the water, where nobody notices a lower frame rate.
        if (!wasSeen || visual is Puppet or BentImage) return false;
        if (MathF.Abs(now.Alpha * now.Tint.Alpha - last.Alpha * last.Tint.Alpha) / 255 > FastFade * since) return true;
        if (now.Matrix == last.Matrix || last.Box.Width * last.Box.Height < SmallArea * Window.Width * Window.Height) return false;
        var farthest = Math.Max(Distance(now.Bounds.Left, now.Bounds.Top, last, now), Distance(now.Bounds.Right, now.Bounds.Bottom, last, now));
        return farthest > FastSpeed * world.Screen.Scale * since;

        static float Distance(float x, float y, in DrawnState last, in DrawnState now) =>
            SKPoint.Distance(last.Matrix.MapPoint(x, y), now.Matrix.MapPoint(x, y));
    }

    /// <summary>Whether what lies below a scope is now drawn in another way.</summary>
    bool HasChanged(Scope? scope)
    {
        if (scope == null) return false;
        if (scope.LookedAt == frameNumber) return scope.HasChanged;
        var state = (scope.Outer, scope.Version, scope.Node.ToWorld, scope.Node.PaintBounds);
        scope.HasChanged = HasChanged(scope.Outer) || scope.LookedAt != frameNumber - 1 || state != scope.State;
        (scope.LookedAt, scope.State) = (frameNumber, state);
        return scope.HasChanged;
    }

    static bool HasRipples(Scope? scope)
    {
        for (; scope != null; scope = scope.Outer)
            if (scope is OffscreenLayer { HasRipples: true }) return true;
        return false;
    }
}

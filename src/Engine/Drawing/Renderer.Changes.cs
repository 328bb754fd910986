using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>How a visual stood in the last picture of its window.</summary>
struct Sight
{
    /// <summary>The last picture in which it was seen, and the first one in which it looked as it does.</summary>
    public long Picture, Since;
    public int Place, Version;
    public SKMatrix Matrix;
    public SKRect Bounds;
    public SKColor Tint;
    public float Alpha;
    public bool Rests;
    public Scope? Scope;

    /// <summary>All that it covered, in pixels.</summary>
    public SKRect Box;

    /// <summary>Game time from which it looks different by itself.</summary>
    public double Until;

    /// <summary>Whether pixels of it were still being painted.</summary>
    public bool IsUnfinished;

    /// <summary>What it is drawn with, and how often it has spoilt such a sheet.</summary>
    public Sheet? Sheet;
    public int Spoilt;
}

// A window keeps its last picture, so only what looks different now is drawn.
public sealed partial class Renderer
{
    /// <summary>Units in a second. What moves faster would be seen to jump with fewer pictures.</summary>
    const float Hasty = 160;

    /// <summary>The part of the window that a thing must cover to be missed between two pictures: a beckoning arrow is not.</summary>
    const float Small = 0.008f;

    /// <summary>What fades by more in a second would be seen to do it in steps.</summary>
    const float HastyFade = 2;

    readonly List<(SKRect Box, int Place)> changed = [];
    List<Layer> seen = [], seenBefore = [];
    (Vector2, float, float, Picture?, string, string, SKColor, World?) frameOf;
    Damage? damage;
    Visual? noted;
    Func<int, int, bool>? needs;
    long picture;
    double pictureAt, changedAt = double.NegativeInfinity;
    bool isGroundUnfinished, hadRipples;

    /// <summary>Seconds of steps at which something moved so fast that it needs every picture.</summary>
    internal double HastyAt { get; private set; } = double.NegativeInfinity;

    void FindDamage(Damage damage, IReadOnlyList<Layer> layers, int first)
    {
        var screen = world.Screen;
        damage.Begin((int)screen.Pixels.X, (int)screen.Pixels.Y);
        picture++;
        var frame = (screen.Pixels, screen.Scale, PictureScale, Backdrop, DeveloperText, world.Language, Background, world.Above);
        if (frame != frameOf) ForgetSheets();
        if (frame != frameOf || isGroundUnfinished || world.Above != null) damage.AddAll();
        (frameOf, isGroundUnfinished) = (frame, false);
        var since = Math.Max(world.RealTime - pictureAt, 0.001);
        pictureAt = world.RealTime;
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        changed.Clear();
        var (highest, hasRipples) = (-1, false);
        for (var i = first; i < layers.Count; i++)
        {
            var layer = layers[i];
            if (layer.Alpha <= 0) continue;
            hasRipples |= HasRipples(layer.Scope);
            // It depends on all that lies around it.
            if (layer.Visual is Frost) damage.AddAll();
            Look(layer, since, ref highest);
            seen.Add(layer);
        }
        foreach (var layer in seenBefore)
            if (layer.Visual.Sight.Picture != picture) Change(layer.Visual, Damage.Uppermost);
        if (hasRipples || hadRipples) damage.AddAll();
        if (hasRipples) HastyAt = world.RealTime;
        hadRipples = hasRipples;
        SortSheets(damage);
        foreach (var (box, place) in changed) damage.Add(box, place);
        damage.End();
        if (damage.Area > 0) changedAt = world.RealTime;
    }

    void Look(in Layer layer, double since, ref int highest)
    {
        var visual = layer.Visual;
        ref var last = ref visual.Sight;
        var now = last with
        {
            Picture = picture, Since = picture, Place = seen.Count, Version = visual.Version,
            Matrix = SKMatrix.Concat(window, ToPaint(visual.Node.ToWorld)), Bounds = visual.Node.PaintBounds, Tint = visual.Tint, Alpha = layer.Alpha,
            Rests = Rests(visual), Scope = layer.Scope,
        };
        var wasSeen = last.Picture == picture - 1;
        var isOther = !wasSeen || last.Place < highest || now.Alpha != last.Alpha || now.Tint != last.Tint || now.Scope != last.Scope || IsOther(now.Scope);
        if (!isOther && now.Version == last.Version && now.Matrix == last.Matrix && now.Bounds == last.Bounds && now.Rests == last.Rests
            && !last.IsUnfinished && world.Time < last.Until)
        {
            highest = last.Place;
            (last.Picture, last.Place) = (picture, seen.Count);
            // It may not be drawn now, and so can't ask again.
            wakeAt = Math.Min(wakeAt, last.Until);
            return;
        }
        if (IsHasty(visual, last, now, wasSeen, since)) HastyAt = world.RealTime;
        // Its old place may have been above what hides the new one.
        var place = isOther ? Damage.Uppermost : now.Place;
        if (wasSeen) Change(visual, place);
        now.Box = now.Tint.Alpha == 0 ? SKRect.Empty : visual.Cover(now.Matrix);
        if (now.Sheet != null)
        {
            now.Sheet.IsValid = false;
            now.Spoilt++;
        }
        last = now;
        Change(visual, place);
    }

    void Change(Visual visual, int place)
    {
        if (visual.Spots is not { } spots) changed.Add((visual.Sight.Box, place));
        else
            foreach (var spot in spots) changed.Add((spot, place));
    }

    /// <summary>Whether what is just being drawn is seen and new in a square of the damage.</summary>
    internal Func<int, int, bool> Needs => needs ??= (column, row) =>
        damage is not { IsKept: true } || noted == null || damage.Touches(column, row, noted.Sight.Place);

    /// <param name="isSecondPart">It has been drawn beside the game already, perhaps without pixels that are there by now.</param>
    void BeginNote(Visual visual, bool isSecondPart)
    {
        noted = visual;
        if (!isSecondPart) (visual.Sight.Until, visual.Sight.IsUnfinished) = (double.PositiveInfinity, false);
    }

    void EndNote(Visual visual)
    {
        noted = null;
        // What drawing itself has changed is already to be seen.
        visual.Sight.Version = visual.Version;
    }

    void NoteUnfinished()
    {
        unfinished++;
        if (noted != null) noted.Sight.IsUnfinished = true;
        else isGroundUnfinished |= damage != null;
    }

    bool Rests(Visual visual) => world.FrameNumber > visual.Node.MovedIn + 1;

    bool IsHasty(Visual visual, in Sight last, in Sight now, bool wasSeen, double since)
    {
        if (visual is Effect { IsBrief: true }) return true;
        // Figures are at home in the sea, where nobody misses a picture.
        if (!wasSeen || visual is Puppet or BentImage) return false;
        if (MathF.Abs(now.Alpha * now.Tint.Alpha - last.Alpha * last.Tint.Alpha) / 255 > HastyFade * since) return true;
        if (now.Matrix == last.Matrix || last.Box.Width * last.Box.Height < Small * Window.Width * Window.Height) return false;
        var farthest = Math.Max(Way(now.Bounds.Left, now.Bounds.Top, last, now), Way(now.Bounds.Right, now.Bounds.Bottom, last, now));
        return farthest > Hasty * world.Screen.Scale * since;

        static float Way(float x, float y, in Sight last, in Sight now) => SKPoint.Distance(last.Matrix.MapPoint(x, y), now.Matrix.MapPoint(x, y));
    }

    /// <summary>Whether what lies below a scope is now drawn in another way.</summary>
    bool IsOther(Scope? scope)
    {
        if (scope == null) return false;
        if (scope.LookedAt == picture) return scope.IsOther;
        var state = (scope.Outer, scope.Version, scope.Node.ToWorld, scope.Node.PaintBounds);
        scope.IsOther = IsOther(scope.Outer) || scope.LookedAt != picture - 1 || state != scope.State;
        (scope.LookedAt, scope.State) = (picture, state);
        return scope.IsOther;
    }

    static bool HasRipples(Scope? scope)
    {
        for (; scope != null; scope = scope.Outer)
            if (scope is Film { HasRipples: true }) return true;
        return false;
    }
}

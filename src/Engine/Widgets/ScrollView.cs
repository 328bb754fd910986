using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// Scrolls content that is larger than its node, by the finger or the wheel. It keeps moving after
/// a flick, can be pulled a little beyond its edges, and always returns to its range by itself.
/// </summary>
public sealed class ScrollView : Component, IUpdate, ILateUpdate
{
    /// <summary>Fraction of the speed that is left after a second.</summary>
    const float Friction = 0.135f;

    /// <summary>Units per second. Below the first speed, the view stops. Above the second one, a press only stops it and isn't a click.</summary>
    const float MinSpeed = 8, MaxSpeedForClick = 150;

    /// <summary>Angular frequency of the critically damped spring that pulls the content back from beyond an edge.</summary>
    const float SpringFrequency = 18;

    /// <summary>Fraction of a drag by which the content moves just beyond an edge. Further out, it moves less and less.</summary>
    const float OverscrollFactor = 0.55f;

    /// <summary>Distance from an edge, in units, that may be a rounding error.</summary>
    const float RoundingError = 0.01f;

    /// <summary>Distance from its target, in units, at which a movement ends.</summary>
    const float TargetTolerance = 0.3f;

    /// <summary>Wheel scrolling: units per notch, and glide speed per second as a multiple of the remaining distance.</summary>
    const float WheelStep = 120, WheelGlideSpeed = 16;

    // Seconds before the release over which the speed of a flick is measured.
    const double FlickMeasuringSeconds = 0.08;

    readonly Queue<(double Time, Vector2 Way)> moves = new();
    Vector2 dragOffset, speed, reportedOffset;
    Vector2? wheelTarget;
    Tween? glideTween;
    Action? onGlideEnded;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content can be pulled a little beyond its edges.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>
    /// The node that is scrolled. By default, a child at the upper left corner, as wide as a vertical view or as high as a horizontal one.
    /// </summary>
    public Node Content
    {
        get => field ??= MakeContent();
        set;
    } = null!;

    public TouchArea Area => field ??= Node.GetOrAttach<TouchArea>();

    public bool IsDragged { get; private set; }

    public bool IsMoving => IsDragged || speed != Vector2.Zero || wheelTarget != null || glideTween is { HasEnded: false };

    /// <summary>Raised after every movement, including those by code.</summary>
    public event Action? Moved;

    public event Action? DragBegan;

    /// <summary>Raised after a drag, before the view scrolls on by itself.</summary>
    public event Action? DragEnded;

    /// <summary>How far the view is scrolled, in units: X to the right, Y downwards. Zero shows the upper left corner of the content.</summary>
    public Vector2 Offset
    {
        get
        {
            var (view, content) = (Node.Bounds, Content.Bounds);
            var at = Content.LocalPosition;
            return new(view.Low.X - (at.X + content.Low.X * Content.Scale.X), at.Y + content.High.Y * Content.Scale.Y - view.High.Y);
        }
        set
        {
            MoveContentTo(value);
            NotifyIfMoved();
        }
    }

    /// <summary>The largest offset within the edges.</summary>
    public Vector2 MaxOffset => Vector2.Max(Vector2.Zero, Content.Size * Content.Scale - Node.Size);

    /// <summary>Scroll position from 0 to 1: from left to right in a horizontal view, from bottom to top in a vertical one.</summary>
    public float ScrollFraction
    {
        get
        {
            var maxOffset = MaxOffset;
            if (Vertical) return maxOffset.Y <= 0 ? 1 : 1 - Offset.Y / maxOffset.Y;
            return maxOffset.X <= 0 ? 0 : Offset.X / maxOffset.X;
        }
        set
        {
            Stop();
            Offset = Vertical ? new(Offset.X, (1 - value) * MaxOffset.Y) : new(value * MaxOffset.X, Offset.Y);
        }
    }

    /// <summary>Stops the current movement immediately.</summary>
    public void Stop()
    {
        speed = Vector2.Zero;
        wheelTarget = null;
        EndGlide();
    }

    /// <summary>
    /// Moves to an offset within the edges, at once or over time. Calls back exactly once, even if the player interrupts it.
    /// </summary>
    public void GlideTo(Vector2 offset, float seconds, Ease? ease = null, Action? then = null)
    {
        Stop();
        // Stop calls the callback of the last glide, which may start another one.
        // That glide is stopped too, and its callback runs at the end of this one.
        glideTween?.Stop();
        onGlideEnded += then;
        offset = Vector2.Clamp(offset, Vector2.Zero, MaxOffset);
        if (seconds <= 0)
        {
            Offset = offset;
            EndGlide();
            return;
        }
        var start = Offset;
        glideTween = Node.TweenValue(0, 1, seconds, progress => Offset = Vector2.Lerp(start, offset, progress)).Ease(ease).Then(EndGlide);
    }

    public void Update()
    {
        if (IsDragged) return;
        if ((speed != Vector2.Zero || wheelTarget != null) && Input.TryStopScrolling(Node, speed.Length() > MaxSpeedForClick)) Stop();
        if (glideTween is { HasEnded: false }) return;
        var seconds = World.RealFrameTime;
        var (offset, maxOffset) = (Offset, MaxOffset);
        if (wheelTarget is { } target)
        {
            target = Vector2.Clamp(target, Vector2.Zero, maxOffset);
            var next = Vector2.Lerp(offset, target, 1 - MathF.Exp(-WheelGlideSpeed * seconds));
            if (Vector2.Distance(next, target) < TargetTolerance)
            {
                next = target;
                wheelTarget = null;
            }
            MoveContentTo(next);
            return;
        }
        var x = AdvanceOffset(offset.X, maxOffset.X, ref speed.X, seconds);
        var y = AdvanceOffset(offset.Y, maxOffset.Y, ref speed.Y, seconds);
        MoveContentTo(new(x, y));
    }

    public void LateUpdate() => NotifyIfMoved();

    protected override void Created()
    {
        Node.GetOrAttach<Mask>();
        Area.TakesDrag = TakesDrag;
        Area.MeasureDragLength = movement => Horizontal && Vertical ? movement.Length() : Math.Abs(Horizontal ? movement.X : movement.Y);
        Area.DragBegan += Begin;
        Area.Dragged += Drag;
        Area.DragEnded += End;
        Area.WheelTurned += HandleWheel;
    }

    protected override void Disabled() => Stop();

    // A drag across the scrolling direction belongs to the outer scroll view, if there is one.
    bool TakesDrag(Vector2 movement)
    {
        if (!IsEnabled) return false;
        if (Horizontal && Vertical) return true;
        if (Horizontal == Math.Abs(movement.X) > Math.Abs(movement.Y)) return true;
        for (var outer = Node.Parent; outer != null; outer = outer.Parent)
            if (outer.Get<ScrollView>() is { IsEnabled: true }) return false;
        return true;
    }

    void Begin(Pointer pointer)
    {
        Stop();
        moves.Clear();
        dragOffset = RemoveOverscrollResistance(Offset);
        IsDragged = true;
        DragBegan?.Invoke();
    }

    void Drag(Pointer pointer)
    {
        var way = pointer.PositionIn(Node) - Node.PointFromWorld(pointer.WorldPosition - pointer.Delta);
        way = new(Horizontal ? -way.X : 0, Vertical ? way.Y : 0);
        dragOffset += way;
        if (!Elastic) dragOffset = Vector2.Clamp(dragOffset, Vector2.Zero, MaxOffset);
        moves.Enqueue((World.RealTime, way));
        MoveContentTo(ApplyOverscrollResistance(dragOffset));
    }

    void End(Pointer pointer)
    {
        IsDragged = false;
        var (way, since) = (Vector2.Zero, Input.LastPressTime);
        while (moves.TryPeek(out var move) && World.RealTime - move.Time > FlickMeasuringSeconds) since = moves.Dequeue().Time;
        foreach (var move in moves) way += move.Way;
        // Remote desktops report few positions. If only one falls into the measured time, its movement began at the event before it.
        var seconds = moves.Count == 1 ? Math.Max(FlickMeasuringSeconds, World.RealTime - since) : FlickMeasuringSeconds;
        if (!pointer.IsCancelled) speed = way / (float)seconds;
        DragEnded?.Invoke();
    }

    void HandleWheel(Pointer pointer)
    {
        if (IsDragged) return;
        var notches = pointer.Delta;
        // Fingers never move quite straight on a touchpad, so a horizontal view takes the larger of the two directions.
        if (!Vertical && Math.Abs(notches.X) < Math.Abs(notches.Y)) notches.X = -notches.Y;
        var from = wheelTarget ?? Offset;
        Stop();
        var way = new Vector2(Horizontal ? notches.X : 0, Vertical ? -notches.Y : 0);
        wheelTarget = Vector2.Clamp(from + way * WheelStep, Vector2.Zero, MaxOffset);
    }

    float AdvanceOffset(float offset, float maxOffset, ref float speed, float seconds)
    {
        var edge = Math.Clamp(offset, 0, maxOffset);
        if (Math.Abs(offset - edge) > RoundingError)
        {
            if (!Elastic)
            {
                speed = 0;
                return edge;
            }
            // A critically damped spring, solved exactly, so that it moves the same at every frame rate.
            var away = offset - edge;
            var drive = speed + SpringFrequency * away;
            var fade = MathF.Exp(-SpringFrequency * seconds);
            var next = (away + drive * seconds) * fade;
            speed = (speed - SpringFrequency * drive * seconds) * fade;
            if (Math.Abs(next) >= TargetTolerance || Math.Abs(speed) >= MinSpeed) return edge + next;
            speed = 0;
            return edge;
        }
        if (speed == 0) return offset;
        speed *= MathF.Pow(Friction, seconds);
        if (Math.Abs(speed) < MinSpeed) speed = 0;
        return offset + speed * seconds;
    }

    // Beyond an edge, the content follows the finger less and less.
    Vector2 ApplyOverscrollResistance(Vector2 rawOffset) =>
        new(ApplyOverscrollResistance(rawOffset.X, MaxOffset.X, Node.Width), ApplyOverscrollResistance(rawOffset.Y, MaxOffset.Y, Node.Height));

    static float ApplyOverscrollResistance(float rawOffset, float maxOffset, float view)
    {
        var edge = Math.Clamp(rawOffset, 0, maxOffset);
        var over = Math.Abs(rawOffset - edge);
        return over == 0 || view <= 0 ? rawOffset : edge + Math.Sign(rawOffset - edge) * view * (1 - 1 / (over * OverscrollFactor / view + 1));
    }

    Vector2 RemoveOverscrollResistance(Vector2 offset) =>
        new(RemoveOverscrollResistance(offset.X, MaxOffset.X, Node.Width), RemoveOverscrollResistance(offset.Y, MaxOffset.Y, Node.Height));

    static float RemoveOverscrollResistance(float offset, float maxOffset, float view)
    {
        var edge = Math.Clamp(offset, 0, maxOffset);
        var part = Math.Min(0.99f, Math.Abs(offset - edge) / Math.Max(view, 1));
        return part == 0 ? offset : edge + Math.Sign(offset - edge) * view / OverscrollFactor * (1 / (1 - part) - 1);
    }

    void MoveContentTo(Vector2 offset)
    {
        var way = offset - Offset;
        if (way != Vector2.Zero) Content.Position += new Vector2(-way.X, way.Y);
    }

    void NotifyIfMoved()
    {
        var offset = Offset;
        if (offset == reportedOffset) return;
        reportedOffset = offset;
        Moved?.Invoke();
    }

    void EndGlide()
    {
        glideTween?.Stop();
        glideTween = null;
        var then = onGlideEnded;
        onGlideEnded = null;
        then?.Invoke();
    }

    Node MakeContent()
    {
        var content = Node.Find("Content") ?? Node.Add("Content");
        content.AnchorMin = new(0, Vertical ? 1 : 0);
        content.AnchorMax = new(Vertical ? 1 : 0, 1);
        content.Pivot = new(0, 1);
        content.Position = content.SizeBeyondAnchors = Vector2.Zero;
        return content;
    }
}

using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// One frame of a sprite sheet: its area on the sheet, and the area that it covers around the node's pivot. Both in design units, y down.
/// </summary>
public readonly record struct SpriteFrame(SKRect SheetArea, SKRect DrawnArea);

/// <summary>
/// A figure with animations by name, which are the clips of its node. They show frames from a sheet
/// of painted pictures, move parts of the figure, or both. A new animation takes over within 0.05 s.
/// </summary>
public sealed class AnimatedSprite : Visual
{
    const float CrossFadeSeconds = 0.05f;

    (Picture? Sheet, float Speed, bool IsFrozen) initialValues;
    SpriteFrame currentFrame;
    SpriteFrame? outgoingFrame;
    float crossFadeProgress;

    /// <summary>The sheet with the frames of the animations. Any sheet with the same layout can replace it.</summary>
    public Picture? SpriteSheet { get; set => Set(ref field, value); }

    /// <summary>Playback speed: 1 = normal, 0 = stands still.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            ApplySpeed();
        }
    } = 1;

    /// <summary>Whether the animation stands still, whatever its speed.</summary>
    public bool IsFrozen
    {
        get;
        set
        {
            field = value;
            ApplySpeed();
        }
    }

    /// <summary>Raised when an animation passes one of its events, with the name of the event.</summary>
    public event Action<string>? EventRaised
    {
        add => Node.Animator.EventRaised += value;
        remove => Node.Animator.EventRaised -= value;
    }

    public bool Has(string name) => Node.Animator.Has(name);

    /// <summary>Returns the duration of an animation in seconds, or 0 if it doesn't exist.</summary>
    public float GetClipSeconds(string name) => Node.Animator.GetClipSeconds(name);

    /// <summary>
    /// Plays an animation and calls back at its end, but not if another one replaces it or its node
    /// is hidden before that. If there is no such animation, logs a warning and calls back at once.
    /// </summary>
    /// <param name="times">How often it plays; -1 loops forever, 0 only calls back.</param>
    public void Play(string name, int times = -1, Action? then = null)
    {
        if (times is 0 or < -1)
        {
            then?.Invoke();
            return;
        }
        if (!Has(name)) World.Log.Warn($"{Node.Path} has no animation \"{name}\" and stays as it is.");
        Node.Animator.Play(name, times, end =>
        {
            if (end is AnimationEndReason.Finished or AnimationEndReason.ClipNotFound) then?.Invoke();
        });
    }

    /// <summary>Makes the next animation begin at once, without a cross-fade.</summary>
    public void SkipNextCrossFade() => Node.Animator.SkipNextBlend();

    public override void Reset()
    {
        base.Reset();
        (SpriteSheet, Speed, IsFrozen) = initialValues;
    }

    private protected override void SaveInitialValues()
    {
        base.SaveInitialValues();
        initialValues = (SpriteSheet, Speed, IsFrozen);
    }

    protected override void Created()
    {
        Node.Animator.BlendSeconds = CrossFadeSeconds;
        ApplySpeed();
    }

    internal override SKRect GetPixelBounds(in SKMatrix matrix) =>
        matrix.MapRect(outgoingFrame is { } old ? SKRect.Union(old.DrawnArea, currentFrame.DrawnArea) : currentFrame.DrawnArea);

    public override void Draw(in DrawingContext context)
    {
        if (SpriteSheet == null || currentFrame.DrawnArea.IsEmpty) return;
        if (outgoingFrame is not { } old)
        {
            context.Draw(SpriteSheet, currentFrame.DrawnArea, Tint, currentFrame.SheetArea);
            return;
        }
        // The old picture stays opaque below the new one, or the figure would look transparent.
        context.Draw(SpriteSheet, old.DrawnArea, Tint, old.SheetArea);
        (context with { Alpha = context.Alpha * crossFadeProgress }).Draw(SpriteSheet, currentFrame.DrawnArea, Tint, currentFrame.SheetArea);
    }

    internal SpriteFrame CurrentFrame => currentFrame;

    internal void Show(SpriteFrame next, SpriteFrame? previousFrame = null, float blendProgress = 1)
    {
        if (blendProgress >= 1 || previousFrame is { DrawnArea.IsEmpty: true }) previousFrame = null;
        if (next == currentFrame && previousFrame == outgoingFrame && (previousFrame == null || blendProgress == crossFadeProgress)) return;
        currentFrame = next;
        outgoingFrame = previousFrame;
        crossFadeProgress = blendProgress;
        MarkChanged();
    }

    void ApplySpeed()
    {
        if (Node != null) Node.Animator.Speed = IsFrozen ? 0 : Speed;
    }
}

sealed class FrameTrack(string path, SpriteFrame[] frames, float length) : AnimationTrack(path, typeof(SpriteFrame))
{
    public override object? Bind(Node node) => node.Get<AnimatedSprite>();

    public override object Read(object target) => ((AnimatedSprite)target).CurrentFrame;

    public override void RestoreValue(object target, object previousValue) => ((AnimatedSprite)target).Show((SpriteFrame)previousValue);

    public override void Show(object target, float time) => ((AnimatedSprite)target).Show(GetFrameAt(time));

    public override void Show(object target, float time, object previousValue, float blendProgress) =>
        ((AnimatedSprite)target).Show(GetFrameAt(time), (SpriteFrame)previousValue, blendProgress);

    SpriteFrame GetFrameAt(float time)
    {
        if (frames.Length == 0) return default;
        if (length <= 0) return frames[0];
        var index = (int)(time / length * frames.Length + 1e-3f);
        return frames[Math.Clamp(index, 0, frames.Length - 1)];
    }
}

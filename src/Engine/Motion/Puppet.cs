using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// One frame of a puppet's sprite sheet: where it lies there, and what it covers around the node's pivot. Both in design units, y down.
/// </summary>
public readonly record struct SpriteFrame(SKRect Part, SKRect Box);

/// <summary>
/// A figure with animations by name, which are the clips of its node. They show frames from a sheet
/// of painted pictures, move parts of the figure, or both. A new animation takes over within 0.05 s.
/// </summary>
public sealed class Puppet : Visual
{
    const float CrossFadeSeconds = 0.05f;

    (Picture? Sheet, float Speed, bool Frozen) initialValues;
    SpriteFrame currentFrame;
    SpriteFrame? before;
    float fade;

    /// <summary>The sheet with the frames of its animations. Another sheet with the same layout changes its look.</summary>
    public Picture? SpriteSheet { get; set => Set(ref field, value); }

    /// <summary>1 = as the clips say, 0 = stands still.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            ApplySpeed();
        }
    } = 1;

    /// <summary>Stands still, whatever its speed.</summary>
    public bool Frozen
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
        add => Node.Clips.EventRaised += value;
        remove => Node.Clips.EventRaised -= value;
    }

    public bool Has(string name) => Node.Clips.Has(name);

    /// <summary>Seconds of one round; 0 when there is no such animation.</summary>
    public float Length(string name) => Node.Clips.Length(name);

    /// <summary>
    /// Plays an animation and calls back at its end, but not if another one replaces it or its node
    /// is hidden before that. If there is no such animation, logs a warning and calls back at once.
    /// </summary>
    /// <param name="times">-1 = without end, 0 = calls back at once.</param>
    public void Play(string name, int times = -1, Action? then = null)
    {
        if (times is 0 or < -1)
        {
            then?.Invoke();
            return;
        }
        if (!Has(name)) World.Log.Warn($"{Node.Path} has no animation \"{name}\" and stays as it is.");
        Node.Clips.Play(name, times, end =>
        {
            if (end is ClipEndReason.Finished or ClipEndReason.Missing) then?.Invoke();
        });
    }

    /// <summary>The next animation begins at once, without a cross-fade.</summary>
    public void SkipCrossFade() => Node.Clips.SkipBlend();

    public override void Reset()
    {
        base.Reset();
        (SpriteSheet, Speed, Frozen) = initialValues;
    }

    private protected override void SaveInitialValues()
    {
        base.SaveInitialValues();
        initialValues = (SpriteSheet, Speed, Frozen);
    }

    protected override void Created()
    {
        Node.Clips.BlendSeconds = CrossFadeSeconds;
        ApplySpeed();
    }

    internal override SKRect GetCoveredBox(in SKMatrix matrix) =>
        matrix.MapRect(before is { } old ? SKRect.Union(old.Box, currentFrame.Box) : currentFrame.Box);

    public override void Draw(in Surface surface)
    {
        if (SpriteSheet == null || currentFrame.Box.IsEmpty) return;
        if (before is not { } old)
        {
            surface.Draw(SpriteSheet, currentFrame.Box, Tint, currentFrame.Part);
            return;
        }
        // The old picture stays whole below the new one, or the figure would grow pale.
        surface.Draw(SpriteSheet, old.Box, Tint, old.Part);
        (surface with { Alpha = surface.Alpha * fade }).Draw(SpriteSheet, currentFrame.Box, Tint, currentFrame.Part);
    }

    internal SpriteFrame Shown => currentFrame;

    internal void Show(SpriteFrame next, SpriteFrame? previousFrame = null, float part = 1)
    {
        if (part >= 1 || previousFrame is { Box.IsEmpty: true }) previousFrame = null;
        if (next == currentFrame && previousFrame == before && (previousFrame == null || part == fade)) return;
        currentFrame = next;
        before = previousFrame;
        fade = part;
        MarkChanged();
    }

    void ApplySpeed()
    {
        if (Node != null) Node.Clips.Speed = Frozen ? 0 : Speed;
    }
}

sealed class FrameTrack(string path, SpriteFrame[] frames, float length) : AnimationTrack(path, typeof(SpriteFrame))
{
    public override object? Bind(Node node) => node.Get<Puppet>();

    public override object Read(object target) => ((Puppet)target).Shown;

    public override void Restore(object target, object before) => ((Puppet)target).Show((SpriteFrame)before);

    public override void Show(object target, float time) => ((Puppet)target).Show(At(time));

    public override void Show(object target, float time, object before, float part) => ((Puppet)target).Show(At(time), (SpriteFrame)before, part);

    SpriteFrame At(float time)
    {
        if (frames.Length == 0) return default;
        if (length <= 0) return frames[0];
        var index = (int)(time / length * frames.Length + 1e-3f);
        return frames[Math.Clamp(index, 0, frames.Length - 1)];
    }
}

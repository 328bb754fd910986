using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// A key frame with one number, written (time, value) or (time, value, easing). The easing applies on the way from the previous key; default: InOutSine.
/// </summary>
public readonly record struct NumberKeyframe(float Time, float Value, Ease? Ease = null)
{
    public static implicit operator NumberKeyframe((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator NumberKeyframe((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

/// <summary>A key frame with two numbers, written (time, x, y) or (time, x, y, easing).</summary>
public readonly record struct PointKeyframe(float Time, float X, float Y, Ease? Ease = null)
{
    public static implicit operator PointKeyframe((float Time, float X, float Y) key) => new(key.Time, key.X, key.Y);

    public static implicit operator PointKeyframe((float Time, float X, float Y, Ease Ease) key) => new(key.Time, key.X, key.Y, key.Ease);
}

/// <summary>
/// A named animation:
/// <c>new AnimationClip("Open", 0.3f).Scale((0, 0.8f), (0.3f, 1, Ease.OutBack)).AnimateNode("Icon").Alpha((0, 0), (0.2f, 1))</c>.
/// Create it once and share it; nothing changes it after that.
/// </summary>
public sealed class AnimationClip(string name, float length)
{
    readonly List<AnimationTrack> tracks = [];
    readonly List<(float Time, string Name)> events = [];
    string path = "";

    public string Name => name;

    /// <summary>In seconds, at speed 1.</summary>
    public float Seconds => length;

    public bool IsLoop { get; private set; }

    internal IReadOnlyList<AnimationTrack> Tracks => tracks;

    internal IReadOnlyList<(float Time, string Name)> Events => events;

    public AnimationClip Loop()
    {
        if (length <= 0) throw new InvalidOperationException($"Clip {name} has no length and cannot loop.");
        IsLoop = true;
        return this;
    }

    /// <summary>
    /// Selects the node that the following calls animate, by its path from the node that
    /// plays the clip, such as "AnimLayer/Icon". An empty path selects that node itself.
    /// </summary>
    public AnimationClip AnimateNode(string path)
    {
        this.path = path;
        return this;
    }

    /// <summary>Moves the node, relative to where it was placed.</summary>
    public AnimationClip Move(params ReadOnlySpan<PointKeyframe> keys) => Add(AnimationChannel.PositionOffset, keys);

    public AnimationClip Scale(params ReadOnlySpan<NumberKeyframe> keys) => Add(AnimationChannel.Scale, keys);

    public AnimationClip ScaleXY(params ReadOnlySpan<PointKeyframe> keys) => Add(AnimationChannel.Scale, keys);

    /// <summary>Degrees, counter-clockwise.</summary>
    public AnimationClip Rotate(params ReadOnlySpan<NumberKeyframe> keys) => Add(AnimationChannel.Rotation, keys);

    /// <summary>Fades the node and its descendants.</summary>
    public AnimationClip Alpha(params ReadOnlySpan<NumberKeyframe> keys) => Add(AnimationChannel.GroupAlpha, keys);

    /// <summary>Shows and hides the node. Each value applies from its time on, the first one from the beginning of the clip.</summary>
    public AnimationClip SetActive(params ReadOnlySpan<(float Time, bool Active)> keys) =>
        Add(AnimationChannel.Active, keys, static key => new(key.Time, new(key.Active ? 1 : 0), null), isStepped: true);

    /// <summary>Shows pictures by name, each from its own time on.</summary>
    public AnimationClip SetPictures(params ReadOnlySpan<(float Time, string Name)> keys) => Add(new PictureTrack(path, keys.ToArray()));

    /// <summary>Shows frames of a sprite sheet, spread evenly over the clip.</summary>
    public AnimationClip SetFrames(params ReadOnlySpan<SpriteFrame> frames) => Add(new FrameTrack(path, frames.ToArray(), length));

    /// <summary>Raises <see cref="AnimationPlayer.EventRaised"/> when the clip passes this time.</summary>
    public AnimationClip Event(float time, string name)
    {
        var index = events.FindIndex(other => other.Time > time);
        events.Insert(index < 0 ? events.Count : index, (MathF.Min(time, length), name));
        return this;
    }

    public override string ToString() => name;

    AnimationClip Add(AnimationChannel channel, ReadOnlySpan<NumberKeyframe> keys) =>
        Add(channel, keys, static key => new(key.Time, new(key.Value), key.Ease));

    AnimationClip Add(AnimationChannel channel, ReadOnlySpan<PointKeyframe> keys) =>
        Add(channel, keys, static key => new(key.Time, new(key.X, key.Y, 0, 0), key.Ease));

    AnimationClip Add<T>(AnimationChannel channel, ReadOnlySpan<T> keys, Func<T, ValueTrack.Key> read, bool isStepped = false)
    {
        var list = new ValueTrack.Key[keys.Length];
        for (var i = 0; i < keys.Length; i++) list[i] = read(keys[i]);
        return Add(new ValueTrack(path, channel, list) { IsStepped = isStepped });
    }

    AnimationClip Add(AnimationTrack track)
    {
        tracks.Add(track);
        return this;
    }
}

/// <summary>One property of one node that a clip animates.</summary>
abstract class AnimationTrack(string path, object animatedProperty)
{
    public string Path => path;

    /// <summary>Identifies the animated property. All tracks that change this property have the same object here.</summary>
    public object AnimatedProperty => animatedProperty;

    /// <summary>Returns the object that the track changes, either the node or one of its components, or null.</summary>
    public abstract object? Bind(Node node);

    public abstract object Read(object target);

    public abstract void RestoreValue(object target, object previousValue);

    public abstract void Show(object target, float time);

    /// <summary>Blends from a previous value to the one at this time. Values that can't be interpolated change at once.</summary>
    public virtual void Show(object target, float time, object previousValue, float blendProgress) => Show(target, time);
}

sealed class ValueTrack(string path, AnimationChannel channel, ValueTrack.Key[] keys) : AnimationTrack(path, channel)
{
    public readonly record struct Key(float Time, Vector4 Value, Ease? Ease);

    public bool IsStepped { get; init; }

    public override object? Bind(Node node) => channel.FindTarget(node);

    public override object Read(object target) => channel.Read(target);

    public override void RestoreValue(object target, object previousValue) => channel.Write(target, (Vector4)previousValue);

    public override void Show(object target, float time)
    {
        if (keys.Length > 0) channel.Write(target, GetValueAt(time));
    }

    public override void Show(object target, float time, object previousValue, float blendProgress)
    {
        if (IsStepped) Show(target, time);
        else if (keys.Length > 0) channel.Write(target, Vector4.Lerp((Vector4)previousValue, GetValueAt(time), blendProgress));
    }

    Vector4 GetValueAt(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        var before = keys[next - 1];
        if (next == keys.Length || IsStepped) return before.Value;
        var after = keys[next];
        return Vector4.Lerp(before.Value, after.Value, (after.Ease ?? Ease.InOutSine).Evaluate((time - before.Time) / (after.Time - before.Time)));
    }
}

sealed class PictureTrack(string path, (float Time, string Name)[] keys) : AnimationTrack(path, typeof(Picture))
{
    public override object? Bind(Node node) => node.Get<Image>();

    public override object Read(object target) => new PictureSnapshot(((Image)target).Picture);

    public override void RestoreValue(object target, object previousValue) => ((Image)target).Picture = ((PictureSnapshot)previousValue).Picture;

    public override void Show(object target, float time)
    {
        var image = (Image)target;
        for (var i = keys.Length - 1; i >= 0; i--)
        {
            if (keys[i].Time > time) continue;
            if (image.PictureName != keys[i].Name) image.PictureName = keys[i].Name;
            return;
        }
    }

    sealed record PictureSnapshot(Picture? Picture);
}

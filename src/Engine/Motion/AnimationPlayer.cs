namespace Coralby.Engine;

/// <summary>The reason why a clip ended.</summary>
public enum AnimationEndReason
{
    Finished,

    /// <summary>There is no clip with this name. The callback runs before Play returns.</summary>
    ClipNotFound,

    /// <summary>Another clip was played in its place. <see cref="AnimationPlayer.CurrentClipName"/> is already the new one.</summary>
    Replaced,

    /// <summary>The node was deactivated or destroyed, or its clips were reset.</summary>
    NodeGone,
}

/// <summary>One playback of a clip. Routines can wait for its end.</summary>
public sealed class AnimationPlayback : IWaitable
{
    Action<AnimationEndReason>? then;

    internal AnimationPlayback(Action<AnimationEndReason>? then) => this.then = then;

    public bool HasEnded { get; private set; }

    public AnimationEndReason End { get; private set; }

    internal void Finish(AnimationEndReason end)
    {
        if (HasEnded) return;
        HasEnded = true;
        End = end;
        var call = then;
        then = null;
        call?.Invoke(end);
    }
}

/// <summary>Plays the clips of a node by name, one at a time.</summary>
public sealed class AnimationPlayer : Component, IAnimation
{
    const float Tolerance = 1e-5f;

    readonly List<AnimationBinding> animationBindings = [];
    AnimationBinding? current;
    AnimationPlayback? currentPlayback;
    float time, eventsRaisedUntil, elapsedBlendSeconds;
    int remainingPlays;
    bool skipsNextBlend;

    /// <summary>Raised when the clip passes one of its events, with the name of the event.</summary>
    public event Action<string>? EventRaised;

    /// <summary>The clip that begins whenever the node is shown: the first one, unless set. An empty name = none.</summary>
    public string InitialClipName { get => field ?? (animationBindings.Count > 0 ? animationBindings[0].Clip.Name : ""); set; }

    /// <summary>Whether a node that is shown again continues its last clip, instead of starting the initial one.</summary>
    public bool ResumesWhenShown { get; set; }

    /// <summary>Playback speed; 0 = stands still. Below 0, a clip plays backwards, from where it was started to time 0.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds of the cross-fade to a new clip; 0 = the new clip applies at once.</summary>
    public float BlendSeconds { get; set; }

    /// <summary>Name of the current clip, even after it has ended. Empty before the first one.</summary>
    public string CurrentClipName => current?.Clip.Name ?? "";

    /// <summary>The progress of the current clip, 0 to 1. For a loop, the progress of its current iteration.</summary>
    public float Progress
    {
        get
        {
            if (current == null) return 0;
            return current.Clip.Seconds <= 0 ? 1 : time / current.Clip.Seconds;
        }
    }

    /// <summary>Whether the current clip goes on until another one begins.</summary>
    public bool IsEndless => currentPlayback != null && remainingPlays < 0;

    public IEnumerable<AnimationClip> All => animationBindings.Select(static known => known.Clip);

    bool IsOver => current != null && remainingPlays == 1 && (Speed < 0 ? time <= Tolerance : time >= current.Clip.Seconds - Tolerance);

    AnimationState IAnimation.AnimationState { get; } = new();

    Node? IAnimation.Scene => remainingPlays < 0 ? Node : null;

    /// <summary>Adds clips. Each one replaces an earlier one of its name.</summary>
    public AnimationPlayer Add(params ReadOnlySpan<AnimationClip> clips)
    {
        foreach (var clip in clips)
        {
            var index = IndexOf(clip.Name);
            if (index < 0) animationBindings.Add(new(clip));
            else animationBindings[index] = new(clip);
        }
        return this;
    }

    public bool Has(string name) => IndexOf(name) >= 0;

    /// <summary>In seconds; 0 when there is no such clip.</summary>
    public float GetClipSeconds(string name) => IndexOf(name) is var index and >= 0 ? animationBindings[index].Clip.Seconds : 0;

    /// <summary>
    /// Starts a clip at a fraction of its length, from 0 to 1. Its values apply at once, unless <see cref="BlendSeconds"/> is set.
    /// <paramref name="then"/> is called exactly once. Values that only the replaced clip animates jump to their final state.
    /// An empty name stops the current clip and restores everything, as <see cref="Reset"/> does.
    /// </summary>
    public AnimationPlayback Play(string name, Action<AnimationEndReason>? then = null, float from = 0) => Play(name, 0, then, from);

    /// <param name="times">How often the clip plays; -1 loops forever, 0 uses the clip's own setting.</param>
    internal AnimationPlayback Play(string name, int times, Action<AnimationEndReason>? then, float from = 0)
    {
        var started = new AnimationPlayback(then);
        var index = IndexOf(name);
        if (index < 0)
        {
            if (name == "") Reset();
            End(started, AnimationEndReason.ClipNotFound);
            return started;
        }
        if (IsDestroyed || !IsOn || !Node.ActiveInTree)
        {
            End(started, AnimationEndReason.NodeGone);
            return started;
        }
        var (oldPlayback, oldBinding) = (currentPlayback, current);
        current = animationBindings[index];
        currentPlayback = started;
        time = Math.Clamp(from, 0, 1) * current.Clip.Seconds;
        eventsRaisedUntil = from > 0 ? time : -1;
        if (times == 0) times = current.Clip.IsLoop ? -1 : 1;
        remainingPlays = current.Clip.Seconds <= 0 ? 1 : times;
        elapsedBlendSeconds = 0;
        // Must come before the clip shows its beginning, which may hide the node.
        World.Animations.Animators.Start(this);
        current.Bind(this);
        current.UpdateBlendStartValues(BlendSeconds > 0 && oldBinding != null && !skipsNextBlend);
        skipsNextBlend = false;
        if (oldPlayback != null && oldBinding != current) oldBinding?.FinishTracksNotIn(current);
        Show();
        End(oldPlayback, AnimationEndReason.Replaced);
        return started;
    }

    /// <summary>
    /// Stops the current clip, and restores the original values of everything that clips have changed, except for this node's active flag.
    /// </summary>
    public override void Reset()
    {
        StopCurrent();
        current = null;
        Speed = 1;
        foreach (var known in animationBindings) known.RestoreValues(Node);
    }

    internal void SkipNextBlend() => skipsNextBlend = true;

    protected override void Created()
    {
        foreach (var known in animationBindings) known.Bind(this, isFirstBinding: true);
    }

    protected override void Enabled()
    {
        if (currentPlayback != null) return;
        if (ResumesWhenShown && current != null) World.Animations.Animators.Start(this);
        else if (InitialClipName.Length > 0) Play(InitialClipName);
    }

    protected override void Disabled() => StopCurrent();

    void StopCurrent()
    {
        World.Animations.Animators.Stop(this);
        var left = currentPlayback;
        currentPlayback = null;
        // A clip that hides its own node at its end has finished all the same.
        End(left, IsOver ? AnimationEndReason.Finished : AnimationEndReason.NodeGone);
    }

    void IAnimation.Advance(float seconds)
    {
        var (clip, now) = (current!.Clip, currentPlayback);
        time += seconds * Speed;
        elapsedBlendSeconds += seconds;
        while (remainingPlays != 1 && time >= clip.Seconds)
        {
            if (!RaiseEvents(clip, clip.Seconds)) return;
            if (remainingPlays > 1) remainingPlays--;
            time -= clip.Seconds;
            eventsRaisedUntil = -1;
        }
        var isOver = IsOver;
        if (isOver) time = Speed < 0 ? 0 : clip.Seconds;
        Show();
        // Showing the values may have hidden the node, and a listener to the clip's end may have started another clip.
        var isReplaced = currentPlayback != null && currentPlayback != now;
        if (isReplaced || !RaiseEvents(clip, time) || !isOver) return;
        World.Animations.Animators.Stop(this);
        var endedPlayback = currentPlayback;
        currentPlayback = null;
        End(endedPlayback, AnimationEndReason.Finished);
    }

    void Show() => current?.Show(time, IsOver || BlendSeconds <= 0 ? 1 : elapsedBlendSeconds / BlendSeconds);

    void IAnimation.Fail(Exception error)
    {
        World.Log.Error($"Clip {CurrentClipName} of {this}", error);
        StopCurrent();
    }

    /// <summary>Raises the events up to a time. Returns false if a listener has started another clip or removed the node.</summary>
    bool RaiseEvents(AnimationClip clip, float until)
    {
        var now = currentPlayback;
        var events = clip.Events;
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i].Time <= eventsRaisedUntil || events[i].Time > until) continue;
            eventsRaisedUntil = events[i].Time;
            World.Raise(EventRaised, events[i].Name, this, events[i].Name);
            if (currentPlayback != now || current?.Clip != clip) return false;
        }
        eventsRaisedUntil = until;
        return true;
    }

    void End(AnimationPlayback? endedPlayback, AnimationEndReason reason)
    {
        try { endedPlayback?.Finish(reason); }
        catch (Exception error) { World.Log.Error($"End of a clip of {this}", error); }
    }

    int IndexOf(string name)
    {
        for (var i = 0; i < animationBindings.Count; i++)
            if (animationBindings[i].Clip.Name == name) return i;
        return -1;
    }

    /// <summary>Binds a clip to the objects that it animates on the player's node and its descendants.</summary>
    sealed class AnimationBinding(AnimationClip clip)
    {
        readonly (Node? Node, object? Target, object? Before)[] targets = new (Node?, object?, object?)[clip.Tracks.Count];
        readonly object?[] blendStartValues = new object?[clip.Tracks.Count];

        public AnimationClip Clip => clip;

        public void Bind(AnimationPlayer player, bool isFirstBinding = false)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Node.Exists()) continue;
                var track = clip.Tracks[i];
                var node = track.Path.Length == 0 ? player.Node : player.Node.Find(track.Path);
                var target = node == null ? null : track.Bind(node);
                targets[i] = target == null ? default : (node, target, track.Read(target));
                if (target == null && !isFirstBinding)
                    player.World.Log.WarnOnce($"Clip {clip.Name} finds nothing to move at \"{track.Path}\" below {player.Node.Path}.");
            }
        }

        /// <summary>Saves the current values if the clip is to blend from them.</summary>
        public void UpdateBlendStartValues(bool willBlend)
        {
            for (var i = 0; i < targets.Length; i++)
                blendStartValues[i] = willBlend && targets[i].Target is { } target && targets[i].Node.Exists() ? clip.Tracks[i].Read(target) : null;
        }

        public void Show(float time, float blendProgress)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Target is not { } target || !targets[i].Node.Exists()) continue;
                if (blendStartValues[i] is not { } startValue) clip.Tracks[i].Show(target, time);
                else
                {
                    clip.Tracks[i].Show(target, time, startValue, MathF.Min(1, blendProgress));
                    if (blendProgress >= 1) blendStartValues[i] = null;
                }
            }
        }

        public void FinishTracksNotIn(AnimationBinding next)
        {
            for (var i = 0; i < targets.Length; i++)
                if (targets[i].Target is { } target && targets[i].Node.Exists() && !next.Moves(target, clip.Tracks[i].AnimatedProperty))
                    clip.Tracks[i].Show(target, clip.Seconds);
        }

        public void RestoreValues(Node owner)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Target is not { } target || !targets[i].Node.Exists() || targets[i].Before is not { } before) continue;
                var isOwnActive = target == owner && clip.Tracks[i].AnimatedProperty == AnimationChannel.Active;
                if (!isOwnActive) clip.Tracks[i].RestoreValue(target, before);
            }
        }

        bool Moves(object target, object animatedProperty)
        {
            for (var i = 0; i < targets.Length; i++)
                if (ReferenceEquals(targets[i].Target, target) && ReferenceEquals(clip.Tracks[i].AnimatedProperty, animatedProperty)) return true;
            return false;
        }
    }
}

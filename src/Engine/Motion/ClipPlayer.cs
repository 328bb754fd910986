namespace Coralby.Engine;

/// <summary>How a clip came to its end.</summary>
public enum ClipEndReason
{
    Finished,

    /// <summary>There is no clip with this name. The callback ran inside the call.</summary>
    Missing,

    /// <summary>Another clip was played in its place. <see cref="ClipPlayer.State"/> is already the new one.</summary>
    Replaced,

    /// <summary>The node was deactivated or destroyed, or its clips were reset.</summary>
    NodeGone,
}

/// <summary>One run of a clip. Routines can wait for its end.</summary>
public sealed class ClipRun : IWaitable
{
    Action<ClipEndReason>? then;

    internal ClipRun(Action<ClipEndReason>? then) => this.then = then;

    public bool HasEnded { get; private set; }

    public ClipEndReason End { get; private set; }

    internal void Finish(ClipEndReason end)
    {
        if (HasEnded) return;
        HasEnded = true;
        End = end;
        var call = then;
        then = null;
        call?.Invoke(end);
    }
}

/// <summary>The states of a node: clips that are played by name, one at a time.</summary>
public sealed class ClipPlayer : Component, IMover
{
    const float Tolerance = 1e-5f;

    readonly List<ClipBinding> states = [];
    ClipBinding? current;
    ClipRun? currentRun;
    float time, eventsRaisedUntil, blendedSeconds;
    int roundsLeft;
    bool skipsBlend;

    /// <summary>Raised when the clip passes one of its events, with the name of the event.</summary>
    public event Action<string>? EventRaised;

    /// <summary>The state that begins whenever the node is shown: the first one, unless set. An empty name = none.</summary>
    public string InitialState { get => field ?? (states.Count > 0 ? states[0].Clip.Name : ""); set; }

    /// <summary>Whether a node that is shown again goes on where it was, instead of with its first state.</summary>
    public bool ResumesWhenShown { get; set; }

    /// <summary>0 = stands still. Below 0, a clip runs backwards from where it starts, and ends at its beginning.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds of the cross-fade to a new state; 0 = the new state applies at once.</summary>
    public float BlendSeconds { get; set; }

    /// <summary>The current state, also after its end. Empty before the first one.</summary>
    public string State => current?.Clip.Name ?? "";

    /// <summary>The progress of the current state, 0 to 1. For a loop, the progress of its current round.</summary>
    public float Progress
    {
        get
        {
            if (current == null) return 0;
            return current.Clip.Length <= 0 ? 1 : time / current.Clip.Length;
        }
    }

    /// <summary>Whether the current state goes on until another one begins.</summary>
    public bool IsEndless => currentRun != null && roundsLeft < 0;

    public IEnumerable<Clip> All => states.Select(static known => known.Clip);

    bool IsOver => current != null && roundsLeft == 1 && (Speed < 0 ? time <= Tolerance : time >= current.Clip.Length - Tolerance);

    MoverState IMover.Mover { get; } = new();

    Node? IMover.Scene => roundsLeft < 0 ? Node : null;

    /// <summary>A clip replaces an earlier one of its name.</summary>
    public ClipPlayer Add(params ReadOnlySpan<Clip> clips)
    {
        foreach (var clip in clips)
        {
            var index = IndexOf(clip.Name);
            if (index < 0) states.Add(new(clip));
            else states[index] = new(clip);
        }
        return this;
    }

    public bool Has(string name) => IndexOf(name) >= 0;

    /// <summary>In seconds; 0 when there is no such state.</summary>
    public float Length(string name) => IndexOf(name) is var index and >= 0 ? states[index].Clip.Length : 0;

    /// <summary>
    /// Starts a state from its beginning, or from a fraction of its length, where 1 is its end. The values at that point apply at once, unless
    /// <see cref="BlendSeconds"/> is set. <paramref name="then"/> is called exactly once. Anything that the replaced clip has moved and this one
    /// doesn't jumps to where it would have ended. An empty name stops the current clip and restores everything, as <see cref="Reset"/> does.
    /// </summary>
    public ClipRun Play(string name, Action<ClipEndReason>? then = null, float from = 0) => Play(name, 0, then, from);

    /// <summary>Times: -1 = without end, 0 = as the clip says.</summary>
    internal ClipRun Play(string name, int times, Action<ClipEndReason>? then, float from = 0)
    {
        var started = new ClipRun(then);
        var index = IndexOf(name);
        if (index < 0)
        {
            if (name == "") Reset();
            End(started, ClipEndReason.Missing);
            return started;
        }
        if (IsDestroyed || !IsOn || !Node.ActiveInTree)
        {
            End(started, ClipEndReason.NodeGone);
            return started;
        }
        var (oldRun, oldState) = (currentRun, current);
        current = states[index];
        currentRun = started;
        time = Math.Clamp(from, 0, 1) * current.Clip.Length;
        eventsRaisedUntil = from > 0 ? time : -1;
        if (times == 0) times = current.Clip.IsLoop ? -1 : 1;
        roundsLeft = current.Clip.Length <= 0 ? 1 : times;
        blendedSeconds = 0;
        // Must come before the clip shows its beginning, which may hide the node.
        World.Motion.Clips.Start(this);
        current.Bind(this);
        current.SaveBlendStart(BlendSeconds > 0 && oldState != null && !skipsBlend);
        skipsBlend = false;
        if (oldRun != null && oldState != current) oldState?.FinishTracksNotIn(current);
        Show();
        End(oldRun, ClipEndReason.Replaced);
        return started;
    }

    /// <summary>
    /// Stops the current clip, and restores everything that clips have changed to how it was built. Only the active flag of this node stays as it is.
    /// </summary>
    public override void Reset()
    {
        StopCurrent();
        current = null;
        Speed = 1;
        foreach (var known in states) known.Restore(Node);
    }

    internal void SkipBlend() => skipsBlend = true;

    protected override void Created()
    {
        foreach (var known in states) known.Bind(this, isFirst: true);
    }

    protected override void Enabled()
    {
        if (currentRun != null) return;
        if (ResumesWhenShown && current != null) World.Motion.Clips.Start(this);
        else if (InitialState.Length > 0) Play(InitialState);
    }

    protected override void Disabled() => StopCurrent();

    void StopCurrent()
    {
        World.Motion.Clips.Stop(this);
        var left = currentRun;
        currentRun = null;
        // A clip that hides its own node at its end has finished all the same.
        End(left, IsOver ? ClipEndReason.Finished : ClipEndReason.NodeGone);
    }

    void IMover.Advance(float seconds)
    {
        var (clip, now) = (current!.Clip, currentRun);
        time += seconds * Speed;
        blendedSeconds += seconds;
        while (roundsLeft != 1 && time >= clip.Length)
        {
            if (!RaiseEvents(clip, clip.Length)) return;
            if (roundsLeft > 1) roundsLeft--;
            time -= clip.Length;
            eventsRaisedUntil = -1;
        }
        var isOver = IsOver;
        if (isOver) time = Speed < 0 ? 0 : clip.Length;
        Show();
        // What was just shown may have hidden the node, and a listener to that end may have started another clip.
        var isReplaced = currentRun != null && currentRun != now;
        if (isReplaced || !RaiseEvents(clip, time) || !isOver) return;
        World.Motion.Clips.Stop(this);
        var ended = currentRun;
        currentRun = null;
        End(ended, ClipEndReason.Finished);
    }

    void Show() => current?.Show(time, IsOver || BlendSeconds <= 0 ? 1 : blendedSeconds / BlendSeconds);

    void IMover.Fail(Exception error)
    {
        World.Log.Error($"Clip {State} of {this}", error);
        StopCurrent();
    }

    /// <summary>Raises the events up to a time. Returns false if a listener has started another clip or removed the node.</summary>
    bool RaiseEvents(Clip clip, float until)
    {
        var now = currentRun;
        var events = clip.Events;
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i].Time <= eventsRaisedUntil || events[i].Time > until) continue;
            eventsRaisedUntil = events[i].Time;
            World.Raise(EventRaised, events[i].Name, this, events[i].Name);
            if (currentRun != now || current?.Clip != clip) return false;
        }
        eventsRaisedUntil = until;
        return true;
    }

    void End(ClipRun? ended, ClipEndReason reason)
    {
        try { ended?.Finish(reason); }
        catch (Exception error) { World.Log.Error($"End of a clip of {this}", error); }
    }

    int IndexOf(string name)
    {
        for (var i = 0; i < states.Count; i++)
            if (states[i].Clip.Name == name) return i;
        return -1;
    }

    /// <summary>A clip with the objects that it changes on this node and below.</summary>
    sealed class ClipBinding(Clip clip)
    {
        readonly (Node? Node, object? Target, object? Before)[] targets = new (Node?, object?, object?)[clip.Tracks.Count];
        readonly object?[] blendStartValues = new object?[clip.Tracks.Count];

        public Clip Clip => clip;

        public void Bind(ClipPlayer player, bool isFirst = false)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Node.Exists()) continue;
                var track = clip.Tracks[i];
                var node = track.Path.Length == 0 ? player.Node : player.Node.Find(track.Path);
                var target = node == null ? null : track.Bind(node);
                targets[i] = target == null ? default : (node, target, track.Read(target));
                if (target == null && !isFirst)
                    player.World.Log.WarnOnce($"Clip {clip.Name} finds nothing to move at \"{track.Path}\" below {player.Node.Path}.");
            }
        }

        /// <summary>Saves the current values if the clip is to blend from them.</summary>
        public void SaveBlendStart(bool blends)
        {
            for (var i = 0; i < targets.Length; i++)
                blendStartValues[i] = blends && targets[i].Target is { } target && targets[i].Node.Exists() ? clip.Tracks[i].Read(target) : null;
        }

        public void Show(float time, float blendProgress)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Target is not { } target || !targets[i].Node.Exists()) continue;
                if (blendStartValues[i] is not { } before) clip.Tracks[i].Show(target, time);
                else
                {
                    clip.Tracks[i].Show(target, time, before, MathF.Min(1, blendProgress));
                    if (blendProgress >= 1) blendStartValues[i] = null;
                }
            }
        }

        public void FinishTracksNotIn(ClipBinding next)
        {
            for (var i = 0; i < targets.Length; i++)
                if (targets[i].Target is { } target && targets[i].Node.Exists() && !next.Moves(target, clip.Tracks[i].Kind))
                    clip.Tracks[i].Show(target, clip.Length);
        }

        public void Restore(Node own)
        {
            for (var i = 0; i < targets.Length; i++)
            {
                if (targets[i].Target is not { } target || !targets[i].Node.Exists() || targets[i].Before is not { } before) continue;
                var isOwnActive = target == own && clip.Tracks[i].Kind == AnimationChannel.Active;
                if (!isOwnActive) clip.Tracks[i].Restore(target, before);
            }
        }

        bool Moves(object target, object kind)
        {
            for (var i = 0; i < targets.Length; i++)
                if (ReferenceEquals(targets[i].Target, target) && ReferenceEquals(clip.Tracks[i].Kind, kind)) return true;
            return false;
        }
    }
}

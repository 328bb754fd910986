namespace Coralby.Engine;

/// <summary>How a clip came to its end.</summary>
public enum ClipEnd
{
    Finished,

    /// <summary>There is no clip with this name. The callback ran inside the call.</summary>
    Missing,

    /// <summary>Another clip was played in its place. <see cref="Clips.State"/> is already the new one.</summary>
    Replaced,

    /// <summary>The node was deactivated or destroyed, or its clips were reset.</summary>
    Gone,
}

/// <summary>One run of a clip. Routines can wait for its end.</summary>
public sealed class ClipRun : IEnding
{
    Action<ClipEnd>? then;

    internal ClipRun(Action<ClipEnd>? then) => this.then = then;

    public bool HasEnded { get; private set; }

    public ClipEnd End { get; private set; }

    internal void Finish(ClipEnd end)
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
public sealed class Clips : Component, IMover
{
    const float Slack = 1e-5f;

    readonly List<Binding> states = [];
    Binding? current;
    ClipRun? run;
    float time, eventsUntil, blended;
    int rounds;
    bool skipsBlend;

    /// <summary>Raised when the clip passes one of its events, with the name of the event.</summary>
    public event Action<string>? Raised;

    /// <summary>The state that begins whenever the node is shown: the first one, unless set. An empty name = none.</summary>
    public string InitialState { get => field ?? (states.Count > 0 ? states[0].Clip.Name : ""); set; }

    /// <summary>Whether a node that is shown again goes on where it was, instead of with its first state.</summary>
    public bool KeepState { get; set; }

    /// <summary>0 = stands still. Below 0, a clip runs backwards from where it starts, and ends at its beginning.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds of the cross-fade to a new state; 0 = the new state applies at once.</summary>
    public float Blend { get; set; }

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
    public bool IsEndless => run != null && rounds < 0;

    public IEnumerable<Clip> All => states.Select(static known => known.Clip);

    bool IsOver => current != null && rounds == 1 && (Speed < 0 ? time <= Slack : time >= current.Clip.Length - Slack);

    MoverState IMover.Mover { get; } = new();

    Node? IMover.Scene => rounds < 0 ? Node : null;

    /// <summary>A clip replaces an earlier one of its name.</summary>
    public Clips Add(params ReadOnlySpan<Clip> clips)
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
    /// <see cref="Blend"/> is set. <paramref name="then"/> is called exactly once. Anything that the replaced clip has moved and this one
    /// doesn't jumps to where it would have ended. An empty name stops the current clip and restores everything, as <see cref="Reset"/> does.
    /// </summary>
    public ClipRun Play(string name, Action<ClipEnd>? then = null, float from = 0) => Play(name, 0, then, from);

    /// <summary>Times: -1 = without end, 0 = as the clip says.</summary>
    internal ClipRun Play(string name, int times, Action<ClipEnd>? then, float from = 0)
    {
        var started = new ClipRun(then);
        var index = IndexOf(name);
        if (index < 0)
        {
            if (name == "") Reset();
            End(started, ClipEnd.Missing);
            return started;
        }
        if (IsGone || !IsOn || !Node.ActiveInTree)
        {
            End(started, ClipEnd.Gone);
            return started;
        }
        var (oldRun, oldState) = (run, current);
        current = states[index];
        run = started;
        time = Math.Clamp(from, 0, 1) * current.Clip.Length;
        eventsUntil = from > 0 ? time : -1;
        if (times == 0) times = current.Clip.IsLoop ? -1 : 1;
        rounds = current.Clip.Length <= 0 ? 1 : times;
        blended = 0;
        // Must come before the clip shows its beginning, which may hide the node.
        World.Motion.Clips.Start(this);
        current.Bind(this);
        current.Remember(Blend > 0 && oldState != null && !skipsBlend);
        skipsBlend = false;
        if (oldRun != null && oldState != current) oldState?.FinishBefore(current);
        Show();
        End(oldRun, ClipEnd.Replaced);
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
        if (run != null) return;
        if (KeepState && current != null) World.Motion.Clips.Start(this);
        else if (InitialState.Length > 0) Play(InitialState);
    }

    protected override void Disabled() => StopCurrent();

    void StopCurrent()
    {
        World.Motion.Clips.Stop(this);
        var left = run;
        run = null;
        // A clip that hides its own node at its end has finished all the same.
        End(left, IsOver ? ClipEnd.Finished : ClipEnd.Gone);
    }

    void IMover.Advance(float seconds)
    {
        var (clip, now) = (current!.Clip, run);
        time += seconds * Speed;
        blended += seconds;
        while (rounds != 1 && time >= clip.Length)
        {
            if (!RaiseEvents(clip, clip.Length)) return;
            if (rounds > 1) rounds--;
            time -= clip.Length;
            eventsUntil = -1;
        }
        var isOver = IsOver;
        if (isOver) time = Speed < 0 ? 0 : clip.Length;
        Show();
        // What was just shown may have hidden the node, and a listener to that end may have started another clip.
        var isReplaced = run != null && run != now;
        if (isReplaced || !RaiseEvents(clip, time) || !isOver) return;
        World.Motion.Clips.Stop(this);
        var ended = run;
        run = null;
        End(ended, ClipEnd.Finished);
    }

    void Show() => current?.Show(time, IsOver || Blend <= 0 ? 1 : blended / Blend);

    void IMover.Fail(Exception error)
    {
        World.Log.Error($"Clip {State} of {this}", error);
        StopCurrent();
    }

    /// <summary>Raises the events up to a time. Returns false if a listener has started another clip or removed the node.</summary>
    bool RaiseEvents(Clip clip, float until)
    {
        var now = run;
        var events = clip.Events;
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i].Time <= eventsUntil || events[i].Time > until) continue;
            eventsUntil = events[i].Time;
            World.Raise(Raised, events[i].Name, this, events[i].Name);
            if (run != now || current?.Clip != clip) return false;
        }
        eventsUntil = until;
        return true;
    }

    void End(ClipRun? ended, ClipEnd how)
    {
        try { ended?.Finish(how); }
        catch (Exception error) { World.Log.Error($"End of a clip of {this}", error); }
    }

    int IndexOf(string name)
    {
        for (var i = 0; i < states.Count; i++)
            if (states[i].Clip.Name == name) return i;
        return -1;
    }

    /// <summary>A clip with the objects that it changes on this node and below.</summary>
    sealed class Binding(Clip clip)
    {
        readonly (Node? Node, object? Target, object? Before)[] bound = new (Node?, object?, object?)[clip.Tracks.Count];
        readonly object?[] blendFrom = new object?[clip.Tracks.Count];

        public Clip Clip => clip;

        public void Bind(Clips clips, bool isFirst = false)
        {
            for (var i = 0; i < bound.Length; i++)
            {
                if (bound[i].Node.Exists()) continue;
                var track = clip.Tracks[i];
                var node = track.Path.Length == 0 ? clips.Node : clips.Node.Find(track.Path);
                var target = node == null ? null : track.Bind(node);
                bound[i] = target == null ? default : (node, target, track.Read(target));
                if (target == null && !isFirst)
                    clips.World.Log.WarnOnce($"Clip {clip.Name} finds nothing to move at \"{track.Path}\" below {clips.Node.Path}.");
            }
        }

        /// <summary>Saves the current values if the clip is to blend from them.</summary>
        public void Remember(bool blends)
        {
            for (var i = 0; i < bound.Length; i++)
                blendFrom[i] = blends && bound[i].Target is { } target && bound[i].Node.Exists() ? clip.Tracks[i].Read(target) : null;
        }

        public void Show(float time, float blend)
        {
            for (var i = 0; i < bound.Length; i++)
            {
                if (bound[i].Target is not { } target || !bound[i].Node.Exists()) continue;
                if (blendFrom[i] is not { } before) clip.Tracks[i].Show(target, time);
                else
                {
                    clip.Tracks[i].Show(target, time, before, MathF.Min(1, blend));
                    if (blend >= 1) blendFrom[i] = null;
                }
            }
        }

        public void FinishBefore(Binding next)
        {
            for (var i = 0; i < bound.Length; i++)
                if (bound[i].Target is { } target && bound[i].Node.Exists() && !next.Moves(target, clip.Tracks[i].Kind))
                    clip.Tracks[i].Show(target, clip.Length);
        }

        public void Restore(Node own)
        {
            for (var i = 0; i < bound.Length; i++)
            {
                if (bound[i].Target is not { } target || !bound[i].Node.Exists() || bound[i].Before is not { } before) continue;
                var isOwnActive = target == own && clip.Tracks[i].Kind == Channel.Active;
                if (!isOwnActive) clip.Tracks[i].Restore(target, before);
            }
        }

        bool Moves(object target, object kind)
        {
            for (var i = 0; i < bound.Length; i++)
                if (ReferenceEquals(bound[i].Target, target) && ReferenceEquals(clip.Tracks[i].Kind, kind)) return true;
            return false;
        }
    }
}

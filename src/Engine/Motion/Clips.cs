namespace Coralby.Engine;

/// <summary>How a clip came to its end.</summary>
public enum ClipEnd
{
    Finished,

    /// <summary>There is no clip of this name; the answer came inside the call.</summary>
    Missing,

    /// <summary>Another play took its place. <see cref="Clips.State"/> is already the new one.</summary>
    Replaced,

    /// <summary>The node was deactivated or destroyed.</summary>
    Gone,
}

/// <summary>One play of a clip, to wait for.</summary>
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
    Binding? present;
    ClipRun? run;
    float time, eventsUntil, blended;
    int rounds;
    bool skipsBlend;

    /// <summary>Names that clips tell on their way.</summary>
    public event Action<string>? Raised;

    /// <summary>The state that begins whenever the node is shown: the first one, unless set. An empty name = none.</summary>
    public string First { get => field ?? (states.Count > 0 ? states[0].Clip.Name : ""); set; }

    /// <summary>A node that is shown again goes on where it was, instead of with its first state.</summary>
    public bool KeepState { get; set; }

    /// <summary>0 = stands still; below 0 a clip runs back from where it starts and ends with its first picture.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds in which a new state takes over from the one before; 0 = its first picture holds at once.</summary>
    public float Blend { get; set; }

    /// <summary>The present state, also after its end. Empty before the first one.</summary>
    public string State => present?.Clip.Name ?? "";

    /// <summary>How much of the present state is over, 0 to 1; of a loop, of its present round.</summary>
    public float Progress => present == null ? 0 : present.Clip.Length <= 0 ? 1 : time / present.Clip.Length;

    /// <summary>Whether the present state goes on until another one begins.</summary>
    public bool IsEndless => run != null && rounds < 0;

    public IEnumerable<Clip> All => states.Select(static known => known.Clip);

    bool IsOver => present != null && rounds == 1 && (Speed < 0 ? time <= Slack : time >= present.Clip.Length - Slack);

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
    /// Starts a state from its beginning, or from a part of it: 1 = its last picture. The first picture holds at once.
    /// The end comes exactly once. What the replaced clip moved and this one does not jumps to where it would have ended.
    /// An empty name = none: all stands still, as <see cref="Reset"/> leaves it.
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
        if (IsGone || !On || !Node.ActiveInTree)
        {
            End(started, ClipEnd.Gone);
            return started;
        }
        var (oldRun, oldState) = (run, present);
        present = states[index];
        run = started;
        time = Math.Clamp(from, 0, 1) * present.Clip.Length;
        eventsUntil = from > 0 ? time : -1;
        rounds = present.Clip.Length <= 0 ? 1 : times != 0 ? times : present.Clip.IsLoop ? -1 : 1;
        blended = 0;
        // Before its first picture, which may hide the node.
        World.Motion.Clips.Start(this);
        present.Bind(this);
        present.Remember(Blend > 0 && oldState != null && !skipsBlend);
        skipsBlend = false;
        if (oldRun != null && oldState != present) oldState?.LeaveTo(present);
        Show();
        End(oldRun, ClipEnd.Replaced);
        return started;
    }

    /// <summary>Everything that its clips have moved is as it was built. Only whether its own node is shown stays as it is.</summary>
    public override void Reset()
    {
        Leave();
        present = null;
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
        if (KeepState && present != null) World.Motion.Clips.Start(this);
        else if (First.Length > 0) Play(First);
    }

    protected override void Disabled() => Leave();

    void Leave()
    {
        World.Motion.Clips.Stop(this);
        var left = run;
        run = null;
        // A clip may hide its own node with its last picture.
        End(left, IsOver ? ClipEnd.Finished : ClipEnd.Gone);
    }

    void IMover.Advance(float seconds)
    {
        var (clip, now) = (present!.Clip, run);
        time += seconds * Speed;
        blended += seconds;
        while (rounds != 1 && time >= clip.Length)
        {
            if (!Tell(clip, clip.Length)) return;
            if (rounds > 1) rounds--;
            time -= clip.Length;
            eventsUntil = -1;
        }
        var isOver = IsOver;
        if (isOver) time = Speed < 0 ? 0 : clip.Length;
        Show();
        // The last picture may have hidden the node, and a listener to that end may have begun something new.
        if (run != null && run != now || !Tell(clip, time) || !isOver) return;
        World.Motion.Clips.Stop(this);
        var ended = run;
        run = null;
        End(ended, ClipEnd.Finished);
    }

    void Show() => present?.Show(time, IsOver || Blend <= 0 ? 1 : blended / Blend);

    void IMover.Fail(Exception error)
    {
        World.Log.Error($"Clip {State} of {this}", error);
        Leave();
    }

    /// <summary>False when a listener has started another clip or taken the node away.</summary>
    bool Tell(Clip clip, float until)
    {
        var now = run;
        var events = clip.Events;
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i].Time <= eventsUntil || events[i].Time > until) continue;
            eventsUntil = events[i].Time;
            World.Tell(Raised, events[i].Name, this, events[i].Name);
            if (run != now || present?.Clip != clip) return false;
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

    /// <summary>A clip with what it moves here.</summary>
    sealed class Binding(Clip clip)
    {
        readonly (Node? Node, object? Target, object? Before)[] bound = new (Node?, object?, object?)[clip.Tracks.Count];
        readonly object?[] found = new object?[clip.Tracks.Count];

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

        /// <summary>Keeps what the clip finds, to blend from there.</summary>
        public void Remember(bool blends)
        {
            for (var i = 0; i < bound.Length; i++)
                found[i] = blends && bound[i].Target is { } target && bound[i].Node.Exists() ? clip.Tracks[i].Read(target) : null;
        }

        public void Show(float time, float blend)
        {
            for (var i = 0; i < bound.Length; i++)
            {
                if (bound[i].Target is not { } target || !bound[i].Node.Exists()) continue;
                if (found[i] is not { } before) clip.Tracks[i].Show(target, time);
                else
                {
                    clip.Tracks[i].Show(target, time, before, MathF.Min(1, blend));
                    if (blend >= 1) found[i] = null;
                }
            }
        }

        public void LeaveTo(Binding next)
        {
            for (var i = 0; i < bound.Length; i++)
                if (bound[i].Target is { } target && bound[i].Node.Exists() && !next.Moves(target, clip.Tracks[i].Kind))
                    clip.Tracks[i].Show(target, clip.Length);
        }

        public void Restore(Node own)
        {
            for (var i = 0; i < bound.Length; i++)
                if (bound[i].Target is { } target && bound[i].Node.Exists() && bound[i].Before is { } before
                    && (target != own || clip.Tracks[i].Kind != Channel.Active))
                    clip.Tracks[i].Restore(target, before);
        }

        bool Moves(object target, object kind)
        {
            for (var i = 0; i < bound.Length; i++)
                if (ReferenceEquals(bound[i].Target, target) && ReferenceEquals(clip.Tracks[i].Kind, kind)) return true;
            return false;
        }
    }
}

namespace Coralby.Engine;

/// <summary>
/// An animation over game time that runs by itself. Its start values are read when the delay is over.
/// If its node is destroyed, it ends without a callback.
/// </summary>
public abstract class Tween : IWaitable, IAnimation
{
    // Summed frame times can be slightly shorter than the requested duration.
    private protected const double Tolerance = 1e-5;

    Ease ease = Engine.Ease.OutQuad;
    Action? then;
    float delay;
    int times = 1;
    bool isBackAndForth, hasBegun, isEnding;

    private protected Tween(AnimationSystem motion, Node? owner)
    {
        Animations = motion;
        Owner = owner;
        motion.Tweens.Start(this);
    }

    /// <summary>
    /// The node for which <see cref="AnimationSystem.Stop(Node)"/> and <see cref="AnimationSystem.Finish(Node)"/> also end this tween.
    /// </summary>
    public Node? Owner { get; }

    public bool HasEnded { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Seconds since the beginning, the delay included.</summary>
    public double Time { get; private set; }

    /// <summary>Total duration in seconds, including the delay and all repetitions.</summary>
    public double TotalSeconds => delay + (times == 0 ? double.PositiveInfinity : times * (double)SecondsPerIteration);

    internal AnimationSystem Animations { get; }

    internal TweenGroup? Group { get; private set; }

    internal AnimationState AnimationState { get; } = new();

    AnimationState IAnimation.AnimationState => AnimationState;

    Node? IAnimation.Scene => times == 0 ? Owner : null;

    private protected virtual bool IsOrphan => Owner is { IsDestroyed: true };

    private protected abstract float SecondsPerIteration { get; }

    /// <summary>Sets the easing. Null: OutQuad, which is the default.</summary>
    public Tween Ease(Ease? easing)
    {
        ease = easing ?? Engine.Ease.OutQuad;
        return this;
    }

    public Tween Delay(float seconds)
    {
        delay = MathF.Max(0, seconds);
        return this;
    }

    /// <summary>Sets how often the tween runs; 0 = forever. With <paramref name="backAndForth"/>, each direction counts as one run.</summary>
    public Tween Repeat(int times = 0, bool backAndForth = false)
    {
        this.times = Math.Max(0, times);
        isBackAndForth = backAndForth;
        return this;
    }

    /// <summary>Adds a callback for the end. It isn't called if the tween is stopped.</summary>
    public Tween Then(Action? action)
    {
        then += action;
        return this;
    }

    public Tween Pause()
    {
        IsPaused = true;
        return this;
    }

    public Tween Resume()
    {
        IsPaused = false;
        return this;
    }

    /// <summary>Makes the tween move only when code advances the group.</summary>
    public Tween SetGroup(TweenGroup group)
    {
        Group = group;
        return this;
    }

    /// <summary>Makes the tween move only when code calls <see cref="GoTo"/>.</summary>
    public Tween DisableAutoAdvance()
    {
        AnimationState.IsRunning = false;
        return this;
    }

    /// <summary>Stops the tween where it is, without calling back.</summary>
    public void Stop()
    {
        if (!HasEnded) LogIfWanted("stops");
        HasEnded = true;
        isEnding = AnimationState.IsRunning = false;
    }

    /// <summary>Jumps to the end and calls back immediately. An endless tween jumps to the end of its current iteration.</summary>
    public void Finish()
    {
        if (HasEnded) return;
        if (times == 0) times = 1 + (int)(Math.Max(0, Time - delay) / Math.Max(SecondsPerIteration, Tolerance));
        try { GoTo(TotalSeconds); }
        catch (Exception error) { ((IAnimation)this).Fail(error); }
    }

    /// <summary>Goes back to the beginning and waits there.</summary>
    public void Rewind()
    {
        Restart();
        Pause();
    }

    /// <summary>Runs again from the beginning.</summary>
    public void Restart()
    {
        GoTo(0);
        HasEnded = false;
        Resume();
        Animations.Tweens.Start(this);
    }

    /// <summary>Moves the tween to a time, counted from the beginning, delay included.</summary>
    public void GoTo(double time)
    {
        Time = Math.Max(0, time);
        var inside = Time - delay;
        var wasAtEnd = HasEnded;
        HasEnded = false;
        if (!hasBegun)
        {
            if (inside < 0) return;
            hasBegun = true;
            LogIfWanted("begins");
            Begin();
        }
        inside = Math.Max(0, inside);
        var length = SecondsPerIteration;
        var isAtEnd = length <= 0 || (times > 0 && inside >= times * (double)length - Tolerance);
        var iterationIndex = isAtEnd ? Math.Max(times, 1) - 1 : (int)(inside / length);
        var progress = isAtEnd ? 1 : (float)((inside - iterationIndex * (double)length) / length);
        HasEnded = isAtEnd;
        if (isAtEnd) AnimationState.IsRunning = false;
        isEnding = isAtEnd && !wasAtEnd;
        Show(iterationIndex, IsBackwardIteration(iterationIndex) ? 1 - progress : progress);
        // Show may have called code that stopped, finished or restarted this tween.
        if (!isEnding) return;
        isEnding = false;
        LogIfWanted("ends");
        then?.Invoke();
    }

    void IAnimation.Advance(float seconds)
    {
        if (IsOrphan) Stop();
        else if (!IsPaused && Group == Animations.GroupBeingAdvanced) GoTo(Time + seconds);
    }

    void IAnimation.Fail(Exception error)
    {
        Stop();
        Animations.World.Log.Error($"Tween of {Owner?.Path ?? "no node"}", error);
    }

    void LogIfWanted(string change)
    {
        if (Animations.LogsTweens) Animations.World.Log.Info(FormattableString.Invariant(
            $"Tween of {Owner?.Path ?? "no node"} {change} at {Time:0.00} of {TotalSeconds:0.00} s"));
    }

    private protected bool IsBackwardIteration(int iterationIndex) => isBackAndForth && iterationIndex % 2 == 1;

    private protected float ApplyEase(float progress) => ease.Evaluate(progress);

    /// <summary>Reads the start values.</summary>
    private protected abstract void Begin();

    private protected abstract void Show(int iterationIndex, float progress);
}

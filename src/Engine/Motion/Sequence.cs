namespace Coralby.Engine;

/// <summary>
/// Tweens, pauses and callbacks on one timeline. If a frame goes beyond the end of an item, the rest of its time goes to
/// the next one. A sequence can be rewound, repeated and, after <see cref="Tween.DisableAutoAdvance"/>, moved to any time by code.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Item> items = [];
    float length, parallelStartTime;
    double playheadTime = -1;
    int iterationIndex;

    internal Sequence(AnimationSystem motion, Node? owner) : base(motion, owner) => Ease(Engine.Ease.Linear);

    private protected override float SecondsPerIteration => length;

    /// <summary>Adds a tween that starts when all before it have ended.</summary>
    public Sequence Add(Tween tween) => Insert(tween, length);

    /// <summary>Adds a tween that starts together with the previous one, or at the end of a pause if one was added since.</summary>
    public Sequence AddParallel(Tween tween) => Insert(tween, parallelStartTime);

    public Sequence AddPause(float seconds)
    {
        length += seconds;
        parallelStartTime = length;
        return this;
    }

    /// <summary>Adds a callback that runs each time the sequence passes this point forwards.</summary>
    public Sequence AddCallback(Action action)
    {
        items.Add(new(length, null, action));
        return this;
    }

    Sequence Insert(Tween tween, float start)
    {
        if (double.IsInfinity(tween.TotalSeconds))
            throw new ArgumentException("A tween without end cannot be part of a sequence; repeat the sequence.");
        tween.DisableAutoAdvance();
        items.Add(new(start, tween, null));
        parallelStartTime = start;
        length = MathF.Max(length, start + (float)tween.TotalSeconds);
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(int iterationIndex, float progress)
    {
        for (; this.iterationIndex < iterationIndex; this.iterationIndex++)
        {
            // Plays the rest of each iteration that this frame has passed. In back-and-forth mode, the next one begins where this one ends.
            var isBack = IsBackwardIteration(this.iterationIndex);
            Seek(isBack ? 0 : length);
            if (!isBack && !IsBackwardIteration(this.iterationIndex + 1)) Rewind(-1);
        }
        this.iterationIndex = iterationIndex;
        Seek(ApplyEase(progress) * (double)length);
    }

    void Seek(double to)
    {
        if (to == playheadTime) return;
        if (to < playheadTime) Rewind(to);
        else Forward(to);
        playheadTime = to;
    }

    void Forward(double to)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.HasEnded || item.Start > to + Tolerance) continue;
            if (item.Tween is not { } tween)
            {
                item.HasEnded = true;
                item.Callback!();
                continue;
            }
            tween.GoTo(to - item.Start);
            item.HasEnded = tween.HasEnded;
        }
    }

    void Rewind(double to)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (item.Start > playheadTime) continue;
            if (item.Tween is { } tween && item.Start + tween.TotalSeconds > to) tween.GoTo(Math.Max(0, to - item.Start));
            item.HasEnded &= item.Start + (item.Tween?.TotalSeconds ?? 0) < to;
        }
        playheadTime = to;
    }

    sealed record Item(float Start, Tween? Tween, Action? Callback)
    {
        public bool HasEnded { get; set; }
    }
}

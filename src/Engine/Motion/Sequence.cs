namespace Coralby.Engine;

/// <summary>
/// Tweens, pauses and callbacks on one timeline. If a frame goes beyond the end of an item, the rest of its time goes to
/// the next one. A sequence can be rewound, repeated and, after <see cref="Tween.SetManual"/>, moved to any time by code.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Item> items = [];
    float length, lastStartTime;
    double now = -1;
    int round;

    internal Sequence(Motion motion, Node? owner) : base(motion, owner) => Ease(Engine.Ease.Linear);

    private protected override float RoundLength => length;

    /// <summary>Starts when all before it has ended.</summary>
    public Sequence Add(Tween tween) => Insert(tween, length);

    /// <summary>Starts together with the tween before it, or at the end of a pause if one was added since.</summary>
    public Sequence AddParallel(Tween tween) => Insert(tween, lastStartTime);

    public Sequence AddPause(float seconds)
    {
        length += seconds;
        lastStartTime = length;
        return this;
    }

    /// <summary>Called each time the sequence passes this point forwards.</summary>
    public Sequence AddCallback(Action action)
    {
        items.Add(new(length, null, action));
        return this;
    }

    Sequence Insert(Tween tween, float start)
    {
        if (double.IsInfinity(tween.Length)) throw new ArgumentException("A tween without end cannot be part of a sequence; repeat the sequence.");
        tween.SetManual();
        items.Add(new(start, tween, null));
        lastStartTime = start;
        length = MathF.Max(length, start + (float)tween.Length);
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(int round, float part)
    {
        for (; this.round < round; this.round++)
        {
            // Plays the rest of a round that this frame has gone beyond. Back and forth, the next round begins where this one ends.
            var isBack = IsBackwardRound(this.round);
            Seek(isBack ? 0 : length);
            if (!isBack && !IsBackwardRound(this.round + 1)) Backward(-1);
        }
        this.round = round;
        Seek(ApplyEase(part) * (double)length);
    }

    void Seek(double to)
    {
        if (to == now) return;
        if (to < now) Backward(to);
        else Forward(to);
        now = to;
    }

    void Forward(double to)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.IsDone || item.Start > to + Tolerance) continue;
            if (item.Tween is not { } tween)
            {
                item.IsDone = true;
                item.Call!();
                continue;
            }
            tween.GoTo(to - item.Start);
            item.IsDone = tween.HasEnded;
        }
    }

    void Backward(double to)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (item.Start > now) continue;
            if (item.Tween is { } tween && item.Start + tween.Length > to) tween.GoTo(Math.Max(0, to - item.Start));
            item.IsDone &= item.Start + (item.Tween?.Length ?? 0) < to;
        }
        now = to;
    }

    sealed record Item(float Start, Tween? Tween, Action? Call)
    {
        public bool IsDone { get; set; }
    }
}

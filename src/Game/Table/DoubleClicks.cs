using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>
/// Some players double-click each card, and mean only that one. Others tap as quickly, and mean each card. Only the former also click where
/// their first click has left nothing to play. From then on their second clicks don't count, until their taps stay single again or come in
/// threes. The stock gives a card for each click.
/// </summary>
public sealed class DoubleClicks : Singleton<DoubleClicks>
{
    /// <summary>Seconds. Nobody means both of two clicks within this time: hands in a hurry tap four times a second.</summary>
    public const double Surely = 0.18;

    /// <summary>How sure the habit is with cards that go to a column, and with those that go home. Many double-click only the latter.</summary>
    readonly int[] habits = new int[2];

    /// <summary>What has moved by itself, by the piles that it left and reached.</summary>
    readonly Dictionary<SolitairePos, (SolitaireStep Step, double Time)> taken = [];

    SolitaireStep? last;
    double lastTime;
    int clicks;

    /// <summary>A card has moved by itself. Who clicks at this moment means that card, and not the one below it.</summary>
    public void Took(SolitaireStep step) => taken[step.start] = taken[step.end] = (step, World.Current.RealTime);

    /// <summary>Whether a click on a pile means nothing, being the second half of a double click or too late for its card.</summary>
    /// <param name="cards">From the clicked card to the top.</param>
    /// <param name="step">What the click would play.</param>
    public bool MeansNothing(SolitairePos pos, int cards, SolitaireStep step)
    {
        if (pos == SolitairePos.Close)
        {
            last = null;
            return false;
        }
        var now = World.Current.RealTime;
        // Who clicks further down never meant the card that has gone.
        if (cards == 1 && taken.TryGetValue(pos, out var gone) && now - gone.Time <= Input.Look)
        {
            (last, lastTime, clicks) = (gone.Step, now, 1);
            return true;
        }
        // The card that is leaving the pile may still lie under the pointer.
        var isAgain = last != null && (pos == last.start || pos == last.end) && now - lastTime <= Input.DoubleClick;
        clicks = isAgain ? clicks + 1 : 1;
        ref var habit = ref habits[SolitaireHelper.IsInFinal((isAgain ? last! : step).end) ? 1 : 0];
        if (clicks == 2 && (habit > 0 || !step.IsValid()))
        {
            // It has to outlast double clicks of which the second half meets no card at all: they look like single taps.
            habit = Math.Min(habit + (step.IsValid() ? 2 : 3), 9);
            return true;
        }
        if (isAgain && now - lastTime <= Surely) return true;
        // Nobody double-clicks with three.
        if (isAgain) habit = 0;
        else if (step.IsValid()) habit = Math.Max(habit - 1, 0);
        (last, lastTime) = (step.IsValid() ? step : null, now);
        return false;
    }
}

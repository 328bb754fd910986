using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>
/// Tells double clicks from fast taps. Some players double-click a card to play only that one; others tap as fast and mean every tap. Only those who
/// double-click also click where their first click has left nothing to play. After that, second clicks are ignored until the player's clicks stay
/// single again or come in threes. Clicks on the stock always count.
/// </summary>
public sealed class DoubleClickFilter : Singleton<DoubleClickFilter>
{
    /// <summary>Seconds. A second click on the same card within this time is ignored, whatever the habit: even hurried players tap only every 0.25 s.</summary>
    public const double MinClickInterval = 0.18;

    /// <summary>The double-click habit, 0 to 9: with cards for columns, and with those for foundations, which many players double-click.</summary>
    readonly int[] doubleClickHabitStrengths = new int[2];

    /// <summary>The latest card that the game has moved by itself, by the piles that it left and reached.</summary>
    readonly Dictionary<SolitairePos, (SolitaireStep Step, double Time)> lastAutomaticMoves = [];

    SolitaireStep? lastStep;
    double lastClickTime;
    int clickCount;

    /// <summary>Called when the game has moved a card. A click on its pile at this moment is meant for it, not for the card below.</summary>
    public void OnCardMovedByGame(SolitaireStep step) =>
        lastAutomaticMoves[step.start] = lastAutomaticMoves[step.end] = (step, World.Current.RealTime);

    /// <summary>True if a click must be ignored: it belongs to a double click, or comes too late for a card that has just moved by itself.</summary>
    /// <param name="cards">How many cards there are from the clicked one to the top of the pile.</param>
    /// <param name="step">The move that the click would make.</param>
    public bool ShouldIgnoreClick(SolitairePos pos, int cards, SolitaireStep step)
    {
        if (pos == SolitairePos.Close)
        {
            lastStep = null;
            return false;
        }
        var now = World.Current.RealTime;
        // The game has just moved a card from this pile or onto it. Only a click on the pile's top card can have been meant for that card.
        if (cards == 1 && lastAutomaticMoves.TryGetValue(pos, out var gone) && now - gone.Time <= Input.PlayerReactionSeconds)
        {
            lastStep = gone.Step;
            lastClickTime = now;
            clickCount = 1;
            return true;
        }
        // The second click may hit either pile: the card that is moving may still lie under the pointer.
        var hitsLastMove = lastStep != null && (pos == lastStep.start || pos == lastStep.end);
        var isAgain = hitsLastMove && now - lastClickTime <= Input.DoubleClickSeconds;
        clickCount = isAgain ? clickCount + 1 : 1;
        var move = isAgain ? lastStep! : step;
        ref var habit = ref doubleClickHabitStrengths[SolitaireHelper.IsInFinal(move.end) ? 1 : 0];
        if (clickCount == 2 && (habit > 0 || !step.IsValid()))
        {
            // Counts more than 1, since double clicks whose second half hits no card look like single taps, which lower the habit.
            habit = Math.Min(habit + (step.IsValid() ? 2 : 3), 9);
            return true;
        }
        if (isAgain && now - lastClickTime <= MinClickInterval) return true;
        // Three clicks in a row are fast taps, not a double click.
        if (isAgain) habit = 0;
        else if (step.IsValid()) habit = Math.Max(habit - 1, 0);
        (lastStep, lastClickTime) = (step.IsValid() ? step : null, now);
        return false;
    }
}

using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>
/// Distinguishes double clicks from fast taps. Some players double-click to play a single card; others tap just as fast and mean every tap. A second
/// click where nothing is left to play reveals a double-clicker. From then on, second clicks are ignored, until the player's clicks stay single for
/// a while or come in threes. Clicks on the stock always count.
/// </summary>
public sealed class DoubleClickFilter : Singleton<DoubleClickFilter>
{
    /// <summary>Strengths of the double-click habit, 0 to 9, for cards that go to a column and for those that go to a foundation.</summary>
    readonly int[] doubleClickHabitStrengths = new int[2];

    /// <summary>The latest automatic moves, by the piles where they started and ended.</summary>
    readonly Dictionary<SolitairePos, (SolitaireStep Step, double Time)> lastAutomaticMoves = [];

    SolitaireStep? lastStep;
    double lastClickTime;
    int clickCount;

    /// <summary>Called when the game has moved a card. A click on its pile at this moment is meant for it, not for the card below.</summary>
    public void OnCardMovedByGame(SolitaireStep step) =>
        lastAutomaticMoves[step.start] = lastAutomaticMoves[step.end] = (step, World.Current.RealTime);

    /// <summary>
    /// Returns whether to ignore a click because it belongs to a double click, or because it was meant for a card that has just moved by itself.
    /// </summary>
    /// <param name="cards">Number of cards from the clicked one to the top of the pile.</param>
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
        // The second click may hit the pile that the card has left, or the one to which it moves.
        var hitsLastMove = lastStep != null && (pos == lastStep.start || pos == lastStep.end);
        var isAgain = hitsLastMove && now - lastClickTime <= Input.DoubleClickSeconds;
        clickCount = isAgain ? clickCount + 1 : 1;
        var move = isAgain ? lastStep! : step;
        ref var habit = ref doubleClickHabitStrengths[SolitaireHelper.IsInFinal(move.end) ? 1 : 0];
        if (clickCount == 2 && (habit > 0 || !step.IsValid()))
        {
            // Adds more than 1: if the second click of a double click hits no card, it looks like a single tap, which lowers the habit.
            habit = Math.Min(habit + (step.IsValid() ? 2 : 3), 9);
            return true;
        }
        if (isAgain && now - lastClickTime <= Input.MinClickInterval) return true;
        // Three clicks in a row are fast taps, not a double click.
        if (isAgain) habit = 0;
        else if (step.IsValid()) habit = Math.Max(habit - 1, 0);
        (lastStep, lastClickTime) = (step.IsValid() ? step : null, now);
        return false;
    }
}

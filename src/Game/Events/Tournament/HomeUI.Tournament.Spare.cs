using Coralby.Engine;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Unused by the game itself.
partial class HomeUI
{
    Routine? waitingForCup;

    /// <summary>Between two rounds: schedules the invitation for the earliest time at which the next round may start.</summary>
    public void RegisterCheckStarRankAction()
    {
        if (Cup.GetStarRankState() != StarRankState.eEndNormal) return;
        waitingForCup?.Stop();
        waitingForCup = After(Cup.GetNextOpenCheckEarliestSeconds(), CheckStarRankStart);
    }

    public static void CheckStarRankStart() => GameViewController.Instance.CheckShowRankListStartUI();
}

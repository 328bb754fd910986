using Coralby.Engine;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    Routine? tournamentCheckRoutine;

    /// <summary>Between two rounds: schedules the invitation for the earliest time at which the next round may start.</summary>
    public void RegisterCheckStarRankAction()
    {
        if (Tournament.GetStarRankState() != StarRankState.eEndNormal) return;
        tournamentCheckRoutine?.Stop();
        tournamentCheckRoutine = RunAfter(Tournament.GetNextOpenCheckEarliestSeconds(), CheckStarRankStart);
    }

    public static void CheckStarRankStart() => GameViewController.Instance.CheckShowRankListStartUI();
}

using Coralby.Engine;
using Coralby.Game.Events;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class HomeUI
{
    Routine? waitingForCup;

    /// <summary>Between two rounds of the cup: calls to the next one as soon as it can have begun.</summary>
    public void RegisterCheckStarRankAction()
    {
        if (Cup.GetStarRankState() != StarRankState.eEndNormal) return;
        waitingForCup?.Stop();
        waitingForCup = After(Cup.GetNextOpenCheckEarliestSeconds(), CheckStarRankStart);
    }

    public static void CheckStarRankStart() => GameViewController.Instance.CheckShowRankListStartUI();
}

using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// The queue of the home screen: whenever nothing lies above it, the first of these steps that has something to show shows it. The queue goes on when
// that has ended, until no step has anything left. A feature adds a line to the list below and a method in its own file, which returns whether it has
// started something. If that opens no window, it has to call home.ContinueWithOneByOne() at its end.
partial class GameViewController
{
    const float RewardFlightWaitTime = 1.5f;

    delegate bool HomeStep(HomeUI home);

    Routine? delayedAnnouncement;

    HomeStep[] HomeSteps =>
    [
        static home => home.TryFlyCoinInOneByOne(),
        static home => home.TryFlyDiamondInOneByOne(),
        static home => home.TryFlyExpInOneByOne(),
        _ => TryShowLevelUp(),
        TryShowHomeGuide,
        static home => home.TryProcessCollectMission(),
        static _ => CheckGuideLater(),
        static home => home.TryProcessMiniGameSaveFish(),
        static home => home.TryProcessMiniGamePuzzle(),
        static home => home.TryProcessMiniGameOceanPass(),
        static home => home.TryProcessMiniGameDice(),
        static home => home.TryProcessMiniGameBingo(),
        static home => home.TryProcessMiniGamePig(),
        _ => CheckShowRankListEndUI(),
        _ => CheckShowRankListStartUI(),
        TryPlayRankUpAnim,
        _ => TryActivelyShowRankList(),
        _ => TryProcessDiamondFishInHome(),
        _ => TryShowRateUs(),
        _ => TryShowDailyReward(),
        _ => TryShowActiveDialog(),
        _ => TryShowBigEatSmallEnableUI(),
    ];

    /// <summary>Runs the first step that has something to show. Returns false if there is none, or if another window lies above the home screen.</summary>
    public bool HomeUIOneByOne()
    {
        if (Home is not { } home)
        {
            Debugger.LogDError("error in HomeUIOneByOne");
            return false;
        }
        if (!home.CanContinueWithOneByOne) return false;
        var started = Array.Find(HomeSteps, step => TryStart(step, home));
        if (started != null && started != TryShowHomeGuide) CancelLesson();
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (started == null) home.AfterAllOneByOne();
        return started != null;
    }

    bool TryShowHomeGuide(HomeUI home) => TryShowGuideUI(GameViewConfigEnum.HomeUI);

    /// <summary>A step that fails must not keep the others from being shown.</summary>
    bool TryStart(HomeStep step, HomeUI home)
    {
        try { return step(home); }
        catch (Exception error)
        {
            World.Log.Error("A step of the home screen has failed", error);
            return false;
        }
    }

    /// <summary>Runs an action at once or, if rewards are flying to their counters, after some seconds.</summary>
    void RunAfterRewardFlights(Action action, float seconds = RewardFlightWaitTime)
    {
        // A fish that has just fallen into the water continues the queue, which then comes here again.
        if (delayedAnnouncement is { HasEnded: false }) return;
        if (FlyItemMgr.Instance.FlyState == FlyState.None)
        {
            action();
            return;
        }
        var hold = World.Input.Lock(this);
        delayedAnnouncement = RunAfter(seconds, () =>
        {
            hold.Dispose();
            if (Home is { CanContinueWithOneByOne: true }) action();
        });
    }
}

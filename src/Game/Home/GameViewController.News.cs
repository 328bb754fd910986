using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// News on the home screen, one piece at a time, in the order of the list below. It only tells: what it speaks of has begun or been paid before, and
// news that was not told waits for the next visit. A feature tells its own with a line there and an operation in a file of its own:
//     void TellPuzzle(HomeUI home, ref bool isTold) => isTold = Tell(GameNews.Puzzle, Puzzle.CheckInActivity(activeRequired: true), ShowIt);
// True: something was shown. The news goes on when a window that was opened closes, or else with home.ContinueWithOneByOne().
partial class GameViewController
{
    const float UntilFlightsAreOver = 1.5f;

    delegate void News(GameViewController presenter, HomeUI home, ref bool isTold);

    static readonly News lesson = static (presenter, home, ref isTold) => presenter.TellLesson(home, ref isTold);

    /// <summary>News that can wait is put off to the next visit once the player has been held up enough.</summary>
    static readonly (bool CanWait, News Tell)[] news =
    [
        (false, static (_, home, ref isTold) => isTold = home.TryFlyCoinInOneByOne()),
        (false, static (_, home, ref isTold) => isTold = home.TryFlyDiamondInOneByOne()),
        (false, static (_, home, ref isTold) => isTold = home.TryFlyExpInOneByOne()),
        // Only today's gift is gone tomorrow.
        (false, static (presenter, home, ref isTold) => presenter.TellDailyReward(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellLevelUp(home, ref isTold)),
        (false, static (presenter, home, ref isTold) => presenter.TellWeek(home, ref isTold)),
        // Games and what waits in them: nobody owns that yet. What nobody has heard of is announced before it pays.
        (true, static (presenter, home, ref isTold) => presenter.TellFirstCollectMission(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellSaveFish(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellFishToFree(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellPuzzle(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellPuzzleBox(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellOceanPass(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellDice(home, ref isTold)),
        // Prizes are paid already.
        (true, static (presenter, home, ref isTold) => presenter.TellEndOfTournament(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellPrizes(home, ref isTold)),
        // What is new.
        (true, lesson),
        (false, static (presenter, home, ref isTold) => presenter.TellNewFish(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellStartOfTournament(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellDiamondFish(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellFishClash(home, ref isTold)),
        // All else.
        (true, static (presenter, home, ref isTold) => presenter.TellCaughtFish(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellPassTier(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellBingo(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellPig(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellRankUp(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellRankList(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellRating(home, ref isTold)),
        (true, static (presenter, home, ref isTold) => presenter.TellTreasure(home, ref isTold)),
        // Each day has one, and its bar tells of it, too.
        (true, static (presenter, home, ref isTold) => presenter.TellCollectMission(home, ref isTold)),
    ];

    /// <summary>What was told last promises a way: this lesson follows at once.</summary>
    GuideEventType promisedLesson;

    /// <summary>Shows the next piece of news. False if there is none, or if another window lies above the home screen.</summary>
    public bool HomeUIOneByOne()
    {
        if (Home is not { } home)
        {
            Debugger.LogDError("News was going to be told, but the home screen isn't open.");
            return false;
        }
        if (!home.CanContinueWithOneByOne) return false;
        var isTold = false;
        var ways = promisedLesson == GuideEventType.None ? news : [(false, lesson), .. news];
        foreach (var (canWait, tell) in ways)
        {
            if (canWait && !home.HasRoomFor(1)) continue;
            // One that fails must not keep the others from being told.
            try { tell(this, home, ref isTold); }
            catch (Exception error) { World.Log.Error("A piece of news could not be told", error); }
            if (!isTold) continue;
            if (tell == lesson) home.HoldsUp();
            else DropLesson();
            break;
        }
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (!isTold) home.AfterAllOneByOne();
        return isTold;
    }

    /// <summary>Tells a piece of news once, unless what it speaks of is over.</summary>
    bool Tell(GameNews news, bool isTrue, Action show)
    {
        if (!GetGameCtrl().News.Take(news) || !isTrue) return false;
        show();
        return true;
    }

    /// <summary>Runs an action once no rewards are flying to their counters any more.</summary>
    void AfterFlights(Action tell, float seconds = UntilFlightsAreOver)
    {
        if (FlyItemMgr.Instance.FlyState == FlyState.None)
        {
            tell();
            return;
        }
        var hold = World.Input.Lock(this, canBeCut: true);
        After(seconds, () =>
        {
            hold.Dispose();
            if (Home is { CanContinueWithOneByOne: true }) tell();
        });
    }
}

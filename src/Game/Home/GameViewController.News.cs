using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// News on the home screen, one piece at a time. It only tells: what it speaks of has begun or been paid before, and news that was not told waits for
// the next visit. A feature tells its own with a line in the list below and an operation in a file of its own:
//     void TellPuzzle(HomeUI home, ref bool isTold) => isTold = Tell(GameNews.Puzzle, Puzzle.CheckInActivity(activeRequired: true), ShowIt);
// True: something was shown. The news goes on when a window that was opened closes, or else with home.ContinueWithOneByOne().
partial class GameViewController
{
    const float UntilFlightsAreOver = 1.5f;

    delegate void News(GameViewController presenter, HomeUI home, ref bool isTold);

    static readonly News lesson = static (presenter, home, ref isTold) => presenter.TellLesson(home, ref isTold);

    /// <summary>Players who come once a day may skip one. What is over by then is told before what can wait forever.</summary>
    static readonly TimeSpan untilNextVisit = TimeSpan.FromHours(60);

    static readonly Func<GameViewController, DateTime> now = static _ => DateTime.MinValue, soon = static _ => World.Current.Clock.Local + untilNextVisit,
        whenever = static _ => DateTime.MaxValue;

    /// <summary>
    /// News in its usual order. News that can wait is put off to the next visit once the player has been held up enough, and the last that a visit has
    /// room for is what ends first: an event that nobody has heard of yet has to be told by its end, while its reminders have time.
    /// </summary>
    static readonly (bool CanWait, Func<GameViewController, DateTime> By, News Tell)[] news =
    [
        (false, now, static (_, home, ref isTold) => isTold = home.TryFlyCoinInOneByOne()),
        (false, now, static (_, home, ref isTold) => isTold = home.TryFlyDiamondInOneByOne()),
        (false, now, static (_, home, ref isTold) => isTold = home.TryFlyExpInOneByOne()),
        // Only today's gift is gone tomorrow.
        (false, now, static (presenter, home, ref isTold) => presenter.TellDailyReward(home, ref isTold)),
        (true, soon, static (presenter, home, ref isTold) => presenter.TellLevelUp(home, ref isTold)),
        (false, soon, static (presenter, home, ref isTold) => presenter.TellWeek(home, ref isTold)),
        // Games and what waits in them: nobody owns that yet. What nobody has heard of is announced before it pays.
        (true, static presenter => presenter.By(GameNews.Hunt, presenter.GetGameCtrl().collectMissionCtrl.GetEndLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellFirstCollectMission(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.SaveFish, presenter.Nets.GetActivityFinishLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellSaveFish(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellFishToFree(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.Puzzle, presenter.Puzzle.GetActivityFinishLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellPuzzle(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellPuzzleBox(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.OceanPass, presenter.Pass.GetActivityFinishLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellOceanPass(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.Dice, presenter.GetGameCtrl().MiniGameDiceCtrl.GetActivityFinishLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellDice(home, ref isTold)),
        // Prizes are paid already.
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellEndOfTournament(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellPrizes(home, ref isTold)),
        // What is new.
        (true, whenever, lesson),
        (false, whenever, static (presenter, home, ref isTold) => presenter.TellNewFish(home, ref isTold)),
        (true, static presenter => presenter.By(presenter.Cup.IsUnheardOf, presenter.Cup.GetEndTimePoint()),
            static (presenter, home, ref isTold) => presenter.TellStartOfTournament(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.RareFish, soon(presenter)),
            static (presenter, home, ref isTold) => presenter.TellDiamondFish(home, ref isTold)),
        (true, static presenter => presenter.Clash.EndTime, static (presenter, home, ref isTold) => presenter.TellFishClash(home, ref isTold)),
        // All else: first what comes once in a while, then what comes each day.
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellRankList(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellPig(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellCaughtFish(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellPassTier(home, ref isTold)),
        (true, static presenter => presenter.TellBingoBy, static (presenter, home, ref isTold) => presenter.TellBingo(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellRankUp(home, ref isTold)),
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellRating(home, ref isTold)),
        (true, static presenter => presenter.By(GameNews.Treasure, presenter.Treasure.GetActivityFinishLocalTime()),
            static (presenter, home, ref isTold) => presenter.TellTreasure(home, ref isTold)),
        // Each day has one, and its bar tells of it, too.
        (true, whenever, static (presenter, home, ref isTold) => presenter.TellCollectMission(home, ref isTold)),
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
        IEnumerable<(bool, Func<GameViewController, DateTime>, News)> ways = home.HasRoomFor(2) ? news : news.OrderBy(one => one.By(this));
        if (promisedLesson != GuideEventType.None) ways = ways.Prepend((false, now, lesson));
        foreach (var (canWait, _, tell) in ways)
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

    /// <summary>By when an event has to be told: before it is over, unless it was told already.</summary>
    DateTime By(GameNews news, DateTime end) => By(GetGameCtrl().News.IsUntold(news), end);

    DateTime By(bool isUntold, DateTime end) => isUntold && end > World.Clock.Local ? end : DateTime.MaxValue;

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

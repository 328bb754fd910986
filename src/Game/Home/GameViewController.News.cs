using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// News on the home screen, one piece at a time, and what comes before a deal. It only tells: what it speaks of has begun or been paid before, and news
// that was not told waits for the next visit. A feature tells its own with a line in the list below and an operation in a file of its own:
//     bool TellPuzzle(HomeUI home) => Tell(GameNews.Puzzle, Puzzle.CheckInActivity(activeRequired: true), ShowIt);
// True: something was shown. The news goes on when a window that was opened closes, or else with home.ContinueWithOneByOne().
partial class GameViewController
{
    const float UntilFlightsAreOver = 1.5f;

    delegate bool News(HomeUI home);

    /// <summary>Players who come once a day may skip one. What is over by then is told before what can wait forever.</summary>
    static readonly TimeSpan untilNextVisit = TimeSpan.FromHours(60);

    /// <summary>
    /// News in its usual order. What can't wait always comes. Of all else a visit has room for two windows, or for one after that, and the last is what has
    /// the earliest date: an event that nobody has heard of yet has to be told by its end, while its reminders have time.
    /// </summary>
    (bool CanWait, DateTime By, News Tell)[] GetNews()
    {
        var (root, now, whenever) = (GetGameCtrl(), DateTime.MinValue, DateTime.MaxValue);
        return
        [
            (false, now, static home => home.TryFlyCoinInOneByOne()),
            (false, now, static home => home.TryFlyDiamondInOneByOne()),
            (false, now, static home => home.TryFlyExpInOneByOne()),
            (false, now, TellFirst),
            (false, now, TellWeek),
            // Games and what waits in them: nobody owns that yet. What nobody has heard of is announced before it pays.
            (true, By(GameNews.Hunt, root.collectMissionCtrl.GetEndLocalTime()), TellFirstCollectMission),
            (true, By(GameNews.SaveFish, Nets.GetActivityFinishLocalTime()), TellSaveFish),
            (true, whenever, TellFishToFree),
            (true, By(GameNews.Puzzle, Puzzle.GetActivityFinishLocalTime()), TellPuzzle),
            (true, whenever, TellPuzzleBox),
            (true, By(GameNews.OceanPass, Pass.GetActivityFinishLocalTime()), TellOceanPass),
            (true, By(GameNews.Dice, root.MiniGameDiceCtrl.GetActivityFinishLocalTime()), TellDice),
            // Prizes are paid already.
            (true, Soon(GameNews.EndOfTournament, Cup.HasResult), TellEndOfTournament),
            (true, Soon(GameNews.Prizes, root.News.HasPrizes), TellPrizes),
            // What is new.
            (true, TellLessonBy, TellLesson),
            (false, whenever, TellNewFish),
            (true, By(Cup.IsUnheardOf, Cup.GetEndTimePoint()), TellStartOfTournament),
            // Told once in a player's life, so it doesn't wait behind what comes every few days.
            (true, By(GameNews.RareFish, World.Clock.Local.AddDays(1)), TellDiamondFish),
            (true, Clash.EndTime, TellFishClash),
            // All else: first what comes once in a while, then what comes each day.
            (true, whenever, TellRankList),
            (true, whenever, TellPig),
            (true, whenever, TellCaughtFish),
            (true, whenever, TellPassTier),
            (true, Soon(GameNews.EndOfBingo, Bingo.NeedShowEndUI()), TellEndOfBingo),
            (true, By(IsBingoUnheardOf || root.News.Has(GameNews.ManyBalls), Bingo.GetActivityFinishLocalTime()), TellBingo),
            (false, whenever, TellRankUp),
            (true, whenever, TellRating),
            (true, By(GameNews.Treasure, Treasure.GetActivityFinishLocalTime()), TellTreasure),
            // Each day has one, and its bar tells of it, too.
            (true, whenever, TellCollectMission),
        ];
    }

    /// <summary>What was told last promises a way: this lesson follows at once.</summary>
    GuideEventType promisedLesson;

    /// <summary>What the player wanted to play when a lesson came.</summary>
    Action? dealAfterLesson;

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
        IEnumerable<(bool, DateTime, News)> news = home.HasRoomFor(2) ? GetNews() : GetNews().OrderBy(static one => one.By);
        if (promisedLesson != GuideEventType.None) news = news.Prepend((false, default, TellLesson));
        foreach (var (canWait, _, tell) in news)
        {
            if (canWait && !home.HasRoomFor(1)) continue;
            home.CanNewsWait = canWait;
            // One that fails must not keep the others from being told.
            try { isTold = tell(home); }
            catch (Exception error) { World.Log.Error("A piece of news could not be told", error); }
            if (!isTold) continue;
            if (tell == TellLesson) home.HoldsUp();
            else DropLesson();
            break;
        }
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (!isTold) home.AfterAllOneByOne();
        return isTold;
    }

    /// <summary>
    /// Every deal begins here, so that no way from the home screen to the cards can pass over today's gift or a new level: players who always take that way
    /// would never have any.
    /// </summary>
    void BeginDeal(Action deal)
    {
        dealAfterLesson = null;
        if (Home is { IsTop: true } home) home.EnterLevel(deal);
        else if (Home is { } below && (GetGameCtrl().dailyRewardCtrl.CanShowDailyReward || GetGameCtrl().PlayerInfoCtrl.CheckCanLevelUp()))
        {
            below.EnterLevelOnReveal(deal);
            ShowHomeUI();
        }
        else deal();
    }

    bool TellBeforeDeal(Action deal)
    {
        // The player owns what has not flown to its counter yet, too.
        GetGameCtrl().PlayerInfoCtrl.CleanExpCache();
        FinishFlights();
        if (Home is not { } home) return false;
        if (TellFirst(home)) return true;
        if (!home.HasRoomFor(1) || Guide.GetEventTypeInHome(static lesson => lesson == GuideEventType.EnterFishShop) == GuideEventType.None) return false;
        // Another one that was to follow an announcement would come instead, and not lead to the cards.
        promisedLesson = GuideEventType.None;
        if (!TellLesson(home)) return false;
        dealAfterLesson = deal;
        return true;
    }

    /// <summary>Today's gift is gone tomorrow, and a new level pays only when it is told.</summary>
    bool TellFirst(HomeUI home) => TellDailyReward(home) || TellLevelUp(home);

    /// <summary>By when an event has to be told: before it is over, unless it was told already.</summary>
    DateTime By(GameNews news, DateTime end) => By(GetGameCtrl().News.Has(news), end);

    DateTime By(bool isUntold, DateTime end) => isUntold && end > World.Clock.Local ? end : DateTime.MaxValue;

    /// <summary>By when to tell what has no end: after the events that are over by then, and the longest waiting first.</summary>
    DateTime Soon(GameNews news, bool isTrue)
    {
        var (now, waitingSince) = (World.Clock.Local, GetGameCtrl().News.WaitingSince);
        if (!isTrue)
        {
            waitingSince.Remove((int)news);
            return DateTime.MaxValue;
        }
        // A clock that was ahead then doesn't make it wait longer now.
        if (!waitingSince.TryGetValue((int)news, out var since) || since > now) waitingSince[(int)news] = since = now;
        // A second earlier for each day of waiting: enough to go before each other, not before events.
        return (now + untilNextVisit).AddSeconds(-(now - since).TotalDays);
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

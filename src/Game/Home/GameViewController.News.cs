using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Shows news on the home screen, one piece at a time, and the most important news also before a deal. News only announces events that have begun
// and rewards that have been paid. News that wasn't shown waits for the next visit. A feature adds its news with a line in the list below and a
// method in its own file:
//     bool AnnouncePuzzle(HomeUI home) => ShowNewsOnce(GameNews.Puzzle, Puzzle.CheckInActivity(activeRequired: true), ShowIt);
// The method returns true if it has shown something. The next piece of news follows when the window that it opened closes. If it opened none, it has
// to call home.ContinueWithOneByOne().
partial class GameViewController
{
    const float RewardFlightWaitTime = 1.5f;

    delegate bool NewsAnnouncement(HomeUI home);

    /// <summary>Longest expected time until the next visit, since players may skip a day. Events that end sooner are announced first.</summary>
    static readonly TimeSpan expectedPlayerAbsence = TimeSpan.FromHours(60);

    /// <summary>
    /// All news in its usual order. News that can't wait is always shown, other news only until two windows have interrupted the visit. The second of
    /// these windows shows the news with the earliest deadline, so that a new event is announced before it ends.
    /// </summary>
    (bool CanWait, DateTime Deadline, NewsAnnouncement Announce)[] GetHomeNews()
    {
        var root = GetGameCtrl();
        var atOnce = DateTime.MinValue;
        var whenever = DateTime.MaxValue;
        return
        [
            (false, atOnce, static home => home.TryFlyCoinInOneByOne()),
            (false, atOnce, static home => home.TryFlyDiamondInOneByOne()),
            (false, atOnce, static home => home.TryFlyExpInOneByOne()),
            (false, atOnce, AnnounceUrgentNews),
            // New events, and rewards that can be collected in them. An event is announced before its rewards.
            (true, GetEventAnnouncementDeadline(GameNews.Hunt, root.collectMissionCtrl.GetEndLocalTime()), AnnounceFirstCollectMission),
            (true, GetEventAnnouncementDeadline(GameNews.SaveFish, FishRescue.GetActivityFinishLocalTime()), AnnounceFishRescue),
            (true, whenever, AnnounceRescuableFish),
            (true, GetEventAnnouncementDeadline(GameNews.Puzzle, Puzzle.GetActivityFinishLocalTime()), AnnouncePuzzle),
            (true, whenever, AnnouncePuzzleBox),
            (true, GetEventAnnouncementDeadline(GameNews.OceanPass, OceanPass.GetActivityFinishLocalTime()), AnnounceOceanPass),
            (true, GetEventAnnouncementDeadline(GameNews.Dice, root.MiniGameDiceCtrl.GetActivityFinishLocalTime()), AnnounceDice),
            // Prizes that are paid already.
            (true, GetWaitingNewsDeadline(GameNews.EndOfTournament, Tournament.HasResult), AnnounceEndOfTournament),
            (true, GetWaitingNewsDeadline(GameNews.Prizes, root.News.HasUnshownPrizes), AnnouncePrizes),
            // Lessons, new fish and new events.
            (true, LessonAnnouncementDeadline, AnnounceLesson),
            (false, whenever, AnnounceNewFish),
            (true, GetEventAnnouncementDeadline(Tournament.IsNewToPlayer, Tournament.GetEndTimePoint()), AnnounceStartOfTournament),
            // Shown only once to each player, so it doesn't wait behind news that returns every few days.
            (true, GetEventAnnouncementDeadline(GameNews.RareFish, World.Clock.Local.AddDays(1)), AnnounceDiamondFish),
            (true, FishClash.EndTime, AnnounceFishClash),
            // The rest: first occasional news, then daily news.
            (true, whenever, AnnounceRankList),
            (true, whenever, AnnouncePiggyBank),
            (true, whenever, AnnounceCaughtFish),
            (true, whenever, AnnouncePassTier),
            (true, GetWaitingNewsDeadline(GameNews.EndOfBingo, Bingo.NeedShowEndUI()), AnnounceEndOfBingo),
            (true, GetEventAnnouncementDeadline(IsBingoNewToPlayer || root.News.Has(GameNews.ManyBalls), Bingo.GetActivityFinishLocalTime()),
                AnnounceBingo),
            (false, whenever, AnnounceRankUp),
            (true, whenever, AskForRating),
            (true, GetEventAnnouncementDeadline(GameNews.Treasure, EndlessTreasure.GetActivityFinishLocalTime()), AnnounceTreasure),
            // Not urgent: there is a new mission every day, and its bar on the home screen announces it too.
            (true, whenever, AnnounceCollectMission),
        ];
    }

    /// <summary>Lesson to show next, because the last piece of news has announced it. None if there isn't one.</summary>
    GuideEventType followUpLesson;

    /// <summary>The deal whose start was interrupted by a lesson. Null if there is none.</summary>
    Action? pendingDealAfterLesson;

    /// <summary>Shows the next piece of news. False if there is none, or if another window lies above the home screen.</summary>
    public bool HomeUIOneByOne()
    {
        if (Home is not { } home)
        {
            Debugger.LogDError("There is news to show, but the home screen isn't open.");
            return false;
        }
        if (!home.CanContinueWithOneByOne) return false;
        var isAnnounced = false;
        IEnumerable<(bool, DateTime, NewsAnnouncement)> news = home.HasRoomFor(2) ? GetHomeNews()
            : GetHomeNews().OrderBy(static newsItem => newsItem.Deadline);
        if (followUpLesson != GuideEventType.None) news = news.Prepend((false, default, AnnounceLesson));
        foreach (var (canWait, _, announce) in news)
        {
            if (canWait && !home.HasRoomFor(1)) continue;
            home.CanCurrentNewsWait = canWait;
            // A piece of news that fails must not keep the others from being shown.
            try { isAnnounced = announce(home); }
            catch (Exception error) { World.Log.Error("A piece of news could not be shown", error); }
            if (!isAnnounced) continue;
            if (announce == AnnounceLesson) home.AddPlayerInterruption();
            else CancelLesson();
            break;
        }
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (!isAnnounced) home.AfterAllOneByOne();
        return isAnnounced;
    }

    /// <summary>
    /// Starts a deal. All deals that start from the home screen or a window above it go through here, so that today's gift and a new level are always
    /// shown first. Otherwise, players who always start deals from the same window might never get them.
    /// </summary>
    void StartDealAfterNews(Action startDeal)
    {
        pendingDealAfterLesson = null;
        if (Home is { IsTop: true } home) home.EnterLevel(startDeal);
        else if (Home is { } below && (GetGameCtrl().dailyRewardCtrl.CanShowDailyReward || GetGameCtrl().PlayerInfoCtrl.CheckCanLevelUp()))
        {
            below.EnterLevelWhenUncovered(startDeal);
            ShowHomeUI();
        }
        else startDeal();
    }

    bool AnnounceNewsBeforeDeal(Action startDeal)
    {
        // Rewards that have yet to reach their counters already belong to the player, so they count from now on.
        GetGameCtrl().PlayerInfoCtrl.CleanExpCache();
        CreditFlyingRewards();
        if (Home is not { } home) return false;
        if (AnnounceUrgentNews(home)) return true;
        if (!home.HasRoomFor(1) || Guide.GetEventTypeInHome(static lesson => lesson == GuideEventType.EnterFishShop) == GuideEventType.None) return false;
        // Makes sure that the shop lesson is shown: the follow-up lesson wouldn't lead back to the deal.
        followUpLesson = GuideEventType.None;
        if (!AnnounceLesson(home)) return false;
        pendingDealAfterLesson = startDeal;
        return true;
    }

    /// <summary>Shows news that must not be skipped: today's gift is gone tomorrow, and a new level is only granted when it is shown.</summary>
    bool AnnounceUrgentNews(HomeUI home) => AnnounceDailyReward(home) || AnnounceLevelUp(home);

    /// <summary>Returns the date by which to announce an event: its end, or DateTime.MaxValue if it was announced already or is over.</summary>
    DateTime GetEventAnnouncementDeadline(GameNews news, DateTime end) => GetEventAnnouncementDeadline(GetGameCtrl().News.Has(news), end);

    DateTime GetEventAnnouncementDeadline(bool isNew, DateTime end) => isNew && end > World.Clock.Local ? end : DateTime.MaxValue;

    /// <summary>
    /// Returns the date by which to show news that never expires. Events that end before the next visit come first, then the longest waiting news.
    /// </summary>
    DateTime GetWaitingNewsDeadline(GameNews news, bool isCurrent)
    {
        var (now, waitStartTimes) = (World.Clock.Local, GetGameCtrl().News.NewsWaitStartTimes);
        if (!isCurrent)
        {
            waitStartTimes.Remove((int)news);
            return DateTime.MaxValue;
        }
        // A date in the future comes from a clock that was ahead. It must not make the news wait longer.
        if (!waitStartTimes.TryGetValue((int)news, out var since) || since > now)
        {
            since = now;
            waitStartTimes[(int)news] = now;
        }
        // One second earlier for each day of waiting: enough to order such news, but not to overtake an event.
        return (now + expectedPlayerAbsence).AddSeconds(-(now - since).TotalDays);
    }

    /// <summary>Shows a piece of news, once. Returns false if it was shown before, or if it is no longer true.</summary>
    bool ShowNewsOnce(GameNews news, bool isCurrent, Action show)
    {
        if (!GetGameCtrl().News.Remove(news) || !isCurrent) return false;
        show();
        return true;
    }

    /// <summary>Runs an action once no rewards are flying to their counters any more.</summary>
    void RunAfterRewardFlights(Action action, float seconds = RewardFlightWaitTime)
    {
        if (FlyItemMgr.Instance.FlyState == FlyState.None)
        {
            action();
            return;
        }
        var hold = World.Input.Lock(this, canBeInterrupted: true);
        RunAfter(seconds, () =>
        {
            hold.Dispose();
            if (Home is { CanContinueWithOneByOne: true }) action();
        });
    }
}

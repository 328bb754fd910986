using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

// A visit to the home screen: first, the rewards of the last deal fly to their places, then news is shown, one piece at a time. The player owns all
// of it already, so they can press Play at any moment. The news and its order are in GameViewController.News.cs.
partial class HomeUI
{
    const float WaitBeforeFlight = .3f, PauseBeforeItemFlights = .1f, ButtonUnlockDelay = .2f, PauseAfterExperienceFlight = .7f;

    /// <summary>After this many windows and lessons, other news waits for the next visit: the player came to play.</summary>
    const int MaxInterruptionsPerVisit = 2;

    /// <summary>Seconds between two pieces of news, in which the player can reach the Play button.</summary>
    const float PauseBetweenNews = .5f;

    /// <summary>Maximum number of seconds to wait for the rewards of the last window to land before the next one opens.</summary>
    const float RewardLandingTimeout = 1.5f;

    /// <summary>The stages of a visit, in this order. The Play button leads from each of them to the last.</summary>
    enum HomeVisitState { Arriving, ShowingNews, Idle, Leaving }

    HomeVisitState homeVisitState;
    int playerInterruptionCount, dealStartInterruptionCount;
    DateTime lastNewsDay;
    Routine? newsRoutine;
    Action? pendingDeal;

    /// <summary>Whether the rewards of the last deal have yet to fly in. Until then the buttons stay locked.</summary>
    public bool IsFlyingItem => homeVisitState == HomeVisitState.Arriving;

    /// <summary>Whether all news has been shown since the screen opened.</summary>
    public bool IsOneByOneProcessed => homeVisitState == HomeVisitState.Idle;

    /// <summary>Whether a deal is about to start. If so, no more news is shown.</summary>
    public bool WillEnterLevel => homeVisitState == HomeVisitState.Leaving;

    /// <summary>Whether the tank is being changed. Until that is done, no news is shown when the player comes back to this screen.</summary>
    public bool BlockOneByOneOnReveal { get; private set; }

    public bool CanContinueWithOneByOne => this.Exists() && IsActive && IsTop && !WillEnterLevel;

    /// <summary>Whether this many more windows and lessons may interrupt the player during this visit.</summary>
    public bool HasRoomFor(int windowCount) => playerInterruptionCount + windowCount <= MaxInterruptionsPerVisit;

    /// <summary>Counts a window or lesson that interrupts the player during this visit.</summary>
    public void AddPlayerInterruption() => playerInterruptionCount++;

    /// <summary>
    /// Whether the current news could have waited for the next visit; null if there is none. News that can't wait counts only once towards
    /// <see cref="MaxInterruptionsPerVisit"/>, however many windows it opens. Windows that players open themselves don't count.
    /// </summary>
    public bool? CanCurrentNewsWait { private get; set; }

    /// <summary>Shows the next piece of news. Call it when the previous one has ended.</summary>
    public void ContinueWithOneByOne() => ShowNextNewsAfter(0);

    /// <summary>Sets the rewards of a deal that ended while another window lay above this one. They fly in when that has closed.</summary>
    public void SetRewards(LevelRewardFromGame reward) => Data.RewardFromGame = reward;

    /// <summary>Called when no news is left.</summary>
    public void AfterAllOneByOne() => homeVisitState = HomeVisitState.Idle;

    /// <summary>
    /// Moves the buttons away and starts a deal. Rewards in flight arrive at once, and news waits for the next visit. Only today's gift, a new level
    /// and the lesson on the first fish come before the deal, because players who are always in a hurry would miss them.
    /// </summary>
    public void EnterLevel(Action startDeal)
    {
        // While the screen opens, a tap may be the second half of the double tap that opened it. It must not start a deal.
        if (WillEnterLevel || ViewLifeState != ViewLifeState.Normal) return;
        newsRoutine?.Stop();
        if (homeVisitState == HomeVisitState.Arriving) homeVisitState = HomeVisitState.ShowingNews;
        FlyItemMgr.Instance.EndFlights();
        Data.JustPassLevelViewRefresed?.Invoke();
        dealStartInterruptionCount++;
        if (dealStartInterruptionCount <= MaxInterruptionsPerVisit && Data.AnnounceNewsBeforeDeal(startDeal))
        {
            // A lesson leads to another window, where the player decides what to do next. After any other news, the deal starts by itself.
            pendingDeal = GuideCtrl.Instance.IsGuidingNow ? null : startDeal;
            if (pendingDeal == null) UnLockAllButton();
            return;
        }
        // If the deal fails to start, closing the next window must not try it again.
        (homeVisitState, pendingDeal) = (HomeVisitState.Leaving, null);
        LockAllButton();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_DISAPPEAR_TO_GAME);
        appearAnimator.PlayDisappearAnim(startDeal);
    }

    /// <summary>Starts a deal as soon as the window above has closed.</summary>
    public void EnterLevelWhenUncovered(Action startDeal) => pendingDeal = startDeal;

    /// <summary>Brings the buttons back after a deal has failed to start.</summary>
    public void CancelEnteringLevel()
    {
        if (!WillEnterLevel) return;
        homeVisitState = HomeVisitState.Idle;
        UnLockAllButton();
        Appear();
    }

    public bool TryFlyCoinInOneByOne()
    {
        if (Data is not { RewardFromGame: { gold: > 0 } reward, FlyCoinAction: { } fly }) return false;
        var isMultiplied = reward.goldMulTimes > 1;
        fly(flyItemStartPoint, flyCoinBar.Node, reward.gold, null, 0, FlyItemType.Fly_Coin, reward.goldMulTimes);
        Data.RewardFromGame = reward with { gold = 0 };
        var pause = SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Ani_DelayAfterCoinAppear);
        ShowNextNewsAfter(isMultiplied ? pause : pause / 3);
        return true;
    }

    public bool TryFlyDiamondInOneByOne()
    {
        if (Data is not { RewardFromGame: { diamond: > 0 } reward, FlyDiamondAction: { } fly }) return false;
        // The player owns the diamonds already, so the counter has to leave them out until they land.
        flyDiamondBar.HideAmountUntilRewardLands(reward.diamond);
        fly(flyItemStartPoint, flyDiamondBar.Node, reward.diamond, null, 0);
        Data.RewardFromGame = reward with { diamond = 0 };
        ShowNextNewsAfter(SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Ani_DelayAfterDiamondAppear));
        return true;
    }

    public bool TryFlyExpInOneByOne()
    {
        if (Data is not { RewardFromGame: { exp: > 0 } reward, FlyExpAction: { } fly }) return false;
        fly(flyItemStartPoint, flyExpBar.TargetIconPoint, null, reward.exp);
        Data.RewardFromGame = reward with { exp = 0 };
        var time = CommonAniCurve.Instance?.GetFlyItemCurveDataByName("OneExpItem")?.flyTime ?? 0;
        ShowNextNewsAfter(time + PauseAfterExperienceFlight, RewardLandingTimeout);
        return true;
    }

    void ShowNextNewsAfter(float seconds, float rewardLandingTimeout = 0)
    {
        if (homeVisitState == HomeVisitState.Arriving || !CanContinueWithOneByOne) return;
        CanCurrentNewsWait = null;
        newsRoutine?.Stop();
        newsRoutine = Run(WaitAndShowNextNews(seconds, rewardLandingTimeout), "next piece of news");
    }

    IEnumerator<Wait> WaitAndShowNextNews(float seconds, float rewardLandingTimeout)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        // Touches are locked while rewards fly.
        if (rewardLandingTimeout > 0) yield return Wait.Until(() => !Input.IsLocked, rewardLandingTimeout);
        yield return Wait.Frame;
        if (CanContinueWithOneByOne) Data.TryOneByOne();
    }

    /// <summary>Shows news again on a new day, so that players who leave the game open overnight see the new gift.</summary>
    void RestartNewsOnNewDay()
    {
        if (!IsOneByOneProcessed || !CanContinueWithOneByOne || lastNewsDay == World.Clock.Today) return;
        lastNewsDay = World.Clock.Today;
        playerInterruptionCount = 0;
        homeVisitState = HomeVisitState.ShowingNews;
        ShowNextNewsAfter(PauseBetweenNews);
    }

    /// <summary>Counts a window as an interruption if news has opened it, directly or through another window.</summary>
    void RecordNewsWindow()
    {
        if (!IsOneByOneProcessed && CanCurrentNewsWait is { } canWait && (canWait || playerInterruptionCount == 0)) AddPlayerInterruption();
    }

    void BeginHomeVisit()
    {
        homeVisitState = HomeVisitState.Arriving;
        lastNewsDay = World.Clock.Today;
        playerInterruptionCount = 0;
        dealStartInterruptionCount = 0;
        CanCurrentNewsWait = null;
        pendingDeal = null;
        BlockOneByOneOnReveal = false;
    }

    IEnumerator<Wait> TryStartFlyItems()
    {
        LockAllButton();
        var hasRewards = Data is { IsFromLaunch: false, RewardFromGame: not null };
        if (hasRewards) yield return Wait.Seconds(WaitBeforeFlight);
        else yield return Wait.Seconds(Data.IsFromLaunch ? RewardTiming.PauseBeforeNews
            : RewardTiming.ButtonSlideInTime + RewardTiming.PauseBeforeNews);
        // The loading picture fades out before anything opens.
        if (Data.IsFromLaunch) yield return Wait.Until(() => World.First<LoadingPictureFade>() == null, timeout: 1);
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_MAINLEVEL_TIP, false);
        Data.JustPassLevelViewRefresed?.Invoke();
        if (hasRewards) yield return Wait.Seconds(PauseBeforeItemFlights);
        homeVisitState = HomeVisitState.ShowingNews;
        FlyWonItems();
        if (RewardTiming.GetDelayBeforeCoins(miniGameItemCount) is > 0 and var seconds)
        {
            UnLockAllButton();
            yield return Wait.Seconds(seconds);
        }
        // Showing news may stop this routine, so the buttons are unlocked outside of it.
        if (CanContinueWithOneByOne && Data.TryOneByOne()) RunAfter(ButtonUnlockDelay, UnLockAllButton);
        else UnLockAllButton();
    }
}

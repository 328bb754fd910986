using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

// What the home screen does when it opens: first, the rewards of the last deal fly to their places, then news follows, one piece at a time. The steps
// and their order are in GameViewController.News.cs. Play stops the queue.
partial class HomeUI
{
    /// <summary>In seconds.</summary>
    const float WaitBeforeFlight = .3f, WAIT_ON_NO_FLY = .2f, FirstFlightDelay = .1f, ButtonUnlockDelay = .2f, PauseAfterExperienceFlight = .7f;

    /// <summary>Whether the rewards of the last deal have yet to fly in. Until then the buttons stay locked.</summary>
    public bool IsFlyingItem { get; private set; }

    /// <summary>Whether the queue has shown everything since the screen opened.</summary>
    public bool IsOneByOneProcessed { get; private set; }

    /// <summary>Whether a deal is about to start. This stops the queue.</summary>
    public bool WillEnterLevel { get; private set; }

    /// <summary>Whether the tank is being changed. Until that is done, the queue doesn't go on when the player comes back to this screen.</summary>
    public bool BlockOneByOneOnReveal { get; private set; }

    /// <summary>Whether to run the queue once more when it ends.</summary>
    bool restartOneByOne;

    Routine? stepAnimation;

    public bool CanContinueWithOneByOne => this.Exists() && IsActive && IsTop && !WillEnterLevel;

    /// <summary>Goes on with the queue. Call it when a step has ended that opened no window.</summary>
    public void ContinueWithOneByOne() => ContinueAfter(0);

    /// <summary>Sets the rewards of a deal that ended while another window lay above this one. They fly in when that has closed.</summary>
    public void SetRewards(LevelRewardFromGame reward) => Data.RewardFromGame = reward;

    /// <summary>Called when no step has anything left.</summary>
    public void AfterAllOneByOne()
    {
        IsOneByOneProcessed = true;
        if (!restartOneByOne) return;
        restartOneByOne = false;
        ContinueWithOneByOne();
    }

    /// <summary>Moves the buttons away and starts a deal.</summary>
    public void EnterLevel(Action startDeal)
    {
        // While the screen opens, a tap may be the second half of the double tap that opened it. It must not start a deal.
        if (WillEnterLevel || ViewLifeState != ViewLifeState.Normal) return;
        WillEnterLevel = true;
        LockAllButton();
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_DISAPPEAR_TO_GAME);
        appearAnimator.PlayDisappearAnim(startDeal);
    }

    /// <summary>Brings the buttons back after a deal has failed to start.</summary>
    public void CancelEnteringLevel()
    {
        if (!WillEnterLevel) return;
        WillEnterLevel = false;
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
        ContinueAfter(isMultiplied ? pause : pause / 3);
        return true;
    }

    public bool TryFlyDiamondInOneByOne()
    {
        if (Data is not { RewardFromGame: { diamond: > 0 } reward, FlyDiamondAction: { } fly }) return false;
        // The player owns the diamonds already, so the counter has to leave them out until they land.
        flyDiamondBar.HideAmountUntilRewardLands(reward.diamond);
        fly(diamondStartPoint, flyDiamondBar.Node, reward.diamond, null, 0);
        Data.RewardFromGame = reward with { diamond = 0 };
        ContinueAfter(SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Ani_DelayAfterDiamondAppear));
        return true;
    }

    public bool TryFlyExpInOneByOne()
    {
        if (Data is not { RewardFromGame: { exp: > 0 } reward, FlyExpAction: { } fly }) return false;
        LockAllButton();
        fly(expStartPoint, flyExpBar.TargetIconPoint, null, reward.exp);
        Data.RewardFromGame = reward with { exp = 0 };
        var time = CommonAniCurve.Instance?.GetFlyItemCurveDataByName("OneExpItem")?.flyTime ?? 0;
        RunAfter(time + PauseAfterExperienceFlight, () =>
        {
            UnLockAllButton();
            ContinueWithOneByOne();
        });
        return true;
    }

    /// <summary>
    /// Runs the animation of a step, which goes on with the queue at its end. Does nothing if it is running already: a fish that has just fallen into
    /// the water continues the queue, too.
    /// </summary>
    void RunStepAnimation(IEnumerator<Wait> animation, string name)
    {
        if (stepAnimation is not { HasEnded: false }) stepAnimation = Run(animation, name);
    }

    void ContinueAfter(float seconds)
    {
        if (CanContinueWithOneByOne) Run(WaitAndContinue(seconds), "next step of the queue");
    }

    IEnumerator<Wait> WaitAndContinue(float seconds)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        yield return Wait.Frame;
        if (CanContinueWithOneByOne) Data.TryOneByOne();
    }

    IEnumerator<Wait> TryStartFlyItems()
    {
        LockAllButton();
        IsFlyingItem = Data is { IsFromLaunch: false, RewardFromGame: not null };
        yield return Wait.Seconds(IsFlyingItem ? WaitBeforeFlight : WAIT_ON_NO_FLY);
        // Meanwhile, the navigation bar may have opened and unlocked itself.
        if (IsFlyingItem) Data.LockNavigationButton?.Invoke();
        // The loading picture fades out before anything opens.
        if (Data.IsFromLaunch) yield return Wait.Until(() => World.First<LoadingPictureFade>() == null, timeout: 1);
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_MAINLEVEL_TIP, false);
        Data.JustPassLevelViewRefresed?.Invoke();
        if (IsFlyingItem) yield return Wait.Seconds(FirstFlightDelay);
        IsFlyingItem = false;
        if (Data.TryOneByOne()) RunAfter(ButtonUnlockDelay, UnLockAllButton);
        else UnLockAllButton();
    }
}

using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Home;

// After each opening: first what the last deal paid flies to its counters, then the news is told, one piece at a time.
partial class HomeUI
{
    const float WaitBeforeFlight = .3f, WAIT_ON_NO_FLY = .2f, Breath = .1f, UntilUnlocked = .2f, AfterExp = .7f;

    /// <summary>After this many windows and lessons the rest waits for the next visit: the player came to play.</summary>
    const int MostBreaks = 2;

    /// <summary>Once in so many hurried visits news comes before the next deal, if it has something to show within some seconds.</summary>
    const int VisitsUntilNews = 3;
    const float NewsFirst = 1.5f;

    bool restartOneByOne, hasStartedNews, hasToldFirst;
    int breaks;
    double newsFirstUntil;
    Routine? telling, flight;

    /// <summary>All news has been told since the screen opened.</summary>
    public bool IsOneByOneProcessed { get; private set; }

    /// <summary>The rewards of the last deal are about to fly. Until then the buttons stay locked.</summary>
    public bool IsFlyingItem { get; private set; }

    public bool CanContinueWithOneByOne => this.Exists() && IsActive && IsTop && !WillEnterLevel;

    public bool HasToldEnough => breaks >= MostBreaks;

    /// <summary>Counts news that the player has to close or follow.</summary>
    public void HoldsUp() => breaks++;

    /// <summary>Shows the next piece of news. Call it when the last one has ended.</summary>
    public void ContinueWithOneByOne()
    {
        if (!CanContinueWithOneByOne) return;
        AfterFrames(1, () =>
        {
            if (CanContinueWithOneByOne) Data.TryOneByOne();
        });
    }

    /// <summary>Called when no news is left.</summary>
    public void AfterAllOneByOne()
    {
        IsOneByOneProcessed = true;
        if (restartOneByOne)
        {
            restartOneByOne = false;
            ContinueWithOneByOne();
        }
        else AllNewsTold();
    }

    public bool TryFlyCoinInOneByOne()
    {
        if (Data is not { RewardFromGame: { gold: > 0 } reward, FlyCoinAction: { } fly }) return false;
        var isMultiplied = reward.goldMulTimes > 1;
        fly(flyItemStartPoint, flyCoinBar.Node, reward.gold, null, 0, FlyItemType.Fly_Coin, reward.goldMulTimes);
        Data.RewardFromGame = reward with { gold = 0 };
        var pause = SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Ani_DelayAfterCoinAppear);
        flight = After(isMultiplied ? pause : pause / 3, ContinueWithOneByOne);
        return true;
    }

    public bool TryFlyDiamondInOneByOne()
    {
        if (Data is not { RewardFromGame: { diamond: > 0 } reward, FlyDiamondAction: { } fly }) return false;
        fly(flyItemStartPoint, null, reward.diamond, null, 0);
        Data.RewardFromGame = reward with { diamond = 0 };
        flight = After(SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Ani_DelayAfterDiamondAppear), ContinueWithOneByOne);
        return true;
    }

    public bool TryFlyExpInOneByOne()
    {
        if (Data is not { RewardFromGame: { exp: > 0 } reward, FlyExpAction: { } fly }) return false;
        LockAllButton();
        fly(flyItemStartPoint, flyExpBar.TargetIconPoint, null, reward.exp);
        Data.RewardFromGame = reward with { exp = 0 };
        var time = CommonAniCurve.Instance?.GetFlyItemCurveDataByName("OneExpItem")?.flyTime ?? 0;
        flight = After(time + AfterExp, () =>
        {
            UnLockAllButton();
            ContinueWithOneByOne();
        });
        return true;
    }

    /// <summary>
    /// Players who are always in a hurry would never hear of events that begin. Now and then one piece of news comes first, and they tap on Play
    /// once more.
    /// </summary>
    bool TellsNewsFirst()
    {
        if (hasToldFirst) return false;
        var heard = World.Service<Heard>();
        heard.HurriedVisits = IsOneByOneProcessed ? 0 : heard.HurriedVisits + 1;
        // What follows the flights is being told already.
        var isTelling = hasStartedNews && flight is not { HasEnded: false };
        if (heard.HurriedVisits < VisitsUntilNews || isTelling || wantedDeal != null || !IsTop) return false;
        flight?.Stop();
        Data.RewardFromGame = null;
        hasStartedNews = true;
        UnLockAllButton();
        if (!Data.TryHurriedOneByOne()) return false;
        heard.HurriedVisits = 0;
        newsFirstUntil = World.RealTime + NewsFirst;
        return hasToldFirst = true;
    }

    /// <summary>Asks all features once more when no news is left.</summary>
    void TellAgain() => restartOneByOne = true;

    partial void AllNewsTold();

    void ForgetNews()
    {
        IsOneByOneProcessed = IsFlyingItem = restartOneByOne = hasStartedNews = hasToldFirst = false;
        (breaks, newsFirstUntil) = (0, 0);
    }

    IEnumerator<Wait> TryStartFlyItems()
    {
        LockAllButton();
        if (Data is { IsFromLaunch: false, RewardFromGame: not null })
        {
            IsFlyingItem = true;
            yield return Wait.Seconds(WaitBeforeFlight);
        }
        else yield return Wait.Seconds(WAIT_ON_NO_FLY);
        GameMain.Event.Broadcast(MessageEventName.UI_HOME_REFRESH_MAINLEVEL_TIP, false);
        Data.JustPassLevelViewRefresed?.Invoke();
        if (IsFlyingItem) yield return Wait.Seconds(Breath);
        IsFlyingItem = false;
        hasStartedNews = true;
        if (CanContinueWithOneByOne && Data.TryOneByOne()) yield return Wait.Seconds(UntilUnlocked);
        UnLockAllButton();
    }
}

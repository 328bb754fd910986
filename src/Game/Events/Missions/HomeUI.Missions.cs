using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The mission's bar: what a deal brought flies into it, and a full bar sends its reward to the middle of the screen.
partial class HomeUI
{
    const float MissionWidth = 440, UntilTold = .4f, UntilToldAfterFlight = 1.6f, UntilLesson = .2f;

    CollectMissionItem collectMissionItem = null!;
    SimpleCountDown missionTime = null!;

    Routine? collecting;

    /// <summary>A reward has left its place, and the next one has still to come there.</summary>
    bool willRewardItemFlyBack;

    CollectMissionCtrl Missions => Data.gameCtrl.collectMissionCtrl;

    /// <summary>Lets the reward of a full bar open in the middle of the screen, and then shows all prizes in their window.</summary>
    public void BringPrizes(Action show) => Run(OpenPrizes(show), "prizes");

    /// <summary>Introduces a new mission: the first with a lesson that points at its bar, later ones with their window.</summary>
    public void Introduce()
    {
        collectMissionItem.Node.Swell();
        Data.gameCtrl.OneOffEventCtrl.TriggerEvent(OneOffEventType.CollectMissionShowBarInHome, true);
        // Its bar is seen to stir before a lesson points at it.
        if (Missions.GetFinishedMissionCount(forView: false) > 0) Run(TellOfMission(), "new mission");
        else
        {
            GuideCtrl.Instance.DelayBeforeShowGuide = UntilLesson;
            ContinueAfter(UntilTold);
        }
    }

    CollectMissionItem AddCollectMission()
    {
        collectMissionItem = CollectMissionItem.Build(Node.Find("Top")!, MissionWidth, 0, -112);
        collectMissionItem.Node.InLesson(GuideEventType.ShowInfoAfterUnlockCollectMission);
        missionTime = collectMissionItem.Node.CountDown(152, 34, -14, -45);
        return collectMissionItem;
    }

    void ShowCollectMission(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            collectMissionItem.Init(Missions, OpenCollectMission);
            willRewardItemFlyBack = false;
        }
        var isShown = Missions.CheckInMission(forView: false, endTimeSensitive: true);
        collectMissionItem.Node.Active = isShown;
        if (isShown) missionTime.Init(Missions.GetEndLocalTime(), null);
        if (isShown && !willRewardItemFlyBack) collectMissionItem.Refresh();
    }

    /// <summary>A full bar opens its reward if that found no room among the news. Otherwise it tells about the mission.</summary>
    void OpenCollectMission()
    {
        // A window that has just closed may have more news coming.
        if (IsOneByOneProcessed && Missions.HasRewardToShow() && GameViewController.Instance.TellPrizes(this)) news?.Stop();
        else GameViewController.Instance.ShowCollectMissionDesUI();
    }

    /// <summary>What was picked up flies into the bar, and fills it while other things are told.</summary>
    void BringCollectMission()
    {
        Missions.CleanEmptySaveDataForView();
        if (collectMissionItem.Node.Active && Missions.GetItemCountOfCache(forView: true) > 0)
            collecting = Run(CollectItems(), "items of the mission");
    }

    IEnumerator<Wait> CollectItems()
    {
        yield return Wait.For(collectMissionItem.CollectItems());
        if (!Missions.HasRewardToShow()) Missions.OnCollectMissionAniFinishedInHome();
    }

    IEnumerator<Wait> OpenPrizes(Action show)
    {
        using (Input.Lock(this, canBeCut: true))
        {
            while (collecting is { HasEnded: false }) yield return Wait.Frame;
            if (Missions.HasRewardToShow() && collectMissionItem.Node.Active)
            {
                willRewardItemFlyBack = true;
                yield return Wait.For(collectMissionItem.MoveRewardToCentre());
            }
        }
        // The player has gone on: the window comes with the next visit.
        if (!CanContinueWithOneByOne) yield break;
        Missions.OnCollectMissionAniFinishedInHome();
        show();
    }

    IEnumerator<Wait> TellOfMission()
    {
        // It stays news until its window opens: the player may go on before.
        Data.gameCtrl.News.Add(GameNews.Hunt);
        using (Input.Lock(this, canBeCut: true))
            yield return Wait.Seconds(FlyItemMgr.Instance.FlyState == FlyState.None ? UntilTold : UntilToldAfterFlight);
        if (CanContinueWithOneByOne && Data.gameCtrl.News.Take(GameNews.Hunt)) GameViewController.Instance.ShowCollectMissionDesUI();
    }

    /// <summary>The next reward takes its place in the bar when the window with the last one has closed.</summary>
    void BringNextReward()
    {
        if (!willRewardItemFlyBack) return;
        willRewardItemFlyBack = false;
        Run(collectMissionItem.MoveNewRewardBack(), "next reward of the mission");
    }
}

using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Shows the mission bar: the items of a deal fly into it, and the reward of a full bar flies to the middle of the screen.
partial class HomeUI
{
    const float MissionBarWidth = 440, AnnouncementDelay = .4f, AnnouncementDelayAfterRewards = 1.6f, LessonDelay = .2f;

    CollectMissionItem collectMissionItem = null!;
    SimpleCountDown missionCountDown = null!;

    Routine? collectRoutine;

    /// <summary>Whether a reward has left its place in the bar and the next one has yet to move there.</summary>
    bool willRewardItemFlyBack;

    CollectMissionCtrl Missions => Data.gameCtrl.collectMissionCtrl;

    /// <summary>Opens the reward of a full mission bar in the middle of the screen, then shows all prizes in their window.</summary>
    public void PresentPrizes(Action show) => Run(OpenPrizeWindow(show), "prizes");

    /// <summary>Introduces a new mission: the first with a lesson about the mission bar, later ones with the window that explains them.</summary>
    public void IntroduceMission()
    {
        collectMissionItem.Node.Swell();
        Data.gameCtrl.OneOffEventCtrl.TriggerEvent(OneOffEventType.CollectMissionShowBarInHome, true);
        // The delays let the player see the bar move before a lesson points at it.
        if (Missions.GetFinishedMissionCount(forView: false) > 0) Run(AnnounceMission(), "new mission");
        else
        {
            GuideCtrl.Instance.DelayBeforeShowGuide = LessonDelay;
            ShowNextNewsAfter(AnnouncementDelay);
        }
    }

    CollectMissionItem AddCollectMissionItem()
    {
        collectMissionItem = CollectMissionItem.Build(Node.Find("Top")!, MissionBarWidth, 0, -112);
        collectMissionItem.Node.MakeLessonTarget(GuideEventType.ShowInfoAfterUnlockCollectMission);
        missionCountDown = collectMissionItem.Node.CountDown(152, 34, -14, -45);
        return collectMissionItem;
    }

    void ShowCollectMissionItem(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            collectMissionItem.Init(Missions, OpenCollectMission);
            willRewardItemFlyBack = false;
        }
        var isShown = Missions.CheckInMission(forView: false, endTimeSensitive: true);
        collectMissionItem.Node.Active = isShown;
        if (isShown) missionCountDown.Init(Missions.GetEndLocalTime(), null);
        if (isShown && !willRewardItemFlyBack) collectMissionItem.Refresh();
    }

    /// <summary>
    /// Called when the mission bar is tapped. Opens a reward that has not been shown yet; if there is none, explains the mission.
    /// </summary>
    void OpenCollectMission()
    {
        // Cancels news that was scheduled when the last window closed.
        if (IsOneByOneProcessed && Missions.HasRewardToShow() && GameViewController.Instance.AnnouncePrizes(this)) newsRoutine?.Stop();
        else GameViewController.Instance.ShowCollectMissionDesUI();
    }

    /// <summary>Makes the collected items fly into the mission bar, which fills while other news is shown.</summary>
    void FlyItemsToMissionBar()
    {
        Missions.CleanEmptySaveDataForView();
        if (collectMissionItem.Node.Active && Missions.GetItemCountOfCache(forView: true) > 0)
            collectRoutine = Run(CollectItems(), "items of the mission");
    }

    IEnumerator<Wait> CollectItems()
    {
        yield return Wait.For(collectMissionItem.CollectItems());
        if (!Missions.HasRewardToShow()) Missions.OnCollectMissionAniFinishedInHome();
    }

    IEnumerator<Wait> OpenPrizeWindow(Action show)
    {
        using (Input.Lock(this, canBeInterrupted: true))
        {
            while (collectRoutine is { HasEnded: false }) yield return Wait.Frame;
            if (Missions.HasRewardToShow() && collectMissionItem.Node.Active)
            {
                willRewardItemFlyBack = true;
                yield return Wait.For(collectMissionItem.MoveRewardToCentre());
            }
        }
        // The player has left the home screen: the window is shown on the next visit.
        if (!CanContinueWithOneByOne) yield break;
        Missions.OnCollectMissionAniFinishedInHome();
        show();
    }

    IEnumerator<Wait> AnnounceMission()
    {
        // The mission stays in the list of news until its window opens, because the player may leave before that.
        Data.gameCtrl.News.Add(GameNews.Hunt);
        using (Input.Lock(this, canBeInterrupted: true))
            yield return Wait.Seconds(FlyItemMgr.Instance.FlyState == FlyState.None ? AnnouncementDelay : AnnouncementDelayAfterRewards);
        if (CanContinueWithOneByOne && Data.gameCtrl.News.Remove(GameNews.Hunt)) GameViewController.Instance.ShowCollectMissionDesUI();
    }

    /// <summary>Called when the window with the previous reward has closed: moves the next reward to its place in the mission bar.</summary>
    void MoveNextRewardToBar()
    {
        if (!willRewardItemFlyBack) return;
        willRewardItemFlyBack = false;
        Run(collectMissionItem.MoveNextRewardToBar(), "next reward of the mission");
    }
}

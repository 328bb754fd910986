using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Shows the mission bar: the items of a deal fly into it, and the reward of a full bar flies to the middle of the screen.
partial class HomeUI
{
    const float MissionBarWidth = 440, AnnouncementDelay = .4f, AnnouncementDelayAfterRewards = 1.6f, LessonDelay = .2f, PauseAroundItems = .2f,
        BarCloseTime = .25f;

    CollectMissionItem collectMissionItem = null!;
    SimpleCountDown missionCountDown = null!;

    /// <summary>Whether a reward has left its place in the bar and the next one has yet to move there.</summary>
    bool willRewardItemFlyBack;

    CollectMissionCtrl Missions => Data.gameCtrl.collectMissionCtrl;

    /// <summary>
    /// Starts a new mission, or makes the items of the last deal fly into the mission bar. A full bar opens its reward; when that is claimed, the next
    /// reward moves to its place.
    /// </summary>
    public bool TryProcessCollectMission()
    {
        if (Missions.CheckInMission(forView: false, endTimeSensitive: true)) Missions.CleanEmptySaveDataForView();
        else Missions.OnCollectMissionAniFinishedInHome();
        if (TryEnterNewCollectMission())
        {
            if (!GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.ShowInfoAfterUnlockCollectMission))
                GuideCtrl.Instance.DelayBeforeShowGuide = LessonDelay;
        }
        else if (Missions.IsSaveDataInViewAvailable()) RunStepAnimation(StartFlyCollectMissionItems(), "items of the mission");
        else if (willRewardItemFlyBack) RunStepAnimation(StartFlyRewardItemBack(), "next reward of the mission");
        else return false;
        return true;
    }

    CollectMissionItem AddCollectMissionItem()
    {
        collectMissionItem = CollectMissionItem.Build(Node.Find("Top")!, MissionBarWidth, 0, -112);
        collectMissionItem.Node.MakeLessonTarget(GuideEventType.ShowInfoAfterUnlockCollectMission);
        missionCountDown = collectMissionItem.Node.CountDown(152, 34, -14, -45);
        missionCountDown.text.FontSize = 22;
        return collectMissionItem;
    }

    void ShowCollectMissionItem(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            collectMissionItem.Init(Missions, GameViewController.Instance.ShowCollectMissionDesUI);
            willRewardItemFlyBack = false;
        }
        var isShown = Missions.CheckInMission(forView: false, endTimeSensitive: true);
        collectMissionItem.Node.Active = isShown;
        if (!isShown) return;
        missionCountDown.Init(Missions.GetEndLocalTime(), OnMissionTimeOver);
        if (willRewardItemFlyBack) collectMissionItem.ShowCollectedCount(withAnim: false);
        else collectMissionItem.Refresh();
    }

    /// <summary>Hides the mission bar, unless the queue is still running: items may be flying into the bar, and the next mission starts soon.</summary>
    void OnMissionTimeOver()
    {
        if (!IsOneByOneProcessed) return;
        var bar = collectMissionItem.Node;
        bar.ScaleTo(0, BarCloseTime).Ease(Ease.InBack).Then(() =>
        {
            bar.Scale = new(1);
            ShowCollectMissionItem(ViewUpdateType.Others);
        });
    }

    /// <summary>Starts a mission if one is due: the first with a lesson about the mission bar, later ones with the window that explains them.</summary>
    bool TryEnterNewCollectMission()
    {
        if (!Missions.TryStartMission()) return false;
        willRewardItemFlyBack = false;
        RefreshFeatureButtons(ViewUpdateType.Others);
        collectMissionItem.Node.Swell();
        Data.gameCtrl.OneOffEventCtrl.TriggerEvent(OneOffEventType.CollectMissionShowBarInHome, true);
        if (Missions.GetFinishedMissionCount(forView: false) == 0) ContinueWithOneByOne();
        else Run(AnnounceMission(), "new mission");
        return true;
    }

    IEnumerator<Wait> AnnounceMission()
    {
        using (Input.Lock(this))
            yield return Wait.Seconds(FlyItemMgr.Instance.FlyState == FlyState.None ? AnnouncementDelay : AnnouncementDelayAfterRewards);
        GameViewController.Instance.ShowCollectMissionDesUI();
    }

    IEnumerator<Wait> StartFlyCollectMissionItems()
    {
        using var hold = Input.Lock(this);
        if (Missions.GetItemCountOfCache(forView: true) > 0)
        {
            yield return Wait.Seconds(PauseAroundItems);
            yield return Wait.For(collectMissionItem.CollectItems(flyItemStartPoint));
        }
        var rewards = Missions.HasRewardToShow() ? Missions.GetCurrentTargetReward(forView: true) : null;
        willRewardItemFlyBack = rewards != null;
        if (willRewardItemFlyBack) yield return Wait.For(collectMissionItem.MoveRewardToCentre());
        else yield return Wait.Seconds(PauseAroundItems);
        Missions.OnCollectMissionAniFinishedInHome();
        ShowCollectMissionItem(ViewUpdateType.Others);
        hold.Dispose();
        if (rewards != null) GameViewController.Instance.ShowClaimUI(ItemGotSourceType.collect_mission, rewards);
        else ContinueWithOneByOne();
    }

    IEnumerator<Wait> StartFlyRewardItemBack()
    {
        willRewardItemFlyBack = false;
        using (Input.Lock(this)) yield return Wait.For(collectMissionItem.MoveNextRewardToBar());
        ContinueWithOneByOne();
    }
}

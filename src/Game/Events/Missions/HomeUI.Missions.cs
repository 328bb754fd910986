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

    CollectMissionItem? collectMissionItem;
    SimpleCountDown? missionTime;

    /// <summary>A reward has left its place, and the next one has still to come there.</summary>
    bool willRewardItemFlyBack;

    CollectMissionCtrl Missions => Data.gameCtrl.collectMissionCtrl;

    /// <summary>True when the mission has something to show.</summary>
    public bool TryProcessCollectMission()
    {
        // Coins whose window was cut off are the player's all the same.
        if (!Missions.HasRewardToShow())
        {
            Data.gameCtrl.PlayerPropertyCtrl.CleanCollectMissionTempProperty();
            flyCoinBar.RefreshCount(false);
        }
        var isRunning = Missions.CheckInMission(forView: false, endTimeSensitive: true);
        if (!isRunning && Missions.HasRewardToShow())
        {
            // Won by the last deal of a mission that is over.
            var rewards = Missions.GetCurrentTargetReward(forView: true);
            Missions.OnCollectMissionAniFinishedInHome();
            GameViewController.Instance.ShowMissionReward(rewards);
            return true;
        }
        if (isRunning) Missions.CleanEmptySaveDataForView();
        if (TryEnterNewCollectMission()) return true;
        if (Missions.HasRewardToShow() || Missions.GetItemCountOfCache(forView: true) > 0) Run(ShowMissionProgress(), "items and reward of the mission");
        else if (willRewardItemFlyBack) Run(BringNextReward(), "next reward of the mission");
        else return false;
        return true;
    }

    partial void ShowCollectMission(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            collectMissionItem ??= CollectMissionItem.Build(Node.Find("Top")!, MissionWidth, 0, -112);
            collectMissionItem.Node.InLesson(GuideEventType.ShowInfoAfterUnlockCollectMission);
            missionTime ??= collectMissionItem.Node.CountDown(152, 34, -14, -45);
            collectMissionItem.Init(Missions, GameViewController.Instance.ShowCollectMissionDesUI);
            willRewardItemFlyBack = false;
        }
        var isShown = Missions.CheckInMission(forView: false, endTimeSensitive: true);
        collectMissionItem!.Node.Active = isShown;
        // The next mission comes with the next news.
        if (isShown) missionTime!.Init(Missions.GetEndLocalTime(), collectMissionItem.Disappear);
        if (isShown && !willRewardItemFlyBack) collectMissionItem.Refresh();
    }

    bool TryEnterNewCollectMission()
    {
        var isFirst = !Missions.CheckInMission(forView: false, endTimeSensitive: false);
        if (!Missions.TryStartMission()) return false;
        willRewardItemFlyBack = false;
        ShowCollectMission(ViewUpdateType.Others);
        collectMissionItem!.Appear();
        Data.gameCtrl.OneOffEventCtrl.TriggerEvent(OneOffEventType.CollectMissionShowBarInHome, true);
        // Its bar is seen to come before a lesson points at it.
        if (!GuideCtrl.Instance.CheckFinishedByEventType(GuideEventType.ShowInfoAfterUnlockCollectMission))
            GuideCtrl.Instance.DelayBeforeShowGuide = UntilLesson;
        if (isFirst) After(UntilTold, ContinueWithOneByOne);
        else Run(TellOfMission(), "new mission");
        return true;
    }

    IEnumerator<Wait> TellOfMission()
    {
        using (Input.Lock(this, canBeCut: true))
            yield return Wait.Seconds(FlyItemMgr.Instance.FlyState == FlyState.None ? UntilTold : UntilToldAfterFlight);
        if (CanContinueWithOneByOne) GameViewController.Instance.ShowCollectMissionDesUI();
    }

    IEnumerator<Wait> ShowMissionProgress()
    {
        var rewards = Missions.HasRewardToShow() ? Missions.GetCurrentTargetReward(forView: true) : null;
        using (Input.Lock(this, canBeCut: true))
        {
            if (Missions.GetItemCountOfCache(forView: true) > 0) yield return Wait.For(collectMissionItem!.CollectItems(flyItemStartPoint));
            if (rewards != null)
            {
                willRewardItemFlyBack = true;
                yield return Wait.For(collectMissionItem!.MoveRewardToCentre());
            }
            // The player has gone on. The next deal forgets what is left to show; its coins come with the next visit.
            if (!CanContinueWithOneByOne) yield break;
            Missions.OnCollectMissionAniFinishedInHome();
        }
        if (rewards != null) GameViewController.Instance.ShowMissionReward(rewards);
        else ContinueWithOneByOne();
    }

    IEnumerator<Wait> BringNextReward()
    {
        willRewardItemFlyBack = false;
        using (Input.Lock(this, canBeCut: true)) yield return Wait.For(collectMissionItem!.MoveNewRewardBack());
        ContinueWithOneByOne();
    }
}

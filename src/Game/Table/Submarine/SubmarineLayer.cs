/*
 * Runs one submarine per deal as a state machine. Init reads the settings and waits,
 * UpdateSubmarine starts the crossing, and Update moves the submarine until it has left the window
 * or a tap starts a video. OnVideoStatus then either pays the coins and hides it or lets it go on.
 * Gone and Rewarded last until the next Init or a direct call of StartMove.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Table;

/// <summary>A submarine that crosses the table once per deal, and offers coins for a video.</summary>
public sealed partial class SubmarineLayer : Component, IUpdate
{
    enum SubmarineState { WaitingToAppear, CrossingTable, PlayingVideo, Rewarded, Gone }

    int enableLevel, appearTime, rewardGold;
    float duration, speed, endPositionX;
    SubmarineState state;
    BaseGameUI gameUI = null!;

    /// <summary>Prepares the submarine for a new deal. Without valid settings, it doesn't appear.</summary>
    public void Init(BaseGameUI window)
    {
        gameUI = window;
        enableLevel = FeatureConfigMgr.GetValueByKey<int>(Submarine_EnableLevel);
        rewardGold = FeatureConfigMgr.GetValueByKey<int>(Submarine_GoldReward);
        duration = FeatureConfigMgr.GetValueByKey<int>(Submarine_Duration);
        var times = FeatureConfigMgr.GetValueListByKey<int>(Submarine_AppearTime);
        // StartMove divides by duration, so zero is ruled out before the submarine may wait.
        state = times.Count == 2 && duration > 0 ? SubmarineState.WaitingToAppear : SubmarineState.Gone;
        // The upper bound is kept above the lower one: times of 30 and 30 ask for 30 to 31 instead
        // of an empty range.
        if (state == SubmarineState.WaitingToAppear) appearTime = World.Random.Next(times[0], Math.Max(times[0] + 1, times[1]));
        rvBtn.Init(ShowRv);
        rewardTxt.SetText(rewardGold);
        submarineRoot.Active = false;
        group.Alpha = 1;
    }

    /// <summary>Fades the submarine out together with the cards.</summary>
    public void FadeOut() => group.FadeTo(0, PlaygroundLayer.FadeTime);

    /// <summary>Starts the submarine when its time has come. Called once a second while the player can move.</summary>
    public void UpdateSubmarine(float secondsPlayed)
    {
        if (state != SubmarineState.WaitingToAppear || secondsPlayed < appearTime) return;
        // If a condition fails, the state stays as it is and the next call tries again.
        if (GameCtrl.Instance is { } root && root.AllFinishedLevelCount >= enableLevel && root.IsRewardVideoAvailable()) StartMove();
    }

    void IUpdate.Update()
    {
        if (state != SubmarineState.CrossingTable || !gameUI.IsTop) return;
        submarineRoot.X += speed * World.FrameTime;
        // The start lies just as far out as the end, so distance alone would hide the submarine at
        // once; the sign tells the far side from the near one.
        if (MathF.Abs(submarineRoot.X) >= MathF.Abs(endPositionX) && MathF.Sign(submarineRoot.X) == MathF.Sign(speed)) Hide(SubmarineState.Gone);
    }

    internal void StartMove()
    {
        // The width is added so that the submarine starts and ends fully outside. With a window
        // 1080 wide, a width of 270 and a duration of 10, the distance is 1350, the speed 135, and
        // X runs from -675 to 675 or back.
        var distance = World.Screen.WindowSize.X + submarineRoot.Width;
        var isToTheRight = World.Random.Next(100) > 50;
        speed = (isToTheRight ? distance : -distance) / duration;
        endPositionX = (isToTheRight ? distance : -distance) / 2;
        TurnSubmarine(isToTheRight);
        submarineRoot.X = -endPositionX;
        ShowSubmarine();
    }

    void ShowSubmarine()
    {
        state = SubmarineState.CrossingTable;
        submarineRoot.Active = true;
        rvBtn.SetButtonState(true);
    }

    void Hide(SubmarineState next)
    {
        state = next;
        submarineRoot.Active = false;
    }

    void ShowRv()
    {
        if (gameUI.GameLifeState != GameLevelLifeState.InGame || state != SubmarineState.CrossingTable) return;
        var root = GameCtrl.Instance!;
        rvBtn.SetButtonState(false);
        GameLogController.AdsRvRequest(RVAdsSourceType.submarine);
        if (root.IsRewardVideoAvailable())
        {
            // Set before the ad starts, because OnVideoStatus ignores reports in other states.
            // Each outcome leaves this state, so a repeated report can't pay twice.
            state = SubmarineState.PlayingVideo;
            root.ShowRewardVideoAd(RVAdsSourceType.submarine, OnVideoStatus);
        }
        else CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "RV_failed_des");
        root.RequestRVAd();
    }

    void OnVideoStatus(RewardVideoStatus status)
    {
        if (state != SubmarineState.PlayingVideo) return;
        if (status != RewardVideoStatus.Successful)
        {
            // The submarine goes on from where it was.
            ShowSubmarine();
            return;
        }
        Hide(SubmarineState.Rewarded);
        GameCtrl.Instance!.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, rewardGold, ItemGotSourceType.submarine, isAddTemp: false);
        FlyItemMgr.Instance.FlyAddItem(default, new(ItemConst.GoldID, rewardGold), null, 0);
    }
}

/*
 * Shows the map and brings it in line with the data it is given. InitExternalData adds the levels
 * and boxes that are still lacking, sets the state of each, scrolls to the current level and
 * connects the buttons. Progress and item counts stay outside: the window reads and changes them
 * through the delegates in BetMapUIData. It keeps only the stake on display, which UpdateBetTimes
 * sets together with the cost.
 */
using System.Globalization;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>
/// The values serve as indexes into LevelStateViews, and a level fades in from the value one lower,
/// so their order matters.
/// </summary>
public enum MapLevelPointState { Lock, Current, Passed }

public sealed class BetMapUIData
{
    public required int betTimes { get; init; }
    /// <summary>
    /// Levels count from 1 but the list of items from 0, so this is also the index of the current
    /// level.
    /// </summary>
    public required int finishedLevelCount { get; init; }

    /// <summary>Whether the last deal was won and the map has not shown it yet.</summary>
    public bool isFinishJustNow { get; init; }

    /// <summary>Whether the player has never played for a stake. The stake can't be raised then.</summary>
    public bool isCurTheFirstLevelInAllCycle { get; init; }
    /// <summary>
    /// Boxes are matched to these entries by position and are placed only when they are created, so
    /// the order and the levels should stay the same while the window exists.
    /// </summary>
    public required IReadOnlyList<BetMapRewardConfigData> mapRewardDatas { get; init; }

    /// <summary>Levels whose boxes the player has opened.</summary>
    public required IReadOnlyList<int> GotRewardLevelIds { get; init; }

    public required Func<int, int> GetItemCount { get; init; }
    /// <summary>
    /// Moves on to the next stake and returns it, so each call has an effect.
    /// </summary>
    public required Func<int> NextBetTimes { get; init; }
    public required Action StartBetLevelGame { get; init; }
    public required Action<int> ClaimMapReward { get; init; }
    public Action? OnClickCoinBar, ShowSettingUI;
}

/// <summary>Map of the dive: a path of deals, each played for a stake, with reward boxes beside it.</summary>
public sealed partial class BetMapUI : UIWindowBase<BetMapUIData>
{
    /// <summary>
    /// HandleEvent closes the window without looking at the event, so an event added to this list
    /// would close it too.
    /// </summary>
    public override IReadOnlyList<string> ListEventInterests() => [MessageEventName.APP_FAKE_REBOOT];

    public override void HandleEvent(EventData e) => CloseView();

    protected override void InitExternalData(BetMapUIData data)
    {
        var all = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent);
        var finished = data.finishedLevelCount;
        while (levelItems.Count < all) AddLevelToMap();
        while (rewardBoxes.Count < data.mapRewardDatas.Count) AddRewardBox(data.mapRewardDatas[rewardBoxes.Count].levelPos);
        // With 2 finished levels, indexes 0 and 1 are Passed, index 2 is Current and the rest are
        // Lock.
        for (var i = 0; i < all; i++)
        {
            var state = MapLevelPointState.Lock;
            if (i < finished) state = MapLevelPointState.Passed;
            else if (i == finished) state = MapLevelPointState.Current;
            // A win changes two levels: the one just won goes from Current to Passed, and the one
            // after it from Lock to Current. Only these two are animated.
            var isChanging = i == finished || i == finished - 1;
            levelItems[i].Init(i + 1, state, data.isFinishJustNow && isChanging);
        }
        foreach (var (box, reward) in rewardBoxes.Zip(data.mapRewardDatas))
        {
            var isClaimed = data.GotRewardLevelIds.Contains(reward.levelPos);
            box.Init(this, reward.levelPos, RewardClaimStates.GetState(isClaimed, isReached: reward.levelPos <= finished));
        }
        var isOver = finished >= all;
        curLevelTipItem.Active = !isOver;
        // Once the map is over, finished is past the last index, hence the check here and the
        // Math.Min below.
        if (!isOver) curLevelTipItem.Position = levelItems[finished].Node.Position;
        // Puts the level in the middle of the view: a level at y = -866 in a view 1000 high gives
        // 866 - 500 = 366.
        scrollView.GlideTo(new(0, -levelItems[Math.Min(finished, all - 1)].Node.Y - scrollView.Node.Height / 2), 0);
        (allLevelPassBtn.Node.Active, startBetGameBtn.Node.Active) = (isOver, !isOver);
        nextBetTimesBtn.Node.Active = !isOver && !data.isCurTheFirstLevelInAllCycle;
        handTipLayer.Active = !isOver && data.isCurTheFirstLevelInAllCycle;
        // Centred if the button for the stake is hidden.
        startBetGameBtn.Node.X = nextBetTimesBtn.Node.Active ? StartButtonX : 0;

        UpdateBetTimes(data.betTimes);
        // The callback reads the field when it runs, so it recalculates the cost for the stake
        // shown then, not for the one the window opened with.
        flyCoinBar.Init(data.OnClickCoinBar, () => UpdateBetTimes(betTimes));
        settingBtn.Init(data.ShowSettingUI);
        startBetGameBtn.Init(StartBetGame);
        nextBetTimesBtn.Init(ChangeBetMultiplier);
        allLevelPassBtn.Init(() => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "BetMode_LevelList_solved_btn_tip"));
    }

    int betTimes;

    /// <summary>Opens the box of a level. Logs an error if it was opened before.</summary>
    public void ClaimMapReward(int level)
    {
        if (Data.GotRewardLevelIds.Contains(level)) Debugger.LogDError($"The box at level {level} was opened before.");
        else Data.ClaimMapReward(level);
    }

    /// <summary>Shows a stake and its cost: pearls are spent first, coins pay the rest.</summary>
    void UpdateBetTimes(int times)
    {
        betTimes = times;
        nextBetTimesBtn.buttonInfoLabel!.PlainText = ItemHelper.GetItemCountWithX(times);
        // For a stake of 5 with 3 pearls, tickets is 3 and the other 2 are paid at Bet_LevelCost
        // coins each. Both amounts and the plus sign are then shown.
        var tickets = Math.Min(times, Data.GetItemCount(ItemConst.BetTicket));
        var coins = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCost) * (times - tickets);
        ticketCost.Node.Parent!.Active = tickets > 0;
        goldCost.Node.Parent!.Active = coins > 0;
        plusSign.Active = tickets > 0 && coins > 0;
        ticketCost.PlainText = tickets.ToString(CultureInfo.InvariantCulture);
        goldCost.PlainText = $"{coins}";
        if (Data.GetItemCount(ItemConst.GoldID) < coins) Debugger.LogD("No enough gold");
    }

    void ChangeBetMultiplier()
    {
        // Has to come before the tip, which reads the new stake from betTimes.
        UpdateBetTimes(Data.NextBetTimes());
        CommonTipMgr.Instance?.ShowTip(CommonTipType.BetTimesChanged, betTimes == BetProgressCtrl.DEFAULT_BET_TIMES
            ? TextConfigManager.GetText("BetMode_LevelList_bet_btn_tip1") : TextConfigManager.GetText("BetMode_LevelList_bet_btn_tip2", betTimes));
    }

    void StartBetGame()
    {
        // Locked before the callback so that a second tap doesn't start the deal twice.
        LockAllButton();
        Data.StartBetLevelGame();
    }
}

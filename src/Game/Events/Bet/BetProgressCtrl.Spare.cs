using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

// What the game itself doesn't call.
partial class BetProgressCtrl
{
    const int MAX_SAVED_LEVEL_COUNT = 10, OneInTheMorning = TimeUtil.INTERVAL_HOUR;

    public BetModeSaveData SaveData => saveData;

    static long Now => TimeUtil.GetUtcDtSec();

    /// <summary>Differs from the saved state when another one is due.</summary>
    public BetEventState CheckEventState()
    {
        if (gameCtrl.AllFinishedLevelCount < gameCtrl.GetValueByKey<int>(Bet_EnableLevel)) return BetEventState.Disabled;
        if (Now <= saveData.eventEndTime) return BetEventState.InProgress;
        var isPaused = Now <= saveData.eventEndTime + gameCtrl.GetValueByKey<int>(Bet_EventMinCD);
        return isPaused || saveData.eventState == BetEventState.InProgress ? BetEventState.EndAndWaitForNextCycle : BetEventState.InProgress;
    }

    public void EnterNewEventState(BetEventState state)
    {
        if (state == saveData.eventState) return;
        if (state == BetEventState.InProgress) StartNewEventCycle();
        saveData.eventState = state;
    }

    public bool CheckHasUnclaimedReward() => CheckEventState() == BetEventState.InProgress && GetBoxes().Exists(CanClaim);

    /// <summary>What a box on the map holds.</summary>
    public List<CommonRewardItemData>? QueryMapReward(int level) => GetBoxes().Find(box => box.levelPos == level)?.items;

    /// <summary>False: there is no box, the player has not come so far, or it is open already.</summary>
    public bool ClaimMapReward(int level)
    {
        if (GetBoxes().Find(box => box.levelPos == level) is not { } box || !CanClaim(box)) return false;
        saveData.gotRewardLevels.Add(level);
        foreach (var item in box.items) gameCtrl.PlayerPropertyCtrl.AddItem(item.ID, item.Count, ItemGotSourceType.bet_chest, isAddTemp: true);
        return true;
    }

    /// <summary>The stake goes up, and after the highest it begins anew.</summary>
    public int SetNextBetTimes()
    {
        var stakes = FeatureConfigMgr.GetValueListByKey<int>(Bet_BetTimeArray);
        var index = stakes.IndexOf(saveData.betTimes);
        saveData.betTimes = index < 0 ? DEFAULT_BET_TIMES : stakes[(index + 1) % stakes.Count];
        return saveData.betTimes;
    }

    public void StartLevel(SolitaireParam param)
    {
        var levels = saveData.newestLevels;
        if (levels.Count > MAX_SAVED_LEVEL_COUNT) levels.RemoveAt(0);
        levels.Add(new() { seed = param.curSeed, isDraw3 = param.isDraw3, hardLevel = param.hareLevel, levelStartTime = Now });
    }

    public void PassLevel(LevelSummaryBaseData summary)
    {
        if (!EndLevel(summary, isPass: true)) return;
        saveData.finishedLevelCount++;
        saveData.isLevelFinishedJustNow = true;
    }

    public void QuitLevel(LevelSummaryBaseData summary) => EndLevel(summary, isPass: false);

    /// <summary>Each lost one of the latest deals makes the next one harder.</summary>
    public SolitaireHardLevel GetHardLevelForNewDeal() => saveData.newestLevels.Count == 0
        ? (SolitaireHardLevel)gameCtrl.GetValueByKey<int>(Bet_InitHardLevel)
        : (SolitaireHardLevel)Math.Min((int)SolitaireHardLevel.Master,
            (int)SolitaireHardLevel.Easy + saveData.newestLevels.Count(static level => !level.isPass));

    public bool CheckTooHardForPlayer() => saveData.newestLevels is [.., _, { isPass: false }, { isPass: false }];

    /// <summary>Coins for a video after a won deal, by chance.</summary>
    public int CalculateRvRewardInLevelComplete()
    {
        var offers = FeatureConfigMgr.GetListValueListByKey<int>(Bet_LevelCompleteRvReward, ",", "|");
        if (offers.RemoveAll(static offer => offer.Count != 2) > 0) Debugger.LogDError("Bet_LevelCompleteRvReward: coins and their chance belong together.");
        var drawn = World.Current.Chance.Next(offers.Sum(static offer => offer[1]));
        return offers.Find(offer => (drawn -= offer[1]) < 0)?[0] ?? 0;
    }

    public void OnEnterBetMap()
    {
        saveData.isLevelFinishedJustNow = false;
        saveData.hasEnterMapUI = true;
        OnShowEnableTip();
    }

    public void OnShowEnableTip() => saveData.hasShowEnableTip = true;

    bool CanClaim(BetMapRewardConfigData box) => box.levelPos <= saveData.finishedLevelCount && !saveData.gotRewardLevels.Contains(box.levelPos);

    public static List<BetMapRewardConfigData> GetBoxes() =>
    [
        .. FeatureConfigMgr.GetValueListByKey<int>(Bet_MapRewardPos)
            .Zip(FeatureConfigMgr.GetValueListByKey<string>(Bet_MapRewardData),
                static (pos, items) => new BetMapRewardConfigData(pos, ItemHelper.ParseStringToRewardData(items))),
    ];

    void StartNewEventCycle()
    {
        var passed = (int)World.Current.Clock.Local.TimeOfDay.TotalSeconds;
        var toOne = (OneInTheMorning + TimeUtil.INTERVAL_DAY - passed) % TimeUtil.INTERVAL_DAY;
        saveData.betTimes = DEFAULT_BET_TIMES;
        saveData.eventCycleId++;
        saveData.eventStartTime = Now;
        saveData.eventEndTime = Now + toOne + gameCtrl.GetValueByKey<int>(Bet_EventDuration);
        saveData.finishedLevelCount = 0;
        saveData.hasEnterMapUI = false;
        saveData.gotRewardLevels.Clear();
    }

    bool EndLevel(LevelSummaryBaseData summary, bool isPass)
    {
        if (saveData.newestLevels is not [.., var level]) return false;
        (level.isPass, level.levelDurationTime) = (isPass, summary.timeInSecond);
        return true;
    }
}

/// <summary>A deal that was won for a stake.</summary>
public sealed class BetCompleteUIData : BaseCompleteData
{
    public int betTimes = BetProgressCtrl.DEFAULT_BET_TIMES;
}

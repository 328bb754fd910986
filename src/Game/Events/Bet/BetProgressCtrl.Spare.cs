using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

partial class BetProgressCtrl
{
    const int MAX_SAVED_LEVEL_COUNT = 10, EventEndTimeOfDay = TimeUtil.INTERVAL_HOUR;

    public BetModeSaveData SaveData => saveData;

    static long Now => TimeUtil.GetUtcDtSec();

    /// <summary>Returns the state that is due now. The saved state changes only with <see cref="EnterNewEventState"/>.</summary>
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

    public bool CheckHasUnclaimedReward() => CheckEventState() == BetEventState.InProgress && GetRewardBoxes().Exists(CanClaim);

    /// <summary>Returns the items in the box of a level; null if there is no box.</summary>
    public List<CommonRewardItemData>? QueryMapReward(int level) => GetRewardBoxes().Find(box => box.levelPos == level)?.items;

    /// <summary>Pays out the box of a level. Returns false if there is none, its level isn't won yet, or it was opened before.</summary>
    public bool ClaimMapReward(int level)
    {
        if (GetRewardBoxes().Find(box => box.levelPos == level) is not { } box || !CanClaim(box)) return false;
        saveData.gotRewardLevels.Add(level);
        foreach (var item in box.items) gameCtrl.PlayerPropertyCtrl.AddItem(item.ID, item.Count, ItemGotSourceType.bet_chest, isAddTemp: true);
        return true;
    }

    /// <summary>Raises the stake to the next step and returns it. After the highest it wraps around to the lowest.</summary>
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
        if (!SaveLevelResult(summary, isPass: true)) return;
        saveData.finishedLevelCount++;
        saveData.isLevelFinishedJustNow = true;
    }

    public void QuitLevel(LevelSummaryBaseData summary) => SaveLevelResult(summary, isPass: false);

    /// <summary>Returns the difficulty of the next deal. It rises by one for each of the latest deals that was lost.</summary>
    public SolitaireHardLevel GetHardLevelForNewDeal() => saveData.newestLevels.Count == 0
        ? (SolitaireHardLevel)gameCtrl.GetValueByKey<int>(Bet_InitHardLevel)
        : (SolitaireHardLevel)Math.Min((int)SolitaireHardLevel.Master,
            (int)SolitaireHardLevel.Easy + saveData.newestLevels.Count(static level => !level.isPass));

    public bool CheckTooHardForPlayer() => saveData.newestLevels is [.., _, { isPass: false }, { isPass: false }];

    /// <summary>Picks a random number of coins that a video pays after a won deal.</summary>
    public int CalculateRvRewardInLevelComplete()
    {
        var offers = FeatureConfigMgr.GetListValueListByKey<int>(Bet_LevelCompleteRvReward, ",", "|");
        if (offers.RemoveAll(static offer => offer.Count != 2) > 0) Debugger.LogDError("Bet_LevelCompleteRvReward: coins and their chance belong together.");
        var drawn = World.Current.Random.Next(offers.Sum(static offer => offer[1]));
        foreach (var offer in offers)
        {
            var (coins, chance) = (offer[0], offer[1]);
            if (drawn < chance) return coins;
            drawn -= chance;
        }
        return 0;
    }

    public void OnEnterBetMap()
    {
        saveData.isLevelFinishedJustNow = false;
        saveData.hasEnterMapUI = true;
        OnShowEnableTip();
    }

    public void OnShowEnableTip() => saveData.hasShowEnableTip = true;

    bool CanClaim(BetMapRewardConfigData box) => box.levelPos <= saveData.finishedLevelCount && !saveData.gotRewardLevels.Contains(box.levelPos);

    public static List<BetMapRewardConfigData> GetRewardBoxes() =>
    [
        .. FeatureConfigMgr.GetValueListByKey<int>(Bet_MapRewardPos)
            .Zip(FeatureConfigMgr.GetValueListByKey<string>(Bet_MapRewardData),
                static (pos, items) => new BetMapRewardConfigData(pos, ItemHelper.ParseStringToRewardData(items))),
    ];

    void StartNewEventCycle()
    {
        var sinceMidnight = (int)World.Current.Clock.Local.TimeOfDay.TotalSeconds;
        var untilOne = (EventEndTimeOfDay + TimeUtil.INTERVAL_DAY - sinceMidnight) % TimeUtil.INTERVAL_DAY;
        saveData.betTimes = DEFAULT_BET_TIMES;
        saveData.eventCycleId++;
        saveData.eventStartTime = Now;
        saveData.eventEndTime = Now + untilOne + gameCtrl.GetValueByKey<int>(Bet_EventDuration);
        saveData.finishedLevelCount = 0;
        saveData.hasEnterMapUI = false;
        saveData.gotRewardLevels.Clear();
    }

    bool SaveLevelResult(LevelSummaryBaseData summary, bool isPass)
    {
        if (saveData.newestLevels is not [.., var level]) return false;
        (level.isPass, level.levelDurationTime) = (isPass, summary.timeInSecond);
        return true;
    }
}

/// <summary>Results of a won deal that was played for a stake.</summary>
public sealed class BetCompleteUIData : BaseCompleteData
{
    public int betTimes = BetProgressCtrl.DEFAULT_BET_TIMES;
}

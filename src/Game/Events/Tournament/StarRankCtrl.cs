using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

public enum StarRankState { eNone, eLocked, eOpen, eEndNormal, eEndAndDisableTemporary }

/// <summary>
/// The star cup: a tournament against simulated opponents. For a day or more the stars of all won deals count,
/// and the final place pays coins.
/// </summary>
public sealed partial class StarRankCtrl : BaseRecordCtrl<StarRankRecordData>, IGameEvent
{
    /// <summary>Set when a deal begins during a round, and cleared by the next win. That win adds its stars even if the round has ended.</summary>
    bool entered;

    public override string SaveContentKey => SaveModleName.STAR_RANK;

    public int CurrentRoundID => saveData.roundID;

    static DateTime Now => World.Current.Clock.Local;

    int Duration => gameCtrl.GetValueByKey<int>(StarRank_Duration);
    int Pause => gameCtrl.GetValueByKey<int>(StarRank_CD);
    bool IsDisabledTemporarily => gameCtrl.GetValueByKey<int>(StarRank_DisableTemporary) != 0;

    /// <summary>Hours of the day between which a round may start.</summary>
    static (int From, int To) StartHours => ReadRangeSetting(StarRank_TimeRange, (8, 20));

    /// <summary>Updates the tournament: computes the results of the opponents, or starts a round that is due.</summary>
    public void CheckRankListActivity()
    {
        if (IsActivityStarted() && !IsCurrentActivityAllDone())
        {
            CheckProcessSettlement();
            if (CurrentActivityEnd()) ProcessSettlementBeforeEndActivity();
        }
        else if (CanStartNewActivity())
        {
            if (CurrentActivityEnd() && saveData.selfStarNum <= 0) GameLogController.LogStarRankEnd();
            StartNewActivity();
        }
    }

    public bool CanStartNewActivity()
    {
        if (!IsActivityUnlocked() || IsDisabledTemporarily) return false;
        if (IsActivityStarted() && !IsCurrentActivityAllDone()) return false;
        return IsOnGoodTimeToStartNew(Now) && (Now - saveData.activityEndTimePoint).TotalSeconds >= Pause;
    }

    public void StartNewActivity()
    {
        var now = Now;
        saveData = new()
        {
            roundID = saveData.roundID + 1, currentChooseActiveTimes = saveData.currentChooseActiveTimes,
            activityStartTimePoint = now, activityEndTimePoint = now.AddSeconds(Duration), lastSettlementTimePoint = now,
            allAIRankedList = GenerateAIs(),
        };
        UpdateActiveAIs(now);
        CheckProcessSettlement();
        GameLogController.LogStarRankStart();
    }

    public bool IsActivityStarted() => Now >= saveData.activityStartTimePoint;

    public bool CurrentActivityEnd() => IsActivityStarted() && GetLeftActivityOpenTime() <= 0;

    /// <summary>Whether the round is over and nothing is left to claim.</summary>
    public bool IsCurrentActivityAllDone() => saveData.claimed || CurrentActivityEnd() && saveData.selfStarNum <= 0;

    public StarRankState GetStarRankState()
    {
        if (!IsActivityUnlocked() || saveData.roundID <= 0) return StarRankState.eLocked;
        if (GetLeftActivityOpenTime() > 0) return StarRankState.eOpen;
        return IsDisabledTemporarily ? StarRankState.eEndAndDisableTemporary : StarRankState.eEndNormal;
    }

    public bool IsActivityUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(StarRank_EnableLevel);

    public bool IsOnGoodTimeToStartNew(DateTime time) => time.Hour >= StartHours.From && time.Hour < StartHours.To;

    /// <summary>Called when a deal begins. Its stars count if a round is running.</summary>
    public void OnPlay()
    {
        if (IsRunning()) entered = true;
    }

    void IGameEvent.OnLevelStart() => OnPlay();

    /// <summary>Adds the stars of a won deal.</summary>
    public void AddSelfStarNum(int delta)
    {
        if (!entered && !IsRunning()) return;
        entered = false;
        saveData.selfStarNum = Math.Max(0, saveData.selfStarNum + delta);
        if (delta >= 1) saveData.lastStarNumUpdateTimeStamp = Now.Ticks;
    }

    /// <summary>For debugging and tests only.</summary>
    public void SetStarNumBD(int value)
    {
        (saveData.selfStarNum, saveData.lastStarNumUpdateTimeStamp) = (value, Now.Ticks);
    }

    public int GetSelfStarNum() => saveData.selfStarNum;

    /// <summary>Updates the results of the opponents and returns the player's place; -1 if the player has no stars.</summary>
    public int ProcessSettlementAndGetStarRank()
    {
        CheckProcessSettlement();
        return saveData.selfStarNum <= 0 ? -1 : GetSelfRank();
    }

    /// <summary>Returns the coins for a place in the ranking.</summary>
    public static int GetRankReward(int rank) =>
        ReadNumberLists(StarRank_ReawrdList).Find(list => list.Count >= 3 && list[0] <= rank && rank <= list[1])?[2] ?? 0;

    public int GetSelfRankReward() => saveData.selfStarNum > 0 ? GetRankReward(GetSelfRank()) : 0;

    public bool CanPopStarRankEndReward() => CurrentActivityEnd() && !saveData.claimed && saveData.selfStarNum > 0;

    /// <summary>Pays the coins for the player's place, once. Returns their number; 0 if there is nothing to claim.</summary>
    public int ClaimActivityEndReward()
    {
        if (!CanPopStarRankEndReward()) return 0;
        var coins = GetSelfRankReward();
        (saveData.claimed, saveData.startTipPopStateDes) = (true, "");
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, coins, ItemGotSourceType.star_rank, isAddTemp: true);
        GameLogController.LogStarRankEnd();
        return coins;
    }

    /// <summary>Whether to skip the invitation: the player has seen it today, or has already won stars in this round.</summary>
    public bool StarRankStartTipPoped() => saveData.selfStarNum > 0 || saveData.startTipPopStateDes == TodaysInvitationKey;

    public void SetStartHintPopState()
    {
        saveData.startTipPopStateDes = TodaysInvitationKey;
    }

    public void OnThisRoundFirstPopedRankList() => saveData.thisRoundPopedRankList = true;

    public bool IsRanklistEverPopedThisRound() => saveData.thisRoundPopedRankList;

    /// <summary>Records that the ranking and the home screen have shown the player's current place.</summary>
    public void BackupRankInfo()
    {
        saveData.oldStar = saveData.selfStarNum;
        saveData.oldRankForRankList = GetSelfRank();
        CleanEntryPointOldState();
    }

    /// <summary>Records that the home screen has shown the player's current place.</summary>
    public void CleanEntryPointOldState()
    {
        saveData.oldRankForEntryPoint = GetSelfRank();
    }

    /// <summary>Returns the player's place as last shown on the home screen and in the ranking; 0 if it was not shown yet.</summary>
    public (int EntryPoint, int RankList) GetOldRanks() => (saveData.oldRankForEntryPoint, saveData.oldRankForRankList);

    public int GetOldRankForRankList() => saveData.oldRankForRankList;

    public DateTime GetEndTimePoint() => saveData.activityEndTimePoint;

    protected override string SaveProfile() => Json.WriteIndented(saveData);

    string TodaysInvitationKey => FormattableString.Invariant($"{saveData.roundID}-{Now.Year}{Now.Month}{Now.Day}");

    bool IsRunning() => IsActivityStarted() && IsActivityUnlocked() && GetLeftActivityOpenTime() > 0;

    int GetLeftActivityOpenTime() => (int)Math.Clamp(Duration - (Now - saveData.activityStartTimePoint).TotalSeconds, int.MinValue, int.MaxValue);

    /// <summary>Starts a round again if it began while the clock was ahead. If a round that was paid runs again, ends it.</summary>
    void IGameEvent.CorrectFutureTimes()
    {
        if (saveData.roundID == 0 || (saveData.claimed ? CurrentActivityEnd() : IsActivityStarted())) return;
        saveData.activityEndTimePoint = saveData.claimed ? Now : Now.AddSeconds(Duration);
        saveData.activityStartTimePoint = saveData.activityEndTimePoint.AddSeconds(-Duration);
        // Makes other opponents begin to play.
        saveData.lastActiveStartTimePoint = DateTime.MinValue;
    }

    static List<List<int>> ReadNumberLists(FeatureConfigEnum key) => FeatureConfigMgr.GetListValueListByKey<int>(key, ";", ",");

    static (int From, int To) ReadRangeSetting(FeatureConfigEnum key, (int, int) defaultValue) =>
        FeatureConfigMgr.GetValueListByKey<int>(key) is [var from, var to, ..] ? (from, to) : defaultValue;
}

using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>
/// The fish clash: rounds in which a small fish eats its way to the shark. Won deals unlock each round. A lost round can be retried, with its full time.
/// </summary>
public sealed class FishClashCtrl : BaseRecordCtrl<FishClashSaveData>, IGameEvent
{
    Dictionary<int, FishClashConfig> rounds = [];

    public override string SaveContentKey => SaveModleName.FishClash;

    public int CurRoundId => saveData.curRoundId;

    public int CurColumnId
    {
        get => saveData.curColumnId;
        set => saveData.curColumnId = value;
    }

    public int CurRowId
    {
        get => saveData.curRowId;
        set => saveData.curRowId = value;
    }

    public float CurValue
    {
        get => saveData.curValue;
        set => saveData.curValue = value;
    }

    public List<int> CurRowSolved
    {
        get => saveData.curRowSolved;
        set => saveData.curRowSolved = value;
    }

    public int ColumnCount => GetConfig(0)?.array_count ?? 0;

    public DateTime EndTime => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime > 0 ? saveData.endTime : TimeUtil.GetUtcDtSec()));

    /// <summary>Whether this round is still to be announced.</summary>
    public bool IsNeedShowGuide
    {
        get => IsEnabled() && CurColumnId == 0 && !saveData.isGuided;
        set => saveData.isGuided = !value;
    }

    /// <summary>True while the reward of a won round is shown. Meanwhile, the round can't run out of time.</summary>
    public bool IsShowingReward { get; set; }

    /// <summary>Deals to win before the next round.</summary>
    public int NeedDeal => saveData.nextDeal <= 0 ? 0 : Math.Max(saveData.nextDeal - gameCtrl.AllFinishedLevelCount, 0);

    /// <summary>How many deals have to be won between the previous round and this one; 0 for the first.</summary>
    public int UnlockDeal => CurRoundId < 2 ? 0 : GetDealsToNextRound(CurRoundId - 1);

    public override void Init(GameCtrl gameController)
    {
        rounds = ConfigManager.GetFishClashConfig().ToDictionary(static row => row.ID);
        base.Init(gameController);
    }

    /// <summary>Gives the round no more than its full time from now on.</summary>
    public void CorrectFutureTimes() =>
        saveData.endTime = Math.Min(saveData.endTime, TimeUtil.GetUtcDtSec() + gameCtrl.GetValueByKey<int>(FishClash_Duration));

    public bool IsUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(FishClash_EnableLevel);

    public bool IsAllRoundFinished() => CurRoundId > 0 && !rounds.ContainsKey(CurRoundId);

    /// <summary>Returns the settings of a round (0 = the current one); null if there is no such round.</summary>
    public FishClashConfig? GetConfig(int roundId) => rounds.GetValueOrDefault(roundId == 0 ? CurRoundId : roundId);

    /// <summary>Whether a round can be played now. Ends a round whose time is over, and starts the next one when it is due.</summary>
    public bool IsEnabled()
    {
        if (!IsUnlocked() || IsAllRoundFinished()) return false;
        if (saveData.endTime > 0 && !IsShowingReward && TimeUtil.GetUtcDtSec() >= saveData.endTime) ResetNextRound();
        if (IsAllRoundFinished()) return false;
        if (CurRoundId != 0 && CurValue != 0) return true;
        if (CurRoundId != 0 && gameCtrl.AllFinishedLevelCount < saveData.nextDeal) return false;
        StartCurRound();
        return true;
    }

    /// <summary>Moves on to the next round, which starts after some more won deals.</summary>
    public void ResetNextRound()
    {
        var left = CurRoundId;
        ResetData(left + 1);
        saveData.nextDeal = GetDealsToNextRound(Math.Max(left, 1)) + gameCtrl.AllFinishedLevelCount;
    }

    /// <summary>Starts the current round from the beginning, with its full time.</summary>
    public void StartCurRound()
    {
        if (CurRoundId == 0) saveData.curRoundId = 1;
        if (GetConfig(0) is not { } round) return;
        saveData.curValue = round.hero_initial;
        saveData.curColumnId = saveData.curRowId = 0;
        saveData.endTime = TimeUtil.GetUtcDtSec() + gameCtrl.GetValueByKey<int>(FishClash_Duration);
    }

    public void ResetData(int roundId)
    {
        saveData = new() { curRoundId = roundId };
    }

    public void AddCurRowSolved(int rowId)
    {
        if (!saveData.curRowSolved.Contains(rowId)) saveData.curRowSolved.Add(rowId);
    }

    /// <summary>Resolves the encounter of the player's fish with an item in the same or the next column. The outcome is saved at once.</summary>
    /// <param name="rowId">The place in the column, from 1 at the top.</param>
    public ClashOutcome ResolveEncounter(int columnId, int rowId)
    {
        if (GetConfig(0) is not { } round || CurValue == 0) return ClashOutcome.None;
        var isReachable = columnId >= Math.Max(CurColumnId, 1) && columnId <= Math.Min(CurColumnId, round.array_count) + 1;
        if (!isReachable || columnId == CurColumnId && CurRowSolved.Contains(rowId)) return ClashOutcome.None;
        var isShark = columnId > round.array_count;
        var target = isShark ? new(1, round.last_array) : round.Columns[columnId - 1][rowId - 1];
        if (!target.IsBubble && CurValue < target.Value)
        {
            CurColumnId = 0;
            CurValue = 0;
            CurRowId = 0;
            CurRowSolved = [];
            return ClashOutcome.Lost;
        }
        CurValue = target.IsBubble ? CurValue * target.Value : CurValue + target.Value;
        if (columnId > CurColumnId) CurRowSolved = [rowId];
        else AddCurRowSolved(rowId);
        (CurColumnId, CurRowId) = (columnId, rowId);
        if (isShark) return ClashOutcome.Won;
        return target.IsBubble ? ClashOutcome.BubbleEaten : ClashOutcome.FishEaten;
    }

    /// <summary>Pays the coins for beating the shark and ends the round. Returns their number; 0 if there is nothing to claim.</summary>
    public int ClaimReward()
    {
        if (GetConfig(0) is not { } round || CurColumnId <= round.array_count) return 0;
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, round.reward, ItemGotSourceType.fish_clash, isAddTemp: true);
        ResetNextRound();
        return round.reward;
    }

    int GetDealsToNextRound(int roundId)
    {
        var deals = FeatureConfigMgr.GetValueListByKey<int>(FishClash_DealInter);
        return deals.Count == 0 ? 0 : deals[Math.Min(roundId, deals.Count) - 1];
    }
}

/// <summary>How an encounter ends for the small fish.</summary>
public enum ClashOutcome { None, BubbleEaten, FishEaten, Lost, Won }

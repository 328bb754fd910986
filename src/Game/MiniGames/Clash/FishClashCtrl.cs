using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Rounds of a small fish that eats its way to the shark. Won deals open each round, and then it can be tried again and again for a day.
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

    /// <summary>While its reward is shown, a won round waits for it, whatever the time.</summary>
    public bool IsRewardShown { get; set; }

    /// <summary>Deals to win before the next round.</summary>
    public int NeedDeal => saveData.nextDeal <= 0 ? 0 : Math.Max(saveData.nextDeal - gameCtrl.AllFinishedLevelCount, 0);

    /// <summary>How many that were at first.</summary>
    public int UnlockDeal => CurRoundId < 2 ? 0 : DealsAfter(CurRoundId - 1);

    public override void Init(GameCtrl gameController)
    {
        rounds = ConfigManager.GetFishClashConfig().ToDictionary(static row => row.ID);
        base.Init(gameController);
    }

    public bool IsUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(FishClash_EnableLevel);

    public bool IsAllRoundFinished() => CurRoundId > 0 && !rounds.ContainsKey(CurRoundId);

    /// <summary>The present round's for 0.</summary>
    public FishClashConfig? GetConfig(int roundId) => rounds.GetValueOrDefault(roundId == 0 ? CurRoundId : roundId);

    /// <summary>
    /// A round never lasts longer than its time: what does is left from a clock that was ahead.
    /// What only a wrong clock has ended or shortened is as before when the clock is right again.
    /// </summary>
    public void TryEnd()
    {
        var now = TimeUtil.GetUtcDtSec();
        var latest = now + gameCtrl.GetValueByKey<int>(FishClash_Duration);
        if (saveData.left is { } left && IsStillToCome(left.endTime)) saveData = left;
        if (IsStillToCome(saveData.trueEndTime)) saveData.endTime = saveData.trueEndTime;
        if (saveData.endTime > latest) (saveData.trueEndTime, saveData.endTime) = (saveData.endTime, latest);

        bool IsStillToCome(long end) => end > now && end <= latest;
    }

    public void TryBegin() => IsEnabled();

    /// <summary>Whether a round can be played now. Leaves one whose time is over, with its coins if the shark is beaten, and begins the next when it is due.</summary>
    public bool IsEnabled()
    {
        if (!IsUnlocked() || IsAllRoundFinished()) return false;
        if (saveData.endTime > 0 && !IsRewardShown && TimeUtil.GetUtcDtSec() >= saveData.endTime && ClaimReward(isShown: false) == 0)
        {
            var left = saveData;
            ResetNextRound();
            saveData.left = left;
        }
        if (IsAllRoundFinished()) return false;
        if (CurRoundId != 0 && CurValue != 0) return true;
        if (CurRoundId != 0 && gameCtrl.AllFinishedLevelCount < saveData.nextDeal) return false;
        StartCurRound();
        return true;
    }

    /// <summary>Leaves this round for the next, which waits for won deals.</summary>
    public void ResetNextRound()
    {
        var left = CurRoundId;
        ResetData(left + 1);
        saveData.nextDeal = DealsAfter(Math.Max(left, 1)) + gameCtrl.AllFinishedLevelCount;
    }

    /// <summary>From the beginning, with all its time.</summary>
    public void StartCurRound()
    {
        if (CurRoundId == 0) saveData.curRoundId = 1;
        if (GetConfig(0) is not { } round) return;
        saveData.curValue = round.hero_initial;
        saveData.trueEndTime = saveData.curColumnId = saveData.curRowId = 0;
        saveData.left = null;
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

    /// <summary>The small fish goes for what stands there, in its own column or the next. What comes of it is saved at once.</summary>
    /// <param name="rowId">From 1 on, from the top.</param>
    public ClashOutcome Meet(int columnId, int rowId)
    {
        if (GetConfig(0) is not { } round || CurValue == 0) return ClashOutcome.None;
        var isReachable = columnId >= Math.Max(CurColumnId, 1) && columnId <= Math.Min(CurColumnId, round.array_count) + 1;
        if (!isReachable || columnId == CurColumnId && CurRowSolved.Contains(rowId)) return ClashOutcome.None;
        var isShark = columnId > round.array_count;
        var target = isShark ? new(1, round.last_array) : round.Columns[columnId - 1][rowId - 1];
        if (!target.IsBubble && CurValue < target.Value)
        {
            (CurColumnId, CurValue, CurRowId, CurRowSolved) = (0, 0, 0, []);
            return ClashOutcome.Lost;
        }
        CurValue = target.IsBubble ? CurValue * target.Value : CurValue + target.Value;
        if (columnId > CurColumnId) CurRowSolved = [rowId];
        else AddCurRowSolved(rowId);
        (CurColumnId, CurRowId) = (columnId, rowId);
        return isShark ? ClashOutcome.Won : target.IsBubble ? ClashOutcome.Bubble : ClashOutcome.Eaten;
    }

    /// <summary>Pays for the shark and leaves the round. Answers the coins: none when there is nothing to claim.</summary>
    /// <param name="isShown">Whether a window lets the coins fly to their counter. Without one they are there at once.</param>
    public int ClaimReward(bool isShown = true)
    {
        if (GetConfig(0) is not { } round || CurColumnId <= round.array_count) return 0;
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, round.reward, ItemGotSourceType.fish_clash, isAddTemp: isShown);
        if (!isShown) gameCtrl.News.AddPrize(ItemConst.GoldID, round.reward, "FishClash_Title");
        ResetNextRound();
        return round.reward;
    }

    int DealsAfter(int roundId)
    {
        var deals = FeatureConfigMgr.GetValueListByKey<int>(FishClash_DealInter);
        return deals.Count == 0 ? 0 : deals[Math.Min(roundId, deals.Count) - 1];
    }
}

/// <summary>How a meeting ends for the small fish.</summary>
public enum ClashOutcome { None, Bubble, Eaten, Lost, Won }

using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>
/// The endless treasure: for two days, gifts that open one after the other, some free, some for a video. The compasses in some of them add up to a
/// fish. Then the event pauses for some days.
/// </summary>
public sealed partial class EndlessRVCtrl : BaseRecordCtrl<EndlessRVSaveData>, IGameEvent
{
    Dictionary<int, EndlessRVConfig> periodConfigs = [];
    Dictionary<int, EndlessRVItemConfig> giftConfigs = [];
    int enableLevel, popUpInterval, passLevelCount;

    public override string SaveContentKey => SaveModleName.EndlessRV;

    /// <summary>Whether the window opens by itself after the next deal: once after each start of the program, then every few won deals.</summary>
    public bool IsNeedShowUI { get; private set; } = true;

    public bool SkipRvAd
    {
        get => saveData.SkipRvAd && GameBuildSettings.IsDebug;
        set
        {
            saveData.SkipRvAd = value;
        }
    }

    EndlessRVConfig CurrentPeriod => periodConfigs.GetValueOrDefault(saveData.curRoundId) ?? periodConfigs[1];

    public override void Init(GameCtrl gameController)
    {
        periodConfigs = ConfigManager.GetEndlessRVConfig().ToDictionary(static row => row.Id);
        giftConfigs = ConfigManager.GetEndlessRVItemConfig().ToDictionary(static row => row.Id);
        base.Init(gameController);
        enableLevel = gameCtrl.GetValueByKey<int>(EndlessTreasure_EnableLevel);
        popUpInterval = gameCtrl.GetValueByKey<int>(EndlessTreasure_PopUpInterval);
    }

    /// <summary>Updates the event and returns its state: 0 = closed, 1 = open, 2 = over for now, 3 = reopened by this call.</summary>
    public int IsOpenActive()
    {
        if (gameCtrl.PlayerInfoCtrl.GetPlayerLevel() < enableLevel) return 0;
        if (saveData.startTime == 0) UpdateActiveTime();
        var now = TimeUtil.GetUtcDtSec();
        if (now >= saveData.nextTime)
        {
            OpenNextActive();
            return 3;
        }
        if (now < saveData.startTime) return 0;
        // A gift waits no longer than its cooldown, even if the clock was ahead when the gift before it was claimed.
        var cooldown = giftConfigs.GetValueOrDefault(saveData.curId)?.CoolDownTimer ?? 0;
        saveData.coolDownTimer = Math.Min(saveData.coolDownTimer, now + cooldown);
        return now < saveData.endTime ? 1 : 2;
    }

    /// <summary>If the start is more than a period away, the next period begins at once.</summary>
    public void CorrectFutureTimes()
    {
        if (saveData.startTime - TimeUtil.GetUtcDtSec() > CurrentPeriod.Duration) saveData.nextTime = 0;
    }

    public void OnLevelPass()
    {
        if (IsNeedShowUI) return;
        passLevelCount++;
        if (passLevelCount < popUpInterval) return;
        IsNeedShowUI = true;
        passLevelCount = 0;
    }

    /// <summary>Called when the window opens. Restarts the count of won deals after which it opens by itself again.</summary>
    public void OnWindowOpened() => (IsNeedShowUI, passLevelCount) = (false, 0);

    /// <summary>Marks the end of the period as announced. Returns false if it already was, so that the player is told only once.</summary>
    public bool TryMarkEndAnnounced()
    {
        if (saveData.isEndTips) return false;
        saveData.isEndTips = true;
        return true;
    }

    public DateTime GetActivityFinishLocalTime() => ToLocalTime(saveData.endTime);

    public DateTime GetItemCoolDownTime() => ToLocalTime(saveData.coolDownTimer);

    public bool IsItemCoolDownTimeEnd() => TimeUtil.GetUtcDtSec() >= saveData.coolDownTimer;

    /// <summary>The fish to be won with the compasses of this period.</summary>
    public FishConfig? GetCurFishConfig() => gameCtrl.AquariumController.GetFishConfig(CurrentPeriod.FishId);

    public int GetCurItemId() => saveData.curId;

    /// <param name="id">The new current gift; -1 = the next one.</param>
    public void SetCurItemId(int id)
    {
        if (id == -1)
        {
            saveData.curId++;
            saveData.coolDownTimer = giftConfigs.TryGetValue(saveData.curId, out var next) ? TimeUtil.GetUtcDtSec() + next.CoolDownTimer : 0;
        }
        else if (giftConfigs.ContainsKey(id)) saveData.curId = id;
    }

    public bool IsRewardAll() => !giftConfigs.ContainsKey(saveData.curId);

    /// <summary>Adds compasses. Returns true if they complete the number needed: the fish then joins the tank.</summary>
    public bool AddCompassNum(int count)
    {
        var before = saveData.num;
        saveData.num += count;
        var need = CurrentPeriod.CompassNum;
        if (before >= need || saveData.num < need) return false;
        gameCtrl.AquariumController.GetNewFish(CurrentPeriod.FishId, FishGotSourceType.from_endlessRV, -1);
        return true;
    }

    public int GetCurNum(out int needNum)
    {
        needNum = CurrentPeriod.CompassNum;
        return saveData.num;
    }

    public EndlessRV_ItemUIDate? GetItemConfig(int id) => giftConfigs.TryGetValue(id, out var row) ? new(id, row, id != saveData.curId) : null;

    /// <summary>
    /// Gives the player the contents of the current gift and moves on to the next. Does nothing for other gifts, so that none is claimed twice.
    /// </summary>
    /// <returns>The contents of the gift, and whether it brought the fish; null if nothing was claimed.</returns>
    public EndlessRVClaim? ClaimItem(int id, bool byVideo)
    {
        if (id != saveData.curId || !giftConfigs.TryGetValue(id, out var row)) return null;
        var source = byVideo ? ItemGotSourceType.from_endless_treasure_rv : ItemGotSourceType.from_endless_treasure_free;
        var compasses = 0;
        foreach (var (item, count) in GetRewards(row))
            if (item < 0) compasses += count;
            else gameCtrl.PlayerPropertyCtrl.AddItem(item, count, source, isAddTemp: false);
        var isFishWon = compasses > 0 && AddCompassNum(compasses);
        SetCurItemId(-1);
        return new(row, compasses, isFishWon);
    }

    /// <summary>Returns the contents of a gift. A negative item id stands for compasses.</summary>
    public static IEnumerable<(int Item, int Count)> GetRewards(EndlessRVItemConfig row) =>
        new[] { (row.Reward1, row.Reward1Num), (row.Reward2, row.Reward2Num), (row.Reward3, row.Reward3Num) }.Where(static reward => reward.Item1 != 0);

    void UpdateActiveTime()
    {
        saveData.allRound++;
        saveData.startTime = TimeUtil.GetUtcDtSec();
        saveData.endTime = saveData.startTime + CurrentPeriod.Duration;
        saveData.nextTime = saveData.endTime + CurrentPeriod.CoolDownTime;
        saveData.isEndTips = false;
        saveData.num = 0;
    }

    void OpenNextActive()
    {
        saveData.curRoundId++;
        if (!periodConfigs.ContainsKey(saveData.curRoundId)) saveData.curRoundId = 1;
        (saveData.curId, saveData.coolDownTimer) = (1, 0);
        UpdateActiveTime();
    }

    static DateTime ToLocalTime(long seconds) => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(seconds));
}

/// <summary>A gift that was claimed.</summary>
public sealed record EndlessRVClaim(EndlessRVItemConfig Row, int CompassCount, bool IsFishWon);

using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Two days of gifts, one after the other: some free, some for a video. Compasses among them lead to a fish. Then the wreck rests for some days.
/// </summary>
public sealed partial class EndlessRVCtrl : BaseRecordCtrl<EndlessRVSaveData>, IGameEvent
{
    Dictionary<int, EndlessRVConfig> periods = [];
    Dictionary<int, EndlessRVItemConfig> steps = [];
    int enableLevel, popUpInterval, passLevelCount;

    public override string SaveContentKey => SaveModleName.EndlessRV;

    /// <summary>Whether the window opens by itself after the next deal: once in each run, then every few won deals.</summary>
    public bool IsNeedShowUI { get; private set; } = true;

    public bool SkipRvAd
    {
        get => saveData.SkipRvAd && GameBuildSettings.IsDebug;
        set
        {
            saveData.SkipRvAd = value;
        }
    }

    EndlessRVConfig Period => periods.GetValueOrDefault(saveData.curRoundId) ?? periods[1];

    public override void Init(GameCtrl gameController)
    {
        periods = ConfigManager.GetEndlessRVConfig().ToDictionary(static row => row.Id);
        steps = ConfigManager.GetEndlessRVItemConfig().ToDictionary(static row => row.Id);
        base.Init(gameController);
        enableLevel = gameCtrl.GetValueByKey<int>(EndlessTreasure_EnableLevel);
        popUpInterval = gameCtrl.GetValueByKey<int>(EndlessTreasure_PopUpInterval);
    }

    public void TryBegin() => IsOpenActive();

    /// <summary>0 closed, 1 open, 2 over for now, 3 just opened by this call.</summary>
    public int IsOpenActive()
    {
        if (gameCtrl.PlayerInfoCtrl.GetPlayerLevel() < enableLevel) return 0;
        if (saveData.startTime == 0) UpdateActiveTime();
        var now = TimeUtil.GetUtcDtSec();
        // A period that lies further ahead than it lasts is left from a clock that was ahead: nobody waits for it.
        var isLost = saveData.startTime - now > Period.Duration;
        if (isLost || now >= saveData.nextTime)
        {
            OpenNextActive();
            return 3;
        }
        if (now < saveData.startTime) return 0;
        return now < saveData.endTime ? 1 : 2;
    }

    public void OnLevelPass()
    {
        if (IsNeedShowUI || ++passLevelCount < popUpInterval) return;
        IsNeedShowUI = true;
        passLevelCount = 0;
    }

    /// <summary>The window is open: the next few won deals count anew.</summary>
    public void OnShown()
    {
        (IsNeedShowUI, passLevelCount) = (false, 0);
        gameCtrl.News.Take(GameNews.Treasure);
    }

    /// <summary>True once for each period: then the player is to be told that it is over.</summary>
    public bool TellEnd()
    {
        if (saveData.isEndTips) return false;
        return saveData.isEndTips = true;
    }

    public DateTime GetActivityFinishLocalTime() => Local(saveData.endTime);

    public DateTime GetItemCoolDownTime() => Local(saveData.coolDownTimer);

    public bool IsItemCoolDownTimeEnd() => TimeUtil.GetUtcDtSec() >= saveData.coolDownTimer;

    /// <summary>The fish to which this period's compasses lead.</summary>
    public FishConfig? GetCurFishConfig() => gameCtrl.AquariumController.GetFishConfig(Period.FishId);

    public int GetCurItemId() => saveData.curId;

    /// <param name="id">-1 = the one after the present gift.</param>
    public void SetCurItemId(int id)
    {
        if (id == -1)
        {
            saveData.curId++;
            saveData.coolDownTimer = steps.TryGetValue(saveData.curId, out var next) ? TimeUtil.GetUtcDtSec() + next.CoolDownTimer : 0;
        }
        else if (steps.ContainsKey(id)) saveData.curId = id;
    }

    public bool IsRewardAll() => !steps.ContainsKey(saveData.curId);

    /// <summary>Answers whether these were the ones that were missing: then the fish joins the tank.</summary>
    public bool AddCompassNum(int count)
    {
        var before = saveData.num;
        saveData.num += count;
        var need = Period.CompassNum;
        if (before >= need || saveData.num < need) return false;
        gameCtrl.AquariumController.GetNewFish(Period.FishId, FishGotSourceType.from_endlessRV, -1);
        return true;
    }

    public int GetCurNum(out int needNum)
    {
        needNum = Period.CompassNum;
        return saveData.num;
    }

    public EndlessRV_ItemUIDate? GetItemConfig(int id) => steps.TryGetValue(id, out var row) ? new(id, row, id != saveData.curId) : null;

    /// <summary>
    /// Pays a gift and goes on to the next, in one step. Nothing happens when it is not, or no longer, the present one.
    /// </summary>
    /// <returns>What it held, and whether it brought the fish; null when it was refused.</returns>
    public EndlessRVClaim? ClaimItem(int id, bool byVideo)
    {
        if (id != saveData.curId || !steps.TryGetValue(id, out var row)) return null;
        var source = byVideo ? ItemGotSourceType.from_endless_treasure_rv : ItemGotSourceType.from_endless_treasure_free;
        var compasses = 0;
        foreach (var (item, count) in Rewards(row))
            if (item < 0) compasses += count;
            else gameCtrl.PlayerPropertyCtrl.AddItem(item, count, source, isAddTemp: false);
        var isFishWon = compasses > 0 && AddCompassNum(compasses);
        SetCurItemId(-1);
        return new(row, compasses, isFishWon);
    }

    /// <summary>What lies in a gift; an id below 0 stands for compasses.</summary>
    public static IEnumerable<(int Item, int Count)> Rewards(EndlessRVItemConfig row) =>
        new[] { (row.Reward1, row.Reward1Num), (row.Reward2, row.Reward2Num), (row.Reward3, row.Reward3Num) }.Where(static reward => reward.Item1 != 0);

    void UpdateActiveTime()
    {
        saveData.allRound++;
        saveData.startTime = TimeUtil.GetUtcDtSec();
        saveData.endTime = saveData.startTime + Period.Duration;
        saveData.nextTime = saveData.endTime + Period.CoolDownTime;
        saveData.isEndTips = false;
        saveData.num = 0;
        gameCtrl.News.Add(GameNews.Treasure);
    }

    void OpenNextActive()
    {
        if (!periods.ContainsKey(++saveData.curRoundId)) saveData.curRoundId = 1;
        (saveData.curId, saveData.coolDownTimer) = (1, 0);
        UpdateActiveTime();
    }

    static DateTime Local(long seconds) => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(seconds));
}

/// <summary>A gift that was claimed.</summary>
public sealed record EndlessRVClaim(EndlessRVItemConfig Row, int Compasses, bool IsFishWon);

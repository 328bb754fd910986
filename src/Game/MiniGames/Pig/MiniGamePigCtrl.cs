using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>The piggy bank. Each won deal adds coins until it is full. A player who doesn't break it before its time is over loses them.</summary>
public sealed class MiniGamePigCtrl : BaseRecordCtrl<MiniGamePigSaveData>, IMiniGameImplement
{
    int levelPass, levelFullPass;

    public override string SaveContentKey => SaveModleName.MINI_GAME_PIG;

    public int StartingCoins => gameCtrl.GetValueByKey<int>(Piggy_MinCoins);

    public int MaxCoins => gameCtrl.GetValueByKey<int>(Piggy_MaxCoins);

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        CleanCoinCache();
        saveData.version = gameCtrl.AppService.Version;
    }

    public bool CheckEnableByLevel() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(Piggy_EnableLevel);

    public bool CheckWillEnterActivity() => saveData.miniGameState switch
    {
        MiniGameState.NotStart => CheckEnableByLevel(),
        MiniGameState.HasFinished => TimeUtil.GetUtcDtSec() - saveData.endTime > gameCtrl.GetValueByKey<int>(Piggy_Cooldown),
        _ => false,
    };

    public bool StartNewMiniGameCycle()
    {
        var now = TimeUtil.GetUtcDtSec();
        saveData = new()
        {
            version = saveData.version, miniGameState = MiniGameState.InProgress, startTime = now, endTime = now + gameCtrl.GetValueByKey<int>(Piggy_Duration),
            hasPopUpToday = true, coinCount = StartingCoins,
        };
        levelPass = levelFullPass = 0;
        return true;
    }

    /// <summary>Ends the event when its time is over.</summary>
    public void TryFinishActivity()
    {
        if (saveData.miniGameState == MiniGameState.InProgress && TimeUtil.GetUtcDtSec() >= saveData.endTime) FinishCurMiniGameCycle();
    }

    public bool FinishCurMiniGameCycle()
    {
        saveData.hasLogActivityEnd = true;
        saveData.miniGameState = MiniGameState.HasFinished;
        return true;
    }

    /// <param name="activeRequired">If true, returns false: no more won deals are needed. If false, returns whether the event is running.</param>
    public bool CheckInActivity(bool activeRequired) => !activeRequired && saveData.miniGameState is MiniGameState.InProgress or MiniGameState.WaitForClaim;

    public DateTime GetActivityFinishLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime));

    public void OnLevelStart() => CleanCoinCache();

    public void CorrectFutureTimes() =>
        EventTimes.CorrectFutureTimes(ref saveData.startTime, ref saveData.endTime, saveData.miniGameState == MiniGameState.HasFinished);

    public void OnLevelPass()
    {
        if (saveData.miniGameState == MiniGameState.InProgress) AddCoin(gameCtrl.GetValueByKey<int>(Piggy_SavedCoins), toCache: true);
    }

    public void AddCoin(int count, bool toCache)
    {
        if (isFull()) levelFullPass++;
        if (toCache) saveData.coinCountInCache += count;
        else saveData.coinCount = Math.Min(saveData.coinCount + count, MaxCoins);
        saveData.coinTotalCount += count;
        levelPass++;
    }

    /// <summary>Moves the newly won coins into the piggy bank. Returns false if there were none.</summary>
    public bool CleanCoinCache()
    {
        if (saveData.coinCountInCache <= 0) return false;
        saveData.coinCount = GetCoinCount(withCache: true);
        saveData.coinCountInCache = 0;
        return true;
    }

    public int GetCoinCount(bool withCache) => Math.Min(saveData.coinCount + (withCache ? saveData.coinCountInCache : 0), MaxCoins);

    public int GetCoinCountOnlyInCache() => saveData.coinCountInCache;

    public bool isFull() => saveData.coinCount >= MaxCoins;

    /// <summary>
    /// Returns the number of won deals that have fed this pig since the program started; <see cref="GetFullPassLevel"/> counts only those that
    /// found it full.
    /// </summary>
    public int GetPassLevel() => levelPass;

    /// <inheritdoc cref="GetPassLevel"/>
    public int GetFullPassLevel() => levelFullPass;

    public bool HasFistPop() => saveData.hasPopFirst;

    public void FirstPoped() => saveData.hasPopFirst = true;

    public bool HasFillFistPop() => saveData.hasPopFillFirst;

    public void FullFirstPoped() => saveData.hasPopFillFirst = true;

    /// <summary>Breaks the piggy bank, pays its coins and starts a new one. Returns the number of coins.</summary>
    public int AddReward()
    {
        var coins = GetCoinCount(withCache: true);
        if (coins == 0) return 0;
        gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, coins, ItemGotSourceType.piggy, isAddTemp: true);
        StartNewMiniGameCycle();
        return coins;
    }

    /// <summary>For debugging and tests only.</summary>
    public void SetCoin(int coin)
    {
        saveData.coinCount = coin;
    }
}

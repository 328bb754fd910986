using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>The fish rescue, which each player gets only once. Won deals bring scissors; enough of them free a fish, which joins the tank.</summary>
public sealed partial class MiniGameSaveFishCtrl : BaseRecordCtrl<MiniGameSaveFishSaveData>, IMiniGameImplement
{
    /// <summary>Last version without the event. Players who started with it or earlier and are past the event's level never get the event.</summary>
    const int LastVersionWithoutEvent = 116;

    List<MiniGameSaveFishRewardData> fishes = [];

    public override string SaveContentKey => SaveModleName.MINI_GAME_SAVE_FISH;

    public int FishCountInConfig => fishes.Count;

    bool IsRunning => saveData.miniGameState is MiniGameState.InProgress or MiniGameState.WaitForClaim;

    public override void Init(GameCtrl gameController)
    {
        var ids = FeatureConfigMgr.GetValueListByKey<int>(MiniGameSaveFish_RewardFishIds);
        fishes = [.. FeatureConfigMgr.GetValueListByKey<int>(MiniGameSaveFish_ScissorCosts)
            .Zip(ids, static (cost, fish) => new MiniGameSaveFishRewardData(cost, fish))];
        base.Init(gameController);
        if (saveData.miniGameState == MiniGameState.NotStart && gameCtrl.AppService.InstallVersion <= LastVersionWithoutEvent
            && gameCtrl.AllFinishedLevelCount > gameCtrl.GetValueByKey<int>(MiniGameSaveFish_EnableLevel)) saveData.miniGameState = MiniGameState.HasFinished;
        CleanScissorCache();
        saveData.version = gameCtrl.AppService.Version;
    }

    public bool CheckEnableByLevel() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(MiniGameSaveFish_EnableLevel);

    public bool CheckWillEnterActivity() => saveData.miniGameState == MiniGameState.NotStart && CheckEnableByLevel();

    public bool StartNewMiniGameCycle()
    {
        var now = TimeUtil.GetUtcDtSec();
        saveData = new()
        {
            version = saveData.version, scissorTotalCount = saveData.scissorTotalCount, miniGameState = MiniGameState.InProgress, startTime = now,
            endTime = now + TimeUtil.GetSecondsToTomorrowVeryMorning() + gameCtrl.GetValueByKey<int>(MiniGameSaveFish_DurationTime),
            // The announcement counts as today's reminder.
            hasPopUpToday = true,
        };
        GameLogController.MiniGameSaveFishEvent(0);
        return true;
    }

    /// <summary>
    /// Ends the event when its time is over, unless a fish can be freed: the player must not lose it. If that is the last fish, ends the event at
    /// once and waits until the fish is freed.
    /// </summary>
    public void TryFinishActivity()
    {
        if (saveData.miniGameState != MiniGameState.InProgress) return;
        if (CheckCanClaim(withCache: true))
        {
            if (GetSavedFishCount() >= FishCountInConfig - 1) FinishAndWaitForClaimState();
        }
        else if (TimeUtil.GetUtcDtSec() >= saveData.endTime) FinishCurMiniGameCycle();
    }

    /// <summary>Ends the event early, because only the last fish is left and can be freed.</summary>
    public bool FinishAndWaitForClaimState()
    {
        saveData.endTime = TimeUtil.GetUtcDtSec();
        return End(MiniGameState.WaitForClaim);
    }

    public bool FinishCurMiniGameCycle() => End(MiniGameState.HasFinished);

    /// <param name="activeRequired">If true, returns whether more scissors are needed. If false, whether the event is running.</param>
    public bool CheckInActivity(bool activeRequired) => IsRunning && !(activeRequired && CheckCanClaim(withCache: true));

    public bool CheckNeedPopUpToday() => IsRunning && !saveData.hasPopUpToday;

    public void OnActivityUIOpen()
    {
        saveData.hasPopUpToday = true;
    }

    public void OnEnterNewDay()
    {
        if (CheckInActivity(activeRequired: true)) saveData.hasPopUpToday = false;
    }

    void IGameEvent.OnNewDay() => OnEnterNewDay();

    public DateTime GetActivityFinishLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime));

    public void OnLevelStart() => CleanScissorCache();

    /// <summary>The event runs only once, so it also goes on if a clock that was ahead has ended it.</summary>
    public void CorrectFutureTimes()
    {
        var hasEnded = saveData.miniGameState == MiniGameState.HasFinished;
        EventTimes.CorrectFutureTimes(ref saveData.startTime, ref saveData.endTime, hasEnded);
        if (hasEnded && GetSavedFishCount() < FishCountInConfig && TimeUtil.GetUtcDtSec() < saveData.endTime)
            saveData.miniGameState = MiniGameState.InProgress;
    }

    public void OnLevelPass()
    {
        if (saveData.miniGameState == MiniGameState.InProgress && !CheckCanClaim(withCache: true)) AddScissor(1, toCache: true);
    }

    public void AddScissor(int count, bool toCache)
    {
        if (toCache) saveData.scissorCountInCache += count;
        else saveData.scissorCount += count;
        saveData.scissorTotalCount += count;
    }

    public int GetScissorCount(bool withCache) => saveData.scissorCount + (withCache ? saveData.scissorCountInCache : 0);

    public int GetScissorCountOnlyInCache() => saveData.scissorCountInCache;

    /// <summary>Adds the newly won scissors to the total. Returns false if there were none.</summary>
    public bool CleanScissorCache()
    {
        if (saveData.scissorCountInCache <= 0) return false;
        saveData.scissorCount += saveData.scissorCountInCache;
        saveData.scissorCountInCache = 0;
        return true;
    }

    public bool CheckCanClaim(bool withCache) => IsRunning && GetScissorCount(withCache) >= fishes[GetCurSegmentIndex()].scissorCost;

    /// <summary>Frees the current fish. Returns false if there aren't enough scissors.</summary>
    public bool ClaimCurReward()
    {
        if (!CheckCanClaim(withCache: true))
        {
            Debugger.LogDError("The fish isn't free yet; nothing is paid.");
            return false;
        }
        gameCtrl.AquariumController.GetNewFish(fishes[GetCurSegmentIndex()].fishReward, FishGotSourceType.from_minigame_savefish, -1);
        saveData.scissorCount = saveData.scissorCountInCache = 0;
        GameLogController.MiniGameSaveFishEvent(++saveData.savedFishCount);
        saveData.curSegmentIndex = GetCurSegmentIndex() + 1;
        if (saveData.curSegmentIndex >= FishCountInConfig)
        {
            saveData.curSegmentIndex = 0;
            FinishCurMiniGameCycle();
        }
        return true;
    }

    public MiniGameSaveFishRewardData? GetFishRewardDataInConfig(int index)
    {
        if (IsRunning && index >= 0 && index < FishCountInConfig) return fishes[index];
        Debugger.LogDError($"There is no fish {index} to rescue now.");
        return null;
    }

    public int GetCurSegmentIndex() => Math.Clamp(saveData.curSegmentIndex, 0, FishCountInConfig - 1);

    public int GetSavedFishCount() => Math.Min(saveData.savedFishCount, FishCountInConfig);

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddScissor(int count, bool addToTemp)
    {
        if (!addToTemp) CleanScissorCache();
        AddScissor(count, addToTemp);
    }

    bool End(MiniGameState state)
    {
        if (!saveData.hasLogActivityEnd) GameLogController.MiniGameSaveFishEnd();
        saveData.hasLogActivityEnd = true;
        saveData.miniGameState = state;
        return true;
    }
}

using System.Globalization;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>A ladder of gifts. Won deals bring keys that unlock one tier after another; a fish waits at the end.</summary>
public sealed partial class MiniGameOceanPassCtrl() : RecurringMiniGameCtrl<MiniGameOceanPassSaveData>(
    MiniGameOceanPass_EnableLevel, MiniGameOceanPass_DisableTemporary, MiniGameOceanPass_DurationTime, MiniGameOceanPass_CDTime), IMiniGameImplement
{
    Dictionary<int, MiniGameOceanPassRewardConfig> tiers = [];

    public override string SaveContentKey => SaveModleName.MINI_GAME_OCEAN_PASS;

    public MiniGameOceanPassConfig CurPassConfig { get; private set; } = null!;

    string FinalFishId => CurPassConfig.FinalRewardId3.ToString(CultureInfo.InvariantCulture);

    public bool IsFirstOceanPass => saveData.finishPassCount <= 0;

    public bool NeedPlayNewPassAnim => saveData.newPassAnimPlayIndex < saveData.finishPassCount;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        tiers = ConfigManager.GetOceanPassRewardConfigs()!.DataMap;
        SelectOceanPass(saveData.currentPassIndex);
        CalcAndUnlockMostReward();
    }

    public bool CheckInActivity() => IsRunning;

    /// <summary>Whether a new pass should start. While passes are switched off, clears an ended one once the pause after it is over.</summary>
    public bool CheckWillEnterNewOceanPass()
    {
        if (!CheckEnableByLevel()) return false;
        if (CheckEnableByDisableTemporary()) return IsCooldownOver;
        if (saveData.endTime > 0 && IsCooldownOver) saveData.ClearOceanPass();
        return false;
    }

    public bool StartNewMiniGameCycle()
    {
        if (saveData.finishPassCount < 0) SelectOceanPass(0);
        else
        {
            FinishCurMiniGameCycle();
            SelectOceanPass(saveData.currentPassIndex + 1);
        }
        saveData.finishPassCount++;
        saveData.ClearOceanPass();
        StartEventPeriod();
        GameLogController.MiniGameOceanStart(saveData.finishPassCount + 1, FinalFishId);
        return true;
    }

    public bool FinishCurMiniGameCycle()
    {
        if (saveData.passEnded) return true;
        GameLogController.MiniGameOceanPassEnd(saveData.finishPassCount + 1, saveData.curRewardIndex + (CanEnterNextReward() ? 2 : 1), FinalFishId,
            saveData.finishLevelCount);
        saveData.passEnded = true;
        return true;
    }

    /// <summary>Ends the pass when its time is over, or as soon as there are keys for all remaining tiers.</summary>
    public void TryFinishedCurOceanPass()
    {
        if (HasEnded) FinishCurMiniGameCycle();
        if (HasAllKeys && !IsTimeEnd()) EndEventPeriod();
    }

    /// <summary>Whether the home screen shows the pass's button. It stays for a while after the pass if there is something left to claim.</summary>
    public bool ShowOceanPassBtn()
    {
        if (HasClaimAllReward()) return false;
        return CheckInActivity() || IsTimeEnd() && !IsClaimTimeOver && HasRedPoint();
    }

    public bool HasRedPoint()
    {
        var open = saveData.curRewardIndex;
        var isGiftLeft = saveData.freeRewardState.Count < open || saveData.rvRewardState.Count < open;
        return CanEnterNextReward() || isGiftLeft || CanGetFinalReward();
    }

    public void CorrectFutureTimes() => CorrectFutureTimes(saveData.passEnded);

    public void OnLevelPass()
    {
        if (!CheckInActivity()) return;
        saveData.keyTempCount += gameCtrl.GetValueByKey<int>(MiniGameOceanPass_keyPerLevel);
        saveData.finishLevelCount++;
        if (HasAllKeys) FinishCurMiniGameCycle();
    }

    public void PlayedNewPassAnim()
    {
        saveData.newPassAnimPlayIndex = saveData.finishPassCount;
    }

    /// <summary>Selects a pass. Wraps around after the last one.</summary>
    void SelectOceanPass(int index)
    {
        var passes = ConfigManager.GetMiniGameOceanPassConfigs();
        saveData.currentPassIndex = index >= 0 && index < passes.Count ? index : 0;
        CurPassConfig = passes[saveData.currentPassIndex];
        saveData.curRewardIndex = Math.Clamp(saveData.curRewardIndex, 0, TierCount);
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddTempKey(int count)
    {
        saveData.keyTempCount += count;
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_OceanPassToEnd() => BD_ToEndTime();

    /// <summary>For developers: ends the pass and the pause after it.</summary>
    public void BD_OceanPassToEndAndCD()
    {
        saveData.endTime = Now - cdTimeInConfig;
    }

    /// <summary>For developers: the videos of all unlocked tiers count as watched.</summary>
    public void BD_GetSetRvRewardState()
    {
        foreach (var tier in CurPassConfig.RewardIds.Take(saveData.curRewardIndex)) saveData.rvRewardState[tier] = true;
    }
}

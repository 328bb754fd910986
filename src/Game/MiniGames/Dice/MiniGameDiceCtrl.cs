using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>A penguin hops around a ring of blocks. Won deals bring dice, and the penguin's steps open three boxes; the last holds a fish.</summary>
public sealed partial class MiniGameDiceCtrl() : RecurringMiniGameCtrl<MiniGameDiceSaveData>(
    MiniGameDice_EnableLevel, MiniGameDice_DisableTemporary, MiniGameDice_DurationTime, MiniGamePuzzle_CDTime),
    IMiniGameImplement, IMiniGameOneByOneImplement
{
    const int FaceCount = 6;

    Dictionary<int, MiniGameDiceBlockConfig> allDiceBlockDictionary = [];

    public override string SaveContentKey => SaveModleName.MINI_GAME_DICE;

    public MiniGameDiceSaveData SaveData => saveData;

    public MiniGameDiceConfig CurDiceConfig { get; private set; } = null!;

    public int BlockCount => CurDiceConfig.RewardIds.Count;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        allDiceBlockDictionary = ConfigManager.GetDiceBlockConfigs()!.DataMap;
        SetBoard(saveData.currentDiceIndex);
        CheckTempMove();
        CleanTemp();
    }

    public bool CheckInActivity() => IsRunning;

    /// <summary>Whether the home screen shows the dice game's button. It stays for a while after the event if dice or a box are left.</summary>
    public bool ShowDiceBtn() => CheckInActivity() || IsTimeEnd() && !IsClaimTimeOver && HasRedPoint();

    public bool HasRedPoint() => saveData.diceCount > 0 || CanClaimAnyReward();

    public bool CheckFinishedForOneByOne() => saveData.miniGameState is MiniGameState.NotStart or MiniGameState.HasFinished;

    public bool CheckWillEnterNewCycle() => gameCtrl.MiniGameOneByOneCtrl.CheckNewMiniGameCycleAvailable(MiniGameOneByOneType.Dice) && IsCooldownOver;

    public bool StartNewMiniGameCycle()
    {
        if (saveData.finishDiceCount < 0) SetBoard(0);
        else
        {
            FinishCurMiniGameCycle();
            SetBoard(saveData.currentDiceIndex + 1);
        }
        saveData.ClearDice();
        saveData.miniGameState = MiniGameState.InProgress;
        StartEventPeriod();
        gameCtrl.MiniGameOneByOneCtrl.SetCurMiniGameType(MiniGameOneByOneType.Dice);
        return true;
    }

    public bool FinishCurMiniGameCycle()
    {
        if (saveData.diceEnded) return true;
        saveData.finishDiceCount++;
        GameLogController.MiniGameDiceEnd();
        saveData.diceEnded = true;
        return true;
    }

    /// <summary>Ends the event when its time is over. Dice that are left can be rolled until the following pause is over.</summary>
    public void TryFinishedCurDice()
    {
        if (!HasEnded) return;
        FinishCurMiniGameCycle();
        if (IsClaimTimeOver) saveData.miniGameState = MiniGameState.HasFinished;
    }

    public void CorrectFutureTimes() => CorrectFutureTimes(saveData.diceEnded);

    public void OnLevelPass()
    {
        if (!CheckInActivity()) return;
        AddUnshownDice(gameCtrl.GetValueByKey<int>(MiniGameDice_DicePerLevel));
        saveData.finishLevelCount++;
    }

    /// <summary>Adds the newly won dice to those that can be rolled.</summary>
    public void CleanDiceTemp()
    {
        if (saveData.diceTempCount == 0) return;
        saveData.diceCount += saveData.diceTempCount;
        saveData.diceTempCount = 0;
    }

    /// <summary>Adds newly won dice and steps to the totals.</summary>
    public void CleanTemp()
    {
        CleanDiceTemp();
        if (saveData.tmpStepCount == 0) return;
        saveData.stepCount = Math.Min(saveData.stepCount + saveData.tmpStepCount, FinalStepCount);
        saveData.tmpStepCount = 0;
    }

    /// <summary>Makes the extra move won on the current block, if the window or the game was closed before it.</summary>
    public void CheckTempMove()
    {
        while (GetCurBlockConfig() is { RewardId: ItemConst.MiniGameDiceMove, RewardNum: > 0 } block) MoveStep(block.RewardNum, isAddTemp: false);
    }

    /// <summary>Spends a die and moves the piece. Returns the number of steps, or 0 if there is no die.</summary>
    public int RollDice(out MiniGameDiceBlockConfig? block)
    {
        CleanDiceTemp();
        block = null;
        if (saveData.diceCount <= 0) return 0;
        saveData.diceCount--;
        return RvRollDice(out block);
    }

    /// <summary>Rolls without spending a die, after a video.</summary>
    public int RvRollDice(out MiniGameDiceBlockConfig? block)
    {
        var stepCount = GetNextMoveStep();
        block = MoveStep(stepCount, isAddTemp: true);
        return stepCount;
    }

    /// <summary>
    /// Returns a random number of steps. After several empty blocks in a row, the steps always lead to a reward, even if that takes more than 6.
    /// </summary>
    public int GetNextMoveStep()
    {
        var roll = ToolMath.GetRandom(1, FaceCount + 1);
        if (saveData.noRewardTimes < gameCtrl.GetValueByKey<int>(MiniGameDice_NoRewardTimes) || HasReward(roll)) return roll;
        for (var stepCount = 1; stepCount < BlockCount; stepCount++)
            if (HasReward(stepCount)) return stepCount;
        return roll;

        bool HasReward(int stepCount) => BlockAt(saveData.currentBlockPos + stepCount)?.RewardId > 1;
    }

    /// <summary>Moves the piece and pays the reward of its new block. If the reward is another move, the caller has to make it.</summary>
    public MiniGameDiceBlockConfig? MoveStep(int stepCount, bool isAddTemp)
    {
        saveData.currentBlockPos = (saveData.currentBlockPos + stepCount) % BlockCount;
        var block = GetCurBlockConfig();
        if (block is { RewardId: > 0 })
        {
            gameCtrl.PlayerPropertyCtrl.AddItem(block.RewardId, block.RewardNum, ItemGotSourceType.minigame_dice, isAddTemp);
            if (block.RewardId == ItemConst.MiniGameDice) AddUnshownDice(block.RewardNum);
            saveData.noRewardTimes = 0;
        }
        else saveData.noRewardTimes++;
        saveData.tmpStepCount += stepCount;
        return block;
    }

    public MiniGameDiceBlockConfig? GetCurBlockConfig() => BlockAt(saveData.currentBlockPos);

    public MiniGameDiceBlockConfig? GetBlockConfig(int blockId) => allDiceBlockDictionary.GetValueOrDefault(blockId);

    MiniGameDiceBlockConfig? BlockAt(int pos) => GetBlockConfig(CurDiceConfig.RewardIds[pos % BlockCount]);

    void AddUnshownDice(int count)
    {
        saveData.diceTempCount += count;
        saveData.totalDiceCount += count;
    }

    /// <summary>Selects a board. Wraps around after the last one.</summary>
    void SetBoard(int index)
    {
        var boards = ConfigManager.GetMiniGameDiceConfigs();
        saveData.currentDiceIndex = index >= 0 && index < boards.Count ? index : 0;
        CurDiceConfig = boards[saveData.currentDiceIndex];
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddDice(int count)
    {
        saveData.diceCount += count;
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddStep(int count)
    {
        saveData.stepCount += count;
    }
}

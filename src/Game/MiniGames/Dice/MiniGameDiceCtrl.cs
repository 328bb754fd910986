using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>A ring of blocks around which a penguin hops. Won deals bring dice, and three boxes open with the steps; the last holds a fish.</summary>
public sealed partial class MiniGameDiceCtrl() : MiniGameCycleCtrl<MiniGameDiceSaveData>(
    MiniGameDice_EnableLevel, MiniGameDice_DisableTemporary, MiniGameDice_DurationTime, MiniGamePuzzle_CDTime),
    IMiniGameImplement, IMiniGameOneByOneImplement
{
    const int Faces = 6;

    Dictionary<int, MiniGameDiceBlockConfig> allDiceBlockDictionary = [];

    public override string SaveContentKey => SaveModleName.MINI_GAME_DICE;

    public MiniGameDiceSaveData SaveData => saveData;

    public MiniGameDiceConfig CurDiceConfig { get; private set; } = null!;

    /// <summary>The blocks of the ring.</summary>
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

    /// <summary>After the end the button stays for a while for those who have dice or a box left.</summary>
    public bool ShowDiceBtn() => CheckInActivity() || IsTimeEnd() && !HasRested && HasRedPoint();

    public bool HasRedPoint() => saveData.diceCount > 0 || CanClaimAnyReward();

    public bool CheckFinishedForOneByOne() => saveData.miniGameState is MiniGameState.NotStart or MiniGameState.HasFinished;

    public bool CheckWillEnterNewCycle() => gameCtrl.MiniGameOneByOneCtrl.CheckNewMiniGameCycleAvailable(MiniGameOneByOneType.Dice) && HasRested;

    public bool StartNewMiniGameCycle()
    {
        if (saveData.finishDiceCount < 0) SetBoard(0);
        else
        {
            FinishCurMiniGameCycle();
            PlayToTheEnd();
            SetBoard(saveData.currentDiceIndex + 1);
        }
        saveData.ClearDice();
        saveData.miniGameState = MiniGameState.InProgress;
        StartClock();
        gameCtrl.MiniGameOneByOneCtrl.SetCurMiniGameType(MiniGameOneByOneType.Dice);
        return true;
    }

    public bool FinishCurMiniGameCycle()
    {
        if (saveData.diceEnded) return true;
        saveData.finishDiceCount++;
        GameLogController.MiniGameDiceEnd();
        return saveData.diceEnded = true;
    }

    public void TryEnd() => TryFinishedCurDice();

    public void TryBegin()
    {
        if (!CheckWillEnterNewCycle()) return;
        StartNewMiniGameCycle();
        gameCtrl.News.Add(GameNews.Dice);
    }

    /// <summary>After its end the player may still use up the dice, until the rest is over.</summary>
    public void TryFinishedCurDice()
    {
        FollowClock(saveData.diceEnded);
        if (!HasEnded) return;
        FinishCurMiniGameCycle();
        if (!HasRested || saveData.miniGameState == MiniGameState.HasFinished) return;
        PlayToTheEnd();
        saveData.miniGameState = MiniGameState.HasFinished;
    }

    public void OnLevelPass()
    {
        if (!CountsDeal) return;
        AddTempDice(gameCtrl.GetValueByKey<int>(MiniGameDice_DicePerLevel));
        saveData.finishLevelCount++;
    }

    /// <summary>The new dice have arrived.</summary>
    public void CleanDiceTemp()
    {
        if (saveData.diceTempCount == 0) return;
        saveData.diceCount += saveData.diceTempCount;
        saveData.diceTempCount = 0;
    }

    /// <summary>New dice and steps have arrived.</summary>
    public void CleanTemp()
    {
        CleanDiceTemp();
        if (saveData.tmpStepCount == 0) return;
        saveData.stepCount = Math.Min(saveData.stepCount + saveData.tmpStepCount, FinalStepCount);
        saveData.tmpStepCount = 0;
    }

    /// <summary>The way forward from a block that was left half-way, when the window or the game was closed.</summary>
    public void CheckTempMove()
    {
        while (GetCurBlockConfig() is { RewardId: ItemConst.MiniGameDiceMove, RewardNum: > 0 } block) MoveStep(block.RewardNum, isAddTemp: false);
    }

    /// <summary>Spends a die and moves the piece. Answers the steps, or 0 when there is no die.</summary>
    public int RollDice(out MiniGameDiceBlockConfig? block)
    {
        CleanDiceTemp();
        block = null;
        if (saveData.diceCount <= 0) return 0;
        saveData.diceCount--;
        return RvRollDice(out block);
    }

    /// <summary>A roll that a video has paid for.</summary>
    public int RvRollDice(out MiniGameDiceBlockConfig? block)
    {
        var steps = GetNextMoveStep();
        block = MoveStep(steps, isAddTemp: true);
        return steps;
    }

    /// <summary>What the next roll shows. After some empty blocks in a row the piece goes on to the next one that pays.</summary>
    public int GetNextMoveStep()
    {
        var roll = ToolMath.GetRandom(1, Faces + 1);
        if (saveData.noRewardTimes < gameCtrl.GetValueByKey<int>(MiniGameDice_NoRewardTimes) || Pays(roll)) return roll;
        for (var steps = 1; steps < BlockCount; steps++)
            if (Pays(steps)) return steps;
        return roll;

        bool Pays(int steps) => BlockAt(saveData.currentBlockPos + steps)?.RewardId > 1;
    }

    /// <summary>Moves the piece and pays what lies there. A block that leads forward is followed by a move of its own.</summary>
    public MiniGameDiceBlockConfig? MoveStep(int steps, bool isAddTemp)
    {
        saveData.currentBlockPos = (saveData.currentBlockPos + steps) % BlockCount;
        var block = GetCurBlockConfig();
        if (block is { RewardId: > 0 })
        {
            gameCtrl.PlayerPropertyCtrl.AddItem(block.RewardId, block.RewardNum, ItemGotSourceType.minigame_dice, isAddTemp);
            if (block.RewardId == ItemConst.MiniGameDice) AddTempDice(block.RewardNum);
            saveData.noRewardTimes = 0;
        }
        else saveData.noRewardTimes++;
        saveData.tmpStepCount += steps;
        return block;
    }

    public MiniGameDiceBlockConfig? GetCurBlockConfig() => BlockAt(saveData.currentBlockPos);

    public MiniGameDiceBlockConfig? GetBlockConfig(int blockId) => allDiceBlockDictionary.GetValueOrDefault(blockId);

    MiniGameDiceBlockConfig? BlockAt(int pos) => GetBlockConfig(CurDiceConfig.RewardIds[pos % BlockCount]);

    void AddTempDice(int count)
    {
        saveData.diceTempCount += count;
        saveData.totalDiceCount += count;
    }

    /// <summary>After the last board comes the first again.</summary>
    void SetBoard(int index)
    {
        var boards = ConfigManager.GetMiniGameDiceConfigs();
        saveData.currentDiceIndex = index >= 0 && index < boards.Count ? index : 0;
        CurDiceConfig = boards[saveData.currentDiceIndex];
    }

    /// <summary>For developers.</summary>
    public void BD_AddDice(int count)
    {
        saveData.diceCount += count;
    }

    /// <summary>For developers.</summary>
    public void BD_AddStep(int count)
    {
        saveData.stepCount += count;
    }
}

namespace Coralby.Game.MiniGames;

public sealed class MiniGameDiceSaveData : RecurringMiniGameSaveData
{
    public MiniGameState miniGameState;

    /// <summary>Index of the current board in the config table.</summary>
    public int currentDiceIndex;

    /// <summary>Index of the block on which the piece stands.</summary>
    public int currentBlockPos;
    public int diceCount;
    public int stepCount;

    /// <summary>Steps that were made but don't count for the boxes yet.</summary>
    public int tmpStepCount;

    /// <summary>Opened boxes, by their 1-based numbers.</summary>
    public Dictionary<int, bool> boxRewardState = [];

    /// <summary>-1 before the first board, 0 during one, 1 after its end.</summary>
    public int finishDiceCount = -1;

    /// <summary>Number of dice ever won, minus one.</summary>
    public int totalDiceCount = -1;
    public int finishLevelCount;

    /// <summary>Dice that were won but whose arrival hasn't been shown yet.</summary>
    public int diceTempCount;
    public int stepUiShown;

    /// <summary>How many moves in a row ended on an empty block.</summary>
    public int noRewardTimes;
    public bool diceEnded;

    public void ClearDice()
    {
        startTime = endTime = stepCount = tmpStepCount = currentBlockPos = diceCount = 0;
        finishDiceCount = finishLevelCount = diceTempCount = stepUiShown = noRewardTimes = 0;
        boxRewardState = [];
        diceEnded = false;
    }
}

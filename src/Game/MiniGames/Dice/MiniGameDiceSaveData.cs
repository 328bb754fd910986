namespace Coralby.Game.MiniGames;

public sealed class MiniGameDiceSaveData : MiniGameCycleSaveData
{
    public MiniGameState miniGameState;

    /// <summary>The row of the board.</summary>
    public int currentDiceIndex;

    /// <summary>Where the piece stands on the ring.</summary>
    public int currentBlockPos;
    public int diceCount;
    public int stepCount;

    /// <summary>Walked, but not yet seen on the way to the boxes.</summary>
    public int tmpStepCount;

    /// <summary>The boxes that were opened, from 1.</summary>
    public Dictionary<int, bool> boxRewardState = [];

    /// <summary>-1 before the first board, 0 during one, 1 after its end.</summary>
    public int finishDiceCount = -1;

    /// <summary>All dice ever won, less one.</summary>
    public int totalDiceCount = -1;
    public int finishLevelCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int diceTempCount;
    public int stepUiShown;

    /// <summary>Empty blocks in a row.</summary>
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

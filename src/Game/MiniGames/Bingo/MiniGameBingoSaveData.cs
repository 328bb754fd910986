namespace Coralby.Game.MiniGames;

public sealed class MiniGameBingoSaveData : MiniGameCycleSaveData
{
    public MiniGameState miniGameState;

    /// <summary>The row of the card; -1 before the first.</summary>
    public int currentIndex = -1;
    public int bingoBallCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int tempBallCount;

    /// <summary>The card, row by row.</summary>
    public List<List<MiniGameBingoItemData>> bingoMap = [];

    /// <summary>The numbers drawn for this card, the newest first.</summary>
    public List<int> bingoBallList = [];
    public int startCount;
    public int currentRoundIndex;

    /// <summary>How many balls the next won deal brings, as a place in the list of settings.</summary>
    public int levelIndex;

    /// <summary>The next ball of this card.</summary>
    public int bingoBallIndex;
    public bool bingoEnded;
    public bool hasShowEndUI;

    public void ClearEvent(int initBallCount)
    {
        bingoBallCount = initBallCount;
        startTime = endTime = tempBallCount = levelIndex = bingoBallIndex = 0;
        bingoEnded = hasShowEndUI = false;
    }
}

/// <summary>A cell of the card.</summary>
public sealed class MiniGameBingoItemData
{
    public int num;
    public bool selected, isCoin, isDiamond;
}

/// <summary>A drawn ball and all that it brings.</summary>
public sealed class NewBingoBallData
{
    public int ballNum;

    /// <summary>The cell from 1 to 25, or 0 when the card doesn't have the number.</summary>
    public int ballIndex;

    /// <summary>Found in the cell.</summary>
    public int coin, diamond;

    /// <summary>For the complete card.</summary>
    public int finalCoin, finalDiamond, fishId;

    /// <summary>The card is complete.</summary>
    public bool nextMap;
}

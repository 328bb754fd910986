namespace Coralby.Game.MiniGames;

public sealed class MiniGameBingoSaveData : RecurringMiniGameSaveData
{
    public MiniGameState miniGameState;

    /// <summary>Index of the current card in the config table; -1 before the first.</summary>
    public int currentIndex = -1;
    public int bingoBallCount;

    /// <summary>Balls that were won but whose arrival hasn't been shown yet.</summary>
    public int tempBallCount;

    /// <summary>The card, row by row.</summary>
    public List<List<MiniGameBingoItemData>> bingoMap = [];

    /// <summary>The numbers drawn for this card, the newest first.</summary>
    public List<int> bingoBallList = [];
    public int startCount;
    public int currentRoundIndex;

    /// <summary>Number of deals won since the event began. Determines how many balls the next won deal brings.</summary>
    public int levelIndex;

    /// <summary>Index of the next ball in the order of this card.</summary>
    public int bingoBallIndex;
    public bool bingoEnded;
    public bool hasShowEndUI;

    public void ClearEvent(int initialBallCount)
    {
        bingoBallCount = initialBallCount;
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

    /// <summary>1-based number of the cell that the ball hits; 0 if it hits none.</summary>
    public int ballIndex;

    /// <summary>The reward of the cell that was hit.</summary>
    public int coin, diamond;

    /// <summary>The prize for the complete card.</summary>
    public int finalCoin, finalDiamond, fishId;

    /// <summary>Whether the ball completes the card.</summary>
    public bool nextMap;
}

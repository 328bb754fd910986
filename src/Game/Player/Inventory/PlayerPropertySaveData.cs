namespace Coralby.Game.Player;

/// <summary>All that the player owns and has chosen, as it is saved.</summary>
public sealed class PlayerPropertySaveData
{
    public int Version;

    /// <summary>Coins of prizes whose window has yet to show them.</summary>
    public int collectMissionGoldReardCache;

    public Dictionary<int, int> playerPropertyDic = [];

    /// <summary>Granted, but not seen arriving yet.</summary>
    public Dictionary<int, int> tempPlayerPropertyDic = [];

    /// <summary>What the player has ever had.</summary>
    public Dictionary<int, bool> playerPropertyUnlockStateDic = [];

    public List<int> ownCardDecks = [];
    public int defaultCardDeck, curChooseCardDeck;
    public int costCoinDrawCardCount, totalDrawCardCount;
    public List<int> ownCardBacks = [];
    public int curChooseCardBack;
    public List<int> ownCardAnis = [];

    /// <summary>Played in turn after won deals.</summary>
    public List<int> allChooseCardAni = [];

    /// <summary>Whose turn it is in that list.</summary>
    public int nextCardAni;

    public List<int> ownBackgrounds = [];
    public int curChooseBackground;
    public List<int> tempBackgrounds = [];

    /// <summary>What was won and has not shown itself yet; 0 = nothing.</summary>
    public int curUnCompleteAniBack, curUnCompleteAniFace;
}

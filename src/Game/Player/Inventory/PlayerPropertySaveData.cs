namespace Coralby.Game.Player;

/// <summary>Saved data of everything that the player owns and has selected.</summary>
public sealed class PlayerPropertySaveData
{
    public int Version;

    /// <summary>Coins of prizes whose window has yet to show them.</summary>
    public int collectMissionGoldReardCache;

    public Dictionary<int, int> playerPropertyDic = [];

    /// <summary>Granted items whose arrival hasn't been shown yet.</summary>
    public Dictionary<int, int> tempPlayerPropertyDic = [];

    /// <summary>Items that the player has ever had.</summary>
    public Dictionary<int, bool> playerPropertyUnlockStateDic = [];

    public List<int> ownCardDecks = [];
    public int defaultCardDeck, curChooseCardDeck;
    public int costCoinDrawCardCount, totalDrawCardCount;
    public List<int> ownCardBacks = [];
    public int curChooseCardBack;
    public List<int> ownCardAnis = [];

    /// <summary>Win animations that take turns after won deals.</summary>
    public List<int> allChooseCardAni = [];

    public List<int> ownBackgrounds = [];
    public int curChooseBackground;
    public List<int> tempBackgrounds = [];

    /// <summary>New card back and new deck that were not presented to the player yet; 0 = none.</summary>
    public int curUnCompleteAniBack, curUnCompleteAniFace;
}

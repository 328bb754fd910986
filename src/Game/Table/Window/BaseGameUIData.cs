using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Data for the window of a deal: the player's settings, the chosen designs, and the callbacks to the rest of the game.</summary>
public class BaseGameUIData
{
    public delegate int GetItemCountDelegate(int itemType);

    public delegate void AddItemDelegate(int itemId, int count, ItemGotSourceType gotSourceType, bool isAddTemp);

    public SolitaireMode gameMode = SolitaireMode.Main;

    /// <summary>The button or window that started the deal.</summary>
    public GameStartType gameStartType;

    /// <summary>Whether the last deal is replayed, with the same cards.</summary>
    public bool isReplaySameLevel;

    public bool withDiamondReward, withPuzzleFramentReward;

    /// <summary>Whether the items of the treasure hunt lie on some cards.</summary>
    public bool withCollectMission;

    public bool isShowTimer = true;
    public bool isBottomToolBarStayInGame = true;
    public bool isCardFontBoldFaced = true;
    public bool isRightHanded = true;

    /// <summary>Whether an idle player is shown a move.</summary>
    public bool isAutoHintEnabled = true;

    /// <summary>Whether cards go to the foundations by themselves after the player has sent one there.</summary>
    public bool isQuickPlayForCollect;

    /// <summary>The deck in use for a card. The player may change it during the deal.</summary>
    public Func<int, CardDeckConfigEasy?>? GetCardDeckByCardIDAction;

    public CardBackSourceConfig? cardBackConfig;
    public CardDeckConfig? cardFrontConfig;
    public BackgroundSourceConfig? backgroundSourceConfig;

    /// <summary>Whether this is the player's first level. It shows only the cards and the bars, and begins with the rules of the game.</summary>
    public bool isTutorialLevel;

    /// <summary>Shows the rules of the game. Called in the player's first level, once its cards are dealt.</summary>
    public Action? OnClickShowHelpContent;

    public Action? OnClickSetting;
    public Action? OnClickCollection;

    /// <summary>Whether something new waits in the collection.</summary>
    public Func<bool>? CheckRedPointInCollectionBtn;

    /// <summary>Opens the pause window.</summary>
    public Action<BaseGameUIData, bool>? OnClickPlayMenu;

    /// <summary>Called for the back key, while cards can be moved.</summary>
    public Action<BaseGameUIData, bool>? AndroidBackAction;

    /// <summary>Tells the player that no move is left. The callback uses the magic wand, once it is paid for.</summary>
    public Action<BaseGameUIData, LevelDealGameLogData, Action<ItemUsedSourceType>>? ShowGameStuck;

    /// <summary>Shows a short text above the table, then calls the callback.</summary>
    public Action<string, Action?>? ShowTopTipMessage;

    /// <summary>Refreshes the counters above the table.</summary>
    public Action? RefreshTopBarUI;

    /// <summary>Sets whether the counters above the table can be tapped.</summary>
    public Action<bool>? SetTopBarClickEnable;

    /// <summary>
    /// Makes coins fly to their counter. Parameters: start node, counter, number of coins, callback, delay in seconds, kind of flight, and multiplier
    /// to show.
    /// </summary>
    public Action<Node?, Node?, int, Action?, float, FlyItemType, int>? FlyCoin;

    /// <summary>Credits the coins that are still flying to their counter.</summary>
    public Action? ShowTempAddCoinTip;

    /// <summary>Returns how many of an item the player owns, including those that are still flying to their counter.</summary>
    public GetItemCountDelegate? GetItemCount;
    public AddItemDelegate? AddItem;

    /// <summary>Decides whether a reward of the deal can be multiplied. <see cref="ShowMultiRewardRVInLevelUI"/> opens the window for it.</summary>
    public MultiTimesRvInLevelController? MultiTimesRvCtr;
    public Action? ShowMultiRewardRVInLevelUI;

    /// <summary>The win animation to play; 0 = none.</summary>
    public Func<int>? GetNextWinAniPathId;

    /// <summary>Shows the summary of a won main level.</summary>
    public Action<MainCompleteUIData>? ShowMainCompleteUI;
}

/// <summary>Data for the window of a main level.</summary>
public class MainGameUIData : BaseGameUIData
{
    public IPlayableLevel? MainLevelPlayCtrl;
    public int levelID;
}

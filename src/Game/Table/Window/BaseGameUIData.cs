using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>What the window of a deal is opened with: the player's settings, the looks, and the ways out of the table.</summary>
public class BaseGameUIData
{
    public delegate int GetItemCountDelegate(int itemType);

    public delegate void AddItemDelegate(int itemId, int count, ItemGotSourceType gotSourceType, bool isAddTemp);

    public SolitaireMode gameMode = SolitaireMode.Main;

    /// <summary>From where the player came.</summary>
    public GameStartType gameStartType;

    /// <summary>The last deal again, with the same cards.</summary>
    public bool isReplaySameLevel;

    public bool withDiamondReward, withPuzzleFramentReward;

    /// <summary>What the mission asks for lies on some cards.</summary>
    public bool withCollectMission;

    public bool isShowTimer = true;
    public bool isBottomToolBarStayInGame = true;
    public bool isCardFontBoldFaced = true;
    public bool isRightHanded = true;

    /// <summary>A pause brings a hint by itself.</summary>
    public bool isAutoHintEnable = true;

    /// <summary>Cards go to the foundations by themselves after the player sent one there.</summary>
    public bool isQuickPlayForCollect;

    /// <summary>The deck in use for a card. The player may change it during the deal.</summary>
    public Func<int, CardDeckConfigEasy?>? GetCardDeckByCardIDAction;

    public CardBackSourceConfig? cardBackConfig;
    public CardDeckConfig? cardFrontConfig;
    public BackgroundSourceConfig? backgroundSourceConfig;

    /// <summary>The player's first level: only the cards and the bars, and help at its start.</summary>
    public bool isTutorialLevel;

    /// <summary>Shows the rules before the first deal.</summary>
    public Action? OnClickShowHelpContent;

    public Action? OnClickSetting;
    public Action? OnClickCollection;

    /// <summary>Whether something new waits in the collection.</summary>
    public Func<bool>? CheckRedPointInCollectionBtn;

    /// <summary>Opens the pause window.</summary>
    public Action<BaseGameUIData, bool>? OnClickPlayMenu;

    /// <summary>The back key, while cards can be moved.</summary>
    public Action<BaseGameUIData, bool>? AndroidBackAction;

    /// <summary>Tells the player that no move is left. The action strikes with the magic wand, once it is paid for.</summary>
    public Action<BaseGameUIData, LevelDealGameLogData, Action<ItemUsedSourceType>>? ShowGameStuck;

    /// <summary>A short text above the table, and what follows it.</summary>
    public Action<string, Action?>? ShowTopTipMessage;

    /// <summary>For counters above the table: when what they show has changed, and whether they may be tapped.</summary>
    public Action? RefreshTopBarUI;
    public Action<bool>? SetTopBarClickEnable;

    /// <summary>
    /// Takes where they start, the counter they fly to, the number of coins, what follows, the delay in seconds, what flies,
    /// and the multiplier to show.
    /// </summary>
    public Action<Node?, Node?, int, Action?, float, FlyItemType, int>? FlyCoin;

    /// <summary>Makes coins that were on their way the player's own.</summary>
    public Action? ShowTempAddCoinTip;

    /// <summary>What the player owns, including what is still flying to its counter.</summary>
    public GetItemCountDelegate? GetItemCount;
    public AddItemDelegate? AddItem;

    /// <summary>Whether a reward of the deal can be multiplied, and the window that does it.</summary>
    public MultiTimesRvInLevelController? MultiTimesRvCtr;
    public Action? ShowMultiRewardRVInLevelUI;

    /// <summary>The win animation to play; 0 = none.</summary>
    public Func<int>? GetNextWinAniPathId;

    /// <summary>What follows a won main level.</summary>
    public Action<MainCompleteUIData>? ShowMainCompleteUI;
}

/// <summary>A main level.</summary>
public class MainGameUIData : BaseGameUIData
{
    public ILevelPlay? MainLevelPlayCtrl;
    public int levelID;
}

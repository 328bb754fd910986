using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Data for the window of a lost deal, with a callback for each option.</summary>
public sealed class GameStuckUIData
{
    public SolitaireMode gameMode = SolitaireMode.Main;
    public bool isRVReady;

    /// <summary>Price of one magic wand, in coins.</summary>
    public int goldCost;

    public bool isTutorialLevel;

    /// <summary>Returns how many of an item the player has. Called again when they come back from the shop.</summary>
    public Func<int, int> GetItemCount = static _ => 0;

    /// <summary>Whether the player has a magic wand.</summary>
    public bool isByInventory => GetItemCount(ItemConst.MagicStick) > 0;
    public Action? useItemByRvAction;
    public Action? useItemByGold;
    public Action? useItemByFree;
    public Action? useItemFromInventory;
    public Action? giveUpAction;

    /// <summary>What the player loses by giving up.</summary>
    public List<CommonRewardItemDataWithTimes> willLoseItemDatas = [];

    /// <summary>Whether the player is shown the losses before giving up.</summary>
    public bool needQuitConfirm => willLoseItemDatas.Count > 0;
}

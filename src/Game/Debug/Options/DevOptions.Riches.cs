/*
 * Gives and takes what the player owns. Coins, items, wands, card faces and card backs are added
 * through Grant with an ID and an amount; experience, levels and removals go to the controllers
 * under root. The properties for things to add only hold input until the option that belongs to
 * them uses it, and they keep it afterwards.
 */
using Coralby.Game.Player;

namespace Coralby.Game.Debug;

// Options for the player's coins, items and experience.
partial class DevOptions
{
    [DevPanelOption(cat_gold, "增加1千金币", "Add 1,000 coins", 10001)]
    public void AddCoin1k() => Grant(ItemConst.GoldID, 1000);

    [DevPanelOption(cat_gold, "增加1千贝壳", "Add 1,000 diamonds", 10002)]
    public void AddShell1k() => Grant(ItemConst.Diamond, 1000);

    /// <summary>
    /// Negative amounts are allowed and reach Grant with their sign. The number stays after use, so
    /// pressing AddCoinCustom twice at the default grants 100,000 twice.
    /// </summary>
    [DevPanelOption(cat_gold, "设置要添加的金币数目：", "Coins to add", 10004, Min = -1_000_000, Max = 1_000_000)]
    public int GoldToAdd { get; set; } = 100_000;

    [DevPanelOption(cat_gold, "增加以上金币数", "Add the coins", 10005)]
    public void AddCoinCustom() => Grant(ItemConst.GoldID, GoldToAdd);

    /// <summary>The item's ID in the item table.</summary>
    [DevPanelOption(cat_gold, "物品Id", "Item", 10006)]
    public int ItemToAdd { get; set; } = ItemConst.Diamond;

    [DevPanelOption(cat_gold, "物品数量", "Number of items", 10007)]
    public int ItemCountToAdd { get; set; } = 10;

    /// <summary>
    /// Uses both inputs above at once; untouched, they grant 10 diamonds.
    /// </summary>
    [DevPanelOption(cat_gold, "增加以上物品", "Add the items", 10008)]
    public void AddItemCustom() => Grant(ItemToAdd, ItemCountToAdd);

    [DevPanelOption(cat_magic_stick, "设置要添加的魔法棒数目：", "Magic wands to add", 21001, Min = -100, Max = 100)]
    public int MagicStickToAdd { get; set; } = 1;

    [DevPanelOption(cat_magic_stick, "增加以上魔法棒", "Add the wands", 21002)]
    public void AddMagicStick() => Grant(ItemConst.MagicStick, MagicStickToAdd);

    /// <summary>
    /// With addToCache false the experience is booked at once instead of waiting in the cache.
    /// </summary>
    [DevPanelOption(cat_exp, "增加10经验", "Add 10 experience", 20001)]
    public void AddExp_10() => root.PlayerInfoCtrl.AddExp(10, addToCache: false);

    [DevPanelOption(cat_exp, "直接设置等级", "Player level", 20002, Min = 1, Max = 1000)]
    public int PlayerLevel { get => root.PlayerInfoCtrl.GetPlayerLevel(); set => root.PlayerInfoCtrl.BD_SetPlayerLevel(value); }

    /// <summary>
    /// Held in a plain field of Door, so it is off again after a restart.
    /// </summary>
    [DevPanelOption(cat_exp, "快速升级, 每过一关都能升级", "Each won deal brings a level", 20003, Min = 0, Max = 1)]
    public int IsRapidLevelUp { get => Door.GetIsRapidLevelUp() ? 1 : 0; set => Door.SetIsRapidLevelUp(value == 1); }

    /// <summary>Resets the player's card decks to those of a new player.</summary>
    [DevPanelOption(cat_cardBackAndDeck, "丢弃所有购买的卡面", "Drop all bought card faces", 29999)]
    public void ShowCardBackOptions() => root.PlayerPropertyCtrl.BD_ClearAllCardDeck();

    /// <summary>
    /// An ID, not an amount like GoldToAdd: AddCardDeck passes it as the item and grants one of it.
    /// </summary>
    [DevPanelOption(cat_cardBackAndDeck, "设置卡面Id(12001~12010)：", "Card faces to add", 30000, Min = 12001, Max = 12010)]
    public int CardDeckToAdd { get; set; } = 12004;

    [DevPanelOption(cat_cardBackAndDeck, "点此增加", "Add them", 30001)]
    public void AddCardDeck() => Grant(CardDeckToAdd, 1);

    /// <summary>
    /// This and the nine options after it differ only in the ID and their number. Each needs its
    /// own property because the attribute sits on a member; a further card back needs its ID in the
    /// label, the getter and the setter alike.
    /// </summary>
    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11001", "Own the card back 11001", 30003)]
    public bool OwnCardBack11001 { get => OwnsCardBack(11001); set => OwnCardBack(11001, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11002", "Own the card back 11002", 30004)]
    public bool OwnCardBack11002 { get => OwnsCardBack(11002); set => OwnCardBack(11002, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11003", "Own the card back 11003", 30005)]
    public bool OwnCardBack11003 { get => OwnsCardBack(11003); set => OwnCardBack(11003, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11004", "Own the card back 11004", 30006)]
    public bool OwnCardBack11004 { get => OwnsCardBack(11004); set => OwnCardBack(11004, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11005", "Own the card back 11005", 30007)]
    public bool OwnCardBack11005 { get => OwnsCardBack(11005); set => OwnCardBack(11005, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11006", "Own the card back 11006", 30008)]
    public bool OwnCardBack11006 { get => OwnsCardBack(11006); set => OwnCardBack(11006, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11007", "Own the card back 11007", 30009)]
    public bool OwnCardBack11007 { get => OwnsCardBack(11007); set => OwnCardBack(11007, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11008", "Own the card back 11008", 30010)]
    public bool OwnCardBack11008 { get => OwnsCardBack(11008); set => OwnCardBack(11008, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11009", "Own the card back 11009", 30011)]
    public bool OwnCardBack11009 { get => OwnsCardBack(11009); set => OwnCardBack(11009, value); }

    [DevPanelOption(cat_cardBackAndDeck, "是否拥有卡背：11010", "Own the card back 11010", 30012)]
    public bool OwnCardBack11010 { get => OwnsCardBack(11010); set => OwnCardBack(11010, value); }

    /// <summary>
    /// Looks the ID up each time, so the switch also shows changes made elsewhere. The ID must have
    /// card back data, since IsOwn is read from the result directly.
    /// </summary>
    bool OwnsCardBack(int id) => root.PlayerPropertyCtrl.GetCardBackDataById(id).IsOwn;

    void OwnCardBack(int id, bool owns)
    {
        // Gaining goes the way of any other item; losing needs the property controller. The
        // present state isn't compared first, so writing true again calls Grant again.
        if (owns) Grant(id, 1);
        else root.PlayerPropertyCtrl.BD_RemoveCardBack(id);
    }
}

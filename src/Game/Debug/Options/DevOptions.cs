using Coralby.Game.Player;

namespace Coralby.Game.Debug;

/// <summary>Shows a property or a method of <see cref="DevOptions"/> in the developers' panel.</summary>
/// <param name="sortOrder">The place in the category. Options with the same number keep the order in which they are declared.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class DevPanelOptionAttribute(string category, string label, string englishLabel, int sortOrder) : Attribute
{
    public string Category => category;
    public string Label => label;
    public string EnglishLabel => englishLabel;
    public int SortOrder => sortOrder;

    /// <summary>The smallest and the largest allowed number. A range from 0 to 1 is shown as a switch.</summary>
    public double Min { get; init; } = double.NegativeInfinity;

    /// <inheritdoc cref="Min"/>
    public double Max { get; init; } = double.PositiveInfinity;
}

/// <summary>
/// The options of the developers' panel, in one file for each area of the game: a property shows a value and lets it be changed, a method is
/// a button.
/// </summary>
public sealed partial class DevOptions(GameCtrl root)
{
    public const string
        cat_play = "核心玩法调试 · Play", cat_gold = "金币 · Coins", cat_exp = "经验 · Experience", cat_magic_stick = "魔法棒 · Magic wand", cat_cardBackAndDeck = "卡背卡面 · Card backs and faces", cat_starChest = "星星宝箱 · Star chest",
        cat_daily_mission = "每日任务 · Daily tasks", cat_collectMission = "收集任务 · Collecting", cat_weeklyChallenge = "七日挑战 · Week", cat_bet_event = "Bet活动 · Dive", cat_ads = "广告相关 · Videos",
        cat_log = "日志相关 · Log", cat_fish = "鱼相关 · Fish", cat_starRank = "星星赛相关 · Star cup", cat_minigame_merge = "迷你游戏全并 · Merge board", cat_minigame_puzzle = "迷你游戏拼图 · Puzzle",
        cat_minigame_savefish = "迷你游戏拯救小鱼 · Fish rescue", cat_minigame_oceanpass = "迷你游戏海洋通行证 · Ocean pass", cat_minigame_dice = "迷你游戏大富翁 · Dice",
        cat_minigame_bingo = "迷你游戏Bingo · Bingo", cat_fish_clash = "大鱼吃小鱼 · Fish clash", cat_others = "零散功能 · Others", cat_sys = "系统相关 · System", cat_endlessRV = "无尽RV · Endless treasure", cat_pig = "小猪功能 · Pig";

    static BackDoorCtrl Door => BackDoorCtrl.Instance;

    void Grant(int itemId, int count) => root.PlayerPropertyCtrl.AddItem(itemId, count, ItemGotSourceType.backdoor, isAddTemp: false);
}

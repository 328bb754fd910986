using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Rewards to show, and how each kind flies away when the window closes.</summary>
public sealed class ClaimUIData
{
    /// <summary>A chest opens before the rewards appear.</summary>
    public bool withOpenChestAni { get; set; }

    /// <summary>Which chest.</summary>
    public string chestTemplateName { get; set; } = "";

    /// <summary>Where they come from.</summary>
    public ItemGotSourceType ClaimSourceType { get; set; } = ItemGotSourceType.main_level_pass_reward;

    /// <summary>The texts that name the games and events that pay them, where nothing else tells.</summary>
    public IReadOnlyList<string> Games { get; set; } = [];

    public List<CommonRewardItemData> RewardItems { get; set; } = [];

    /// <summary>How many of the coins are on the counter already, and don't fly there.</summary>
    public int CountedCoins { get; set; }

    /// <summary>The same for diamonds.</summary>
    public int CountedDiamonds { get; set; }

    /// <summary>The claim button. It has to close the window.</summary>
    public Action? ClaimClickCallBack { get; set; }

    /// <summary>Start, count, what follows.</summary>
    public Action<Node?, int, Action?>? FlyCoinAction { get; set; }

    /// <summary>Item, start, kind, what follows.</summary>
    public Action<int, Node?, FlyItemType, Action?>? FlyCardBackOrFaceAction { get; set; }

    /// <summary>Start, item, what follows.</summary>
    public Action<Node?, int, Action?>? FlyJars { get; set; }

    /// <summary>Start, target, count, what follows, delay in seconds.</summary>
    public Action<Node?, Node?, int, Action?, float>? FlyDiamondAction { get; set; }
}

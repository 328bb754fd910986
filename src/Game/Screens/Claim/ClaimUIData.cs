using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Rewards to show, and how each kind flies away when the window closes.</summary>
public sealed class ClaimUIData
{
    /// <summary>Whether a chest opens before the rewards appear.</summary>
    public bool withOpenChestAni { get; set; }

    public string chestTemplateName { get; set; } = "";

    public ItemGotSourceType ClaimSourceType { get; set; } = ItemGotSourceType.main_level_pass_reward;

    public List<CommonRewardItemData> RewardItems { get; set; } = [];

    /// <summary>Called when the player claims the rewards. The callback must close the window.</summary>
    public Action? ClaimClickCallBack { get; set; }

    /// <summary>Makes coins fly to their counter. Parameters: start node, number of coins, and callback.</summary>
    public Action<Node?, int, Action?>? FlyCoinAction { get; set; }

    /// <summary>Makes a card back or a deck fly to the button for themes. Parameters: item id, start node, kind of flight, and callback.</summary>
    public Action<int, Node?, FlyItemType, Action?>? FlyCardBackOrFaceAction { get; set; }

    /// <summary>Makes a jar fly to the merge game. Parameters: start node, item id, and callback.</summary>
    public Action<Node?, int, Action?>? FlyJars { get; set; }

    /// <summary>Makes diamonds fly to their counter. Parameters: start and target node, number of diamonds, callback, and delay in seconds.</summary>
    public Action<Node?, Node?, int, Action?, float>? FlyDiamondAction { get; set; }
}

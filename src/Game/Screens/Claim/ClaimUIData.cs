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

    /// <summary>Where the rewards come from.</summary>
    public ItemGotSourceType ClaimSourceType { get; set; } = ItemGotSourceType.main_level_pass_reward;

    /// <summary>The keys of the texts that name the games and events which paid the rewards. Empty if that is clear without them.</summary>
    public IReadOnlyList<string> GameNameKeys { get; set; } = [];

    public List<CommonRewardItemData> RewardItems { get; set; } = [];

    /// <summary>How many of the coins are on the counter already, and don't fly there.</summary>
    public int CoinsAlreadyInTotal { get; set; }

    /// <summary>How many of the diamonds are on the counter already, and don't fly there.</summary>
    public int DiamondsAlreadyInTotal { get; set; }

    /// <summary>Called by the claim button. It has to close the window.</summary>
    public Action? ClaimClickCallBack { get; set; }

    /// <summary>Flies coins: start, count, callback.</summary>
    public Action<Node?, int, Action?>? FlyCoinAction { get; set; }

    /// <summary>Flies card backs and decks: item, start, kind, callback.</summary>
    public Action<int, Node?, FlyItemType, Action?>? FlyCardBackOrFaceAction { get; set; }

    /// <summary>Flies jars: start, item, callback.</summary>
    public Action<Node?, int, Action?>? FlyJars { get; set; }

    /// <summary>Flies diamonds: start, target, count, callback, delay in seconds.</summary>
    public Action<Node?, Node?, int, Action?, float>? FlyDiamondAction { get; set; }
}

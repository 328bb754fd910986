using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>Data for the list of tanks.</summary>
/// <param name="dataList">The tanks in rows.</param>
/// <param name="getFishCount">Returns how many fish live in a tank.</param>
/// <param name="onClick">Shows the fish of a tank.</param>
/// <param name="onSwitch">Moves the player to a tank.</param>
public sealed record AquariumListUIData(List<List<AquariumListItemData>> dataList, Func<int, int> getFishCount, Action<AquariumListItemData> onClick,
    Action<AquariumListItemData> onSwitch);

/// <summary>Data for the window that is shown while the player moves to another tank.</summary>
public sealed record AquariumSwitchUIData(AquariumsConfig oldAquarium, AquariumsConfig target);

/// <summary>Data for the list of a tank's fish.</summary>
public sealed class AquariumListFishListUIData
{
    public required AquariumsConfig config;

    /// <summary>Returns a config row for each fish in a tank.</summary>
    public required Func<AquariumsConfig, List<FishConfig>> getDataList;
    public required Action<List<FishConfig>, AquariumsConfig> clickSell, clickMove;
    public Action? onClickFlyCoinBar;
}

/// <summary>Data for the popup that asks before fish are sold.</summary>
public sealed class AquariumSellFishUIData
{
    public required List<FishConfig> fishConfig;

    /// <summary>Sells the fish and pays the player.</summary>
    public required Action onConfirmed;

    /// <summary>Called when the popup has closed, with the coins and diamonds that the player got.</summary>
    public required Action<int, int> afterCloseConfirmSellFish;
}

/// <param name="fishConfig">The fish for the bag.</param>
/// <param name="onConfirmed">Moves the fish to the bag.</param>
public sealed record AquariumMoveFishUIData(List<FishConfig> fishConfig, Action onConfirmed);

using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>What the list of tanks opens with.</summary>
/// <param name="dataList">The tanks in rows.</param>
/// <param name="getFishCount">How many live in a tank.</param>
/// <param name="onClick">Who lives there?</param>
/// <param name="onSwitch">Go there.</param>
public sealed record AquariumListUIData(List<List<AquariumListItemData>> dataList, Func<int, int> getFishCount, Action<AquariumListItemData> onClick,
    Action<AquariumListItemData> onSwitch);

/// <summary>From which tank to which.</summary>
/// <param name="showHome">Nothing of the home screen stands between the player and the new tank.</param>
public sealed record AquariumSwitchUIData(AquariumsConfig oldAquarium, AquariumsConfig target, Action<bool> showHome);

/// <summary>What the list of a tank's fish opens with.</summary>
public sealed class AquariumListFishListUIData
{
    public required AquariumsConfig config;

    /// <summary>One row for each fish.</summary>
    public required Func<AquariumsConfig, List<FishConfig>> getDataList;
    public required Action<List<FishConfig>, AquariumsConfig> clickSell, clickMove;
    public Action? onClickFlyCoinBar;
}

/// <summary>What the goodbye opens with.</summary>
public sealed class AquariumSellFishUIData
{
    public required List<FishConfig> fishConfig;

    /// <summary>Pays for them.</summary>
    public required Action onConfirmed;

    /// <summary>The popup is gone: coins and diamonds can fly.</summary>
    public required Action<int, int> afterCloseConfirmSellFish;
}

/// <param name="fishConfig">The fish for the bag.</param>
/// <param name="onConfirmed">Packs it.</param>
public sealed record AquariumMoveFishUIData(List<FishConfig> fishConfig, Action onConfirmed);

namespace Coralby.Game.Home;

/// <summary>The products of the shop, and what its buttons do.</summary>
public sealed record ShopUIData
{
    /// <summary>Takes a product, and calls back with whether the player got it.</summary>
    public required Action<ShopItemData, Action<bool>> clickPurchaseAction { get; init; }

    public required Func<List<ShopItemData>> getAllShopItems { get; init; }

    /// <summary>Called with true when the player closes the shop with its close button.</summary>
    public Action<bool>? OnCloseAction { get; init; }
}

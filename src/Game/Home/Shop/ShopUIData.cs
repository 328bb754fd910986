namespace Coralby.Game.Home;

/// <summary>The products of the shop, and the callbacks for its buttons.</summary>
public sealed record ShopUIData
{
    /// <summary>Gives the player a product. The callback receives whether that succeeded.</summary>
    public required Action<ShopItemData, Action<bool>> clickPurchaseAction { get; init; }

    public required Func<List<ShopItemData>> getAllShopItems { get; init; }

    /// <summary>Called with true when the player closes the shop with its close button.</summary>
    public Action<bool>? OnCloseAction { get; init; }
}

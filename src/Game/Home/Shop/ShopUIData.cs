namespace Coralby.Game.Home;

/// <summary>What the shop gives, and who gives it.</summary>
public sealed record ShopUIData
{
    /// <summary>Takes a product, and calls back with whether the player got it.</summary>
    public required Action<ShopItemData, Action<bool>> clickPurchaseAction { get; init; }

    public required Func<List<ShopItemData>> getAllShopItems { get; init; }

    /// <summary>Runs when the player leaves by the cross.</summary>
    public Action<bool>? OnCloseAction { get; init; }
}

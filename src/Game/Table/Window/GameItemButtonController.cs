using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Outcome of using a booster.</summary>
public sealed class UseItemResult
{
    public bool isUseItemSuccess;
}

/// <summary>The button of a booster on the card table. It shows the number owned or the price, and can start a cooldown after a use.</summary>
public sealed partial class GameItemButtonController : BaseButtonColtroller, IUpdate
{
    const float MinCooldown = 0.1f;

    Node costCoinItem = null!, costBagItem = null!;
    Text coinLabel = null!, bagNumberLabel = null!;
    float useItemCD, totalCD;
    int itemType;
    Func<UseItemResult>? targetActionForUseItem;
    Func<int, bool>? checkCanUseItemAction;

    public static GameItemButtonController Build(Node parent, string icon)
    {
        const float size = 94;
        var button = parent.Round<GameItemButtonController>(icon, ColourRole.Secondary, size);
        button.Node.Name = icon;
        button.raycastControlBtn = true;
        button.coinLabel = button.Node.Title("", 120, size: 24, colourBehind: Palette.Sea, y: -size / 2);
        button.bagNumberLabel = button.Node.Title("", 60, size: 28, colourBehind: Palette.Sea, x: size / 2 - 8, y: -size / 2 + 10);
        (button.costCoinItem, button.costBagItem) = (button.coinLabel.Node, button.bagNumberLabel.Node);
        return button;
    }

    /// <summary>Sets the callback that uses the booster. Only successful uses start the cooldown.</summary>
    public void InitWithReturnActoin(Func<UseItemResult> action)
    {
        targetActionForUseItem = action;
        Init(OnButtonClick);
    }

    /// <summary>Sets the booster, the cooldown in seconds, and a check whether the booster may be used at all.</summary>
    public void SetUseItemCD(int useItemType, float cdTime, Func<int, bool> canUseItem)
    {
        itemType = useItemType;
        totalCD = cdTime;
        checkCanUseItemAction = canUseItem;
    }

    public bool CheckUseItemCD() => useItemCD <= 0;

    /// <summary>Starts the cooldown that follows a use.</summary>
    public void UseItemForCD() => AddUseCD(totalCD);

    public void AddUseCD(float addDuration)
    {
        useItemCD += addDuration;
        if (useItemCD >= MinCooldown) SetButtonState(false);
    }

    /// <summary>Shows the number of boosters that the player has, or the price if there are none.</summary>
    public void RefreshItemShowInfo(int ownNumber, int itemPrice)
    {
        costBagItem.Active = ownNumber > 0;
        costCoinItem.Active = ownNumber <= 0 && itemPrice > 0;
        bagNumberLabel.Value = ownNumber.ToString(CultureInfo.InvariantCulture);
        coinLabel.Value = TextConfigManager.GetSpriteTextByItemId(ItemConst.GoldID) + itemPrice;
    }

    void IUpdate.Update()
    {
        useItemCD = Math.Max(0, useItemCD - World.FrameTime);
        SetButtonState(CheckUseItemCD() && checkCanUseItemAction?.Invoke(itemType) == true);
    }

    void OnButtonClick()
    {
        if (CheckUseItemCD() && targetActionForUseItem?.Invoke() is { isUseItemSuccess: true }) UseItemForCD();
    }
}

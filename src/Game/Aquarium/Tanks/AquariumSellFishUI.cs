/*
 * Totals the sale prices by fish type, shows them for confirmation and hands the same totals on
 * after closing. AfterClose reads selled to tell a sale from a cancelled popup.
 */
using System.Globalization;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

/// <summary>Asks for confirmation before fish are sold, and shows what the player gets for them.</summary>
public sealed partial class AquariumSellFishUI : UIWindowBase<AquariumSellFishUIData>
{
    int coinCount, diamondCount;
    bool selled;

    public override void AfterClose()
    {
        base.AfterClose();
        if (selled) Data.afterCloseConfirmSellFish(coinCount, diamondCount);
    }

    protected override void InitExternalData(AquariumSellFishUIData data)
    {
        selled = false;
        // Prices 10 and 20 of type 1 and 5 of type 2 give 30 coins and 5 diamonds.
        coinCount = data.fishConfig.Where(static fish => fish.FishType == 1).Sum(static fish => fish.SellPrice);
        diamondCount = data.fishConfig.Where(static fish => fish.FishType == 2).Sum(static fish => fish.SellPrice);
        // Three fish with two different IDs pass two IDs here, while fishCountText still says 3.
        ShowFish([.. data.fishConfig.Select(static fish => fish.ID).Distinct()]);
        (coinRow.Active, diamondRow.Active) = (coinCount > 0, diamondCount > 0);
        coinText.Value = $"{coinCount}";
        diamondText.Value = $"{diamondCount}";
        fishCountText.Value = data.fishConfig.Count.ToString(CultureInfo.InvariantCulture);
        closeBtn.Init(CloseView);
        cancelBtn.Init(CloseView);
        confirmBtn.Init(() =>
        {
            // Set before CloseView, so that AfterClose finds it true even if closing finishes at
            // once.
            selled = true;
            CloseView();
            data.onConfirmed();
        });
    }
}

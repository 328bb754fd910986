/*
 * Changes a label's colour on one kind of button, and the new and price icons on another.
 */
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class NormalButtonTextRedPointController
{
    public void SetTextColor(SKColor colour)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Tint = colour;
    }
}

partial class NormalButtonTipPointController
{
    public void RefreshDailyIcon(bool isShown) => SetTargetObjState(newIcon, isShown);

    public void RefreshPriceIcon(bool isShown, string price = "")
    {
        SetTargetObjState(priceIcon, isShown);
        // While the icon is hidden, the label keeps its previous price.
        if (isShown) priceLabel.Value = price;
    }
}

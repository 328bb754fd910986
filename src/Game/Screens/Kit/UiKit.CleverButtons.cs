using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

// Adds buttons for videos, and text links.
public static partial class UiKit
{
    /// <summary>Adds a button that offers a video. It shows a text, or a number of coins after <c>SetTextIsCoinsNumber(true)</c>.</summary>
    public static NormalButtonAdIconController VideoButton(this Node parent, string text, float width = 280, float height = 92, float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonAdIconController>(text, ColourRole.Bonus, width, height, x, y, Game.Icon.Video);
        button.normalPoint = button.buttonInfoLabel!.Node.Parent!;
        var coins = button.coinsNumberPoint = button.normalPoint.Parent!.Row(8);
        coins.Name = "Coins";
        coins.Icon(Game.Icon.Video, height * .62f, colourBehind: ColourRole.Bonus);
        coins.Icon(Game.Icon.Coin, height * .56f);
        button.rewardCoinLabel = coins.Title("", size: MathF.Round(height * .42f), colourBehind: Palette.Violet);
        coins.Active = false;
        return button;
    }

    /// <summary>Adds an underlined text link, for rarely needed actions.</summary>
    public static NormalButtonTextLinkController TextLink(this Node parent, string text, float width = 280, float x = 0, float y = 0, float size = 32)
    {
        var node = parent.Box(width, size * 2, x, y, "Link");
        var link = node.Attach<NormalButtonTextLinkController>();
        link.buttonInfoLabel = node.Text(text, width - 20, size: size);
        link.underLineImage = node.Box(10, 3, 0, size * -.62f, "Line");
        var line = link.underLineImage.Attach<SolidRectangle>();
        (line.Tint, line.TakesTouch) = (Palette.Text, false);
        return link;
    }
}

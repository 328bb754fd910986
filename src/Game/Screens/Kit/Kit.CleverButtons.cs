using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

// Buttons that know more than to be tapped.
public static partial class Kit
{
    /// <summary>A button that calls for attention with <c>ShowRedPoint</c>.</summary>
    public static NormalButtonTextRedPointController CallingButton(this Node parent, string text, Role role = Role.Main, float width = 280, float height = 92,
        float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonTextRedPointController>(text, role, width, height, x, y);
        button.redPoint = button.Node.Badge();
        return button;
    }

    /// <summary>Offers a video: for what it says, or for coins after <c>SetTextIsCoinsNumber(true)</c>.</summary>
    public static NormalButtonAdIconController VideoButton(this Node parent, string text, float width = 280, float height = 92, float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonAdIconController>(text, Role.Bonus, width, height, x, y, "video");
        button.normalPoint = button.buttonInfoLabel!.Node.Parent!;
        var coins = button.coinsNumberPoint = button.normalPoint.Parent!.Row(8);
        coins.Name = "Coins";
        coins.Icon("video", height * .62f, on: Role.Bonus);
        coins.Icon("coin", height * .56f);
        button.rewardCoinLabel = coins.Title("", size: MathF.Round(height * .42f), on: Palette.Violet);
        coins.Active = false;
        return button;
    }

    /// <summary>Tells at its corners that something is new (<c>RefreshDailyIcon</c>) and what it costs (<c>RefreshPriceIcon</c>).</summary>
    public static NormalButtonTipPointController PricedButton(this Node parent, string text, Role role = Role.Second, float width = 280, float height = 92,
        float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonTipPointController>(text, role, width, height, x, y);
        button.newIcon = button.Node.Badge(10 - width).redPointLayer;
        var price = button.priceIcon = button.Node.Add("Price").Place((1, 1), (-66, 0), (110, 44));
        price.Icon("coin", 40, -34);
        button.priceLabel = price.Amount("", 68, 22, size: 30);
        price.Active = false;
        return button;
    }

    /// <summary>Only words with a line below them, for what is asked for rarely.</summary>
    public static NormalButtonTextLinkController Link(this Node parent, string text, float width = 280, float x = 0, float y = 0, float size = 32)
    {
        var node = parent.Box(width, size * 2, x, y, "Link");
        var link = node.Attach<NormalButtonTextLinkController>();
        link.buttonInfoLabel = node.Text(text, width - 20, size: size);
        link.underLineImage = node.Box(10, 3, 0, size * -.62f, "Line");
        var line = link.underLineImage.Attach<Solid>();
        (line.Tint, line.Touch) = (Palette.Text, false);
        return link;
    }

    /// <summary>A thing that one collects: how far one is with it, and how many one has.</summary>
    public static EventAndSliderButtonController Collected(this Node parent, string icon, float size = 110, float x = 0, float y = 0)
    {
        var button = parent.Round<EventAndSliderButtonController>(icon, size: size, x: x, y: y);
        button.sliderImage = button.Node.Progress(size * 1.1f, size * .24f, 0, size * -.48f).progressBar!;
        (button.sliderImage.Node.Active, button.sliderImage.Node.Width) = (true, size * 1.1f);
        button.countText = button.Node.Amount("", size * .6f, size * .4f, size * .34f, MathF.Round(size * .32f));
        return button;
    }
}

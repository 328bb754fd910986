using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Screens;

public static class UiKitExtensions
{
    /// <summary>Adds a counter for the stars in the star chest.</summary>
    public static FlyStarBar StarBar(this Node parent, float x = 0, float y = 0, float width = 210)
    {
        var (node, icon, bar) = UiKit.AddLevelBar(parent, "StarBar", Game.Icon.Star, ColourRole.Price, width, x, y);
        return node.Attach(new FlyStarBar { itemIconPoint = icon, progressBar = bar });
    }

    /// <summary>Adds a button that can show a red dot (<c>ShowRedPoint</c>).</summary>
    public static NormalButtonTextRedPointController RedDotButton(this Node parent, string text, ColourRole role = ColourRole.Main, float width = 280,
        float height = 92, float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonTextRedPointController>(text, role, width, height, x, y);
        button.redPoint = button.Node.Badge();
        return button;
    }

    /// <summary>
    /// Adds a button whose corners can show that something is new (<c>RefreshDailyIcon</c>) and what it costs (<c>RefreshPriceIcon</c>).
    /// </summary>
    public static NormalButtonTipPointController PricedButton(this Node parent, string text, ColourRole role = ColourRole.Secondary,
        float width = 280, float height = 92, float x = 0, float y = 0)
    {
        var button = parent.Button<NormalButtonTipPointController>(text, role, width, height, x, y);
        button.newIcon = button.Node.Badge(10 - width).redPointLayer;
        var price = button.priceIcon = button.Node.Add("Price").Place((1, 1), (-66, 0), (110, 44));
        price.Icon(Game.Icon.Coin, 40, -34);
        button.priceLabel = price.Amount("", 68, 22, size: 30);
        price.Active = false;
        return button;
    }

    /// <summary>Adds a button for collecting something, with a progress bar and a count.</summary>
    public static EventAndSliderButtonController ProgressButton(this Node parent, string icon, float size = 110, float x = 0, float y = 0)
    {
        var button = parent.Round<EventAndSliderButtonController>(icon, size: size, x: x, y: y);
        button.sliderImage = button.Node.Progress(size * 1.1f, size * .24f, 0, size * -.48f).progressBar!;
        (button.sliderImage.Node.Active, button.sliderImage.Node.Width) = (true, size * 1.1f);
        button.countText = button.Node.Amount("", size * .6f, size * .4f, size * .34f, MathF.Round(size * .32f));
        return button;
    }

    /// <summary>Covers a locked element with a lock, and a text on how to unlock it. Hide the node "Locked" to remove the cover.</summary>
    public static Text CoverWithLock(this Node parent, string text)
    {
        var (width, height) = (parent.Width, parent.Height);
        var isRow = width > height * 2;
        var cover = parent.Add("Locked").Fill();
        // Almost opaque in a row: there, the text is in front of other texts, which must not show through.
        UiKit.Show(cover, PictureLibrary.GetOrAdd($"locked {isRow}",
            WidgetArt.SunkenPanel(80, 80, colour: new SKColor(0xFF366E8F).A(isRow ? .9f : .56f)))).TakesTouch = true;
        if (isRow)
        {
            var room = width - height * 1.4f;
            cover.Icon(Game.Icon.Lock, height * .62f, height * .58f - width / 2);
            return cover.Title(text, room, x: height * .5f, size: Math.Clamp(height * .27f, 20, 34), colourBehind: Palette.DeepBlue,
                align: Alignment.Left);
        }
        cover.Icon(Game.Icon.Lock, Math.Min(width, height) * .42f, 0, height * .1f);
        return cover.Title(text, width - 16, 2, y: height * -.28f, size: Math.Clamp(height * .14f, 20, 34), colourBehind: Palette.DeepBlue);
    }

    /// <summary>Adds a slider for a value from 0 to 1.</summary>
    public static Slider Slider(this Node parent, float width = 360, float x = 0, float y = 0, ColourRole role = ColourRole.Main)
    {
        const float height = 26, knob = 58;
        var node = parent.Box(width, 72, x, y, "Slider");
        var filling = UiKit.AddProgressFill(node.Box(width, height, name: "Groove"), role);
        var slider = node.Attach(new Slider { Knob = node.Box(knob, knob, name: "Knob") });
        UiKit.Show(slider.Knob, PictureLibrary.GetOrAdd($"knob {knob}", WidgetArt.Knob(knob)));
        slider.Changed += value => filling.Node.Width = Math.Max(height, width * value);
        filling.Node.Width = height;
        return slider;
    }
}

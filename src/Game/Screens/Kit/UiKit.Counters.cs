/*
 * Builds the bars for coins, diamonds and experience at which rewards arrive. The coin and diamond
 * bars share `AddCounter`, which lays out the chip, the number and an optional plus sign and hands
 * the parts back as a tuple; the experience bar takes its node, icon and progress bar from
 * `AddLevelBar`. The public methods then put these parts into the component that runs the bar.
 * `AddRewardArrivalEffects` comes after the icon is placed, because it copies the icon's position.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Adds counters of coins, diamonds and experience, to which rewards fly.
public static partial class UiKit
{
    /// <summary>Adds a counter of the player's coins, which updates itself. <c>Init</c> sets the callback for taps.</summary>
    public static FlyCoinBar CoinBar(this Node parent, float x = 0, float y = 0, float width = 190, bool withPlusButton = true)
    {
        var parts = AddCounter(parent, "CoinBar", Game.Icon.Coin, "Effect_flyitem_coin", width, x, y, withPlusButton);
        // The initializer fills the fields before `Attach` gets the component, so nothing that
        // attaching sets off finds them empty. `clickBtn` is null without the plus sign.
        return parts.Node.Attach(new FlyCoinBar { contentCG = parts.Content, itemIconPoint = parts.Icon, itemCountText = parts.Text, clickBtn = parts.Button,
            boomEfxList = parts.ArrivalEffects });
    }

    /// <summary>Adds a counter of the player's diamonds, which updates itself. <c>Init</c> sets the callback for taps.</summary>
    public static FlyDiamondBar DiamondBar(this Node parent, float x = 0, float y = 0, float width = 160, bool withPlusButton = true)
    {
        var parts = AddCounter(parent, "DiamondBar", Game.Icon.Diamond, "Effect_R5_baozha_small", width, x, y, withPlusButton);
        return parts.Node.Attach(new FlyDiamondBar { contentCG = parts.Content, itemIconPoint = parts.Icon, itemCountText = parts.Text,
            clickBtn = parts.Button, boomEfxList = parts.ArrivalEffects });
    }

    /// <summary>Adds a bar with the player's level and the progress to the next one.</summary>
    public static FlyExpBar ExpBar(this Node parent, float x = 0, float y = 0, float width = 210)
    {
        var (node, icon, bar) = AddLevelBar(parent, "ExpBar", Game.Icon.Experience, ColourRole.Bonus, width, x, y);
        return node.Attach(new FlyExpBar { itemIconPoint = icon, progressBar = bar,
            boomEfxList = AddRewardArrivalEffects(icon, "Effect_R5_baozha_small") });
    }

    /// <summary>
    /// Chip and plus sign lie in `Content`, so its `AlphaGroup` covers both, while the button sits
    /// on the outer node.
    /// </summary>
    static (Node Node, AlphaGroup Content, Node Icon, Text Text, EventButtonController? Button, RewardArrivalEffects ArrivalEffects) AddCounter(
        Node parent, string name, string icon, string arrivalEffectName, float width, float x, float y, bool withPlusButton)
    {
        const float height = 48, plus = 40;
        var node = parent.Box(width, height, x, y, name);
        var content = node.Add("Content").Fill();
        var chip = content.Chip(icon, width, height);
        // Space kept free for the icon on the left and the plus sign or a margin on the right.
        // With a width of 190 and a plus sign, 51.84 and 46 leave 92.16 for the number, centred at
        // x = 2.92.
        var (left, right) = (height * 1.08f, withPlusButton ? plus + 6 : 14);
        chip.Text.Node.Place((left - right) / 2, 0, width - left - right, height);
        chip.Text.FitFontSize(28, 12);
        EventButtonController? button = null;
        if (withPlusButton)
        {
            // The key names neither size nor colour, which works only while both are the same for
            // all counters.
            content.Picture(PictureLibrary.GetOrAdd("counter plus", WidgetArt.Round(plus, ColourRole.Main.GetColour(), Game.Icon.Plus)),
                x: width / 2 - plus / 2 - 4);
            // The whole counter takes the tap; the plus sign is a picture that ignores touches.
            button = node.MakeTappable();
        }
        chip.Icon.Node.Animator.Add(FlyItemBarBase.BounceClip).InitialClipName = "";
        return (node, content.Attach<AlphaGroup>(), chip.Icon.Node, chip.Text, button, AddRewardArrivalEffects(chip.Icon.Node, arrivalEffectName));
    }

    internal static (Node Node, Node Icon, BaseProgressBarUIController Bar) AddLevelBar(Node parent, string name, string icon, ColourRole role,
        float width, float x, float y)
    {
        const float height = 44, badge = 78;
        var node = parent.Box(width, badge, x, y, name);
        // The bar starts under the middle of the badge: with a width of 210 it is 171 wide,
        // centred at 19.5, and so begins at -66, the badge's own x.
        var bar = node.Progress(width - badge / 2, height, badge / 4, 0, role);
        bar.contentText!.Node.X = badge / 4;
        // Keeps the text clear of the badge: 210 - 78 leaves 132, less 6 on either side.
        bar.contentText.Node.Width = width - badge - 12;
        var head = node.Icon(icon, badge, (badge - width) / 2).Node;
        head.Animator.Add(FlyItemBarBase.BounceClip).InitialClipName = "";
        return (node, head, bar);
    }

    // The effects lie behind the icon and the number, so that both stay legible.
    static RewardArrivalEffects AddRewardArrivalEffects(Node icon, string effectName)
    {
        var effects = RewardArrivalEffects.Build(icon.Parent!, effectName);
        // Both nodes have the same parent, so the position can be copied as it is. It is copied
        // once; an icon moved later leaves its effects behind.
        effects.Node.Position = icon.Position;
        effects.Node.MoveToBack();
        return effects;
    }
}

/*
 * Registers, under the names that the flights ask the pool for, builders for particle streams,
 * icon groups, single icons and the reward that pops up. The tables supply the names and looks,
 * and one builder serves all rows of a table. A group starts without icons: FlyItemBase takes them
 * from the pool and puts them under its "Icons" node. Names tie the parts together, so a template
 * must be renamed here and in FlyItemMgr or FlyItemBase alike.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>The templates of flying rewards: groups of icons, and the icons themselves.</summary>
public static class FlightTemplates
{
    /// <summary>
    /// Both clips are called "Appear", which ShowAmount plays, and they address their nodes by the
    /// names "Amount" and "Icon". The reward's clip lasts 2 seconds, as long as FlyAddItem stays:
    /// it starts to fade at 1.65 and is gone at 2.
    /// </summary>
    static readonly Clip
        amountAppearClip = new Clip("Appear", 1.4f).On("Amount").Scale((0, .3f), (.22f, 1.15f,
            Ease.OutQuad), (.34f, 1)).Alpha((0, 0), (.1f, 1), (1.1f, 1), (1.4f, 0)).Move((0, 0, -40), (.3f, 0, 0, Ease.OutBack), (1.1f, 0, 8),
            (1.4f, 0, 50, Ease.InQuad)),
        rewardAppearClip = new Clip("Appear", 2)
            .On("Icon").ScaleXY((0, .2f, .2f), (.2f, 1.2f, 1.2f,
                Ease.OutQuad), (.34f, 1, 1), (1.6f, 1, 1), (2, .7f, .7f)).Alpha((0, 0), (.1f, 1), (1.65f, 1), (2, 0)).Move((0, 0, -50),
                (.34f, 0, 0, Ease.OutBack), (1.6f, 0, 14), (2, 0, 90, Ease.InQuad))
            .On("Amount").Scale((0, 0), (.16f, .3f), (.36f, 1.2f,
                Ease.OutQuad), (.48f, 1)).Alpha((0, 0), (.16f, 0), (.26f, 1), (1.65f, 1), (2, 0)).Move((0, 0, 0), (1.6f, 0, 14), (2, 0, 90, Ease.InQuad));

    const string Tail = "Effect_common_tuowei", Burst = "Effect_R5_shoujiwu_texiao";

    /// <summary>
    /// The template names are those that FlyItemBase.GetIconTemplateName returns. An empty tail
    /// means that the icon gets no tail node. The icon here is the one it is built with; a flight
    /// can hand over another picture.
    /// </summary>
    static readonly (string Template, string Icon, float Size, string Tail, string Burst)[] icons =
    [
        ("OneCoinItem", Game.Icon.Coin, 64, "", "Effect_flyitem_coin"), ("OneDiamondItem", Game.Icon.Diamond, 64, "", "Effect_flyitem_coin"),
        ("OneStarItem", Game.Icon.Star, 84, "Effect_shouye_xingxingtuowei", "Effect_flyitem_star"), ("OneExpItem", Game.Icon.Experience, 64, "", Burst),
        ("OneCardBackItem", "ui_card_back_1", 170, Tail, Burst), ("OneCardFaceItem", "ui_card_deck1_cover", 170, Tail, Burst),
        ("OneMissionPointItem", Game.Icon.Missions, 64, "", "Effect_flyitem_star"),
        ("OneCrownItem", Game.Icon.Crown, 120, "Effect_huangguan_tuowei", "Effect_flyitem_star"),
        ("OneFishSimpleItem", Game.Icon.Fish, 110, Tail, Burst), ("OneFishItem", Game.Icon.Fish, 190, Tail, Burst),
        ("OneFishRecycling", Game.Icon.Fish, 110, Tail, Burst),
        ("OneCollectMissionItem", Game.Icon.Shell, 84, Tail, "Effect_R5_Hit_CollectionBtn"), ("OneDecoretionItem", Game.Icon.Gift, 190, Tail, Burst),
        ("OneFishTankItem", Game.Icon.FishTank, 200, Tail, Burst), ("OneBigBottleItem", Game.Icon.FullJar, 120, Tail, Burst),
        ("OneLittleBottleItem", Game.Icon.Jar, 100, Tail, Burst),
    ];

    /// <summary>
    /// These are the group names that FlyItemMgr passes to FlyIcons.
    /// </summary>
    static readonly string[] groups =
    [
        "FlyCoinItem", "FlyMissionPointItem", "FlyStarItem", "FlyCollectMissionItem", "FlyCardBackItem", "FlyCrownItem", "FlyFishItem", "FlyDecoretionItem",
        "FlyFishTankImgItem", "FlyBottleItem",
    ];

    public static void AddTo(Assets assets)
    {
        assets.Add("FxFlyGold", FlyParticleItem.BuildCoins);
        assets.Add("FxFlyShell", FlyParticleItem.BuildDiamonds);
        assets.Add("FxFlyExp", FlyParticleItem.BuildExperience);
        // The builders run later, but each keeps its own name, because foreach has a new variable
        // for each turn.
        foreach (var name in groups) assets.Add(name, parent => BuildGroup(parent, name));
        foreach (var row in icons) assets.Add(row.Template, parent => BuildIcon(parent, row.Template, row.Icon, row.Size, row.Tail, row.Burst));
        assets.Add(nameof(FlyAddItem), BuildReward);
    }

    /// <summary>
    /// Only the coin group has a text for the amount. In the others plusNumDesText stays null, so
    /// ShowAmount returns before it plays "Appear", and they need no clip.
    /// </summary>
    static FlyItemBase BuildGroup(Node parent, string name)
    {
        var node = parent.Add(name);
        if (name != "FlyCoinItem") return node.Attach(new FlyItemBase { createItemPoint = node.Add("Icons") });
        node.Clips.Add(amountAppearClip).InitialState = "";
        return node.Attach(new FlyItemBase { createItemPoint = node.Add("Icons"), plusNumDesText = AddAmount(node, 100, 60) });
    }

    /// <summary>
    /// The "Icons" node stays empty when a reward pops up, but FlyItemBase requires one.
    /// </summary>
    static FlyAddItem BuildReward(Node parent)
    {
        var node = parent.Add(nameof(FlyAddItem));
        node.Clips.Add(rewardAppearClip).InitialState = "";
        var icon = node.Add("Icon");
        return node.Attach(new FlyAddItem { createItemPoint = node.Add("Icons"), itemIcon = icon.Icon(Game.Icon.Gift, 128),
            plusNumDesText = AddAmount(node, -92, 66) });
    }

    static Text AddAmount(Node node, float y, float size)
    {
        var text = node.Text("", y: y, size: size);
        // The clips find the text by this name.
        text.Node.Name = "Amount";
        // Transparent until the clip raises the alpha, so the text doesn't show before its
        // animation.
        text.Node.Attach<AlphaGroup>().Alpha = 0;
        return text;
    }

    /// <summary>
    /// Both texts keep their place in proportion to the icon: at size 200, the count is at (60,
    /// -68) with size 80, and the other text at (-60, 68) with size 72.
    /// </summary>
    static OneItemBase BuildIcon(Node parent, string name, string icon, float size, string tailEffect, string burstEffect)
    {
        var node = parent.Add(name);
        Node? behind = null;
        if (tailEffect.Length > 0)
        {
            behind = EffectBook.AddTo(node, tailEffect);
            // The tail is built along with the icon but stays off until it is wanted. The burst is
            // only passed on by name.
            behind.Active = false;
        }
        var image = node.Icon(icon, size);
        var count = node.Amount("", x: size * .3f, y: size * -.34f, size: size * .4f);
        var times = node.Amount("", x: size * -.3f, y: size * .34f, size: size * .36f);
        node.Attach(new OneItemExtraInfo { imageInfo = image, textInfo = count, textTimes = times });
        return node.Attach(new OneItemBase { fadeGroup = node.Attach<AlphaGroup>(), image = image, showPoint = behind,
            endExplodeEffectPath = burstEffect });
    }
}

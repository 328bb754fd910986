/*
 * Registers the builders of flying rewards with Assets under fixed names. AddTo is the entry
 * point: it adds the particle streams, the icon groups, the single icons and the FlyAddItem, as
 * delegates that build a node tree below the parent they are given. Two tables supply the names
 * and, for icons, the look, so a plain new icon or group needs just a row. Amount labels of groups
 * start transparent, and a clip that addresses them by node name makes them visible.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>The templates of flying rewards: groups of icons, and the icons themselves.</summary>
public static class FlyingRewardTemplates
{
    /// <summary>
    /// Node names here must match those the builders assign. Both clips are called "Appear" but
    /// belong to different animators, so they don't clash. In the reward clip the amount stays at
    /// alpha 0 until .16 s, so the icon pops up first; both are gone at 2 s.
    /// </summary>
    static readonly AnimationClip
        amountAppearClip = new AnimationClip("Appear", 1.4f).AnimateNode("Amount").Scale((0, .3f), (.22f, 1.15f,
            Ease.OutQuad), (.34f, 1)).Alpha((0, 0), (.1f, 1), (1.1f, 1), (1.4f, 0)).Move((0, 0, -40), (.3f, 0, 0, Ease.OutBack), (1.1f, 0, 8),
            (1.4f, 0, 50, Ease.InQuad)),
        rewardAppearClip = new AnimationClip("Appear", 2)
            .AnimateNode("Icon").ScaleXY((0, .2f, .2f), (.2f, 1.2f, 1.2f,
                Ease.OutQuad), (.34f, 1, 1), (1.6f, 1, 1), (2, .7f, .7f)).Alpha((0, 0), (.1f, 1), (1.65f, 1), (2, 0)).Move((0, 0, -50),
                (.34f, 0, 0, Ease.OutBack), (1.6f, 0, 14), (2, 0, 90, Ease.InQuad))
            .AnimateNode("Amount").Scale((0, 0), (.16f, .3f), (.36f, 1.2f,
                Ease.OutQuad), (.48f, 1)).Alpha((0, 0), (.16f, 0), (.26f, 1), (1.65f, 1), (2, 0)).Move((0, 0, 0), (1.6f, 0, 14), (2, 0, 90, Ease.InQuad));

    const string DefaultTrailEffect = "Effect_common_tuowei", DefaultBurstEffect = "Effect_R5_shoujiwu_texiao";

    /// <summary>
    /// An empty TrailEffect means that no trail node is built. Size also sets the place and size of
    /// the icon's two labels.
    /// </summary>
    static readonly (string Template, string Icon, float Size, string TrailEffect, string BurstEffect)[] iconTemplates =
    [
        ("OneCoinItem", Game.Icon.Coin, 64, "", "Effect_flyitem_coin"), ("OneDiamondItem", Game.Icon.Diamond, 64, "", "Effect_flyitem_coin"),
        ("OneStarItem", Game.Icon.Star, 84, "Effect_shouye_xingxingtuowei", "Effect_flyitem_star"),
        ("OneExpItem", Game.Icon.Experience, 64, "", DefaultBurstEffect),
        ("OneCardBackItem", "ui_card_back_1", 170, DefaultTrailEffect, DefaultBurstEffect),
        ("OneCardFaceItem", "ui_card_deck1_cover", 170, DefaultTrailEffect, DefaultBurstEffect),
        ("OneMissionPointItem", Game.Icon.Missions, 64, "", "Effect_flyitem_star"),
        ("OneCrownItem", Game.Icon.Crown, 120, "Effect_huangguan_tuowei", "Effect_flyitem_star"),
        ("OneFishSimpleItem", Game.Icon.Fish, 110, DefaultTrailEffect, DefaultBurstEffect),
        ("OneFishItem", Game.Icon.Fish, 190, DefaultTrailEffect, DefaultBurstEffect),
        ("OneFishRecycling", Game.Icon.Fish, 110, DefaultTrailEffect, DefaultBurstEffect),
        ("OneCollectMissionItem", Game.Icon.Shell, 84, DefaultTrailEffect, "Effect_R5_Hit_CollectionBtn"),
        ("OneDecoretionItem", Game.Icon.Gift, 190, DefaultTrailEffect, DefaultBurstEffect),
        ("OneFishTankItem", Game.Icon.FishTank, 200, DefaultTrailEffect, DefaultBurstEffect),
        ("OneBigBottleItem", Game.Icon.FullJar, 120, DefaultTrailEffect, DefaultBurstEffect),
        ("OneLittleBottleItem", Game.Icon.Jar, 100, DefaultTrailEffect, DefaultBurstEffect),
    ];

    /// <summary>
    /// BuildIconGroup compares these names with "FlyCoinItem" to decide which group gets an amount
    /// label, so rename that one in both places.
    /// </summary>
    static readonly string[] iconGroupTemplateNames =
    [
        "FlyCoinItem", "FlyMissionPointItem", "FlyStarItem", "FlyCollectMissionItem", "FlyCardBackItem", "FlyCrownItem", "FlyFishItem", "FlyDecoretionItem",
        "FlyFishTankImgItem", "FlyBottleItem",
    ];

    public static void AddTo(Assets assets)
    {
        assets.Add("FxFlyGold", FlyParticleItem.BuildCoinStream);
        assets.Add("FxFlyShell", FlyParticleItem.BuildDiamondStream);
        assets.Add("FxFlyExp", FlyParticleItem.BuildExperienceStream);
        foreach (var name in iconGroupTemplateNames) assets.Add(name, parent => BuildIconGroup(parent, name));
        // Each iteration has its own row, so a delegate that runs later still builds from the
        // right one.
        foreach (var row in iconTemplates)
            assets.Add(row.Template, parent => BuildIcon(parent, row.Template, row.Icon, row.Size, row.TrailEffect, row.BurstEffect));
        // The key follows the type's name, so renaming the type also changes the name to request.
        assets.Add(nameof(FlyAddItem), BuildFlyingReward);
    }

    static FlyItemBase BuildIconGroup(Node parent, string name)
    {
        var node = parent.Add(name);
        if (name != "FlyCoinItem") return node.Attach(new FlyItemBase { createItemPoint = node.Add("Icons") });
        node.Animator.Add(amountAppearClip).InitialClipName = "";
        return node.Attach(new FlyItemBase { createItemPoint = node.Add("Icons"), plusNumDesText = AddAmountLabel(node, 100, 60) });
    }

    static FlyAddItem BuildFlyingReward(Node parent)
    {
        var node = parent.Add(nameof(FlyAddItem));
        node.Animator.Add(rewardAppearClip).InitialClipName = "";
        // rewardAppearClip finds this node by its name and moves, scales and fades it.
        var icon = node.Add("Icon");
        return node.Attach(new FlyAddItem { createItemPoint = node.Add("Icons"), itemIcon = icon.Icon(Game.Icon.Gift, 128),
            plusNumDesText = AddAmountLabel(node, -92, 66) });
    }

    static Text AddAmountLabel(Node node, float y, float size)
    {
        var text = node.Text("", y: y, size: size);
        text.Node.Name = "Amount";
        // Hides the label until a clip raises its alpha.
        text.Node.Attach<AlphaGroup>().Alpha = 0;
        return text;
    }

    static OneItemBase BuildIcon(Node parent, string name, string icon, float size, string trailEffect, string burstEffect)
    {
        var node = parent.Add(name);
        Node? behind = null;
        if (trailEffect.Length > 0)
        {
            behind = EffectCatalogue.AddTo(node, trailEffect);
            // OneItemBase activates the trail only once the delay before the flight is over.
            behind.Active = false;
        }
        var image = node.Icon(icon, size);
        // Offsets grow with the icon: for size 64, the amount sits at (19.2, -21.76) with text
        // size 25.6, and the multiplier diagonally opposite.
        var count = node.Amount("", x: size * .3f, y: size * -.34f, size: size * .4f);
        var times = node.Amount("", x: size * -.3f, y: size * .34f, size: size * .36f);
        // Must be on the same node as OneItemBase, which looks it up there and silently skips
        // amounts and pictures if it finds none.
        node.Attach(new OneItemExtraInfo { imageInfo = image, textInfo = count, textTimes = times });
        return node.Attach(new OneItemBase { fadeGroup = node.Attach<AlphaGroup>(), image = image, showPoint = behind,
            endExplodeEffectPath = burstEffect });
    }
}

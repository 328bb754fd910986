/*
 * Draws the two kinds of marker on the map: numbered levels and reward boxes that can be tapped.
 * Build makes the nodes once, and Init then fills them in and can run again on the same item when
 * the map gets new data. A level stacks one view per state and activates the view whose index
 * equals the state. A box lets its chest hold the claim state, so a tap is judged by what the
 * chest shows now, and hands the claim to BetMapUI.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <summary>A level on the map: still closed, next, or won.</summary>
public sealed class BetMapLevelItem : Component
{
    const float Size = 92, FadeDelay = .2f, FadeTime = .5f;

    public required Text levelText { get; init; }

    /// <summary>One view for each <see cref="MapLevelPointState"/>; later ones are drawn in front.</summary>
    public required AlphaGroup[] LevelStateViews { get; init; }

    public static BetMapLevelItem Build(Node parent)
    {
        var node = parent.Box(Size, Size, name: "Level");
        // The order has to match MapLevelPointState, because Init uses the state as an index: 0 is
        // Lock, 1 is Current, 2 is Passed.
        AlphaGroup[] stateViews = [AddStateView("Lock", false, false), AddStateView("Current", true, false), AddStateView("Passed", true, true)];
        return node.Attach(new BetMapLevelItem { LevelStateViews = stateViews,
            levelText = node.Title("", Size - 22, y: 2, size: 42, colourBehind: Palette.Amber) });

        AlphaGroup AddStateView(string name, bool isReached, bool isPassed)
        {
            var stateView = node.Box(Size, Size, name: name);
            if (isReached && !isPassed) stateView.Picture(PictureLibrary.GetOrAdd("dive here", WidgetArt.Glow(Size * 2.2f, new(0xFFFFF2B0))));
            // The picture depends on isReached, so the key contains it; Current and Passed share
            // one picture.
            stateView.Picture(PictureLibrary.GetOrAdd($"dive stage {isReached}", HomeArt.Milestone(Size, isReached)));
            if (isPassed) stateView.CheckMark(52, 36, -30);
            return stateView.Attach<AlphaGroup>();
        }
    }

    public void Init(int level, MapLevelPointState state, bool withAnim)
    {
        levelText.Value = level.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < LevelStateViews.Length; i++) (LevelStateViews[i].Node.Active, LevelStateViews[i].Alpha) = (i == (int)state, 1);
        // Lock is 0, so the look-up of the previous view below would use index -1.
        if (!withAnim || state == MapLevelPointState.Lock) return;
        // Cross-fades from the view of the previous state.
        var (before, now) = (LevelStateViews[(int)state - 1], LevelStateViews[(int)state]);
        (before.Node.Active, now.Alpha) = (true, 0);
        // The old view stays visible beneath the new one until the fade ends, .2 + .5 = .7 seconds
        // after the start, so no gap shows between them.
        now.FadeTo(1, FadeTime).Delay(FadeDelay).Then(() => before.Node.Active = false);
    }
}

/// <summary>A reward box beside the path. A tap opens it once the player has won its level.</summary>
public sealed class BetMapRewardBoxItem : Component
{
    const float Size = 112, LastBoxScale = 1.35f;

    public required StarRewardCycleChestItem Chest { get; init; }
    public required EventButtonController triggerBtn { get; init; }

    public static BetMapRewardBoxItem Build(Node parent)
    {
        var node = parent.Box(Size, Size, name: "Box");
        return node.Attach(new BetMapRewardBoxItem { Chest = StarRewardCycleChestItem.Build(node, Size), triggerBtn = node.MakeTappable() });
    }

    public void Init(BetMapUI map, int level, RewardClaimState state)
    {
        Chest.button.Node.BlocksTouches = true;
        Chest.SetData(level, state);
        triggerBtn.Init(() =>
        {
            // Reads the chest's state at the time of the tap. It is set to Claimed before the map
            // is told, so a second tap ends here.
            if (Chest.claimStateInView != RewardClaimState.Unlock) return;
            Chest.SetData(level, RewardClaimState.Claimed);
            map.ClaimMapReward(level);
        });
        // The box at the end of the path is the largest.
        var isLast = level == FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent);
        triggerBtn.Node.Get<BaseButtonAnimPlayer>()!.RestScale = isLast ? LastBoxScale : 1;
    }
}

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

    /// <summary>One for each <see cref="MapLevelPointState"/>; later ones are drawn in front.</summary>
    public required AlphaGroup[] StateLooks { get; init; }

    public static BetMapLevelItem Build(Node parent)
    {
        var node = parent.Box(Size, Size, name: "Level");
        AlphaGroup[] looks = [AddStateLook("Lock", false, false), AddStateLook("Current", true, false), AddStateLook("Passed", true, true)];
        return node.Attach(new BetMapLevelItem { StateLooks = looks, levelText = node.Title("", Size - 22, y: 2, size: 42, on: Palette.Amber) });

        AlphaGroup AddStateLook(string name, bool isLit, bool isDone)
        {
            var look = node.Box(Size, Size, name: name);
            if (isLit && !isDone) look.Picture(Pictures.Of("dive here", Ui.Glow(Size * 2.2f, new(0xFFFFF2B0))));
            look.Picture(Pictures.Of($"dive stage {isLit}", HomeArt.Milestone(Size, isLit)));
            if (isDone) look.Tick(52, 36, -30);
            return look.Attach<AlphaGroup>();
        }
    }

    public void Init(int level, MapLevelPointState state, bool withAnim)
    {
        levelText.Value = level.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < StateLooks.Length; i++) (StateLooks[i].Node.Active, StateLooks[i].Alpha) = (i == (int)state, 1);
        if (!withAnim || state == MapLevelPointState.Lock) return;
        // Cross-fades from the look of the previous state.
        var (before, now) = (StateLooks[(int)state - 1], StateLooks[(int)state]);
        (before.Node.Active, now.Alpha) = (true, 0);
        now.FadeTo(1, FadeTime).Delay(FadeDelay).Then(() => before.Node.Active = false);
    }
}

/// <summary>A reward box beside the path. One tap opens it once the player has won its level.</summary>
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
            if (Chest.claimStateInView != RewardClaimState.Unlock) return;
            Chest.SetData(level, RewardClaimState.Claimed);
            map.ClaimMapReward(level);
        });
        // The box at the end of the path is the largest.
        var isLast = level == FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent);
        triggerBtn.Node.Get<BaseButtonAnimPlayer>()!.RestScale = isLast ? LastBoxScale : 1;
    }
}

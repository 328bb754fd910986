using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Shows the diamond reward of a deal while its cards are dealt.</summary>
public sealed class GameDiamondRewardTopTipItem : Component
{
    const float Width = 210, Height = 70, SlideDistance = 120, SlideOutTime = .2f;

    static readonly AnimationClip[] clips =
    [
        new AnimationClip("Appear", .35f).Move((0, 0, SlideDistance), (.35f, 0, 0, Ease.OutBack)).Alpha((0, 0), (.2f, 1)),
        new AnimationClip("Leave", SlideOutTime).Move((0, 0, 0), (SlideOutTime, 0, SlideDistance, Ease.InQuad)).Alpha((0, 1), (SlideOutTime, 0)),
    ];

    Text count = null!;
    AnimationPlayer animator = null!;
    bool isShown;

    public static GameDiamondRewardTopTipItem Build(Node parent)
    {
        // Takes the place of the top bar, which only slides in after all cards have been dealt.
        var root = parent.Add(nameof(GameDiamondRewardTopTipItem)).Place((.5f, 1), (0, -GameUITopInfo.BarCenterFromTop), (Width, Height));
        root.Attach<AlphaGroup>().Alpha = 0;
        var tip = root.Attach<GameDiamondRewardTopTipItem>();
        tip.count = root.Chip(Icon.Diamond, Width, Height).Text;
        tip.animator = root.Animator.Add(clips);
        tip.animator.InitialClipName = "";
        return tip;
    }

    public void PlayAppearAni(int diamonds)
    {
        count.Value = ItemHelper.GetItemCountWithPlus(diamonds);
        animator.Play("Appear");
        isShown = true;
    }

    /// <summary>Slides out to make room for the top bar. Called after all cards have been dealt.</summary>
    public void SlideOut()
    {
        if (isShown) animator.Play("Leave");
        isShown = false;
    }
}

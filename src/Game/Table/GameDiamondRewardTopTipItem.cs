using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Shows how many diamonds the deal will pay, while its cards are dealt.</summary>
public sealed class GameDiamondRewardTopTipItem : Component
{
    const float Width = 210, Height = 70, SlideDistance = 120, LeaveTime = .2f;

    static readonly Clip[] clips =
    [
        new Clip("Appear", .35f).Move((0, 0, SlideDistance), (.35f, 0, 0, Ease.OutBack)).Alpha((0, 0), (.2f, 1)),
        new Clip("Leave", LeaveTime).Move((0, 0, 0), (LeaveTime, 0, SlideDistance, Ease.InQuad)).Alpha((0, 1), (LeaveTime, 0)),
    ];

    Text count = null!;
    ClipPlayer animator = null!;
    bool isShown;

    public static GameDiamondRewardTopTipItem Build(Node parent)
    {
        // In the place of the top bar, which only slides in after all cards have been dealt.
        var root = parent.Add(nameof(GameDiamondRewardTopTipItem)).Place((.5f, 1), (0, -GameUITopInfo.CenterFromTop), (Width, Height));
        root.Attach<AlphaGroup>().Alpha = 0;
        var tip = root.Attach<GameDiamondRewardTopTipItem>();
        tip.count = root.Chip(Icon.Diamond, Width, Height).Text;
        tip.animator = root.Clips.Add(clips);
        tip.animator.InitialState = "";
        return tip;
    }

    public void PlayAppearAni(int diamonds)
    {
        count.Value = ItemHelper.GetItemCountWithPlus(diamonds);
        animator.Play("Appear");
        isShown = true;
    }

    /// <summary>Slides out to make room for the top bar. Called after all cards have been dealt.</summary>
    public void Leave()
    {
        if (isShown) animator.Play("Leave");
        isShown = false;
    }
}

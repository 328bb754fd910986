using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>While the cards are dealt, it says which diamonds this deal brings.</summary>
public sealed class GameDiamondRewardTopTipItem : Component
{
    const float Width = 210, Height = 70;

    static readonly Clip appear = new Clip("Appear", 2.6f)
        .Move((0, 0, -90), (.35f, 0, 0, Ease.OutBack), (2.3f, 0, 0), (2.6f, 0, -90, Ease.InQuad))
        .Alpha((0, 0), (.2f, 1), (2.35f, 1), (2.6f, 0));

    Text count = null!;
    Clips animator = null!;

    public static GameDiamondRewardTopTipItem Build(Node parent)
    {
        // Below the deck, where neither cards nor bars come while it shows.
        var root = parent.Add(nameof(GameDiamondRewardTopTipItem)).Place((.5f, 0), (0, GameUIBottomBar.Height + 32), (Width, Height));
        root.Attach<Group>().Alpha = 0;
        var tip = root.Attach<GameDiamondRewardTopTipItem>();
        tip.count = root.Chip("diamond", Width, Height).Text;
        tip.animator = root.Clips.Add(appear);
        tip.animator.First = "";
        return tip;
    }

    public void PlayAppearAni(int diamonds)
    {
        count.Value = ItemHelper.GetItemCountWithPlus(diamonds);
        animator.Play("Appear");
    }
}

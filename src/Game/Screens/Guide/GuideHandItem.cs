using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A hand that taps. The tip of its finger lies at the position of the node.</summary>
public sealed class GuideHandItem : Component
{
    static readonly AnimationClip tapClip =
        new AnimationClip("Appear", 1.1f).Loop().AnimateNode("Picture").Move((0, 0, 0), (.4f, 16, -22, Ease.InOutSine), (.8f, 0, 0, Ease.InSine),
            (1.1f, 0, 0));

    public static GuideHandItem Build(Node parent)
    {
        var node = parent.Box(0, 0, name: nameof(GuideHandItem));
        node.PointingHand(1.3f);
        node.Animator.Add(tapClip);
        return node.Attach<GuideHandItem>();
    }

    public void Appear() => Node.Active = true;

    public void Hide() => Node.Active = false;
}

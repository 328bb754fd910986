using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class NavigationBubbleView
{
    const float Y = 108;

    Image icon = null!;
    Group fadeGroup = null!;
    EventButtonController clickBtn = null!;

    public static NavigationBubbleView Build(Node parent, float x)
    {
        var node = parent.Box(104, 104, x, Y, "Bubble");
        var bubble = node.Attach<NavigationBubbleView>();
        node.Bubble(104);
        bubble.icon = node.Icon(Icon.Fish, 80);
        node.Floating();
        bubble.fadeGroup = node.Attach<Group>();
        bubble.clickBtn = node.Tappable();
        node.Active = false;
        return bubble;
    }
}

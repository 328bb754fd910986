/*
 * Builds the bubble above a navigation tab, hidden at first. Show activates the node once its
 * picture is set, unless the bubble was hidden in the meantime.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class NavigationBubbleView
{
    /// <summary>
    /// The normal height. SetCompact lowers it by 44, to 64.
    /// </summary>
    const float Y = 108;

    Image icon = null!;
    AlphaGroup fadeGroup = null!;
    EventButtonController clickBtn = null!;

    public static NavigationBubbleView Build(Node parent, float x)
    {
        var node = parent.Box(104, 104, x, Y, "Bubble");
        var bubble = node.Attach<NavigationBubbleView>();
        node.Bubble(104);
        bubble.icon = node.Icon(Icon.Fish, 80);
        node.StartFloating();
        bubble.fadeGroup = node.Attach<AlphaGroup>();
        bubble.clickBtn = node.MakeTappable();
        node.Active = false;
        return bubble;
    }
}

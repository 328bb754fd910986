/*
 * Builds the nodes of a navigation tab and defines the clips that SetSelect plays on them. Build
 * must run before the other methods, because it fills the fields that they use.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class NavigationBtn
{
    /// <summary>
    /// Each clip starts where the other ends, at a height of 38 and a scale of 1.12 or at 0 and 1,
    /// so that switching doesn't jump.
    /// </summary>
    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("Select", .2f).AnimateNode("Icon").Move((0, 0, 0), (.2f, 0, 38, Ease.OutBack)).Scale((0, 1), (.2f, 1.12f, Ease.OutBack)),
        new AnimationClip("UnSelect", .12f).AnimateNode("Icon").Move((0, 0, 38), (.12f, 0, 0)).Scale((0, 1.12f), (.12f, 1)),
    ];

    EventButtonController clickBtn = null!;
    RedPointItem redPointItem = null!;
    Text textName = null!;

    /// <summary>The icon of the tab. Dots, bars and badges are its children, so that they move with it.</summary>
    public Node Icon { get; private set; } = null!;

    public static NavigationBtn Build(Node parent, string name, string icon)
    {
        var node = parent.Box(126, 125, name: name);
        var tab = node.Attach<NavigationBtn>();
        // The clips find this node by its name, so the two must match.
        tab.Icon = node.Box(88, 88, 0, -6, "Icon");
        // An empty icon name selects the drawn calendar page.
        if (icon == Game.Icon.Compass) tab.Icon.Icon(icon, 78, 0, 9);
        else if (icon.Length > 0) tab.Icon.Icon(icon, 88);
        else tab.Icon.Picture(PictureLibrary.GetOrAdd("calendar leaf", HomeArt.CalendarPage()));
        tab.textName = node.Heading(name, 210, size: 30, y: -42);
        tab.textName.Node.Active = false;
        tab.redPointItem = tab.Icon.Badge(-14, -8, 36);
        tab.clickBtn = node.MakeTappable();
        node.Animator.Add(stateClips).InitialClipName = "";
        return tab;
    }
}

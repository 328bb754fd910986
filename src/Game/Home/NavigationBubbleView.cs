using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>What has just been won, in a bubble over the tab where it is found.</summary>
public sealed partial class NavigationBubbleView : Component
{
    public bool CheckIsShow { get; private set; }

    public void Show(string iconName)
    {
        CheckIsShow = true;
        UIUtil.SetSpriteByKey(icon, iconName, () =>
        {
            if (CheckIsShow) Node.Active = true;
        });
    }

    public void Hide() => CheckIsShow = Node.Active = false;
}

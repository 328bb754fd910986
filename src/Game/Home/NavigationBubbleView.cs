using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A bubble above a tab. It shows something that was just won and can be found there.</summary>
public sealed partial class NavigationBubbleView : Component
{
    public bool CheckIsShow { get; private set; }

    public void Init(Action onClick) => clickBtn.Init(onClick);

    public void Show(string iconName)
    {
        CheckIsShow = true;
        UIUtil.SetSpriteByKey(icon, iconName, () =>
        {
            if (CheckIsShow) Node.Active = true;
        });
    }

    /// <summary>Makes the bubble small while a page is open, so that it stays within the navigation bar and doesn't cover names and prices.</summary>
    public void SetCompact(bool isCompact) => (Node.Get<BaseButtonAnimPlayer>()!.RestScale, Node.Y) = isCompact ? (.55f, Y - 44) : (1, Y);

    public void Hide() => CheckIsShow = Node.Active = false;
}

/*
 * Switches a tab between its narrow and wide form. SetSelect keeps the name, the size and the
 * icon's clip in step, and ignores a state that is already shown.
 */
using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Home;

/// <summary>A tab of the navigation bar: narrow with only its icon, or, if selected, wide with its name.</summary>
public sealed partial class NavigationBtn : Component
{
    const float WidenTime = .2f;

    /// <summary>
    /// Null until the first SetSelect, so that even an initial false is applied.
    /// </summary>
    bool? isSelectInView;
    Tween? widenTween;

    public void Init(Action onClick) => clickBtn.Init(onClick);

    public void ShowRedPoint(bool isShown) => redPointItem.ShowRedPoint(isShown, null);

    public void SetSelect(bool isSelected, bool withAnimation)
    {
        if (isSelectInView == isSelected) return;
        isSelectInView = isSelected;
        textName.Node.Active = isSelected;
        widenTween?.Stop();
        var size = new Vector2(isSelected ? NavigationUI.BTN_INTERVAL_BIG : NavigationUI.BTN_INTERVAL_SAMLL, NavigationUI.BTN_HEIGHT);
        // Only widening is animated; narrowing takes effect at once.
        if (isSelected && withAnimation) widenTween = Node.SizeTo(size, WidenTime);
        else Node.Size = size;
        Node.Animator.Play(isSelected ? "Select" : "UnSelect", from: withAnimation ? 0 : 1);
    }
}

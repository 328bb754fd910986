using Coralby.Engine;

namespace Coralby.Game.Home;

// Unused by the game itself.
partial class NavigationBubbleView
{
    Tween? fading;

    /// <summary>Shows the bubble and fades it in.</summary>
    public void Show(string iconName, float duration)
    {
        fading?.Stop();
        fadeGroup.Alpha = 0;
        Show(iconName);
        fading = fadeGroup.FadeTo(1, duration);
    }

    /// <summary>Fades the bubble out. It counts as hidden from now on.</summary>
    public void Hide(float duration)
    {
        fading?.Stop();
        CheckIsShow = false;
        fading = fadeGroup.FadeTo(0, duration).Then(() =>
        {
            if (!CheckIsShow) Hide();
            fadeGroup.Alpha = 1;
        });
    }
}

using Coralby.Engine;

namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class NavigationBubbleView
{
    Tween? fading;

    /// <summary>Fades in.</summary>
    public void Show(string iconName, float duration)
    {
        fading?.Stop();
        fadeGroup.Alpha = 0;
        Show(iconName);
        fading = fadeGroup.FadeTo(1, duration);
    }

    /// <summary>Fades out, but counts as hidden from now on.</summary>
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

using Coralby.Engine;

namespace Coralby.Game.Home;

partial class NavigationBubbleView
{
    Tween? fadeTween;

    /// <summary>Shows the bubble and fades it in.</summary>
    public void Show(string iconName, float duration)
    {
        fadeTween?.Stop();
        fadeGroup.Alpha = 0;
        Show(iconName);
        fadeTween = fadeGroup.FadeTo(1, duration);
    }

    /// <summary>Fades the bubble out. <see cref="CheckIsShow"/> is false as soon as the fade begins.</summary>
    public void Hide(float duration)
    {
        fadeTween?.Stop();
        CheckIsShow = false;
        fadeTween = fadeGroup.FadeTo(0, duration).Then(() =>
        {
            if (!CheckIsShow) Hide();
            fadeGroup.Alpha = 1;
        });
    }
}

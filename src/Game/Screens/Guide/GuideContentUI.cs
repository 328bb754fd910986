using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

/// <summary>The captain's speech bubble, with a button if the player has nothing else to tap.</summary>
public sealed partial class GuideContentUI : Component
{
    const float FadeInTime = .2f, DistanceBelowTarget = 360, DistanceAboveTarget = 415, TopY = 455, LowTargetThresholdY = -450, Margin = 12;

    public void Show(string text, bool hasButton, Action next)
    {
        message.SetText(text);
        button.Init(next);
        Arrange(hasButton);
        fadeGroup.Alpha = 0;
        fadeGroup.FadeTo(1, FadeInTime);
        if (hasButton) Run(ShowButton());
    }

    /// <param name="targetY">Height of the target above the centre of the window; null puts the speech bubble at the bottom.</param>
    public void MoveClearOfTarget(float? targetY) => captainAndBubble.Y = targetY switch
    {
        null => (speechBubble.Height - Node.Height) / 2 + Margin,
        // The upper edge of the bubble stays clear of the hand.
        > 0 and var y => y - DistanceBelowTarget,
        > LowTargetThresholdY => TopY,
        var y => y.Value + DistanceAboveTarget,
    };

    /// <summary>Shows the button once taps work. Until then, rewards may still be flying, which locks touches.</summary>
    IEnumerator<Wait> ShowButton()
    {
        button.Node.Scale = default;
        yield return Wait.Until(() => !Input.IsLocked, GuideUI.MaxFlightLockTime);
        button.Node.ScaleTo(1, FadeInTime).Ease(Ease.OutBack);
    }
}

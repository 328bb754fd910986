using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

/// <summary>What the captain says, and a button when nothing else is to be tapped.</summary>
public sealed partial class GuideContentUI : Component
{
    const float Appearing = .2f, FromTarget = 360, FromFoot = 415, AtTop = 455, Foot = -450;

    /// <param name="targetY">Where the lesson points, seen from the middle of the window: the words keep clear of it, and of the counters above.</param>
    /// <param name="putOff">For a lesson that can wait.</param>
    public void Show(string text, bool hasButton, float targetY, Action next, Action? putOff)
    {
        words.Say(text);
        button.Init(next);
        notNow.Init(putOff);
        Arrange(hasButton, putOff != null);
        piece.Y = targetY > 0 ? targetY - FromTarget : targetY > Foot ? AtTop : targetY + FromFoot;
        fadeGroup.Alpha = 0;
        fadeGroup.FadeTo(1, Appearing);
    }
}

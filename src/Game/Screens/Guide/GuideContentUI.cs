using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

/// <summary>What the captain says, and a button when nothing else is to be tapped.</summary>
public sealed partial class GuideContentUI : Component
{
    const float Appearing = .2f, FromTarget = 360, FromFoot = 415, AtTop = 455, Foot = -450, Margin = 12;

    /// <param name="putOff">For a lesson that can wait.</param>
    public void Show(string text, bool hasButton, Action next, Action? putOff)
    {
        words.Say(text);
        button.Init(next);
        notNow.Init(putOff);
        Arrange(hasButton, putOff != null);
        fadeGroup.Alpha = 0;
        fadeGroup.FadeTo(1, Appearing);
    }

    /// <param name="targetY">Where the lesson points, seen from the middle of the window: the words keep clear of it, and of the counters above.
    /// Without it they stand at the foot.</param>
    public void Place(float? targetY) => piece.Y = targetY switch
    {
        null => (bubble.Height - Node.Height) / 2 + Margin,
        // Its upper edge stays clear of the hand.
        > 0 and var y => y - FromTarget - (notNow.Node.Active ? (Middle - Low) / 2 : 0),
        > Foot => AtTop,
        var y => y.Value + FromFoot,
    };
}

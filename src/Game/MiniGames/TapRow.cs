using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// After a show another button may stand where the player still taps for the last one. Buttons that lead away from a board, to a film or a deal,
/// ask this first.
/// </summary>
sealed class TapRow : Component, IFrame
{
    /// <summary>A pause between two taps that ends a row, and how long after a show it no longer matters.</summary>
    const float Ends = .5f, Forgotten = 3;

    UIWindowBase window = null!;
    bool isNew;
    float sinceTap, sinceShow;

    /// <summary>Whether a tap is meant for what stands there now.</summary>
    public bool IsMeant => isNew || sinceTap > Ends || sinceShow > Forgotten;

    protected override void Created() => window = Node.Get<UIWindowBase>()!;

    public void Frame()
    {
        // A hurried show makes game time run faster than the hand.
        sinceShow += World.RealFrameTime;
        sinceTap += World.RealFrameTime;
        if (World.Input.AnyDown)
        {
            isNew |= sinceTap > Ends;
            sinceTap = 0;
        }
        if (World.Input.IsLocked || window.CurrentButtonLockState) (isNew, sinceShow) = (false, 0);
    }
}

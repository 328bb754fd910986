using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Detects taps that were meant for another button. After an animation, a new button may appear where the player is still tapping in quick
/// succession. Buttons that leave the board, for a video or a deal, check <see cref="IsIntended"/> first.
/// </summary>
sealed class StrayTapGuard : Component, IFrame
{
    /// <summary>Seconds: a pause between taps that ends a series of them, and how long after an animation taps are checked.</summary>
    const float SeriesEndPause = .5f, GuardTime = 3;

    UIWindowBase window = null!;
    bool isNewSeries;
    float sinceTap, sinceAnimation;

    /// <summary>Whether the latest tap is meant for the button that is there now.</summary>
    public bool IsIntended => isNewSeries || sinceTap > SeriesEndPause || sinceAnimation > GuardTime;

    protected override void Created() => window = Node.Get<UIWindowBase>()!;

    public void Frame()
    {
        // Real time, because game time runs faster while the player hurries an animation.
        sinceAnimation += World.RealFrameTime;
        sinceTap += World.RealFrameTime;
        if (World.Input.AnyDown)
        {
            isNewSeries |= sinceTap > SeriesEndPause;
            sinceTap = 0;
        }
        if (World.Input.IsLocked || window.CurrentButtonLockState) (isNewSeries, sinceAnimation) = (false, 0);
    }
}

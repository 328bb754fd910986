using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Detects taps that were meant for another button. After an animation, a new button may appear where the player is still tapping in quick
/// succession. Buttons that leave the board, for a video or a deal, check <see cref="IsTapIntended"/> first.
/// </summary>
sealed class StrayTapGuard : Component, IUpdate
{
    /// <summary>Seconds without a tap that end a series of taps, and seconds after an animation during which taps are checked.</summary>
    const float TapSeriesTimeout = .5f, GuardTime = 3;

    UIWindowBase window = null!;
    bool isNewTapSeries;
    float timeSinceTap, timeSinceAnimationEnd;

    /// <summary>Whether the latest tap is meant for the button that is there now.</summary>
    public bool IsTapIntended => isNewTapSeries || timeSinceTap > TapSeriesTimeout || timeSinceAnimationEnd > GuardTime;

    protected override void Created() => window = Node.Get<UIWindowBase>()!;

    public void Update()
    {
        // Real time: how fast a player taps has nothing to do with the speed of the game.
        timeSinceAnimationEnd += World.RealFrameTime;
        timeSinceTap += World.RealFrameTime;
        if (World.Input.AnyPressBegan)
        {
            isNewTapSeries |= timeSinceTap > TapSeriesTimeout;
            timeSinceTap = 0;
        }
        if (World.Input.IsLocked || window.CurrentButtonLockState) (isNewTapSeries, timeSinceAnimationEnd) = (false, 0);
    }
}

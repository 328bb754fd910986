using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Detects taps that were meant for another button. After an animation, a new button may appear where the player is still tapping in quick
/// succession. Buttons that leave the board, for a video or a deal, check <see cref="IsTapIntended"/> first.
/// </summary>
sealed class StrayTapGuard : Component, IUpdate
{
    UIWindowBase window = null!;
    bool isNewTapSeries;
    float timeSinceTap, timeSinceAnimationEnd;

    /// <summary>Whether the latest tap is meant for the button that is there now.</summary>
    public bool IsTapIntended => isNewTapSeries || timeSinceTap > Input.MaxQuickTapInterval || timeSinceAnimationEnd > Input.QuickTapGuardSeconds;

    protected override void Created() => window = Node.Get<UIWindowBase>()!;

    public void Update()
    {
        // Real time: how fast a player taps has nothing to do with the speed of the game.
        timeSinceAnimationEnd += World.RealFrameTime;
        timeSinceTap += World.RealFrameTime;
        if (World.Input.AnyPressBegan)
        {
            isNewTapSeries |= timeSinceTap > Input.MaxQuickTapInterval;
            timeSinceTap = 0;
        }
        if (World.Input.IsLocked || window.CurrentButtonLockState) (isNewTapSeries, timeSinceAnimationEnd) = (false, 0);
    }
}

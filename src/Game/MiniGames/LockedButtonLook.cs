using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>Makes a button look disabled while a long animation, such as a roll of the dice, locks it.</summary>
sealed class LockedButtonLook : Component, IUpdate
{
    /// <summary>Seconds. Shorter locks aren't shown, or the button would flicker.</summary>
    const float ShortLockTime = .5f;

    ButtonFace face = null!;
    float lockedTime;

    public void Update()
    {
        lockedTime = World.Input.IsLocked || IsWindowLocked() ? lockedTime + World.FrameTime : 0;
        face.FixedState = lockedTime > ShortLockTime ? WidgetState.Disabled : null;
    }

    protected override void Created() => face = Node.Get<ButtonFace>()!;

    bool IsWindowLocked()
    {
        for (var node = Node.Parent; node != null; node = node.Parent)
            if (node.BlocksTouches) return true;
        return false;
    }
}

using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.MiniGames;

/// <summary>
/// Makes the buttons of a node look disabled while a long animation, such as a roll of the dice, locks them. Also those that replace another
/// button during the animation.
/// </summary>
sealed class LockedButtonLook : Component, IUpdate
{
    /// <summary>Seconds. Shorter locks aren't shown, or the buttons would flicker.</summary>
    const float ShortLockTime = .7f;

    readonly List<ButtonFace> faces = [];
    float lockedTime;

    /// <param name="node">Holds the button, and stays active while the button is replaced.</param>
    public static void Add(Node node, Component button) =>
        (node.Get<LockedButtonLook>() ?? node.Attach<LockedButtonLook>()).faces.Add(button.Node.Get<ButtonFace>()!);

    public void Update()
    {
        // A window locks itself for a moment while it opens. If the input is locked, too, rewards are still flying, which takes seconds.
        if (Node.FindInParents<UIWindowBase>() is { ViewLifeState: ViewLifeState.PlayInAnimation })
            lockedTime = World.Input.IsLocked ? ShortLockTime + World.FrameTime : 0;
        else lockedTime = World.Input.IsLocked || IsWindowLocked() ? lockedTime + World.FrameTime : 0;
        foreach (var face in faces) face.FixedState = lockedTime > ShortLockTime ? WidgetState.Disabled : null;
    }

    bool IsWindowLocked()
    {
        for (var node = Node; node != null; node = node.Parent)
            if (node.BlocksTouches) return true;
        return false;
    }
}

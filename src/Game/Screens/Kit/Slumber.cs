using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>
/// Lets the endless clips of a node slow down to a standstill while nobody touches anything: what turns or sways in half of the window costs
/// more than the game. The next touch wakes them.
/// </summary>
public sealed class Slumber : Component, IFrame
{
    /// <summary>Seconds without a touch.</summary>
    public const float Patience = 7;

    const float Tiring = 4, Waking = .6f;

    double shownAt;
    float zest;

    protected override void Enabled() => (shownAt, zest) = (World.RealTime, 1);

    void IFrame.Frame()
    {
        var isQuiet = Math.Min(World.Untouched, World.RealTime - shownAt) > Patience;
        zest = Math.Clamp(zest + World.RealFrameTime / (isQuiet ? -Tiring : Waking), 0, 1);
        // What somebody waits for has to come to its end.
        Node.Clips.Speed = Node.Clips.IsEndless ? Ease.InOutSine.At(zest) : 1;
    }
}

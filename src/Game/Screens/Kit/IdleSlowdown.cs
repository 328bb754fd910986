using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>
/// Slows the endless clips of a node down to a standstill while nobody touches anything: what turns or sways in half of the window costs more than
/// the rest of the game. The next touch starts them again.
/// </summary>
public sealed class IdleSlowdown : Component, IUpdate
{
    /// <summary>Seconds without a touch before the clips slow down.</summary>
    public const float IdleTimeout = 7;

    const float SlowDownTime = 4, SpeedUpTime = .6f;

    double shownAt;
    float speed;

    protected override void Enabled() => (shownAt, speed) = (World.RealTime, 1);

    void IUpdate.Update()
    {
        var isQuiet = Math.Min(World.IdleSeconds, World.RealTime - shownAt) > IdleTimeout;
        speed = Math.Clamp(speed + World.RealFrameTime / (isQuiet ? -SlowDownTime : SpeedUpTime), 0, 1);
        // Other clips have to reach their end, since something may wait for it.
        Node.Clips.Speed = Node.Clips.IsEndless ? Ease.InOutSine.At(speed) : 1;
    }
}

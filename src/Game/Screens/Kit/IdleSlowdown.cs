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

    const float SlowdownDuration = 4, SpeedUpDuration = .6f;

    double timeWhenEnabled;
    float speed;

    protected override void Enabled() => (timeWhenEnabled, speed) = (World.RealTime, 1);

    void IUpdate.Update()
    {
        var isQuiet = Math.Min(World.IdleSeconds, World.RealTime - timeWhenEnabled) > IdleTimeout;
        speed = Math.Clamp(speed + World.RealFrameTime / (isQuiet ? -SlowdownDuration : SpeedUpDuration), 0, 1);
        // Other clips have to reach their end, since something may wait for it.
        Node.Animator.Speed = Node.Animator.IsEndless ? Ease.InOutSine.Evaluate(speed) : 1;
    }
}

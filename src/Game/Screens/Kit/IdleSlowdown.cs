using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>
/// Slows the endless clips of a node down to a standstill while the player is idle: drawing a large animation takes more time than the rest of the
/// game. The next touch starts them again.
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
        // Clips that end keep their speed, since other code may be waiting for their end.
        Node.Animator.Speed = Node.Animator.IsEndless ? Ease.InOutSine.Evaluate(speed) : 1;
    }
}

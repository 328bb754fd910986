using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Drives the framework's modules each frame and holds the speed of the game.</summary>
public sealed class BaseComponent : TesselComponent, IFrame
{
    float m_GameSpeedBeforePause = 1;

    /// <summary>1 is normal, 0 stands still.</summary>
    public float GameSpeed
    {
        get => World.TimeScale;
        set => World.TimeScale = value > 0 ? value : 0;
    }

    public bool IsGamePaused => GameSpeed <= 0;

    public bool IsNormalGameSpeed => GameSpeed == 1;

    /// <summary>Keeps the display awake.</summary>
    public bool NeverSleep { get => World.KeepAwake; set => World.KeepAwake = value; }

    public void PauseGame()
    {
        if (IsGamePaused) return;
        m_GameSpeedBeforePause = GameSpeed;
        GameSpeed = 0;
    }

    public void ResumeGame()
    {
        if (IsGamePaused) GameSpeed = m_GameSpeedBeforePause;
    }

    public void ResetNormalGameSpeed() => GameSpeed = 1;

    public void Frame() => TesselEntry.Update(World.FrameTime, World.RealFrameTime);

    protected override void Destroyed() => TesselEntry.Shutdown();
}

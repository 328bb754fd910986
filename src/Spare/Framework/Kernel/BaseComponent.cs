using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Updates the framework's modules in each frame, and holds settings such as the frame rate. A template sets them before <see cref="Init"/>.
/// </summary>
public sealed class BaseComponent : TesselComponent, IUpdate
{
    float m_GameSpeedBeforePause = 1;

    /// <summary>The full name of the class that writes the framework's log messages; empty = none.</summary>
    public string m_LogHelperTypeName = typeof(DefaultLogHelper).FullName!;

    /// <summary>Frames per second.</summary>
    public int FrameRate { get => World.FrameRate; set => World.FrameRate = value; }

    /// <summary>1 = normal speed, 0 = paused.</summary>
    public float GameSpeed { get => World.TimeScale; set => World.TimeScale = value > 0 ? value : 0; }

    /// <summary>Whether the game goes on while another program has the focus.</summary>
    public bool RunInBackground { get => World.RunsInBackground; set => World.RunsInBackground = value; }

    /// <summary>Whether the display is kept awake.</summary>
    public bool NeverSleep { get => World.KeepsDisplayAwake; set => World.KeepsDisplayAwake = value; }

    public bool IsGamePaused => GameSpeed <= 0;

    public bool IsNormalGameSpeed => GameSpeed == 1;

    public override void Init()
    {
        base.Init();
        if (m_LogHelperTypeName == "") return;
        var type = Utility.Assembly.GetType(m_LogHelperTypeName) ?? throw new TesselException($"Can not find log helper type '{m_LogHelperTypeName}'.");
        TesselLog.SetLogHelper(Utility.Assembly.Create<TesselLog.ILogHelper>(type)
            ?? throw new TesselException($"Can not create log helper instance '{m_LogHelperTypeName}'."));
    }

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

    /// <summary>Removes the game-entry object, and with it the framework.</summary>
    public void Shutdown() => Node.Destroy();

    public void Update() => TesselEntry.Update(World.FrameTime, World.RealFrameTime);

    protected override void Destroyed() => TesselEntry.Shutdown();
}

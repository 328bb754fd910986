namespace Coralby.Game.MiniGames;

/// <summary>The phases of a spin.</summary>
public enum TURN_TABLE_STATE
{
    /// <summary>At rest and ready.</summary>
    NONE,

    /// <summary>A small turn when the window opens.</summary>
    TWEEN,
    ROTATION_BEGIN,
    ROTATION_HIGH,
    ROTATION_SLOWDOWN_TO_FIXSPEED,
    ROTATION_SLOWDOWN,
    ROTATION_SLOWTOSTOP,

    /// <summary>The wheel has stopped, and its prize is due.</summary>
    ROTATION_STOP,
}

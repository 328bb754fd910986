namespace Coralby.Game.MiniGames;

/// <summary>How the wheel turns.</summary>
public enum TURN_TABLE_STATE
{
    /// <summary>At rest and ready.</summary>
    NONE,

    /// <summary>The small turn with which it greets.</summary>
    TWEEN,
    ROTATION_BEGIN,
    ROTATION_HIGH,
    ROTATION_SLOWDOWN_TO_FIXSPEED,
    ROTATION_SLOWDOWN,
    ROTATION_SLOWTOSTOP,

    /// <summary>Its prize is due.</summary>
    ROTATION_STOP,
}

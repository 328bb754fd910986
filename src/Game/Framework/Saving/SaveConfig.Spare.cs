namespace Coralby.Game.Framework;

public static class SaveConfig
{
    /// <summary>Seconds between two saves by <see cref="SaveLoadMgr.CheckSaveInterval"/>.</summary>
    public const float SAVE_DATA_INTERVAL_CD = 1;
}

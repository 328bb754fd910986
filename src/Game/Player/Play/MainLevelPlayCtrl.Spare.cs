namespace Coralby.Game.Player;

// Unused by the game itself.
partial class MainLevelPlayCtrl
{
    public override bool UseShuffle()
    {
        if (!base.UseShuffle()) return false;
        SyncSaveDataToSaveData();
        return true;
    }
}

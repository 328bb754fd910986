namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class MainLevelPlayCtrl
{
    public override bool UseShuffle()
    {
        if (!base.UseShuffle()) return false;
        SyncSaveDataToSaveData();
        return true;
    }
}

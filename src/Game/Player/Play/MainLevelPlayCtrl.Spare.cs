namespace Coralby.Game.Player;

// The game doesn't use these members.
partial class MainLevelPlayCtrl
{
    public override bool UseShuffle()
    {
        if (!base.UseShuffle()) return false;
        SyncSaveDataToSaveData();
        return true;
    }
}

namespace Coralby.Game.Player;

// Members that only previews or planned features need.
partial class MainLevelPlayCtrl
{
    public override bool UseShuffle()
    {
        if (!base.UseShuffle()) return false;
        SyncSaveDataToSaveData();
        return true;
    }
}

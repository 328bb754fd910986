/*
 * Copies the deal's statistics into the save data after each successful shuffle.
 */
namespace Coralby.Game.Player;

partial class MainLevelPlayCtrl
{
    public override bool UseShuffle()
    {
        if (!base.UseShuffle()) return false;
        SyncSaveDataToSaveData();
        return true;
    }
}

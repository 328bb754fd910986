namespace Coralby.Game.Events;

// Unused by the game itself.
partial class CollectMissionCtrl
{
    public int GetFinishedSegmentCount(bool forView) => GetSaveData(forView).finishedSegmentCount;
}

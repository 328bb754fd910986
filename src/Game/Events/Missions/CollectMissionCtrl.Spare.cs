namespace Coralby.Game.Events;

// What the game itself doesn't call.
partial class CollectMissionCtrl
{
    public int GetFinishedSegmentCount(bool forView) => GetSaveData(forView).finishedSegmentCount;
}

namespace Coralby.Game.Events;

// The game doesn't use these members.
partial class CollectMissionCtrl
{
    public int GetFinishedSegmentCount(bool forView) => GetSaveData(forView).finishedSegmentCount;
}

namespace Coralby.Game.Events;

// Members that only previews or planned features need.
partial class CollectMissionCtrl
{
    public int GetFinishedSegmentCount(bool forView) => GetSaveData(forView).finishedSegmentCount;
}

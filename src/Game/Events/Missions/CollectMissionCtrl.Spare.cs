/*
 * Reports the all-time number of paid segments, not the current mission's.
 */
namespace Coralby.Game.Events;

partial class CollectMissionCtrl
{
    public int GetFinishedSegmentCount(bool forView) => GetSaveData(forView).finishedSegmentCount;
}

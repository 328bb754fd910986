using Coralby.Game.Framework;

namespace Coralby.Game.Events;

/// <summary>
/// A map of deals that are played for a stake, with boxes on the way. So far the game only keeps its record: no way leads to its deals.
/// </summary>
public sealed partial class BetProgressCtrl : BaseRecordCtrl<BetModeSaveData>
{
    public const int DEFAULT_BET_TIMES = 1;

    public override string SaveContentKey => SaveModleName.LEVEL_PROGRESS_BET;

    /// <summary>The stake, as a multiple of the usual one.</summary>
    public int GetBetTimes() => saveData.betTimes;

    /// <summary>For developers.</summary>
    public void BD_SetFinishedLevelCount(int count)
    {
        saveData.finishedLevelCount = count;
    }
}

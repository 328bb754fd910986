using Coralby.Game.Framework;

namespace Coralby.Game.Events;

/// <summary>
/// Progress of the dive: a map of deals that are played for a stake, with reward boxes. Players can't reach it yet; only its saved data is kept.
/// </summary>
public sealed partial class BetProgressCtrl : BaseRecordCtrl<BetModeSaveData>
{
    public const int DEFAULT_BET_TIMES = 1;

    public override string SaveContentKey => SaveModleName.LEVEL_PROGRESS_BET;

    /// <summary>The stake, as a multiple of the usual one.</summary>
    public int GetBetTimes() => saveData.betTimes;

    /// <summary>For debugging and tests only.</summary>
    public void BD_SetFinishedLevelCount(int count)
    {
        saveData.finishedLevelCount = count;
    }
}

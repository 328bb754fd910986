using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Events;

public enum BetEventState { Disabled, InProgress, EndAndWaitForNextCycle }

/// <summary>Saved data of the dive (bet mode). Event times are Unix seconds.</summary>
public sealed class BetModeSaveData
{
    public int betTimes = BetProgressCtrl.DEFAULT_BET_TIMES;

    /// <summary>The latest deals, the oldest first.</summary>
    public List<BetModeLevelData> newestLevels = [];

    /// <summary>The state that was entered last.</summary>
    public BetEventState eventState;

    public int eventCycleId;
    public long eventStartTime, eventEndTime;

    /// <summary>Levels of the map that were won in this cycle.</summary>
    public int finishedLevelCount;

    public bool isLevelFinishedJustNow, hasEnterMapUI, hasShowEnableTip;
    public List<int> gotRewardLevels = [];
}

public sealed class BetModeLevelData
{
    public int seed;
    public bool isDraw3;
    public SolitaireHardLevel hardLevel;
    public bool isPass;
    public long levelStartTime;

    /// <summary>Seconds.</summary>
    public int levelDurationTime;
}

/// <summary>A box on the map.</summary>
public sealed record BetMapRewardConfigData(int levelPos, List<CommonRewardItemData> items);

using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

public sealed class MiniGameOceanPassSaveData : MiniGameCycleSaveData
{
    /// <summary>The row of the pass.</summary>
    public int currentPassIndex;

    /// <summary>What was claimed, by the tier's id.</summary>
    public Dictionary<int, bool> freeRewardState = [], rvRewardState = [];
    public bool finalRewardState;

    /// <summary>The unlocked tiers, and so the place of the first locked one.</summary>
    public int curRewardIndex;

    /// <summary>The pass for which the animation of its beginning was played.</summary>
    public int newPassAnimPlayIndex = -1;

    /// <summary>Earlier passes; -1 before the first.</summary>
    public int finishPassCount = -1;
    public int finishLevelCount;

    /// <summary>Keys that no tier has used yet.</summary>
    public int keyCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int keyTempCount;

    /// <summary>The keys that the bar shows.</summary>
    public int keyUiShown;
    public bool passEnded;

    public void ClearOceanPass()
    {
        (freeRewardState, rvRewardState) = ([], []);
        finalRewardState = passEnded = false;
        startTime = endTime = curRewardIndex = finishLevelCount = keyCount = keyTempCount = keyUiShown = 0;
    }
}

/// <summary>A tier in the list of the pass.</summary>
public sealed record OceanPassRewardItemData(int index, MiniGameOceanPassRewardConfig rewardConfig);

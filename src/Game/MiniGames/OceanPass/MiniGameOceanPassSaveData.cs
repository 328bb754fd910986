using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

public sealed class MiniGameOceanPassSaveData : RecurringMiniGameSaveData
{
    /// <summary>Row of the current pass in the table.</summary>
    public int currentPassIndex;

    /// <summary>The tiers whose free gift and whose gifts for a video were claimed, by id.</summary>
    public Dictionary<int, bool> freeRewardState = [], rvRewardState = [];
    public bool finalRewardState;

    /// <summary>The number of unlocked tiers, which is also the index of the first locked one.</summary>
    public int curRewardIndex;

    /// <summary>The last pass whose opening animation was played, counted like <see cref="finishPassCount"/>.</summary>
    public int newPassAnimPlayIndex = -1;

    /// <summary>Earlier passes; -1 before the first.</summary>
    public int finishPassCount = -1;
    public int finishLevelCount;

    /// <summary>Keys that no tier has used yet.</summary>
    public int keyCount;

    /// <summary>Keys that were won but whose arrival hasn't been shown yet.</summary>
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

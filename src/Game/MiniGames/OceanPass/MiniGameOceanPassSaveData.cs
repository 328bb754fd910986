using Coralby.Game.Config;

namespace Coralby.Game.MiniGames;

public sealed class MiniGameOceanPassSaveData : RecurringMiniGameSaveData
{
    /// <summary>Index of the current pass in the config table.</summary>
    public int currentPassIndex;

    /// <summary>Claimed free gifts, and claimed gifts for a video, by tier id.</summary>
    public Dictionary<int, bool> freeRewardState = [], rvRewardState = [];
    public bool finalRewardState;

    /// <summary>The number of unlocked tiers, which is also the index of the first locked one.</summary>
    public int curRewardIndex;

    /// <summary>Value of <see cref="finishPassCount"/> when the opening animation was last played.</summary>
    public int newPassAnimPlayIndex = -1;

    /// <summary>Number of earlier passes; -1 before the first.</summary>
    public int finishPassCount = -1;
    public int finishLevelCount;

    /// <summary>Keys that haven't been spent on a tier yet.</summary>
    public int keyCount;

    /// <summary>Keys that were won but whose arrival hasn't been shown yet.</summary>
    public int keyTempCount;

    /// <summary>Number of keys that the progress bar shows.</summary>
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

using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>
/// The player's progress in the main levels. It doesn't unlock features:
/// most are unlocked by the number of all won deals, a few by the player's level. Both are in <see cref="PlayerInfoCtrl"/>.
/// </summary>
public sealed partial class MainProgressCtrl : BaseRecordCtrl<MainProgressSaveData>
{
    /// <summary>Format version of the saved data.</summary>
    public const int CURRENT_VERSION = 1;

    /// <summary>The highest level, far out of reach: there is always a next one.</summary>
    const int configMaxLevel = 1_000_000_000;

    public override string SaveContentKey => SaveModleName.LEVEL_PROGRESS_MAIN;

    /// <summary>The level to play next.</summary>
    public int CurLevelId => saveData.CurLevel;

    /// <summary>The highest unlocked level.</summary>
    public int MaxLevelId => saveData.MaxLevel;

    public int MaxFinishLevelId => saveData.MaxFinishLevelId;

    public int MaxEnteredLevelId => saveData.MaxEnteredLevelId;

    /// <summary>Highest unlocked level at the start of the last deal.</summary>
    public int LastPlayMaxLevelId { get; private set; }

    /// <summary>Whether all levels were finished when the last deal began.</summary>
    public bool LastFinishAllLevelState { get; private set; }

    /// <summary>Factors by which a video after a won deal multiplies its coins, used in turn.</summary>
    public List<int> levelEndRewardTimesByRvAdsArray { get; private set; } = [];

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        levelEndRewardTimesByRvAdsArray = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.MainLevel_RewardGoldTimesArrayByRV);
        LoadProgress();
    }

    public bool IsPassAllLevels() => MaxFinishLevelId >= configMaxLevel;

    /// <summary>Called when a deal of that level begins.</summary>
    public void PlayGame(int curLevel)
    {
        saveData.CurLevel = curLevel;
        saveData.MaxEnteredLevelId = Math.Max(MaxEnteredLevelId, curLevel);
    }

    public void SetLastPlayMaxLevelId()
    {
        saveData.LastLevel = CurLevelId;
        LastPlayMaxLevelId = MaxLevelId;
        LastFinishAllLevelState = IsPassAllLevels();
    }

    /// <summary>Records a won level and returns its rewards, which are empty if it was won before. The level after it is played next.</summary>
    public Dictionary<int, int> FinishLevel(int levelID)
    {
        saveData.TempRewardDic = MaxLevelId <= levelID && !IsPassAllLevels() ? GetReward(levelID) : [];
        saveData.MaxFinishLevelId = Math.Clamp(levelID, MaxFinishLevelId, configMaxLevel);
        saveData.MaxLevel = Math.Max(MaxLevelId, MaxFinishLevelId + 1);
        saveData.CurLevel = Math.Min(levelID + 1, configMaxLevel);
        return saveData.TempRewardDic;
    }

    /// <summary>Clears the saved rewards of a finished level. Grants them first, unless <paramref name="hasAdd"/> says that this is done.</summary>
    public void MardReward(bool hasAdd)
    {
        if (!hasAdd && saveData.TempRewardDic.Count > 0)
        {
            GameLogController.CreateRandomSourceId();
            foreach (var (itemId, count) in saveData.TempRewardDic)
                gameCtrl.PlayerPropertyCtrl.AddItem(itemId, count, ItemGotSourceType.main_level_pass_reward, isAddTemp: false);
        }
        saveData.TempRewardDic = [];
    }

    /// <summary>Returns the rewards in the table for the first win of a level, by item.</summary>
    public static Dictionary<int, int> GetReward(int levelId) =>
        ItemHelper.ParseStringToRewardData(ConfigManager.GetLevelRewardConfigData().Find(row => row.LevelId == levelId)?.RewardItems)
            .ToDictionary(static reward => reward.ID, static reward => reward.Count);

    /// <summary>Calculates the values that follow from the last finished level.</summary>
    void LoadProgress()
    {
        saveData.MaxFinishLevelId = Math.Min(MaxFinishLevelId, configMaxLevel);
        saveData.MaxLevel = LastPlayMaxLevelId = MaxFinishLevelId + 1;
        LastFinishAllLevelState = IsPassAllLevels();
        saveData.LastLevel = LastFinishAllLevelState ? CurLevelId : MaxLevelId;
    }
}

public sealed class MainProgressSaveData
{
    public int Version = MainProgressCtrl.CURRENT_VERSION;
    public int CurLevel = 1, MaxLevel = 1, LastLevel = 1;
    public int MaxFinishLevelId, MaxEnteredLevelId;

    /// <summary>Rewards of a finished level that the player has not seen yet, by item.</summary>
    public Dictionary<int, int> TempRewardDic = [];
}

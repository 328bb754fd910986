using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>
/// How far the player has come in the main levels, by their numbers.
/// Features don't open by these, but by the wins of all deals, and a few by the player's level: both are in <see cref="PlayerInfoCtrl"/>.
/// </summary>
public sealed partial class MainProgressCtrl : BaseRecordCtrl<MainProgressSaveData>
{
    /// <summary>The form of the record.</summary>
    public const int CURRENT_VERSION = 1;

    /// <summary>There is always a next level, up to this one.</summary>
    const int configMaxLevel = 1_000_000_000;

    public override string SaveContentKey => SaveModleName.LEVEL_PROGRESS_MAIN;

    /// <summary>The level to play next.</summary>
    public int CurLevelId => saveData.CurLevel;

    /// <summary>The newest level that may be played.</summary>
    public int MaxLevelId => saveData.MaxLevel;

    public int MaxFinishLevelId => saveData.MaxFinishLevelId;

    public int MaxEnteredLevelId => saveData.MaxEnteredLevelId;

    /// <summary>The newest level when the last deal began.</summary>
    public int LastPlayMaxLevelId { get; private set; }

    /// <summary>Whether all levels were finished when the last deal began.</summary>
    public bool LastFinishAllLevelState { get; private set; }

    /// <summary>By how much a video after a won deal multiplies its coins, in turn.</summary>
    public List<int> levelEndRewardTimesByRvAdsArray { get; private set; } = [];

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        levelEndRewardTimesByRvAdsArray = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.MainLevel_RewardGoldTimesArrayByRV);
        LoadProgress();
    }

    public bool IsPassAllLevels() => MaxFinishLevelId >= configMaxLevel;

    /// <summary>A deal of that level begins.</summary>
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

    /// <summary>An older level that is won again only moves the player on to the one after it. Answers what the level pays.</summary>
    public Dictionary<int, int> FinishLevel(int levelID)
    {
        saveData.TempRewardDic = MaxLevelId <= levelID && !IsPassAllLevels() ? GetReward(levelID) : [];
        saveData.MaxFinishLevelId = Math.Clamp(levelID, MaxFinishLevelId, configMaxLevel);
        saveData.MaxLevel = Math.Max(MaxLevelId, MaxFinishLevelId + 1);
        saveData.CurLevel = Math.Min(levelID + 1, configMaxLevel);
        return saveData.TempRewardDic;
    }

    /// <summary>What a finished level paid is settled: granted now, or by somebody else before.</summary>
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

    /// <summary>What the first win of a level pays by the table, by item.</summary>
    public static Dictionary<int, int> GetReward(int levelId) =>
        ItemHelper.ParseStringToRewardData(ConfigManager.GetLevelRewardConfigData().Find(row => row.LevelId == levelId)?.RewardItems)
            .ToDictionary(static reward => reward.ID, static reward => reward.Count);

    /// <summary>The last finished level is what counts; the rest follows from it.</summary>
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

    /// <summary>What a finished level paid and the player has not seen yet, by item.</summary>
    public Dictionary<int, int> TempRewardDic = [];
}

using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Table;

/// <summary>Rewards that a video during a deal can multiply.</summary>
public enum MultiTimesRvInLevelRewardType { None, CollectMission, Diamond, PuzzleFragment }

/// <summary>The saved data. It doesn't include offers, which are lost when the program ends.</summary>
public sealed class MultiTimesRvInLevelSaveData
{
    public int version;
}

/// <summary>Decides whether a deal comes with an offer to multiply one of its rewards, and keeps the multiplier that the player has won.</summary>
public sealed class MultiTimesRvInLevelController : BaseRecordCtrl<MultiTimesRvInLevelSaveData>
{
    readonly Dictionary<MultiTimesRvInLevelRewardType, List<int>> rewardMultipliersInConfig = [];
    int enableLevelInConfig, percentageOfCollectMissionInConfig, levelCDInConfig, posRangeMinInConfig, posRangeMaxInConfig, maxMissTimesInConfig;
    bool hasShowRvItem;

    public override string SaveContentKey => SaveModleName.MULTI_REWARD_RV_IN_LEVEL;

    /// <summary>Number of offers shown since the player last asked for a video.</summary>
    public int MissTimes { get; private set; }

    /// <summary>Number of deals won since the last offer.</summary>
    public int LevelInCd { get; private set; }

    /// <summary>1-based number of the draw from the stock at which the offer appears.</summary>
    public int PosInCloseArea { get; private set; }

    /// <summary>The multiplier that the player has won; 1 until they have watched a video.</summary>
    public int RewardTimes { get; set; } = 1;

    /// <summary>Whether the player has closed the offer without watching a video. The offer then reappears beside the cards.</summary>
    public bool CloseWithoutRvInLevel { get; set; }

    public MultiTimesRvInLevelRewardType RewardType { get; private set; }

    public override void Init(GameCtrl gameController)
    {
        CreateEasyConfig();
        base.Init(gameController);
        OnFakeReboot();
    }

    public void OnFakeReboot()
    {
        MissTimes = 0;
        LevelInCd = 0;
        PosInCloseArea = 0;
        RewardTimes = 1;
        RewardType = MultiTimesRvInLevelRewardType.None;
    }

    public void OnLevelStart(BaseGameUIData uiData)
    {
        RewardType = MultiTimesRvInLevelRewardType.None;
        RewardTimes = 1;
        hasShowRvItem = CloseWithoutRvInLevel = false;
        // A deal can also run without the rest of the game, in previews and tests.
        if (gameCtrl == null || gameCtrl.AllFinishedLevelCount < enableLevelInConfig) return;

        var hasMission = gameCtrl.collectMissionCtrl.CheckInMission(forView: false, endTimeSensitive: true);
        var hasDiamonds = uiData.withDiamondReward && gameCtrl.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false);
        if (!hasMission && !hasDiamonds) return;
        var random = World.Current.Random;
        if (BackDoorCtrl.Instance.IsRapidRvInLevel || MissTimes < maxMissTimesInConfig && LevelInCd >= levelCDInConfig)
        {
            var isMission = hasMission && (!hasDiamonds || random.Next(100) < percentageOfCollectMissionInConfig);
            // If only one piece is missing, a video could add nothing to the one on the cards.
            var puzzle = gameCtrl.MiniGamePuzzleCtrl.SaveData;
            var isPuzzle = uiData.withPuzzleFramentReward && !puzzle.hasMultiTimesToday
                && puzzle.TotalFragmentCount < MiniGamePuzzleCtrl.TOTAL_FRAGMENT_COUNT - 1;
            if (isPuzzle) RewardType = MultiTimesRvInLevelRewardType.PuzzleFragment;
            else RewardType = isMission ? MultiTimesRvInLevelRewardType.CollectMission : MultiTimesRvInLevelRewardType.Diamond;
        }
        PosInCloseArea = random.Next(posRangeMinInConfig, posRangeMaxInConfig + 1);
    }

    public void OnLevelPass() => LevelInCd = hasShowRvItem ? 0 : LevelInCd + 1;

    /// <summary>Called when the offer appears beside the table.</summary>
    public void OnShowRvItem()
    {
        MissTimes++;
        LevelInCd = 0;
        if (!hasShowRvItem) ReportVideoAction(RvAdsAction.show);
        hasShowRvItem = true;
        if (RewardType == MultiTimesRvInLevelRewardType.PuzzleFragment)
            gameCtrl.MiniGamePuzzleCtrl.SaveData.hasMultiTimesToday = true;
    }

    /// <summary>Called when the player opens the offer.</summary>
    public void OnClickShowRVInLevelUI()
    {
        CloseWithoutRvInLevel = false;
        ReportVideoAction(RvAdsAction.open);
    }

    /// <summary>Called when the player asks for the video.</summary>
    public void OnClickShowRv()
    {
        MissTimes = 0;
        ReportVideoAction(RvAdsAction.watch);
    }

    public bool IsRvAdsReady() => gameCtrl.IsRewardVideoAvailable();

    /// <summary>Returns the multiplier of this kind of reward in the current deal.</summary>
    public int GetMultiplier(MultiTimesRvInLevelRewardType kind) => RewardType == kind ? Math.Max(1, RewardTimes) : 1;

    public int GetRewardItemId()
    {
        switch (RewardType)
        {
            case MultiTimesRvInLevelRewardType.CollectMission:
                var mission = gameCtrl.collectMissionCtrl.GetSaveData(forView: false).missionId;
                if (mission <= 0) Debugger.LogDError("The offer is for the treasure hunt, but none is running.");
                return mission;
            case MultiTimesRvInLevelRewardType.Diamond: return ItemConst.Diamond;
            case MultiTimesRvInLevelRewardType.PuzzleFragment: return ItemConst.MiniGamePuzzleFragment;
            default:
                Debugger.LogDError($"There is no item for an offer of the kind {RewardType}.");
                return 0;
        }
    }

    /// <summary>Returns the multipliers on the dial.</summary>
    public List<int> GetCurrentRewardTimesForView()
    {
        if (rewardMultipliersInConfig.TryGetValue(RewardType, out var multipliers)) return multipliers;
        Debugger.LogDError($"The dial has no fields for an offer of the kind {RewardType}.");
        return [];
    }

    public RvAdsSpecialPos GetRvInLevelSpecialPos() => RewardType switch
    {
        MultiTimesRvInLevelRewardType.CollectMission => RvAdsSpecialPos.multitimes_rv_inlevel_collectmission,
        MultiTimesRvInLevelRewardType.PuzzleFragment => RvAdsSpecialPos.multitimes_rv_inlevel_puzzle,
        _ => RvAdsSpecialPos.multitimes_rv_inlevel_diamond,
    };

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        saveData.version = gameCtrl.AppService.Version;
        return true;
    }

    void ReportVideoAction(RvAdsAction action) => GameLogController.OnRvActionInSpecialPos(GetRvInLevelSpecialPos(), action);

    void CreateEasyConfig()
    {
        enableLevelInConfig = FeatureConfigMgr.GetValueByKey<int>(MultiTimesRewardRvInLevel_EnableLevel);
        percentageOfCollectMissionInConfig = FeatureConfigMgr.GetValueByKey<int>(MultiTimesRewardRvInLevel_CollectMissionPercentage);
        rewardMultipliersInConfig[MultiTimesRvInLevelRewardType.CollectMission] =
            FeatureConfigMgr.GetValueListByKey<int>(MultiTimesRewardRvInLevel_CollectMissionTimes);
        rewardMultipliersInConfig[MultiTimesRvInLevelRewardType.Diamond] =
            FeatureConfigMgr.GetValueListByKey<int>(MultiTimesRewardRvInLevel_DiamondTimes);
        rewardMultipliersInConfig[MultiTimesRvInLevelRewardType.PuzzleFragment] =
            FeatureConfigMgr.GetValueListByKey<int>(MultiTimesRewardRvInLevel_PuzzleTimes);
        levelCDInConfig = FeatureConfigMgr.GetValueByKey<int>(MultiTimesRewardRvInLevel_LevelCD);
        maxMissTimesInConfig = FeatureConfigMgr.GetValueByKey<int>(MultiTimesRewardRvInLevel_MaxMissTimes);
        if (FeatureConfigMgr.GetValueListByKey<int>(MultiTimesRewardRvInLevel_PosRange) is [var least, var most])
            (posRangeMinInConfig, posRangeMaxInConfig) = (least, most);
        else Debugger.LogDError("MultiTimesRewardRvInLevel_PosRange needs two numbers.");
    }
}

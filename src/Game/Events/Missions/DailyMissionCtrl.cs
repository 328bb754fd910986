using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>The daily goals. Finished ones bring points, and points open boxes with coins.</summary>
public sealed partial class DailyMissionCtrl : BaseRecordCtrl<DailyMissionRecordData>
{
    public const int MISSION_ID_DAILY_CHALLENGE = 23001, MISSION_ID_MAIN_LEVEL = 23002, MISSION_ID_COLLECT_STAR = 23003;

    /// <summary>Key of the points in <see cref="DailyMissionRecordData.cacheList"/>; all other keys are mission ids.</summary>
    const int PointsCacheKey = -1;

    /// <summary>Default number of points that open the first box, and of coins in it. Both increase by this number with each further box.</summary>
    const int DefaultPointsAndCoins = 100;

    public override string SaveContentKey => SaveModleName.DAILY_MISSION;

    static string Today => FormattableString.Invariant($"{World.Current.Clock.Today:yyyy-M-d}");

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        ApplicationMgr.Instance.ListenToFocus(OnFocusChanged);
        ApplicationMgr.Instance.ListenToPause(isPaused => OnFocusChanged(!isPaused));
    }

    /// <summary>Returns the boxes of the day, each with the points that open it and its coins.</summary>
    public List<(int Points, int Coins)> GetProgressConfig()
    {
        var boxes = FeatureConfigMgr.GetListValueListByKey<int>(FeatureConfigEnum.DailyMissionReward, ";", ",")
            .Select(static (box, index) => ParseBox(box, defaultAmount: DefaultPointsAndCoins * (index + 1))).ToList();
        return boxes.Count > 0 ? boxes : [(DefaultPointsAndCoins, DefaultPointsAndCoins)];

        static (int Points, int Coins) ParseBox(List<int> setting, int defaultAmount) =>
            setting is [var points, var coins, ..] ? (points, coins) : (defaultAmount, defaultAmount);
    }

    public void AddMissionProgress(int missionId, int count)
    {
        CheckForNewDay();
        var sum = GetDailyRewardCache(missionId) + count;
        if (saveData.missions.Find(mission => mission.id == missionId) is { } mission)
            sum = mission.count < mission.target ? Math.Min(mission.target, sum) : 0;
        saveData.cacheList[missionId] = sum;
    }

    /// <summary>Awards the points of a finished mission. Returns false if there is nothing to claim.</summary>
    public bool ClaimMissinPoint(int missionId)
    {
        if (!GetClaimableMissions().Contains(missionId)) return false;
        AddPoints(GetMissionReward(missionId));
        saveData.claimedMissionIds.Add(missionId);
        CleanMissionCache(missionId);
        return true;
    }

    /// <summary>Adds the new progress of a mission to its count. Called just before the window shows it.</summary>
    public void CleanMissionCache(int missionId)
    {
        if (saveData.missions.Find(mission => mission.id == missionId) is not { } mission) return;
        mission.count = Math.Min(mission.target, mission.count + GetDailyRewardCache(missionId));
        saveData.cacheList[missionId] = 0;
    }

    /// <summary>Adds new points to the total. Called just before the window shows them.</summary>
    public void CleanTotalProgressCache(int count)
    {
        saveData.currentPointsNum += count;
        saveData.cacheList[PointsCacheKey] = Math.Max(0, GetDailyRewardCache(PointsCacheKey) - count);
    }

    /// <summary>Picks the goals of a new day. Unclaimed rewards of the old one are lost.</summary>
    public void OnDayOver()
    {
        saveData = InitRecord();
    }

    public List<DailyMissionProgress> GetDailyMissions() => saveData.missions;

    public int GetDailyMissionPoint() => saveData.currentPointsNum;

    public List<int> GetDailyMissionClaimedBoxIndex() => saveData.claimedBoxIndex;

    /// <summary>Returns the progress that has not been shown yet: that of a mission, or the points for the key -1.</summary>
    public int GetDailyRewardCache(int key) => saveData.cacheList.GetValueOrDefault(key);

    public int GetMissionReward(int missionId) => FindMissionConfig(missionId)?.MissionPointNum ?? 0;

    /// <summary>Returns the text key of a mission's description. The text has a placeholder for the target.</summary>
    public string GetMissionDes(int missionId) => FindMissionConfig(missionId)?.MissionDesc ?? "";

    public bool IsDailyMissionClaimed(int missionId) => saveData.claimedMissionIds.Contains(missionId);

    public List<int> GetClaimableMissions() =>
        [.. saveData.missions.Where(mission =>
            mission.count + GetDailyRewardCache(mission.id) >= mission.target && !IsDailyMissionClaimed(mission.id)).Select(static mission => mission.id)];

    protected override DailyMissionRecordData InitRecord()
    {
        var drawn = World.Current.Random.Pick(ConfigManager.GetDailyMissionConfigData(), gameCtrl.GetValueByKey<int>(FeatureConfigEnum.DailyMissionNum));
        return new() { yearDay = Today,
            missions = [.. drawn.OrderBy(static row =>
            row.MissionID).Select(static row => new DailyMissionProgress { id = row.MissionID, target = row.MissionTargetNum })] };
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        CheckForNewDay();
        return true;
    }

    static DailyMissionConfig? FindMissionConfig(int missionId) => ConfigManager.GetDailyMissionConfigData().Find(row => row.MissionID == missionId);

    void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus) CheckForNewDay();
    }

    void CheckForNewDay()
    {
        if (saveData.yearDay != Today) OnDayOver();
    }

    void AddPoints(int count)
    {
        saveData.cacheList[PointsCacheKey] = Math.Min(GetProgressConfig().Max(static box => box.Points), GetDailyRewardCache(PointsCacheKey) + count);
    }
}

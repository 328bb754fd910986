using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Home;

/// <summary>
/// Rewards the player for coming back each day. Seven days make a round. Missed days don't count: the player continues after the last claimed day.
/// </summary>
public sealed class DailyRewardCtrl : BaseRecordCtrl<DailyRewardRecordData>, IGameEvent
{
    const int DaysInRound = 7;

    readonly Dictionary<int, List<DailyRewardConfig>> roundDataMap = [];
    readonly Dictionary<int, DailyReawardConfigData> idDataMap = [];
    bool featureEnabled = true;
    int unlockLevel;

    public override string SaveContentKey => SaveModleName.DAILY_REWARD;

    /// <summary>Today's row of the reward table. Null if there is none, or if the clock was behind at startup or has been corrected today.</summary>
    public DailyRewardConfig? todayConfig { get; private set; }

    public bool FeatureUnlocked => featureEnabled && gameCtrl.AllFinishedLevelCount >= unlockLevel;

    public DailyRewardClaimProgress TodayClaimState => saveData.lastRewardDate.Date >= Today ? saveData.claimProgress : DailyRewardClaimProgress.Init;

    /// <summary>Whether the gifts window should open by itself.</summary>
    public bool CanShowDailyReward => FeatureUnlocked && Today >= saveData.currentRoundStartDate.Date && Now >= saveData.lastActiveDate
        && todayConfig != null && TodayClaimState == DailyRewardClaimProgress.Init;

    /// <summary>Whether the home screen has a button for the gifts: from the moment a round's first gift is claimed until its last one is.</summary>
    public bool CanShowDailyRewardBtn => FeatureUnlocked && todayConfig?.Days switch
    {
        null => false,
        1 => saveData.claimProgress != DailyRewardClaimProgress.Init,
        DaysInRound => saveData.claimProgress == DailyRewardClaimProgress.Init,
        _ => true,
    };

    public bool IsFirstDailyReward => saveData.finishedRound == 0 && todayConfig?.Days == 1;

    static DateTime Now => World.Current.Clock.Local;

    static DateTime Today => World.Current.Clock.Today;

    /// <summary>Whether the clock was set back to before the day of the last visit.</summary>
    bool IsClockBehind => Today < saveData.lastActiveDate.Date;

    public override void Init(GameCtrl gameController)
    {
        featureEnabled = gameController.GetValueByKey<bool>(FeatureConfigEnum.DailyReward_IsEnable);
        unlockLevel = gameController.GetValueByKey<int>(FeatureConfigEnum.DailyReward_EnableLevel);
        var rows = ConfigManager.GetDailyRewardData();
        foreach (var round in rows.GroupBy(static row => row.Round)) roundDataMap[round.Key] = [.. round];
        for (var i = 0; i < rows.Count; i++) idDataMap[rows[i].ID] = new(rows[i], i + 1 < rows.Count ? rows[i + 1] : null);
        base.Init(gameController);
        ApplicationMgr.Instance.ListenToFocus(CheckNewDay);
        ApplicationMgr.Instance.ListenToPause(CheckNewDayPause);
    }

    /// <summary>Returns the rows of a round, by default of the current one. Null if the table has no such round.</summary>
    public List<DailyRewardConfig>? GetCurrentRoundData(int? round = null) => roundDataMap.GetValueOrDefault(round ?? saveData.usedRound);

    public DailyRewardDayState GetDayState(int day)
    {
        var date = saveData.currentRoundStartDate.Date.AddDays(day - 1);
        if (date <= saveData.lastRewardDate) return DailyRewardDayState.eFinished;
        return date == Today ? DailyRewardDayState.eClaimable : DailyRewardDayState.eFuture;
    }

    public bool DailyRewardIsToday(int day) => todayConfig?.Days == day;

    /// <summary>Returns the picture name of the fish at the end of the round.</summary>
    public string? GetDay7FishIcon() =>
        GetCurrentRoundData() is { Count: >= DaysInRound } round ? gameCtrl.AquariumController.GetFishConfig(round[DaysInRound - 1].FishID)?.FishImg : null;

    /// <summary>Id of the fish in today's gift; 0 if there is none, or if it was claimed already.</summary>
    public int GetTodayFishRewardId() => saveData.claimProgress == DailyRewardClaimProgress.Init ? todayConfig?.FishID ?? 0 : 0;

    public Dictionary<int, CommonRewardItemData> GetTodayReward()
    {
        var rewards = new Dictionary<int, CommonRewardItemData>();
        if (todayConfig is not { } today) return rewards;
        if (today.Coins > 0) rewards[ItemConst.GoldID] = new(ItemConst.GoldID, today.Coins);
        if (today.FishID > 0) rewards[today.FishID] = new(today.FishID, 1);
        if (today.Diamond > 0) rewards[ItemConst.Diamond] = new(ItemConst.Diamond, today.Diamond);
        return rewards;
    }

    /// <summary>Claims today's reward: once for free, and once more for a video. A fish is only returned; the caller must give it to the player.</summary>
    /// <returns>What this call has paid; empty if there was nothing left to claim.</returns>
    public Dictionary<int, CommonRewardItemData> ClaimToday(bool byRvAds)
    {
        // Midnight may have passed during the video.
        OnEnterNewLocalDay();
        var progress = TodayClaimState;
        if (todayConfig == null || IsClockBehind || progress == DailyRewardClaimProgress.Both) return [];
        if (progress != DailyRewardClaimProgress.Init && !byRvAds) return [];
        saveData.lastRewardDate = Now;
        if (todayConfig.Days == DaysInRound)
        {
            saveData.finishedRound++;
            SetRound();
        }
        var rewards = GetTodayReward();
        foreach (var (id, reward) in rewards)
        {
            var count = reward.Count;
            reward.Count = 0;
            if (progress == DailyRewardClaimProgress.Init) GrantReward(ItemGotSourceType.daily_reward);
            if (byRvAds) GrantReward(ItemGotSourceType.daily_reward_rv);

            void GrantReward(ItemGotSourceType source)
            {
                gameCtrl.PlayerPropertyCtrl.AddItem(id, count, source, isAddTemp: true);
                reward.Count += count;
            }
        }
        saveData.claimProgress = byRvAds ? DailyRewardClaimProgress.Both : DailyRewardClaimProgress.NormalOnly;
        return rewards;
    }

    /// <summary>Called when a new day has begun.</summary>
    public void OnDailyReawrdCrossDay()
    {
        OnLogin();
    }

    public void CheckNewDay(bool hasFocus)
    {
        if (hasFocus && saveData.lastActiveDate.Date != Today) OnDailyReawrdCrossDay();
    }

    public void CheckNewDayPause(bool isPaused) => CheckNewDay(!isPaused);

    public void OnEnterNewLocalDay() => CheckNewDay(hasFocus: true);

    /// <summary>If the clock was more than a week ahead, the gifts go on the next day.</summary>
    public void CorrectFutureTimes()
    {
        if (saveData.lastActiveDate <= Today.AddDays(7)) return;
        saveData.lastActiveDate = Now;
        // Until then, the gift that was offered on the wrong day can't be claimed.
        todayConfig = null;
    }

    /// <summary>Repairs the saved data. Called when the gifts window finds no gift for today.</summary>
    public void FixSaveWhenTodayItemIsNull()
    {
        // The clock was set back. Today has no gift, but the player can still claim that of the last day once the clock has caught up.
        if (IsClockBehind) return;
        if (NeedRestart()) Restart();
        else saveData.claimProgress = DailyRewardClaimProgress.Both;
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        OnLogin();
        return true;
    }

    void OnLogin()
    {
        // After the clock was set back, nothing is paid and nothing changes until it has caught up.
        if (IsClockBehind) return;
        SetRound();
        // If today's gift has been claimed already, only the clock was behind meanwhile.
        if (saveData.lastActiveDate.Date != Today && saveData.lastRewardDate.Date != Today)
        {
            if (NeedRestart())
            {
                Restart();
                return;
            }
            var last = saveData.lastRewardDate;
            if (last == DateTime.MinValue) saveData.currentRoundStartDate = Today;
            else if (last.Date != Today.AddDays(-1))
            {
                var claimed = (last.Date - saveData.currentRoundStartDate.Date).Days + 1;
                saveData.currentRoundStartDate = Today.AddDays(-claimed);
                saveData.lastRewardDate = Today.AddDays(-1);
            }
            saveData.claimProgress = DailyRewardClaimProgress.Init;
        }
        saveData.lastActiveDate = Now;
        SetTodayInfo();
    }

    /// <summary>Selects the current round. The first round is played once; the others then repeat in order.</summary>
    void SetRound()
    {
        var (finished, rounds) = (saveData.finishedRound, roundDataMap.Count);
        if (finished < rounds) saveData.usedRound = finished + 1;
        else saveData.usedRound = rounds <= 1 ? 1 : (finished - 1) % (rounds - 1) + 2;
    }

    bool NeedRestart()
    {
        if (saveData.lastRewardDate == DateTime.MinValue) return false;
        return (saveData.lastRewardDate.Date - saveData.currentRoundStartDate.Date).Days + 1 >= DaysInRound;
    }

    void Restart()
    {
        saveData.lastActiveDate = saveData.currentRoundStartDate = Today;
        saveData.lastRewardDate = DateTime.MinValue;
        saveData.claimProgress = DailyRewardClaimProgress.Init;
        SetTodayInfo();
    }

    void SetTodayInfo()
    {
        var id = GetCurrentRoundData()?[0].ID + (Today - saveData.currentRoundStartDate.Date).Days;
        var row = id is { } today ? idDataMap.GetValueOrDefault(today)?.current : null;
        todayConfig = row?.Round == saveData.usedRound ? row : null;
    }
}

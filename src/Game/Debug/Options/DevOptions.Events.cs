/*
 * Turns presses and numbers from the developers' panel into calls on Door and on the controllers
 * under root. Some options act at once; others only hold a number, which a second option then
 * uses, so the number must be set first. The remaining properties hold nothing here and read and
 * write the controller's own state.
 */
using Coralby.Game.Player;

namespace Coralby.Game.Debug;

// Options for stars, missions, the weekly challenge and the star cup.
partial class DevOptions
{
    /// <summary>
    /// The order gives the tasks' places in the panel: the first, second and third task are entries
    /// 0, 1 and 2. CompleteAll runs through the same array, so a task added here is finished by it
    /// too.
    /// </summary>
    static readonly int[] missions = [23001, 23002, 23003];

    /// <summary>
    /// An amount of progress, not a flag: to finish a task it must be at least as large as the
    /// task's goal.
    /// </summary>
    const int All = 1_000_000;

    [DevPanelOption(cat_starChest, "增加1颗星 (ver116弃用)", "Add 1 star", 31001)]
    public void AddStar_1() => Door.AddStarChestStar(1);

    [DevPanelOption(cat_starChest, "增加10颗星 (ver116弃用)", "Add 10 stars", 31003)]
    public void AddStar_10() => Door.AddStarChestStar(10);

    [DevPanelOption(cat_starChest, "设置星星奖励的周期ID (ver116弃用) 1~最大周期数：", "Cycle of the star chest, from 1", 31005, Min = 1, Max = 31)]
    public int StarRewardCycleId { get => root.StarChestCtrl.GetCurrentCycleRewardEasyConfig().config.ID; set => root.StarChestCtrl.BD_SetCycleId(value); }

    [DevPanelOption(cat_daily_mission, "第一个任务进度+1", "First task: one step on", 32001)]
    public void AddMission1By1() => Door.AddMissionProgress(missions[0], 1);

    [DevPanelOption(cat_daily_mission, "第二个任务进度+1", "Second task: one step on", 32002)]
    public void AddMission2By1() => Door.AddMissionProgress(missions[1], 1);

    [DevPanelOption(cat_daily_mission, "第三个任务进度+1", "Third task: one step on", 32003)]
    public void AddMission3By1() => Door.AddMissionProgress(missions[2], 1);

    [DevPanelOption(cat_daily_mission, "完成第一个任务", "Finish the first task", 32004)]
    public void AddMission1ByAll() => Door.AddMissionProgress(missions[0], All);

    [DevPanelOption(cat_daily_mission, "完成第二个任务", "Finish the second task", 32005)]
    public void AddMission2ByAll() => Door.AddMissionProgress(missions[1], All);

    [DevPanelOption(cat_daily_mission, "完成第三个任务", "Finish the third task", 32006)]
    public void AddMission3ByAll() => Door.AddMissionProgress(missions[2], All);

    [DevPanelOption(cat_daily_mission, "完成全部任务", "Finish all tasks", 32007)]
    public void CompleteAll()
    {
        foreach (var mission in missions) Door.AddMissionProgress(mission, All);
    }

    /// <summary>
    /// Only held here; the controller hears of it when SetCollectMissionItemCount runs. Pressing
    /// that twice with 10 passes 10 twice.
    /// </summary>
    [DevPanelOption(cat_collectMission, "设置额外增加的收集物数量 1~最大周期数：", "Things to add", 33000, Min = 1, Max = 100)]
    public int CollectMissionItemCount { get; set; } = 10;

    [DevPanelOption(cat_collectMission, "点此增加", "Add them", 33001)]
    public void SetCollectMissionItemCount() => root.collectMissionCtrl.BD_AddUnClaimItemCount(CollectMissionItemCount);

    /// <summary>
    /// Without an enabled mission this reads as 0 and ignores writes, so a 0 doesn't prove that a
    /// mission stands at its first goal.
    /// </summary>
    [DevPanelOption(cat_collectMission, "设置阶段索引", "Goal reached, from 0", 33002, Min = 0, Max = 10)]
    public int CollectMissionSegmentIndex
    {
        get => root.collectMissionCtrl.CheckEnabled() ? root.collectMissionCtrl.GetSaveData(forView: false).segmentIndex : 0;
        set
        {
            if (root.collectMissionCtrl.CheckEnabled()) root.collectMissionCtrl.BD_SetSegmentIndex(value);
        }
    }

    [DevPanelOption(cat_weeklyChallenge, "设置星期几 1~最大周期数：", "Day of the week, from 1", 33000, Min = 1, Max = 7)]
    public int DayIdInWeek { get; set; } = 1;

    /// <summary>
    /// The panel counts days from 1, the controller from 0: day 1 goes out as 0 and day 7 as 6.
    /// </summary>
    [DevPanelOption(cat_weeklyChallenge, "点此解锁且全部通关", "Unlock it and win all its deals", 33001)]
    public void PassAllLevelForWeeklyChallenge() => root.WeeklyChallengeCtrl.BD_PassAllLevel(DayIdInWeek - 1);

    [DevPanelOption(cat_bet_event, "设置要添加的Bet入场券数目：", "Dive tickets to add", 38001, Min = -100, Max = 100)]
    public int BetTicketToAdd { get; set; } = 1;

    [DevPanelOption(cat_bet_event, "增加以上Bet入场", "Add the tickets", 38002)]
    public void AddBetTicket() => Grant(ItemConst.BetTicket, BetTicketToAdd);

    /// <summary>
    /// Starts at 0 and isn't read from the dive, so it doesn't show the true count. Pressing the
    /// next option without typing a number sets the dive to 0.
    /// </summary>
    [DevPanelOption(cat_bet_event, "设置想要已经完的活动关卡数：", "Won deals of the dive", 38003, Min = 0, Max = 20)]
    public int BetEventFinishedLevelCount { get; set; }

    [DevPanelOption(cat_bet_event, "设置以上活动完成关卡数", "Set the won deals", 38004)]
    public void SetBetEventFinishedLevelCount() => root.betProgressCtrl.BD_SetFinishedLevelCount(BetEventFinishedLevelCount);

    [DevPanelOption(cat_starRank, "星星赛加一颗星：", "Cup: add a star", 1)]
    public void AddStarRankStar() => root.StarRankCtrl.AddSelfStarNum(1);

    /// <summary>
    /// Unlike AddStarRankStar, which adds to the number, this replaces it.
    /// </summary>
    [DevPanelOption(cat_starRank, "直接设置星星赛星星的数量：", "Cup: number of stars", 2, Min = 1, Max = 1000)]
    public int StarRankStarNum { get => root.StarRankCtrl.GetSelfStarNum(); set => root.StarRankCtrl.SetStarNumBD(value); }
}

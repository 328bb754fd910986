/*
 * Connects the panel with the switches in BackDoorCtrl, reached through Door, and with the
 * player's progress under root. The switches appear as the numbers 0 and 1 and are turned into
 * bool on the way in. Those in Door's save data can outlast a restart; the seed and the quick
 * collecting, videos and puzzle pieces are plain fields there and begin anew with each start.
 */
namespace Coralby.Game.Debug;

// Options for deals and levels.
partial class DevOptions
{
    /// <summary>0 = the game chooses.</summary>
    [DevPanelOption(cat_play, "强制使用种子", "Always play this seed", 1001)]
    public int ForceSeed { get => Door.GetForceSeed(); set => Door.SetForceSeed(value); }

    /// <summary>
    /// Door also broadcasts the change, so listeners can react at once instead of asking for the
    /// flag again.
    /// </summary>
    [DevPanelOption(cat_play, "快速过关", "Win deals at once", 1002, Min = 0, Max = 1)]
    public int RapidPass { get => Door.GetIsRapidPass() ? 1 : 0; set => Door.SetIsRapidPass(value != 0); }

    [DevPanelOption(cat_play, "快速卡死", "Get stuck at once", 1003, Min = 0, Max = 1)]
    public int RapidStuck { get => Door.GetIsRapidStuck() ? 1 : 0; set => Door.SetIsRapidStuck(value != 0); }

    /// <summary>
    /// Only 1 switches it on, whereas RapidPass takes any number but 0; within the range of 0 to 1
    /// both tests agree.
    /// </summary>
    [DevPanelOption(cat_play, "快速收集任务", "Collect at once", 1004, Min = 0, Max = 1)]
    public int RapidFinishCollectMission { get => Door.GetIsRapidFinishCollectMission() ? 1 : 0; set => Door.SetIsRapidFinishCollectMission(value == 1); }

    /// <summary>
    /// No message goes out for this switch, so it counts from the next time the flag is read.
    /// </summary>
    [DevPanelOption(cat_play, "每日挑战获得奖励(只加奖励不加其他数据)", "Daily challenge: rewards only, nothing else changes", 1005, Min = 0, Max = 1)]
    public int RapidPassDC { get => Door.GetIsDCRapidPass() ? 1 : 0; set => Door.SetIsDCRapidPass(value != 0); }

    [DevPanelOption(cat_play, "显示/不显示魔法棒按钮", "Show the magic wand's button", 1006, Min = 0, Max = 1)]
    public int ShowMagic { get => Door.GetIsShowMagicStickInGame() ? 1 : 0; set => Door.SetIsShowMagicStickInGame(value != 0); }

    [DevPanelOption(cat_play, "关卡内显示/不显示牌局种子", "Show the seed of a deal", 1007, Min = 0, Max = 1)]
    public int ShowLevelSeedInfo { get => Door.GetIsShowLevelSeedInfo() ? 1 : 0; set => Door.SetIsShowLevelSeedInfo(value != 0); }

    [DevPanelOption(cat_play, "快速出现关卡内Rv", "Videos come soon in a deal", 1008, Min = 0, Max = 1)]
    public int IsRapidRvInLevel { get => Door.IsRapidRvInLevel ? 1 : 0; set => Door.IsRapidRvInLevel = value == 1; }

    [DevPanelOption(cat_play, "快速出现关卡内拼图Puzzle", "Puzzle pieces come soon in a deal", 1008, Min = 0, Max = 1)]
    public int IsRapidPuzzleInLevel { get => Door.IsRapidPuzzleInLevel ? 1 : 0; set => Door.IsRapidPuzzleInLevel = value == 1; }

    /// <summary>Wins the levels up to this one.</summary>
    [DevPanelOption(cat_play, "主线跳关", "Go to a main level", 1009, Min = 1, Max = 1000)]
    public int MainLevelID { get => root.MainMaxFinishedLevelId; set => Door.BD_EndMainGame(value); }

    /// <summary>
    /// Writing adds to the count instead of replacing it, so there is no value to show and the
    /// getter stays at 0. Writing 5 twice adds 10.
    /// </summary>
    [DevPanelOption(cat_play, "主线增加Draw3过关数", "Add won deals in draw three", 1009, Min = 0, Max = 100)]
    public int MainLevelDraw3Count { get => 0; set => root.PlayerInfoCtrl.BD_AddMainGameLevelDraw3Count(value); }

    [DevPanelOption(cat_play, "解锁所有主题", "Unlock all themes", 1010)]
    public void UnlockAllThemes() => root.PlayerPropertyCtrl.BD_AddAllBackgrounds();
}

/*
 * Lets developers push each mini-game along: give it material, end its present event or set its
 * state. Only the merge jars go through Grant as items; the other options call the game's own
 * controller under root. No property keeps a value here, so the panel shows what the controllers
 * hold.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Debug;

// Options for the mini-games.
partial class DevOptions
{
    [DevPanelOption(cat_minigame_merge, "增加10个小瓶", "Add 10 small jars", 80002)]
    public void AddMiniGameMergeBottleNormal() => Grant(ItemConst.MiniGameMergeNormalJar, 10);

    [DevPanelOption(cat_minigame_merge, "增加10个大瓶", "Add 10 big jars", 80003)]
    public void AddMiniGameMergeBottleSuper() => Grant(ItemConst.MiniGameMergeSuperJar, 10);

    [DevPanelOption(cat_minigame_merge, "增加10个合并次数", "Add 10 merges", 80004)]
    public void AddMiniGameMergeMergeTimes() => root.MiniGameMergeCtrl.BD_AddMergeTimes(10);

    [DevPanelOption(cat_minigame_merge, "清空Merge局面", "Clear the board", 80005)]
    public void RemoveAllMiniGameMergeMaterial()
    {
        // The data must be empty before the message goes out, since a listener that redraws the
        // board from it would otherwise show the old pieces again.
        root.MiniGameMergeCtrl.BD_ClearDeskData();
        GameMain.Event.Broadcast(MessageEventName.BD_MINI_GAME_MERGE_CLEAR_MATERIAL);
    }

    /// <summary>
    /// With toCache false the pieces count at once; the option that passes true leaves them
    /// waiting, so that their flight can be tried as well.
    /// </summary>
    [DevPanelOption(cat_minigame_puzzle, "增加10个碎片", "Add 10 pieces", 81001)]
    public void AddMiniGamePuzzleFragmentBy10() => root.MiniGamePuzzleCtrl.BD_AddFragment(10, toCache: false);

    [DevPanelOption(cat_minigame_puzzle, "增加1个碎片", "Add 1 piece", 81002)]
    public void AddMiniGamePuzzleFragmentBy1() => root.MiniGamePuzzleCtrl.BD_AddFragment(1, toCache: false);

    [DevPanelOption(cat_minigame_puzzle, "增加1个碎片到缓存", "Add 1 piece that has yet to fly", 81003)]
    public void AddMiniGamePuzzleFragmentCacheBy1() => root.MiniGamePuzzleCtrl.BD_AddFragment(1, toCache: true);

    [DevPanelOption(cat_minigame_puzzle, "彻底结束当前Puzzle", "End the present puzzle for good", 81004)]
    public void EndPuzzle() => root.MiniGamePuzzleCtrl.BD_ToNextEvent();

    [DevPanelOption(cat_minigame_savefish, "增加10个剪刀", "Add 10 scissors", 82001)]
    public void AddMiniGameSaveFishScissorBy10() => root.MiniGameSaveFishCtrl.BD_AddScissor(10, addToTemp: false);

    [DevPanelOption(cat_minigame_savefish, "增加1个剪刀", "Add 1 pair of scissors", 82002)]
    public void AddMiniGameSaveFishScissorBy1() => root.MiniGameSaveFishCtrl.BD_AddScissor(1, addToTemp: false);

    /// <summary>
    /// Goes to the temporary store, not to the count that AddMiniGameSaveFishScissorBy1 raises.
    /// </summary>
    [DevPanelOption(cat_minigame_savefish, "增加1个剪刀到缓存", "Add 1 pair of scissors that has yet to fly", 82003)]
    public void AddMiniGameSaveFishScissorCacheBy1() => root.MiniGameSaveFishCtrl.BD_AddScissor(1, addToTemp: true);

    /// <summary>
    /// Both key options fill the temporary store; unlike pieces and scissors, keys have no option
    /// here that bypasses it.
    /// </summary>
    [DevPanelOption(cat_minigame_oceanpass, "增加1个钥匙到缓存", "Add 1 key that has yet to fly", 83001)]
    public void AddMiniGameOceanPassCacheBy1() => root.MiniGameOceanPassCtrl.BD_AddTempKey(1);

    [DevPanelOption(cat_minigame_oceanpass, "增加10个钥匙到缓存", "Add 10 keys that have yet to fly", 83002)]
    public void AddMiniGameOceanPassCacheBy10() => root.MiniGameOceanPassCtrl.BD_AddTempKey(10);

    [DevPanelOption(cat_minigame_oceanpass, "通行证到CD时间", "Pass: go to its pause", 83003)]
    public void OceanPassToEnd() => root.MiniGameOceanPassCtrl.BD_OceanPassToEnd();

    /// <summary>
    /// Goes further than OceanPassToEnd, which stops at the pause: here the pause is over too, so a
    /// new pass can begin.
    /// </summary>
    [DevPanelOption(cat_minigame_oceanpass, "通行证完全结束到达开新的时间", "Pass: end it, time for the next one", 83004)]
    public void OceanPassToEndAndCD() => root.MiniGameOceanPassCtrl.BD_OceanPassToEndAndCD();

    [DevPanelOption(cat_minigame_oceanpass, "设置通行证Rv奖励为已领取状态", "Pass: mark the video gifts as taken", 83005)]
    public void OceanPassSetRvReward() => root.MiniGameOceanPassCtrl.BD_GetSetRvRewardState();

    [DevPanelOption(cat_minigame_dice, "增加一个骰子", "Add 1 die", 83501)]
    public void AddOneDice() => root.MiniGameDiceCtrl.BD_AddDice(1);

    [DevPanelOption(cat_minigame_dice, "增加10个骰子", "Add 10 dice", 83502)]
    public void AddTenDice() => root.MiniGameDiceCtrl.BD_AddDice(10);

    [DevPanelOption(cat_minigame_dice, "增加20步", "Go 20 steps", 83503)]
    public void BD_AddStep() => root.MiniGameDiceCtrl.BD_AddStep(20);

    /// <summary>
    /// Ends the present board's time only; BD_ToNextEvent goes on to the next event. The bingo
    /// options are split in the same way.
    /// </summary>
    [DevPanelOption(cat_minigame_dice, "结束当前Dice", "End the present board", 83504)]
    public void BD_ToEndTime() => root.MiniGameDiceCtrl.BD_ToEndTime();

    [DevPanelOption(cat_minigame_dice, "彻底结束当前Dice", "End the present board for good", 83505)]
    public void BD_ToNextEvent() => root.MiniGameDiceCtrl.BD_ToNextEvent();

    [DevPanelOption(cat_minigame_bingo, "增加10个球", "Add 10 balls", 84001)]
    public void BD_AddBingoBall() => root.MiniGameBingoCtrl.BD_AddBall(10);

    [DevPanelOption(cat_minigame_bingo, "结束当前Bingo", "End the present card", 84002)]
    public void BD_ToBingoEndTime() => root.MiniGameBingoCtrl.BD_ToEndTime();

    [DevPanelOption(cat_minigame_bingo, "彻底结束当前Bingo", "End the present card for good", 84003)]
    public void BD_ToBingoNextEvent() => root.MiniGameBingoCtrl.BD_ToNextEvent();

    /// <summary>
    /// The same call as setting FishClashRoundNum to 0.
    /// </summary>
    [DevPanelOption(cat_fish_clash, "重置大鱼吃小鱼", "Begin the fish clash anew", 85001)]
    public void BD_ResetFishClash() => root.FishClashCtrl.ResetData(0);

    [DevPanelOption(cat_fish_clash, "大鱼吃小鱼轮数重置", "Round of the fish clash", 85002, Min = 0, Max = 20)]
    public int FishClashRoundNum
    {
        get => root.FishClashCtrl.CurRoundId;
        set
        {
            // Rounds above 0 must have a row in the table, or the write is dropped and the old
            // round stays. If the table had rows 1 to 12, for example, 12 would be accepted and 15
            // ignored, though the panel allows up to 20. 0 needs no row, because it is the reset.
            if (value <= 0 || ConfigManager.GetFishClashConfig().Exists(row => row.ID == value)) root.FishClashCtrl.ResetData(value);
        }
    }

    /// <summary>
    /// The flag belongs to endlessRVCtrl; nothing is kept in BackDoorCtrl, unlike the switches for
    /// deals.
    /// </summary>
    [DevPanelOption(cat_endlessRV, "跳过激励视频", "Skip the videos", 110001)]
    public bool SkipRewardVideo_endlessRV { get => root.endlessRVCtrl.SkipRvAd; set => root.endlessRVCtrl.SkipRvAd = value; }

    /// <summary>
    /// Expects an item's ID; the wide range alone doesn't tell which numbers are items.
    /// </summary>
    [DevPanelOption(cat_endlessRV, "设置第一栏ItemId：", "Item in the first box", 110002, Min = 1, Max = 1_000_000)]
    public int EndlessRV_ItemId { get => root.endlessRVCtrl.GetCurItemId(); set => root.endlessRVCtrl.SetCurItemId(value); }

    /// <summary>This option has no Max, because the pig itself limits the number.</summary>
    [DevPanelOption(cat_pig, "设置存钱数量", "Coins saved", 120001, Min = 0)]
    public int PigCount { get => root.MiniGamePigCtrl.GetCoinCount(withCache: false); set => root.MiniGamePigCtrl.SetCoin(value); }
}

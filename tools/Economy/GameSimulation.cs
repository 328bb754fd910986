using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Sounds;
using Coralby.Game.Table;

namespace Coralby.Economy;

/// <summary>Simulates what players do between starting the game and winning a deal, with the game's own logic and without a screen.</summary>
public static class GameSimulation
{
    static GameCtrl Logic => GameCtrl.Instance!;

    /// <summary>Starts the logic of the whole game, which is ready after one second.</summary>
    public static void StartGame(World world)
    {
        world.Sounds.Library = SoundCatalogue.Library;
        ConfigManager.LoadAllConfig();
        var logic = new GameCtrl();
        logic.Init();
        logic.InitNecessaryData();
        world.Routines.Run(logic.InitData());
    }

    /// <summary>Wins the next deal, collects everything that lies on its cards, and goes home.</summary>
    /// <param name="day">The day of the weekly challenge to play for. Null for a main level.</param>
    public static void Win(WeeklyChallengeDayData? day = null)
    {
        var (puzzle, hunt, week) = (Logic.MiniGamePuzzleCtrl, Logic.collectMissionCtrl, Logic.WeeklyChallengeCtrl);
        var deal = new BaseGameUIData
        {
            withCollectMission = hunt.CheckInMission(forView: false, endTimeSensitive: true),
            withDiamondReward = Logic.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false),
            withPuzzleFramentReward = puzzle.CheckInActivity(activeRequired: true) && puzzle.CheckHasFragmentOnEnterLevel(),
        };
        Logic.BeginLevel(deal);
        hunt.AddItemCountInLevel(hunt.GetRandomItemCountInLevel());
        if (deal.withPuzzleFramentReward) puzzle.AddFragmentInLevel();
        if (day == null)
        {
            Logic.GetMainLevelPlayCtrl();
            Logic.MainLevelPassLevel(new(), deal, new());
            Logic.UpdateEvents();
            return;
        }
        var record = week.GetDailyChallengeDayData(day);
        Logic.DailyChallengeProgressStart(record);
        Logic.DailyChallengePassLevel(new(), deal, new(), record);
        Logic.UpdateEvents();
    }

    /// <summary>
    /// Does with the events what the home screen does when the player comes back: those whose time is over end, and those that are due begin. The
    /// prizes of the treasure hunt and of the cup are claimed.
    /// </summary>
    public static void UpdateEvents(this GameCtrl root)
    {
        var (nets, puzzle, pass, dice) = (root.MiniGameSaveFishCtrl, root.MiniGamePuzzleCtrl, root.MiniGameOceanPassCtrl, root.MiniGameDiceCtrl);
        var (bingo, pig, cup, sea) = (root.MiniGameBingoCtrl, root.MiniGamePigCtrl, root.StarRankCtrl, root.AquariumController);
        nets.TryFinishActivity();
        puzzle.TryFinishedCurPuzzle();
        pass.TryFinishedCurOceanPass();
        dice.TryFinishedCurDice();
        bingo.TryFinishedCurBingo();
        pig.TryFinishActivity();
        root.collectMissionCtrl.TryStartMission();
        root.PlayerPropertyCtrl.CleanTempPropertyDic(CleanPropertyCacheType.collect_mission_claim);
        if (nets.CheckWillEnterActivity()) nets.StartNewMiniGameCycle();
        if (puzzle.CheckWillEnterNewPuzzle()) puzzle.StartNewMiniGameCycle();
        if (pass.CheckWillEnterNewOceanPass()) pass.StartNewMiniGameCycle();
        if (dice.CheckWillEnterNewCycle()) dice.StartNewMiniGameCycle();
        if (bingo.CheckWillEnterNewCycle()) bingo.StartNewMiniGameCycle();
        if (pig.CheckWillEnterActivity()) pig.StartNewMiniGameCycle();
        cup.ClaimActivityEndReward();
        cup.CheckRankListActivity();
        if (sea.CheckDiamondFishEnabled(onlyLevelRequire: true)) sea.SetDiamondFishEnabled(true);
        root.endlessRVCtrl.IsOpenActive();
        root.FishClashCtrl.IsEnabled();
    }

    /// <summary>Returns the first day of this week that has deals left, or null. A missed day opens after a video.</summary>
    public static WeeklyChallengeDayData? FindUnfinishedDay(Func<bool> tryWatchVideo)
    {
        var week = Logic.WeeklyChallengeCtrl;
        var today = week.GetCurDayIndexInWeek();
        for (var index = 0; index <= today; index++)
        {
            var day = week.GetDayData(index)!;
            if (day.HasFinishedAllLevel() || index != today && !day.hasPlayedRv && !tryWatchVideo()) continue;
            if (index != today && !day.hasPlayedRv) week.SetHasPlayedRv(index);
            return day;
        }
        return null;
    }
}

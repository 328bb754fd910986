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

    /// <summary>Wins the next deal and collects everything that lies on its cards.</summary>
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
            return;
        }
        var record = week.GetDailyChallengeDayData(day);
        Logic.DailyChallengeProgressStart(record);
        Logic.DailyChallengePassLevel(new(), deal, new(), record);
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

/*
 * Keeps two sets of run ids per event: the runs seen, and those for which a matching window had
 * opened. Update reads the state of the events from the running game and passes it to RecordEvent.
 * As these are sets, several home screen visits during one run count once. GetEventRunCounts and
 * ToString report the sizes of the sets.
 */
using Coralby.Game.Player;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Soak;

/// <summary>Counts the runs of each event, and how many of them the home screen announced in time.</summary>
public sealed class AnnouncementTracker
{
    /// <summary>
    /// Announced is a subset of Runs, because an id enters Runs first.
    /// </summary>
    readonly Dictionary<string, (HashSet<long> Runs, HashSet<long> Announced)> events = [];

    /// <summary>The player's level, and how many more levels their experience is enough for. Only the home screen raises the level.</summary>
    public (int Reached, int PendingCount) LevelProgress { get; private set; }

    /// <summary>Updates all counts. Called after each visit to the home screen.</summary>
    /// <param name="openedWindows">The windows that have opened by themselves.</param>
    public void Update(IReadOnlyCollection<string> openedWindows)
    {
        var root = GameCtrl.Instance!;
        LevelProgress = CountReachedAndPendingLevels(root.PlayerInfoCtrl);
        var (cup, hunt, clash, treasure) = (root.StarRankCtrl, root.collectMissionCtrl, root.FishClashCtrl, root.endlessRVCtrl);
        var (puzzle, nets, pass, dice) = (root.MiniGamePuzzleCtrl, root.MiniGameSaveFishCtrl, root.MiniGameOceanPassCtrl, root.MiniGameDiceCtrl);
        var (bingo, pig) = (root.MiniGameBingoCtrl, root.MiniGamePigCtrl);
        // The count of finished missions is the run id here, so a higher count starts a new run.
        RecordEvent("hunt", hunt.CheckInMission(forView: false, endTimeSensitive: true),
            hunt.GetFinishedMissionCount(forView: false), CollectMissionDesUI, $"lesson {GuideEventType.ShowInfoAfterUnlockCollectMission}");
        // Without coins the pig doesn't count as running. As for other timed events, the finish
        // time identifies the run, so a changed finish time would count as another run.
        RecordEvent("pig", pig.CheckInActivity(activeRequired: false) && pig.GetCoinCount(withCache: true) > 0,
            pig.GetActivityFinishLocalTime().Ticks, MiniGamePigUI);
        RecordEvent("cup", cup.CurrentRoundID > 0 && cup.IsActivityStarted() && !cup.CurrentActivityEnd(), cup.CurrentRoundID, StarRankStartUI,
            RankListUI);
        RecordEvent("nets", nets.CheckInActivity(activeRequired: false), nets.GetActivityFinishLocalTime().Ticks, MiniGameSaveFishEnableUI,
            MiniGameSaveFishUI);
        RecordEvent("puzzle", puzzle.CheckInActivity(activeRequired: true), puzzle.GetActivityFinishLocalTime().Ticks, MiniGamePuzzleEnableUI,
            MiniGamePuzzleUI);
        RecordEvent("dice", dice.CheckInActivity(), dice.GetActivityFinishLocalTime().Ticks, MiniGameDiceEnableUI);
        RecordEvent("bingo", bingo.CheckInActivity(), bingo.GetActivityFinishLocalTime().Ticks, MiniGameBingoUI,
            $"lesson {GuideEventType.EnterMiniGameBingoUI}");
        RecordEvent("pass", pass.CheckInActivity(), pass.GetActivityFinishLocalTime().Ticks, MiniGameOceanPassEnableUI, MiniGameOceanPassUI);
        RecordEvent("treasure", treasure.IsOpenActive() is 1 or 3, treasure.GetActivityFinishLocalTime().Ticks, EndlessRV_MainUI);
        RecordEvent("clash", clash.IsEnabled(), clash.CurRoundId, BigEatSmallEnableUI);
        // The constant id limits this event to a single run.
        RecordEvent("rare fish", root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false), 1, DiamondFishUnlockUI);

        // Opening any one of the windows is enough. Enum values and lesson texts are both compared
        // as strings, so they must match the opened names exactly.
        void RecordEvent(string name, bool isRunning, long runId, params ReadOnlySpan<object> windows)
        {
            // Adds the event even when it isn't running, so that it is reported as 0/0 and can be
            // looked up by name.
            if (!events.TryGetValue(name, out var one)) events[name] = one = ([], []);
            if (!isRunning) return;
            one.Runs.Add(runId);
            foreach (var window in windows)
                if (openedWindows.Contains($"{window}")) one.Announced.Add(runId);
        }
    }

    static (int, int) CountReachedAndPendingLevels(PlayerInfoCtrl player)
    {
        var (reached, pending) = (player.GetPlayerLevel(), 0);
        // Pays for one level after another until the experience runs out. At level 3 with 250
        // experience and costs of 100, 120 and 200, 150 and then 30 are left, the third level is
        // too dear, and 2 are pending. Costs that stayed at zero would never end the loop.
        for (var exp = player.GetPlayerExp(withCache: true); (exp -= player.GetExpCost(reached + pending + 1)) >= 0;) pending++;
        return (reached, pending);
    }

    /// <summary>
    /// Throws for an unknown name, and for any name before the first Update.
    /// </summary>
    public (int Runs, int Announced) GetEventRunCounts(string name) => (events[name].Runs.Count, events[name].Announced.Count);

    /// <summary>
    /// Announced comes first here, unlike in GetEventRunCounts: "cup 2/3" means two of three runs
    /// were announced.
    /// </summary>
    public override string ToString() => string.Join("  ", events.Select(static pair => $"{pair.Key} {pair.Value.Announced.Count}/{pair.Value.Runs.Count}"));
}

using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Records which events have run and what the player has earned, even if the player hasn't seen it yet.</summary>
public sealed class PlayerProgressTracker
{
    readonly Dictionary<string, int> first = [];
    readonly HashSet<string> eventsDueToStart = [];

    /// <summary>Events that still hadn't started one deal after they were due, each with the number of wins at that time.</summary>
    public List<string> LateEventStarts { get; } = [];

    /// <summary>How many rounds of the star cup have begun.</summary>
    public int StarCupCount { get; private set; }

    public int Coins { get; private set; }

    public int Diamonds { get; private set; }

    /// <summary>Returns the number of wins after which an event first ran; 0 if it never did.</summary>
    public int GetWinCountAtEventStart(string name) => first.GetValueOrDefault(name);

    /// <summary>Records which events are running. Called after each win, when the next deal has begun.</summary>
    public void Update(int winCount)
    {
        var root = GameCtrl.Instance!;
        var hunt = root.collectMissionCtrl;
        (string Name, bool IsRunning, bool IsDue)[] events =
        [
            ("hunt", hunt.CheckInMission(forView: false, endTimeSensitive: true), hunt.CheckEnabled()),
            ("nets", root.MiniGameSaveFishCtrl.CheckInActivity(activeRequired: false), root.MiniGameSaveFishCtrl.CheckWillEnterActivity()),
            ("puzzle", root.MiniGamePuzzleCtrl.CheckInActivity(activeRequired: true), root.MiniGamePuzzleCtrl.CheckWillEnterNewPuzzle()),
            ("pass", root.MiniGameOceanPassCtrl.CheckInActivity(), root.MiniGameOceanPassCtrl.CheckWillEnterNewOceanPass()),
            ("dice", root.MiniGameDiceCtrl.CheckInActivity(), root.MiniGameDiceCtrl.CheckWillEnterNewCycle()),
            ("bingo", root.MiniGameBingoCtrl.CheckInActivity(), root.MiniGameBingoCtrl.CheckWillEnterNewCycle()),
            ("pig", root.MiniGamePigCtrl.CheckInActivity(activeRequired: false), root.MiniGamePigCtrl.CheckWillEnterActivity()),
            ("cup", root.StarRankCtrl.CurrentRoundID > 0, root.StarRankCtrl.CanStartNewActivity()),
            ("rare fish", root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false),
                root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: true)),
        ];
        foreach (var (name, isRunning, isDue) in events)
        {
            if (isRunning) first.TryAdd(name, winCount);
            // An event may have become due only after the last deal ended, so it only counts as late the second time.
            if (isRunning || !isDue) eventsDueToStart.Remove(name);
            else if (!eventsDueToStart.Add(name)) LateEventStarts.Add($"{name} after win {winCount}");
        }
        (StarCupCount, Coins, Diamonds) = (root.StarRankCtrl.CurrentRoundID, root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
            root.PlayerPropertyCtrl.GetItemCount(ItemConst.Diamond, isAddTemp: true));
    }
}

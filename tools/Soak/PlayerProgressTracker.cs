using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Records which events a player has met and what they have earned, whether they looked at it or not.</summary>
public sealed class PlayerProgressTracker
{
    readonly Dictionary<string, int> first = [];
    readonly HashSet<string> eventsDueToStart = [];

    /// <summary>Events that didn't begin with the first deal after they were due, each with the win at which that was noticed.</summary>
    public List<string> LateEventStarts { get; } = [];

    /// <summary>How many rounds of the star cup have begun.</summary>
    public int StarCupCount { get; private set; }

    public int Coins { get; private set; }

    public int Diamonds { get; private set; }

    /// <summary>The number of the win after which an event was running for the first time; 0 if it never was.</summary>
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
            // An event may have become due only after the last deal ended, so it isn't late before the second time.
            if (isRunning || !isDue) eventsDueToStart.Remove(name);
            else if (!eventsDueToStart.Add(name)) LateEventStarts.Add($"{name} after win {winCount}");
        }
        (StarCupCount, Coins, Diamonds) = (root.StarRankCtrl.CurrentRoundID, root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
            root.PlayerPropertyCtrl.GetItemCount(ItemConst.Diamond, isAddTemp: true));
    }
}

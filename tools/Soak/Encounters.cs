using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>What a player has met and earned, whether they looked at it or not.</summary>
public sealed class Encounters
{
    readonly Dictionary<string, int> first = [];
    readonly HashSet<string> waiting = [];

    /// <summary>Events that did not begin with the deal after they were due, and when.</summary>
    public List<string> Late { get; } = [];

    /// <summary>Rounds of the cup.</summary>
    public int Cups { get; private set; }

    public int Coins { get; private set; }

    public int Diamonds { get; private set; }

    /// <summary>With which win something was there for the first time; 0 = never.</summary>
    public int FirstWith(string name) => first.GetValueOrDefault(name);

    /// <summary>Looks around after each win, when the next deal has begun.</summary>
    public void Look(int win)
    {
        var root = GameCtrl.Instance!;
        var hunt = root.collectMissionCtrl;
        (string Name, bool IsOn, bool IsDue)[] events =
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
        foreach (var (name, isOn, isDue) in events)
        {
            if (isOn) first.TryAdd(name, win);
            // Its time may have come since the last deal ended.
            if (isOn || !isDue) waiting.Remove(name);
            else if (!waiting.Add(name)) Late.Add($"{name} after win {win}");
        }
        (Cups, Coins, Diamonds) = (root.StarRankCtrl.CurrentRoundID, root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true),
            root.PlayerPropertyCtrl.GetItemCount(ItemConst.Diamond, isAddTemp: true));
    }
}

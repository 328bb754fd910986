using Coralby.Economy;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests;

/// <summary>Runs the logic of the whole game without a screen, with helpers for common player actions.</summary>
static class HeadlessGame
{
    public static GameCtrl Logic => GameCtrl.Instance!;

    /// <summary>The player's coins, including those of prizes that haven't been shown yet.</summary>
    public static int Coins => Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);

    /// <summary>The player's diamonds, including those of prizes that haven't been shown yet.</summary>
    public static int Diamonds => Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.Diamond, isAddTemp: true);

    /// <summary>Starts the logic and waits until it is loaded.</summary>
    /// <param name="wins">Number of deals that the player has already won, without their rewards.</param>
    /// <param name="level">The level that the player has reached by experience.</param>
    public static TestPlay Begin(int wins = 0, int level = 1, string startTime = "2026-12-24 12:00:00", string timeZone = "UTC",
        string? dataFolder = null)
    {
        var play = new TestPlay(GameSimulation.StartGame, startTime, timeZone, dataFolder: dataFolder);
        play.Load();
        for (var i = 0; i < wins; i++) Logic.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        if (level > 1) Logic.PlayerInfoCtrl.AddExp(Enumerable.Range(2, level - 1).Sum(Logic.PlayerInfoCtrl.GetExpCost), addToCache: false);
        Logic.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        return play;
    }

    /// <summary>Waits until the logic is loaded, which takes one second. Call this after a restart, too.</summary>
    public static void Load(this TestPlay play)
    {
        play.Step(1);
    }

    /// <summary>Moves the clock on by some days, or back if the number is negative. The game doesn't run meanwhile.</summary>
    public static void Days(this TestPlay play, double days)
    {
        play.Clock.Advance(days * 24 * 3600);
    }

    /// <summary>Wins deals, receives their rewards, and goes home after each.</summary>
    public static void Win(int deals = 1)
    {
        for (var i = 0; i < deals; i++)
        {
            Logic.BeginLevel(new());
            Logic.GetMainLevelPlayCtrl();
            Logic.MainLevelPassLevel(new(), new(), new());
            Logic.UpdateEvents();
        }
    }
}

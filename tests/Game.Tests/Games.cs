using Coralby.Economy;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests;

/// <summary>The logic of the whole game without a screen, and helpers for what a player does.</summary>
static class Games
{
    public static GameCtrl Root => GameCtrl.Instance!;

    public static int Coins => Root.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);

    public static int Diamonds => Root.PlayerPropertyCtrl.GetItemCount(ItemConst.Diamond, isAddTemp: true);

    /// <param name="wins">Deals won before the test begins.</param>
    public static TestPlay Begin(int wins = 0, int level = 1, string at = "2026-12-24 12:00:00", string zone = "UTC", string? folder = null)
    {
        var play = new TestPlay(Habits.StartGame, at, zone, folder: folder);
        play.Load();
        for (var i = 0; i < wins; i++) Root.PlayerInfoCtrl.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        if (level > 1) Root.PlayerInfoCtrl.AddExp(Enumerable.Range(2, level - 1).Sum(Root.PlayerInfoCtrl.GetExpCost), addToCache: false);
        Root.PlayerInfoCtrl.ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        return play;
    }

    /// <summary>Waits until the loading bar is full.</summary>
    public static void Load(this TestPlay play)
    {
        play.Step(1);
    }

    public static void Days(this TestPlay play, double days)
    {
        play.Clock.Advance(days * 24 * 3600);
    }

    /// <summary>Wins deals, with everything that they pay.</summary>
    public static void Win(int deals = 1)
    {
        for (var i = 0; i < deals; i++)
        {
            Root.BeginLevel(new());
            Root.GetMainLevelPlayCtrl();
            Root.MainLevelPassLevel(new(), new(), new());
        }
    }
}

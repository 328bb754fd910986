using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>Gets about in the whole game wherever a monkey has left it.</summary>
public static class Wanderer
{
    const double Patience = 120, BetweenPokes = 0.4, UntilClosed = 1;

    static UIWindowBase? Top => KvUIMgr.Instance?.GetTopShowView();

    static bool IsInDeal => Top is BaseGameUI { GameLifeState: GameLevelLifeState.InGame };

    public static void ToDeal(TestPlay play) => Go(play, static () => IsInDeal, "NavigationUI/Play");

    /// <summary>Takes all that is waiting at home. Answers with the windows on the way.</summary>
    public static List<string> ToHome(TestPlay play)
    {
        // A lesson that was left out may have taken the place of the last news.
        const int longQuiet = 20;
        var times = 0;
        return Go(play, () =>
        {
            if (Top is not HomeUI { CurrentButtonLockState: false } home || play.World.Input.IsLocked) times = 0;
            else if (home.IsOneByOneProcessed || times++ > longQuiet) return true;
            return false;
        }, "");
    }

    /// <summary>All cards of the deal go home by themselves.</summary>
    public static void Win(TestPlay play)
    {
        ToDeal(play);
        GameMain.Event.Broadcast(MessageEventName.BD_RAPID_PASS, true);
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
    }

    /// <summary>Leaves what is open until it is there.</summary>
    static List<string> Go(TestPlay play, Func<bool> isThere, string way)
    {
        var met = new List<string>();
        GameMonkey.WaitForGame(play);
        for (var seconds = 0.0; !isThere(); seconds += BetweenPokes)
        {
            if (seconds > Patience) throw new TestFailure($"There is no way {(way == "" ? "home" : "to the cards")}.\n{play.OnScreen()}");
            if (GuideCtrl.Instance.IsGuidingNow)
            {
                GameViewController.Instance.FinishLesson(GuideCtrl.Instance.CurrentEventType);
                play.World.First<HomeUI>()?.ContinueWithOneByOne();
            }
            if (Top?.Node.Name is { } name && met.LastOrDefault() != name) met.Add(name);
            if (Top is HomeUI)
            {
                // After a tap on a tab that is still locked, Play comes back with the middle one.
                if (way != "") GameMonkey.Poke(play, play.TryFind(way) ?? play.Find("NavigationUI/Navigation_home"));
            }
            else if ((play.TryFind("GamePauseUI/Home") ?? play.TryFind("LevelSummaryUI/Home")) is { } home) GameMonkey.Poke(play, home);
            else if (Top is { } top)
            {
                play.Key(Key.Escape);
                play.Step(UntilClosed);
                // Some gifts have to be taken.
                if (Top == top && top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } and not BaseGameUI
                    && (play.TryFind($"{top.Node.Name}/Close") ?? top.Node.Below<Button>(activeOnly: true)?.Node) is { } button) GameMonkey.Poke(play, button);
            }
            play.Step(BetweenPokes);
            if (play.World.HasQuit) play.Restart();
            GameMonkey.WaitForGame(play);
        }
        return met;
    }
}

using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Soak;

/// <summary>Finds the way to the cards or to the home screen from wherever random input has left the game.</summary>
public static class ScreenNavigator
{
    const double MaxNavigationSeconds = 120, TapInterval = 0.4, WindowClosingSeconds = 1;

    static UIWindowBase? Top => KvUIMgr.Instance?.GetTopShowView();

    static bool IsInDeal => Top is BaseGameUI { GameLifeState: GameLevelLifeState.InGame };

    public static void GoToDeal(TestPlay play) => NavigateUntil(play, static () => IsInDeal, "NavigationUI/Play");

    /// <summary>Goes to the home screen and waits until it has shown all its news. Returns the names of the windows seen on the way.</summary>
    public static List<string> GoToHome(TestPlay play)
    {
        // After a skipped lesson, the home screen might never report the end of its news. A long quiet time is enough then.
        const int longQuiet = 20;
        var times = 0;
        return NavigateUntil(play, () =>
        {
            if (Top is not HomeUI { CurrentButtonLockState: false } home || play.World.Input.IsLocked) times = 0;
            else if (home.IsOneByOneProcessed || times++ > longQuiet) return true;
            return false;
        }, "");
    }

    /// <summary>Goes to the cards and wins the deal by collecting all cards automatically.</summary>
    public static void Win(TestPlay play)
    {
        GoToDeal(play);
        GameMain.Event.Broadcast(MessageEventName.BD_RAPID_PASS, true);
        play.World.First<BaseGameUI>()!.OnClickAutoCollect();
    }

    /// <summary>Closes windows until the goal is reached. Returns the names of the windows seen on the way.</summary>
    /// <param name="homeButton">The button of the home screen that leads to the goal. Empty if the home screen is the goal.</param>
    static List<string> NavigateUntil(TestPlay play, Func<bool> hasArrived, string homeButton)
    {
        var met = new List<string>();
        GameMonkeyTest.WaitUntilPlayable(play);
        for (var seconds = 0.0; !hasArrived(); seconds += TapInterval)
        {
            if (seconds > MaxNavigationSeconds)
                throw new TestFailure($"There is no way {(homeButton == "" ? "home" : "to the cards")}.\n{play.DescribeScreen()}");
            // This lesson comes back until the player has seen the new tank in the list.
            if (GuideCtrl.Instance.CurrentEventType == GuideEventType.EnterAquarium) GameViewController.Instance.ClickShowAquaiumListUI();
            else if (GuideCtrl.Instance.IsGuidingNow)
            {
                GameViewController.Instance.FinishLesson(GuideCtrl.Instance.CurrentEventType);
                play.World.First<HomeUI>()?.ContinueWithOneByOne();
            }
            if (Top?.Node.Name is { } name && met.LastOrDefault() != name) met.Add(name);
            if (Top is HomeUI)
            {
                // After a tap on a tab that is still locked, the Play button only returns once the middle tab is tapped.
                if (homeButton != "") GameMonkeyTest.TapNode(play, play.TryFind(homeButton) ?? play.Find("NavigationUI/Navigation_home"));
            }
            else if ((play.TryFind("GamePauseUI/Home") ?? play.TryFind("LevelSummaryUI/Home")) is { } home) GameMonkeyTest.TapNode(play, home);
            else if (Top is { } top)
            {
                play.Key(Key.Escape);
                play.Step(WindowClosingSeconds);
                // Some windows only close when their gift is taken.
                if (Top == top && top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } and not BaseGameUI
                    && (play.TryFind($"{top.Node.Name}/Close") ?? top.Node.Find<Button>(activeOnly: true)?.Node) is { } button)
                        GameMonkeyTest.TapNode(play, button);
            }
            play.Step(TapInterval);
            if (play.World.HasQuit) play.Restart();
            GameMonkeyTest.WaitUntilPlayable(play);
        }
        return met;
    }
}

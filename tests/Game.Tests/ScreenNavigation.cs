using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game.Tests;

/// <summary>Moves through the whole game as a player does.</summary>
static class ScreenNavigation
{
    /// <summary>Whether the player can move cards now.</summary>
    public static bool IsDealReady(this TestPlay play) =>
        play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame, IsTop: true } && !play.World.Input.IsLocked;

    /// <summary>Whether the home screen accepts taps.</summary>
    public static bool IsHomeScreenReady(this TestPlay play) =>
        KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.HomeUI) is HomeUI { IsTop: true, ViewLifeState: ViewLifeState.Normal,
        CurrentButtonLockState: false } && !play.World.Input.IsLocked;

    /// <summary>Closes the windows above the home screen and taps Play, until a card can be moved.</summary>
    public static void GoToDeal(this TestPlay play) => play.StepUntil(() =>
    {
        if (play.IsDealReady()) return true;
        SkipLesson();
        if (play.IsHomeScreenReady()) play.Tap("NavigationUI/Play");
        else play.CloseTopWindow();
        return false;
    }, timeout: 60);

    /// <summary>Waits until the results of a won deal are shown and accept taps.</summary>
    public static void GoToResults(this TestPlay play) =>
        play.StepUntil(() => play.World.First<LevelSummaryUI>() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }
            && play.TryFind("LevelSummaryUI/Record") == null, timeout: 20);

    /// <summary>Closes windows until the home screen has shown all its news. Doesn't leave a deal: call ShowHomeUI first.</summary>
    /// <param name="allowsLessons">If false, skips lessons and doesn't wait for the news, which may still open later.</param>
    public static void GoToHome(this TestPlay play, bool allowsLessons = true) => play.StepUntil(() =>
    {
        if (!allowsLessons) SkipLesson();
        if (play.IsHomeScreenReady() && (!allowsLessons || play.World.First<HomeUI>()!.IsOneByOneProcessed)) return true;
        play.CloseTopWindow();
        return false;
    }, timeout: 60);

    // Lessons have tests of their own, so they are skipped here.
    static void SkipLesson()
    {
        if (GuideCtrl.Instance.IsGuidingNow) GameViewController.Instance.FinishLesson(GuideCtrl.Instance.CurrentEventType);
    }

    /// <summary>
    /// Closes the topmost window if it accepts taps, whatever it shows. Leaves the home screen, a deal and its results open.
    /// </summary>
    public static void CloseTopWindow(this TestPlay play)
    {
        if (KvUIMgr.Instance?.GetTopShowView() is not { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } top
            || top is HomeUI or BaseGameUI or LevelSummaryUI) return;
        play.Key(Key.Escape);
        // Some gift windows are closed only by their button.
        if (top is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } && !play.World.Input.IsLocked
            && play.TryFind($"{top.Node.Name}/Bottom")?.Find<Button>(activeOnly: true) is { } take) play.Tap(take.Node);
    }
}

using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Puzzle, ocean pass, dice and bingo on the home screen: their buttons, and what the last deal has brought them.
partial class HomeUI
{
    EventButtonWithRedPointController miniGamePuzzleBtn = null!, miniGameOceanPassBtn = null!, miniGameDiceBtn = null!, miniGameBingoBtn = null!;
    Image oceanPassProgressBar = null!;

    static GameViewController Presenter => GameViewController.Instance;

    static GameCtrl Root => Presenter.GetGameCtrl();

    static MiniGamePuzzleCtrl Puzzle => Root.MiniGamePuzzleCtrl;

    static MiniGameOceanPassCtrl Pass => Root.MiniGameOceanPassCtrl;

    static MiniGameDiceCtrl Dice => Root.MiniGameDiceCtrl;

    static MiniGameBingoCtrl Bingo => Root.MiniGameBingoCtrl;

    EventButtonWithRedPointController AddPuzzle() => miniGamePuzzleBtn = GameButton(Icon.Puzzle, Role.Refuse, GuideEventType.EnterMiniGamePuzzleUI);

    EventButtonWithRedPointController AddOceanPass()
    {
        miniGameOceanPassBtn = GameButton(Icon.Key, Role.Bonus, GuideEventType.EnterMiniGameOceanPassUI);
        oceanPassProgressBar = miniGameOceanPassBtn.AddRing();
        return miniGameOceanPassBtn;
    }

    EventButtonWithRedPointController AddDice() => miniGameDiceBtn = GameButton(Icon.Dice, Role.Second, GuideEventType.EnterMiniGameDiceUI);

    EventButtonWithRedPointController AddBingo() => miniGameBingoBtn = GameButton(Icon.Bingo, Role.Price, GuideEventType.EnterMiniGameBingoUI);

    EventButtonWithRedPointController GameButton(string icon, Role role, GuideEventType lesson)
    {
        var button = rightEvents.Event(icon, role);
        button.Node.AddToLesson(lesson);
        return button;
    }

    // New pieces are only counted in the puzzle's window, which shows how they find their places, or when the next deal begins.
    void BringPuzzle() => FlyOnto(miniGamePuzzleBtn, "HomePuzzleFlyItem", Puzzle.GetFragmentCountOnlyCache());

    void BringOceanPass()
    {
        var keys = Pass.GetKey().Temp;
        if (keys <= 0 || !Pass.ShowOceanPassBtn()) return;
        Pass.CleanTempKey();
        oceanPassProgressBar.FillTo(Math.Min(1, Pass.GetCurRewardProgress()), RewardTiming.FindFlight);
        FlyOnto(miniGameOceanPassBtn, "HomeOceanPassFlyItem", keys);
    }

    void BringDice()
    {
        var dice = Dice.SaveData.diceTempCount;
        Dice.CleanDiceTemp();
        FlyOnto(miniGameDiceBtn, "HomeDiceFlyItem", dice, () => ShowDice(ViewUpdateType.Others));
    }

    void BringBingo()
    {
        var balls = Bingo.SaveData.tempBallCount;
        Bingo.CleanTemp();
        FlyOnto(miniGameBingoBtn, "HomeBingoFlyItem", balls, () => ShowBingo(ViewUpdateType.Others));
    }

    void ShowPuzzle(ViewUpdateType type)
    {
        if (ShowGame(miniGamePuzzleBtn, type, Presenter.ShowMiniGamePuzzleUI, Puzzle.CheckInActivity(activeRequired: false),
            Puzzle.GetActivityFinishLocalTime))
            miniGamePuzzleBtn.ShowRedPoint(Puzzle.CheckCanClaimReward() && !HasEntered(GameViewConfigEnum.MiniGamePuzzleUI), null);
    }

    void ShowOceanPass(ViewUpdateType type)
    {
        if (!ShowGame(miniGameOceanPassBtn, type, Presenter.ShowMiniGameOceanPassUI, Pass.ShowOceanPassBtn(), Pass.GetGiftsEndLocalTime)) return;
        oceanPassProgressBar.Filled = Math.Min(1, Pass.GetCurRewardProgress());
        miniGameOceanPassBtn.ShowRedPoint(Pass.HasRedPoint(), null);
    }

    void ShowDice(ViewUpdateType type)
    {
        if (ShowGame(miniGameDiceBtn, type, Presenter.ShowMiniGameDiceUI, Dice.ShowDiceBtn(), Dice.GetActivityFinishLocalTime))
            miniGameDiceBtn.ShowRedPoint(Dice.HasRedPoint(), null);
    }

    void ShowBingo(ViewUpdateType type)
    {
        if (ShowGame(miniGameBingoBtn, type, Presenter.ShowMiniGameBingoUI, Bingo.ShowBingoBtn(), Bingo.GetActivityFinishLocalTime))
            miniGameBingoBtn.ShowRedPoint(Bingo.SaveData.bingoBallCount > 0, Bingo.GetRedPointNum());
    }

    /// <summary>Shows or hides the button of a game that runs for a limited time. Returns whether the button is shown.</summary>
    bool ShowGame(EventButtonWithRedPointController button, ViewUpdateType type, Action open, bool isOn, Func<DateTime> finishTime)
    {
        if (type == ViewUpdateType.Init) button.Init(open);
        button.Node.Active = isOn;
        if (isOn) CountDown(button, finishTime());
        return isOn;
    }

    /// <summary>Starts a button's countdown, which ends the event. If the event has already ended, the button only stays for a reward.</summary>
    void CountDown(EventButtonWithRedPointController button, DateTime end) =>
        button.StartCountDown(end, Root.IsEndPending(end) ? Root.UpdateEvents : null);
}

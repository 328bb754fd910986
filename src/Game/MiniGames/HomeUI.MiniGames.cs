using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Shows the buttons of puzzle, ocean pass, dice and bingo on the home screen, and how items won in a deal fly to them.
partial class HomeUI
{
    EventButtonWithRedPointController miniGamePuzzleBtn = null!, miniGameOceanPassBtn = null!, miniGameDiceBtn = null!, miniGameBingoBtn = null!;
    Image oceanPassProgressBar = null!;

    static GameViewController ViewController => GameViewController.Instance;

    static GameCtrl Logic => ViewController.GetGameCtrl();

    static MiniGamePuzzleCtrl Puzzle => Logic.MiniGamePuzzleCtrl;

    static MiniGameOceanPassCtrl OceanPass => Logic.MiniGameOceanPassCtrl;

    static MiniGameDiceCtrl Dice => Logic.MiniGameDiceCtrl;

    static MiniGameBingoCtrl Bingo => Logic.MiniGameBingoCtrl;

    EventButtonWithRedPointController AddPuzzleButton() =>
        miniGamePuzzleBtn = AddGameButton(Icon.Puzzle, ColourRole.Refuse, GuideEventType.EnterMiniGamePuzzleUI);

    EventButtonWithRedPointController AddOceanPassButton()
    {
        miniGameOceanPassBtn = AddGameButton(Icon.Key, ColourRole.Bonus, GuideEventType.EnterMiniGameOceanPassUI);
        oceanPassProgressBar = miniGameOceanPassBtn.AddProgressRing();
        return miniGameOceanPassBtn;
    }

    EventButtonWithRedPointController AddDiceButton() =>
        miniGameDiceBtn = AddGameButton(Icon.Dice, ColourRole.Secondary, GuideEventType.EnterMiniGameDiceUI);

    EventButtonWithRedPointController AddBingoButton() =>
        miniGameBingoBtn = AddGameButton(Icon.Bingo, ColourRole.Price, GuideEventType.EnterMiniGameBingoUI);

    EventButtonWithRedPointController AddGameButton(string icon, ColourRole role, GuideEventType lesson)
    {
        var button = rightColumn.Event(icon, role);
        button.Node.MakeLessonTarget(lesson);
        return button;
    }

    // New pieces aren't credited here, but when the puzzle's window has placed them or when the next deal begins.
    void FlyPuzzlePiecesToButton() => FlyItemsOnto(miniGamePuzzleBtn, "HomePuzzleFlyItem", Puzzle.GetFragmentCountOnlyCache());

    void FlyPassKeysToButton()
    {
        var keys = OceanPass.GetKey().Temp;
        if (keys <= 0 || !OceanPass.ShowOceanPassBtn()) return;
        OceanPass.CleanTempKey();
        oceanPassProgressBar.FillTo(Math.Min(1, OceanPass.GetCurRewardProgress()), RewardTiming.MiniGameItemFlightTime);
        FlyItemsOnto(miniGameOceanPassBtn, "HomeOceanPassFlyItem", keys);
    }

    void FlyDiceToButton()
    {
        var dice = Dice.SaveData.diceTempCount;
        Dice.CleanDiceTemp();
        FlyItemsOnto(miniGameDiceBtn, "HomeDiceFlyItem", dice, () => ShowDiceButton(ViewUpdateType.Others));
    }

    void FlyBingoBallsToButton()
    {
        var balls = Bingo.SaveData.tempBallCount;
        Bingo.CleanTemp();
        FlyItemsOnto(miniGameBingoBtn, "HomeBingoFlyItem", balls, () => ShowBingoButton(ViewUpdateType.Others));
    }

    void ShowPuzzleButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGamePuzzleBtn, type, ViewController.ShowMiniGamePuzzleUI, Puzzle.CheckInActivity(activeRequired: false),
            Puzzle.GetActivityFinishLocalTime))
            miniGamePuzzleBtn.ShowRedPoint(Puzzle.CheckCanClaimReward() && !HasEntered(GameViewConfigEnum.MiniGamePuzzleUI), null);
    }

    void ShowOceanPassButton(ViewUpdateType type)
    {
        if (!ShowGameButton(miniGameOceanPassBtn, type, ViewController.ShowMiniGameOceanPassUI, OceanPass.ShowOceanPassBtn(),
            OceanPass.GetActivityFinishLocalTime))
            return;
        oceanPassProgressBar.FillAmount = Math.Min(1, OceanPass.GetCurRewardProgress());
        miniGameOceanPassBtn.ShowRedPoint(OceanPass.HasRedPoint(), null);
    }

    void ShowDiceButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGameDiceBtn, type, ViewController.ShowMiniGameDiceUI, Dice.ShowDiceBtn(), Dice.GetActivityFinishLocalTime))
            miniGameDiceBtn.ShowRedPoint(Dice.HasRedPoint(), null);
    }

    void ShowBingoButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGameBingoBtn, type, ViewController.ShowMiniGameBingoUI, Bingo.ShowBingoBtn(), Bingo.GetActivityFinishLocalTime))
            miniGameBingoBtn.ShowRedPoint(Bingo.SaveData.bingoBallCount > 0, Bingo.GetRedPointNum());
    }

    /// <summary>Shows or hides the button of a mini-game. Returns whether the button is shown.</summary>
    bool ShowGameButton(EventButtonWithRedPointController button, ViewUpdateType type, Action open, bool isShown, Func<DateTime> finishTime)
    {
        if (type == ViewUpdateType.Init) button.Init(open);
        button.Node.Active = isShown;
        if (isShown) CountDown(button, finishTime());
        return isShown;
    }

    /// <summary>Starts a button's countdown and updates the events at its end. A button whose event is over only stays for a reward.</summary>
    void CountDown(EventButtonWithRedPointController button, DateTime end) =>
        button.StartCountDown(end, Logic.IsEventEndPending(end) ? Logic.UpdateEvents : null);
}

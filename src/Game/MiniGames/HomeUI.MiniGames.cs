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

    static MiniGameOceanPassCtrl OceanPass => Root.MiniGameOceanPassCtrl;

    static MiniGameDiceCtrl Dice => Root.MiniGameDiceCtrl;

    static MiniGameBingoCtrl Bingo => Root.MiniGameBingoCtrl;

    EventButtonWithRedPointController AddPuzzleButton() =>
        miniGamePuzzleBtn = AddGameButton(Icon.Puzzle, Role.Refuse, GuideEventType.EnterMiniGamePuzzleUI);

    EventButtonWithRedPointController AddOceanPassButton()
    {
        miniGameOceanPassBtn = AddGameButton(Icon.Key, Role.Bonus, GuideEventType.EnterMiniGameOceanPassUI);
        oceanPassProgressBar = miniGameOceanPassBtn.AddRing();
        return miniGameOceanPassBtn;
    }

    EventButtonWithRedPointController AddDiceButton() =>
        miniGameDiceBtn = AddGameButton(Icon.Dice, Role.Secondary, GuideEventType.EnterMiniGameDiceUI);

    EventButtonWithRedPointController AddBingoButton() =>
        miniGameBingoBtn = AddGameButton(Icon.Bingo, Role.Price, GuideEventType.EnterMiniGameBingoUI);

    EventButtonWithRedPointController AddGameButton(string icon, Role role, GuideEventType lesson)
    {
        var button = rightColumn.Event(icon, role);
        button.Node.AddToLesson(lesson);
        return button;
    }

    // New pieces are only counted in the puzzle's window, which shows how they find their places, or when the next deal begins.
    void FlyPuzzlePieces() => FlyItemsOnto(miniGamePuzzleBtn, "HomePuzzleFlyItem", Puzzle.GetFragmentCountOnlyCache());

    void FlyPassKeys()
    {
        var keys = OceanPass.GetKey().Temp;
        if (keys <= 0 || !OceanPass.ShowOceanPassBtn()) return;
        OceanPass.CleanTempKey();
        oceanPassProgressBar.FillTo(Math.Min(1, OceanPass.GetCurRewardProgress()), RewardTiming.EventItemFlightTime);
        FlyItemsOnto(miniGameOceanPassBtn, "HomeOceanPassFlyItem", keys);
    }

    void FlyDice()
    {
        var dice = Dice.SaveData.diceTempCount;
        Dice.CleanDiceTemp();
        FlyItemsOnto(miniGameDiceBtn, "HomeDiceFlyItem", dice, () => ShowDiceButton(ViewUpdateType.Others));
    }

    void FlyBingoBalls()
    {
        var balls = Bingo.SaveData.tempBallCount;
        Bingo.CleanTemp();
        FlyItemsOnto(miniGameBingoBtn, "HomeBingoFlyItem", balls, () => ShowBingoButton(ViewUpdateType.Others));
    }

    void ShowPuzzleButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGamePuzzleBtn, type, Presenter.ShowMiniGamePuzzleUI, Puzzle.CheckInActivity(activeRequired: false),
            Puzzle.GetActivityFinishLocalTime))
            miniGamePuzzleBtn.ShowRedPoint(Puzzle.CheckCanClaimReward() && !HasEntered(GameViewConfigEnum.MiniGamePuzzleUI), null);
    }

    void ShowOceanPassButton(ViewUpdateType type)
    {
        if (!ShowGameButton(miniGameOceanPassBtn, type, Presenter.ShowMiniGameOceanPassUI, OceanPass.ShowOceanPassBtn(),
            OceanPass.GetGiftsEndLocalTime))
            return;
        oceanPassProgressBar.FillAmount = Math.Min(1, OceanPass.GetCurRewardProgress());
        miniGameOceanPassBtn.ShowRedPoint(OceanPass.HasRedPoint(), null);
    }

    void ShowDiceButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGameDiceBtn, type, Presenter.ShowMiniGameDiceUI, Dice.ShowDiceBtn(), Dice.GetActivityFinishLocalTime))
            miniGameDiceBtn.ShowRedPoint(Dice.HasRedPoint(), null);
    }

    void ShowBingoButton(ViewUpdateType type)
    {
        if (ShowGameButton(miniGameBingoBtn, type, Presenter.ShowMiniGameBingoUI, Bingo.ShowBingoBtn(), Bingo.GetActivityFinishLocalTime))
            miniGameBingoBtn.ShowRedPoint(Bingo.SaveData.bingoBallCount > 0, Bingo.GetRedPointNum());
    }

    /// <summary>Shows or hides the button of a game that runs for a limited time. Returns whether the button is shown.</summary>
    bool ShowGameButton(EventButtonWithRedPointController button, ViewUpdateType type, Action open, bool isOn, Func<DateTime> finishTime)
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

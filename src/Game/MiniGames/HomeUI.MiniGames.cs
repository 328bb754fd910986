using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Puzzle, ocean pass, dice and bingo on the home screen: their buttons, their beginnings and ends, and what the last deal has brought them.
partial class HomeUI
{
    /// <summary>The pieces have been seen to arrive; they are banked later.</summary>
    bool hasPlayedPuzzleAni;

    static GameViewController Presenter => GameViewController.Instance;

    static Player.GameCtrl Root => Presenter.GetGameCtrl();

    static MiniGamePuzzleCtrl Puzzle => Root.MiniGamePuzzleCtrl;

    static MiniGameOceanPassCtrl Pass => Root.MiniGameOceanPassCtrl;

    static MiniGameDiceCtrl Dice => Root.MiniGameDiceCtrl;

    static MiniGameBingoCtrl Bingo => Root.MiniGameBingoCtrl;

    public bool TryProcessMiniGamePuzzle()
    {
        Puzzle.TryFinishedCurPuzzle();
        var news = Puzzle.GetPuzzleDataInHome();
        if (news.willStartNewPuzzle)
        {
            Puzzle.StartNewMiniGameCycle();
            Presenter.ShowMiniGamePuzzleEnableUI();
        }
        ShowPuzzle(ViewUpdateType.Others);
        if (news.willStartNewPuzzle) return true;
        if (!news.willPlayAddAni || hasPlayedPuzzleAni) return false;
        hasPlayedPuzzleAni = true;
        FlyOnto(miniGamePuzzleBtn, "HomePuzzleFlyItem", news.willAutoEnterPuzzleUI ? Presenter.ShowMiniGamePuzzleUI : ContinueWithOneByOne);
        return true;
    }

    public bool TryProcessMiniGameOceanPass()
    {
        Pass.TryFinishedCurOceanPass();
        var isNew = Pass.CheckWillEnterNewOceanPass();
        if (isNew)
        {
            Pass.StartNewMiniGameCycle();
            Presenter.ShowMiniGameOceanPassEnableUI();
        }
        ShowOceanPass(ViewUpdateType.Others);
        if (isNew) return true;
        if (!Pass.ShowOceanPassBtn() || Pass.GetKey().Temp <= 0) return false;
        oceanPassProgressBar.FillTo(Math.Min(1, Pass.GetCurRewardProgress(withTemp: true)), LandsAfter);
        FlyOnto(miniGameOceanPassBtn, "HomeOceanPassFlyItem", () =>
        {
            if (Pass.CanEnterNextReward())
            {
                Presenter.ShowMiniGameOceanPassUI();
                return;
            }
            Pass.CleanTempKey();
            ContinueWithOneByOne();
        });
        return true;
    }

    public bool TryProcessMiniGameDice()
    {
        Dice.TryFinishedCurDice();
        var isNew = Dice.CheckWillEnterNewCycle();
        if (isNew)
        {
            Dice.StartNewMiniGameCycle();
            Presenter.ShowMiniGameDiceEnableUI();
        }
        ShowDice(ViewUpdateType.Others);
        if (isNew) return true;
        if (!Dice.ShowDiceBtn() || Dice.SaveData.diceTempCount <= 0) return false;
        FlyOnto(miniGameDiceBtn, "HomeDiceFlyItem", () =>
        {
            Dice.CleanDiceTemp();
            ShowDice(ViewUpdateType.Others);
            ContinueWithOneByOne();
        });
        return true;
    }

    public bool TryProcessMiniGameBingo()
    {
        Bingo.TryFinishedCurBingo();
        if (Bingo.NeedShowEndUI())
        {
            Bingo.AfterShowEndUI();
            Presenter.ShowMiniGameBingoEndUI(Bingo.isBingo());
            ShowBingo(ViewUpdateType.Others);
            return true;
        }
        if (Bingo.CheckWillEnterNewCycle())
        {
            Bingo.StartNewMiniGameCycle();
            // The first time a lesson points at the new button.
            if (Bingo.SaveData.startCount == 1) TellAgain();
        }
        ShowBingo(ViewUpdateType.Others);
        if (!Bingo.ShowBingoBtn() || Bingo.SaveData.tempBallCount <= 0) return false;
        FlyOnto(miniGameBingoBtn, "HomeBingoFlyItem", () =>
        {
            const int many = 10;
            Bingo.CleanTemp();
            ShowBingo(ViewUpdateType.Others);
            if (Bingo.SaveData.bingoBallCount > many) Presenter.ShowMiniGameBingoUI();
            else ContinueWithOneByOne();
        });
        return true;
    }

    partial void ShowPuzzle(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) hasPlayedPuzzleAni = false;
        if (ShowGame(miniGamePuzzleBtn, type, Presenter.ShowMiniGamePuzzleUI, Puzzle.CheckInActivity(activeRequired: false),
            Puzzle.GetActivityFinishLocalTime))
            miniGamePuzzleBtn.ShowRedPoint(Puzzle.CheckCanClaimReward() && !HasEntered(GameViewConfigEnum.MiniGamePuzzleUI), null);
    }

    partial void ShowOceanPass(ViewUpdateType type)
    {
        if (!ShowGame(miniGameOceanPassBtn, type, Presenter.ShowMiniGameOceanPassUI, Pass.ShowOceanPassBtn(), Pass.GetActivityFinishLocalTime)) return;
        oceanPassProgressBar.Filled = Math.Min(1, Pass.GetCurRewardProgress(withTemp: false));
        miniGameOceanPassBtn.ShowRedPoint(Pass.HasRedPoint(), null);
    }

    partial void ShowDice(ViewUpdateType type)
    {
        if (ShowGame(miniGameDiceBtn, type, Presenter.ShowMiniGameDiceUI, Dice.ShowDiceBtn(), Dice.GetActivityFinishLocalTime))
            miniGameDiceBtn.ShowRedPoint(Dice.HasRedPoint(), null);
    }

    partial void ShowBingo(ViewUpdateType type)
    {
        if (ShowGame(miniGameBingoBtn, type, Presenter.ShowMiniGameBingoUI, Bingo.ShowBingoBtn(), Bingo.GetActivityFinishLocalTime))
            miniGameBingoBtn.ShowRedPoint(Bingo.SaveData.bingoBallCount > 0, Bingo.GetRedPointNum());
    }

    /// <summary>The button of a game that runs for a time. False when it doesn't.</summary>
    bool ShowGame(EventButtonWithRedPointController button, ViewUpdateType type, Action open, bool isOn, Func<DateTime> finishTime)
    {
        if (type == ViewUpdateType.Init) button.Init(open);
        button.Node.Active = isOn;
        if (isOn) button.StartCountDown(finishTime(), null);
        return isOn;
    }
}

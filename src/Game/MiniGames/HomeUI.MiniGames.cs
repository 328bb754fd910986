/*
 * Gives each of four mini-games a button, a Show method that refreshes it, and a TryProcess method
 * that serves as one step in the home screen's queue. A TryProcess method first ends a cycle that
 * is over, then starts one that is due, and only then animates items that are waiting. It returns
 * true if it showed something and false if it did not. After an animation, either
 * ContinueWithOneByOne moves the queue on or the window of the game opens. The Add methods must
 * run before the others, because they fill the button fields that the rest relies on.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Shows the buttons of puzzle, ocean pass, dice and bingo on the home screen, and how items won in a deal fly to them.
partial class HomeUI
{
    /// <summary>
    /// In seconds: how long landed items stay in view before the next step, and how long the puzzle
    /// waits before its window opens.
    /// </summary>
    const float PauseAfterLanding = .2f, PauseBeforeBoard = 1.4f;

    EventButtonWithRedPointController miniGamePuzzleBtn = null!, miniGameOceanPassBtn = null!, miniGameDiceBtn = null!, miniGameBingoBtn = null!;
    Image oceanPassProgressBar = null!;

    /// <summary>The buttons that have got the new items of their game since the screen opened. Items arrive only once.</summary>
    readonly HashSet<EventButtonWithRedPointController> servedButtons = [];

    /// <summary>
    /// This and the properties below look up their object anew at each use instead of keeping it,
    /// so they need GameViewController.Instance to be set by then.
    /// </summary>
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

    /// <summary>
    /// Also registers the button as the target of the lesson that leads to the game, so each game
    /// must pass its own lesson.
    /// </summary>
    EventButtonWithRedPointController AddGameButton(string icon, ColourRole role, GuideEventType lesson)
    {
        var button = rightColumn.Event(icon, role);
        button.Node.MakeLessonTarget(lesson);
        return button;
    }

    /// <summary>Starts a new puzzle, or shows the pieces that the last deal brought. Opens the puzzle if they reach a box.</summary>
    public bool TryProcessMiniGamePuzzle()
    {
        Puzzle.TryFinishedCurPuzzle();
        if (Puzzle.CheckWillEnterNewPuzzle()) return StartGame(Puzzle.StartNewMiniGameCycle, ViewController.ShowMiniGamePuzzleEnableUI);
        var pieces = Puzzle.GetFragmentCountOnlyCache();
        // The call to Add must stay last: it marks the button as served, which may only happen
        // once all other conditions for the animation hold. On a second call it returns false, and
        // the same pieces don't fly again.
        if (pieces <= 0 || !Puzzle.CheckInActivity(activeRequired: false) || !servedButtons.Add(miniGamePuzzleBtn)) return false;
        // Read once before the routine starts, so that the method and the routine agree on who
        // goes on: the queue at once, or the puzzle window later.
        var willAutoEnterPuzzleUI = Puzzle.CheckCanClaimReward();
        Run(AddPieces(), "new pieces of the puzzle");
        if (!willAutoEnterPuzzleUI) ContinueWithOneByOne();
        return true;

        IEnumerator<Wait> AddPieces()
        {
            using var hold = Input.Lock(this);
            FlyItemsOnto(miniGamePuzzleBtn, "HomePuzzleFlyItem", pieces);
            // Waits one interval per piece, so 3 pieces take 3 intervals. Unlike with the bingo
            // balls, the flight time isn't added.
            yield return Wait.Seconds(pieces * FlyingMiniGameItems.Interval);
            if (!willAutoEnterPuzzleUI) yield break;
            yield return Wait.Seconds(PauseBeforeBoard);
            // The lock is released by hand before the window opens, as the using would hold it
            // until the routine ends. On the early exit above, the using does it.
            hold.Dispose();
            ViewController.ShowMiniGamePuzzleUI();
        }
    }

    /// <summary>Starts a new ocean pass, or shows the keys that deals brought. Opens the pass if they unlock a tier.</summary>
    public bool TryProcessMiniGameOceanPass()
    {
        OceanPass.TryFinishedCurOceanPass();
        if (OceanPass.CheckWillEnterNewOceanPass()) return StartGame(OceanPass.StartNewMiniGameCycle, ViewController.ShowMiniGameOceanPassEnableUI);
        if (OceanPass.GetKey().Temp <= 0 || !OceanPass.ShowOceanPassBtn() || !servedButtons.Add(miniGameOceanPassBtn)) return false;
        Run(AddKeys(), "new keys of the ocean pass");
        // Without a tier to open, the queue goes on while the keys still fly. Otherwise the
        // routine ends by opening the pass, and the queue isn't continued here.
        if (!OceanPass.CanEnterNextReward()) ContinueWithOneByOne();
        return true;

        IEnumerator<Wait> AddKeys()
        {
            using var hold = Input.Lock(this);
            FlyItemsOnto(miniGameOceanPassBtn, "HomeOceanPassFlyItem");
            yield return Wait.Seconds(FlyingMiniGameItems.FlightTime + PauseAfterLanding);
            // The ring fills only after the keys have landed, and counts the temporary ones.
            // Progress above 1 is cut to a full ring. The wait that follows is slightly longer
            // than the .7 seconds of filling, so the player sees the end of it.
            oceanPassProgressBar.FillTo(Math.Min(1, OceanPass.GetCurRewardProgress(withTemp: true)), .7f);
            yield return Wait.Seconds(.75f);
            if (!OceanPass.CanEnterNextReward())
            {
                // Cleared only after the ring has shown them. If a tier can be entered, the
                // temporary keys are left as they are when the pass opens.
                OceanPass.CleanTempKey();
                yield break;
            }
            hold.Dispose();
            ViewController.ShowMiniGameOceanPassUI();
        }
    }

    /// <summary>Starts a new dice game, or shows the dice that deals brought.</summary>
    public bool TryProcessMiniGameDice()
    {
        Dice.TryFinishedCurDice();
        if (Dice.CheckWillEnterNewCycle()) return StartGame(Dice.StartNewMiniGameCycle, ViewController.ShowMiniGameDiceEnableUI);
        if (Dice.SaveData.diceTempCount <= 0 || !Dice.ShowDiceBtn() || !servedButtons.Add(miniGameDiceBtn)) return false;
        Run(AddDice(), "new dice");
        return true;

        IEnumerator<Wait> AddDice()
        {
            using var hold = Input.Lock(this);
            FlyItemsOnto(miniGameDiceBtn, "HomeDiceFlyItem");
            yield return Wait.Seconds(FlyingMiniGameItems.FlightTime);
            // The temporary count is cleared before the button is refreshed, so that the button
            // shows the state after the landing. Until then the count stays above zero.
            Dice.CleanDiceTemp();
            ShowDiceButton(ViewUpdateType.Others);
            yield return Wait.Seconds(PauseAfterLanding);
            hold.Dispose();
            // Unlike the puzzle, the dice let the queue go on only after they have landed and the
            // input is free.
            ContinueWithOneByOne();
        }
    }

    /// <summary>
    /// Tells that the bingo is over, starts a new one, or shows the balls that deals brought. Opens the bingo if there are many. A lesson, not a window,
    /// announces the very first bingo, so the queue runs once more.
    /// </summary>
    public bool TryProcessMiniGameBingo()
    {
        Bingo.TryFinishedCurBingo();
        if (Bingo.NeedShowEndUI())
        {
            // The result is read for the window before AfterShowEndUI runs, so keep this order.
            ViewController.ShowMiniGameBingoEndUI(Bingo.isBingo());
            Bingo.AfterShowEndUI();
            return true;
        }
        if (Bingo.CheckWillEnterNewCycle())
        {
            Bingo.StartNewMiniGameCycle();
            RefreshFeatureButtons(ViewUpdateType.Others);
            // True only for the first bingo, which leaves here with false. Later ones go on to the
            // balls below without an announcement.
            restartOneByOne = Bingo.SaveData.startCount == 1;
            if (restartOneByOne) return false;
        }
        var balls = Bingo.SaveData.tempBallCount;
        if (balls <= 0 || !Bingo.ShowBingoBtn() || !servedButtons.Add(miniGameBingoBtn)) return false;
        Run(AddBalls(), "new balls of the bingo");
        return true;

        IEnumerator<Wait> AddBalls()
        {
            using var hold = Input.Lock(this);
            FlyItemsOnto(miniGameBingoBtn, "HomeBingoFlyItem", balls);
            // One interval per ball plus one flight: with 4 balls, 4 intervals and the flight
            // time, so that the last ball has landed before the count is cleared.
            yield return Wait.Seconds(balls * FlyingMiniGameItems.Interval + FlyingMiniGameItems.FlightTime);
            Bingo.CleanTemp();
            ShowBingoButton(ViewUpdateType.Others);
            yield return Wait.Seconds(PauseAfterLanding);
            hold.Dispose();
            if (Bingo.HasManyBalls) ViewController.ShowMiniGameBingoUI();
            else ContinueWithOneByOne();
        }
    }

    /// <summary>Starts a mini-game that is due, and announces it.</summary>
    bool StartGame(Func<bool> start, Action announce)
    {
        // The buttons are refreshed between start and announcement, so that they already reflect
        // the new cycle when the window appears.
        start();
        RefreshFeatureButtons(ViewUpdateType.Others);
        announce();
        return true;
    }

    void ShowPuzzleButton(ViewUpdateType type)
    {
        Puzzle.TryFinishedCurPuzzle();
        // The red point needs both a reward to claim and a puzzle window that hasn't been entered.
        if (ShowGameButton(miniGamePuzzleBtn, type, ViewController.ShowMiniGamePuzzleUI, Puzzle.CheckInActivity(activeRequired: false),
            Puzzle.GetActivityFinishLocalTime))
            miniGamePuzzleBtn.ShowRedPoint(Puzzle.CheckCanClaimReward() && !HasEntered(GameViewConfigEnum.MiniGamePuzzleUI), null);
    }

    void ShowOceanPassButton(ViewUpdateType type)
    {
        // Ending an overdue pass first keeps the checks below from seeing a cycle that is over.
        OceanPass.TryFinishedCurOceanPass();
        if (!ShowGameButton(miniGameOceanPassBtn, type, ViewController.ShowMiniGameOceanPassUI, OceanPass.ShowOceanPassBtn(),
            OceanPass.GetActivityFinishLocalTime))
            return;
        oceanPassProgressBar.FillAmount = Math.Min(1, OceanPass.GetCurRewardProgress());
        miniGameOceanPassBtn.ShowRedPoint(OceanPass.HasRedPoint(), null);
    }

    void ShowDiceButton(ViewUpdateType type)
    {
        Dice.TryFinishedCurDice();
        if (ShowGameButton(miniGameDiceBtn, type, ViewController.ShowMiniGameDiceUI, Dice.ShowDiceBtn(), Dice.GetActivityFinishLocalTime))
            miniGameDiceBtn.ShowRedPoint(Dice.HasRedPoint(), null);
    }

    void ShowBingoButton(ViewUpdateType type)
    {
        Bingo.TryFinishedCurBingo();
        if (ShowGameButton(miniGameBingoBtn, type, ViewController.ShowMiniGameBingoUI, Bingo.ShowBingoBtn(), Bingo.GetActivityFinishLocalTime))
            miniGameBingoBtn.ShowRedPoint(Bingo.SaveData.bingoBallCount > 0, Bingo.GetRedPointNum());
    }

    /// <summary>Shows or hides the button of a mini-game. Returns whether the button is shown.</summary>
    bool ShowGameButton(EventButtonWithRedPointController button, ViewUpdateType type, Action open, bool isShown, Func<DateTime> finishTime)
    {
        // The click action is set only on the Init update, so the first call for a button must be
        // of that type. Later refreshes change just visibility and countdown.
        if (type == ViewUpdateType.Init) button.Init(open);
        button.Node.Active = isShown;
        // The finish time is passed as a function, so it is asked for only when the button is
        // shown.
        if (isShown) button.StartCountDown(finishTime(), null);
        return isShown;
    }
}

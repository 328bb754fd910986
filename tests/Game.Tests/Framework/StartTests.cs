/*
 * Plays the start of the game up to its first screen, including starts that get stuck or break.
 * Presenter replaces the real screens: it records what the start calls and keeps the callback that
 * accepts the terms, so a test decides when to go on. The path runs from creating the logic
 * through the LOADING scene, the terms and the second stage to the MAIN scene. A start that does
 * not get through must end in a message with a Quit button.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Framework;

public class StartTests
{
    /// <summary>A presenter without screens that records what the start calls.</summary>
    sealed class Presenter : IStartPresenter
    {
        public readonly List<string> Calls = [];
        /// <summary>
        /// IsBroken makes creating the logic throw; HasNoHome lets the MAIN scene open without a
        /// screen.
        /// </summary>
        public bool IsBroken, HasNoHome;
        public Action? Accept;
        bool hasController;

        public bool HasScreen { get; private set; }

        public bool IsControllerNull() => !hasController;

        public void CreateController()
        {
            // Throws before hasController is set, so IsControllerNull stays true after the
            // failure.
            if (IsBroken) throw new InvalidOperationException("no fish today");
            hasController = true;
            Calls.Add("logic");
        }

        public void CleanLevelCompleteRandomAdsIds() { }

        public void EnterScene(KvSceneType sceneType) => SceneFlow.Instance.Change(sceneType);

        public void FinishEnterScene(KvSceneType sceneType)
        {
            Calls.Add($"{sceneType} in {World.Current.SceneName}");
            // Entering MAIN counts as showing a screen unless the test asks for a missing home;
            // later scenes of other types leave the value alone.
            if (sceneType == KvSceneType.MAIN) HasScreen = !HasNoHome;
            if (sceneType != KvSceneType.LOADING) return;
            // Hands the loading bar its three callbacks. The terms callback stores goOn instead of
            // calling it, so the start stands still until a test invokes Accept.
            GameMain.Event.Broadcast(MessageEventName.PROGRESS_LOADING, new LoadingUIData
            {
                AfterInitNecessary = () => Calls.Add("after logic"),
                ShowTermsNotices = goOn =>
                {
                    HasScreen = true;
                    Accept = goOn;
                },
                ReadyStartGame = report => RoutineStarter.StartRoutine(SecondStage(report)),
            });
        }

        IEnumerator<Wait> SecondStage(Action<int, int> report)
        {
            Calls.Add("second stage");
            HasScreen = false;
            // Reports 50, 60 and so on up to 100, one value per frame, which is much faster than
            // the bar is allowed to move.
            for (var done = 50; done <= 100; done += 10)
            {
                report(done, 100);
                yield return Wait.Frame;
            }
        }
    }

    static TestPlay Start(Presenter presenter) => new(world =>
    {
        // The presenter has to be in place before Entry.Start, or the start would not use it.
        world.Service<StartUp>().Presenter = presenter;
        Entry.Start(world, new());
    });

    [Fact]
    public void The_first_step_of_a_new_player_is_noted_between_the_two_stages_of_the_start()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        // Stops at the first moment the log step checks true. The launch step must still check
        // false then, which fixes the order of the two. Instance is null until the logic exists.
        play.StepUntil(static () => GameCtrl.Instance?.OneOffEventCtrl.CheckNewbieStepTrigger(NewbieStep.guide_first_init_log) == true, atMost: 10);
        Assert.False(GameCtrl.Instance!.OneOffEventCtrl.CheckNewbieStepTrigger(NewbieStep.guide_first_launch));
    }

    [Fact]
    public void The_bar_fills_without_a_jump_and_the_game_opens_after_the_terms_are_accepted()
    {
        var presenter = new Presenter();
        using var play = Start(presenter);
        // Ample time to pass the half, yet the bar must stay there because nobody has accepted the
        // terms.
        play.Step(15);
        Assert.Equal(["logic", "LOADING in Launch", "after logic"], presenter.Calls);
        var bar = play.World.First<LoadingProcessItem>()!;
        Assert.Equal(0.5f, bar.Shown, 2);
        presenter.Accept!();
        // A double tap on the button must start the second stage once, as the recorded calls
        // confirm below.
        presenter.Accept!();
        var last = bar.Shown;
        for (var frame = 0; frame < 70; frame++)
        {
            play.Step();
            // The bar may grow by about 0.0067 per step, plus a margin for rounding, and never
            // shrink. After 70 steps it has gained at most about 0.47 of the missing 0.5, so MAIN
            // is still to come.
            Assert.InRange(bar.Shown - last, 0, 0.4f / 60 + 0.0001f);
            last = bar.Shown;
        }
        play.StepUntil(() => presenter.Calls.Count > 4, atMost: 1);
        Assert.Equal(["second stage", "MAIN in Main"], presenter.Calls[3..]);
        // The loading screen waits for the first window, but not endlessly.
        play.Step(6);
        Assert.False(bar.Exists());
        Assert.Null(play.World.First<StartWatch>());
    }

    [Fact]
    public void Scenes_that_run_beside_the_game_do_not_launch_it_again()
    {
        var presenter = new Presenter();
        using var play = Start(presenter);
        play.StepUntil(() => presenter.Accept != null);
        // Initialises again while the first start waits for the terms. The scene and the recorded
        // calls must stay as they were.
        GameMain.Create().Init();
        play.Step(0.1);
        Assert.IsType<LaunchScene>(GameMain.Scene.CurrentScene);
        Assert.Equal(["logic", "LOADING in Launch", "after logic"], presenter.Calls);
    }

    [Fact]
    public void What_is_missing_is_named_on_screen_with_a_way_out()
    {
        using var play = new TestPlay(static world =>
        {
            // The check returns false each time, so this need is never met and the start cannot
            // continue.
            world.Service<StartUp>().Need("fish", static () => { }, static () => false);
            Entry.Start(world, new());
        });
        play.Expect("The game does not start");
        play.Step(11);
        Assert.Contains("fish", play.Find("Trouble/Text").Get<Text>()!.Value);
        play.Tap("Quit");
        Assert.True(play.World.HasQuit);
    }

    [Fact]
    public void A_first_screen_that_does_not_open_is_told_too_and_nothing_blocks_the_way_out()
    {
        var presenter = new Presenter { HasNoHome = true };
        using var play = Start(presenter);
        play.StepUntil(() => presenter.Accept != null);
        presenter.Accept!();
        play.StepUntil(() => play.World.SceneName == "Main");
        // Locks the input of the whole stage, as a start that hangs might leave it; the Quit
        // button must react all the same.
        play.World.Input.Lock(play.World.Root);
        play.Expect("The game does not start");
        play.Step(11);
        play.Tap("Quit");
        Assert.True(play.World.HasQuit);
    }

    [Fact]
    public void A_start_that_breaks_says_why()
    {
        using var play = Start(new() { IsBroken = true });
        // The text of the exception is expected in addition to the general notice, so the cause is
        // not swallowed.
        play.Expect("no fish today");
        play.Expect("The game does not start");
        play.Step(11);
        Assert.Contains("21 %", play.Find("Trouble/Text").Get<Text>()!.Value);
    }
}

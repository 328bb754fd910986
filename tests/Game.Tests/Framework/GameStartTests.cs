/*
 * Tests the start of the game from `GameLauncher.Start` to the first window. Some tests run the
 * real game, others put a `FakePresenter` into the `StartUp` service, which records how far the
 * start has come and can be made to fail. The path leads from the splash screen to the loading
 * bar, the terms, a second loading stage and the main scene. If it breaks off, a trouble screen
 * must say why and let the player quit.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Framework;

public class GameStartTests
{
    /// <summary>A presenter without screens that records the calls made during start-up.</summary>
    sealed class FakePresenter : IGamePresenter
    {
        public readonly List<string> RecordedCalls = [];
        public bool IsBroken, LacksHomeScreen;
        public Action? Accept;
        /// <summary>
        /// Set only when `CreateGameCtrl` succeeds, so a broken presenter goes on reporting that
        /// there is no controller.
        /// </summary>
        bool isGameLogicCreated;

        public bool HasOpenWindow { get; private set; }

        public bool IsControllerNull() => !isGameLogicCreated;

        public void CreateGameCtrl()
        {
            if (IsBroken) throw new InvalidOperationException("no fish today");
            isGameLogicCreated = true;
            RecordedCalls.Add("logic");
        }

        public void CleanLevelCompleteRandomAdsIds() { }

        public void EnterScene(KvSceneType sceneType) => SceneSwitcher.Instance.Change(sceneType);

        public void FinishEnterScene(KvSceneType sceneType)
        {
            // Records the scene type with the name of the scene that is really loaded, so a notice
            // that comes before the change of scene would show.
            RecordedCalls.Add($"{sceneType} in {World.Current.SceneName}");
            // An open window is the sign that the home screen is there. With `LacksHomeScreen` it
            // stays false, and the start can never be complete.
            if (sceneType == KvSceneType.MAIN) HasOpenWindow = !LacksHomeScreen;
            if (sceneType != KvSceneType.LOADING) return;
            // Hands the loading screen its callbacks. The one for the terms only stores `goOn` in
            // `Accept`, so loading stands still until the test calls it.
            GameMain.Event.Broadcast(MessageEventName.PROGRESS_LOADING, new LoadingUIData
            {
                AfterInitNecessary = () => RecordedCalls.Add("after logic"),
                ShowTermsNotices = goOn =>
                {
                    HasOpenWindow = true;
                    Accept = goOn;
                },
                ReadyStartGame = report => RoutineStarter.StartRoutine(RunSecondLoadingStage(report)),
            });
        }

        IEnumerator<Wait> RunSecondLoadingStage(Action<int, int> report)
        {
            RecordedCalls.Add("second stage");
            HasOpenWindow = false;
            // Reports six steps from 50 to 100 in as many frames, much faster than the bar may
            // move, which lets a test see whether the bar smooths them.
            for (var done = 50; done <= 100; done += 10)
            {
                report(done, 100);
                yield return Wait.Frame;
            }
        }
    }

    static TestPlay Start(FakePresenter presenter) => new(world =>
    {
        // The presenter must be in place before the launcher runs, as the start makes its calls to
        // it.
        world.GetService<StartUp>().Presenter = presenter;
        GameLauncher.Start(world, new());
    });

    [Fact]
    public void The_splash_screen_gets_an_empty_loading_bar_after_two_seconds()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.Step(1.95);
        Assert.Null(play.World.First<LoadingProcessItem>());
        play.StepUntil(() => play.World.First<LoadingProcessItem>() != null, timeout: .2);
        Assert.Equal(0, play.Find("LoadingBar/Filling").Get<Image>()!.FillAmount);
    }

    [Fact]
    public void The_splash_screen_paints_the_first_tank()
    {
        using var play = new TestPlay(static world =>
        {
            // No other test paints at this size.
            world.Screen.Resize(200, 500);
            world.Renderer.PaintsOnWorkerThreads = true;
            GameLauncher.Start(world, new());
        });
        // The names depend on the size of the screen, so they are read after the resize.
        var names = TankScene.GetFirstPictureNames(play.World.Screen);
        play.Step(2.1);
        // After 2.1 seconds the bar may be missing only because the pictures are not ready. If it
        // is there, they must all be painted.
        Assert.True(play.World.First<LoadingProcessItem>() == null || ArePainted());
        // The splash screen waits for eight seconds at most. A busy machine may need longer, so the time in the game stands still.
        Assert.True(SpinWait.SpinUntil(ArePainted, TimeSpan.FromMinutes(1)));
        play.StepUntil(() => play.World.First<LoadingProcessItem>() != null, timeout: 1);

        bool ArePainted() => names.All(static name => PictureLibrary.Get(name).IsReady);
    }

    [Fact]
    public void The_first_analytics_event_of_a_new_player_is_recorded_during_loading()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.StepUntil(static () => GameCtrl.Instance?.OneOffEventCtrl.CheckNewbieStepTrigger(NewbieStep.guide_first_init_log) == true, timeout: 10);
        Assert.False(GameCtrl.Instance!.OneOffEventCtrl.CheckNewbieStepTrigger(NewbieStep.guide_first_launch));
    }

    [Fact]
    public void The_loading_bar_fills_without_a_jump_and_the_game_opens_after_the_terms_are_accepted()
    {
        var presenter = new FakePresenter();
        using var play = Start(presenter);
        // Far longer than loading needs. The start must wait for the terms with the bar half full
        // and must not treat the wait as a failure.
        play.Step(15);
        Assert.Equal(["logic", "LOADING in Launch", "after logic"], presenter.RecordedCalls);
        var bar = play.World.First<LoadingProcessItem>()!;
        Assert.Equal(0.5f, bar.ShownProgress, 2);
        presenter.Accept!();
        // A second acceptance must change nothing: "second stage" is recorded only once.
        presenter.Accept!();
        var last = bar.ShownProgress;
        for (var frame = 0; frame < 70; frame++)
        {
            play.Step();
            // The bar may gain 0.4 a second, which is 0.4 / 60 in a frame, plus a little for
            // rounding. From 0.5 it needs 75 frames to fill, so it is still moving in all 70
            // frames checked here.
            Assert.InRange(bar.ShownProgress - last, 0, 0.4f / 60 + 0.0001f);
            last = bar.ShownProgress;
        }
        // Three calls were recorded before the terms, so more than four means that both the second
        // stage and the main scene have been reached.
        play.StepUntil(() => presenter.RecordedCalls.Count > 4, timeout: 1);
        Assert.Equal(["second stage", "MAIN in Main"], presenter.RecordedCalls[3..]);
        // The loading screen waits for the first window, but not endlessly.
        play.Step(6);
        Assert.False(bar.Exists());
        Assert.Null(play.World.First<StartUpMonitor>());
    }

    [Fact]
    public void The_scene_module_does_not_launch_a_running_game_again()
    {
        var presenter = new FakePresenter();
        using var play = Start(presenter);
        play.StepUntil(() => presenter.Accept != null);
        // Creates the framework's own entry object while the game is already loading. Its scene
        // module must settle on the launch scene without repeating any call to the presenter.
        GameMain.Create().Init();
        play.Step(0.1);
        Assert.IsType<LaunchScene>(GameMain.Scene.CurrentScene);
        Assert.Equal(["logic", "LOADING in Launch", "after logic"], presenter.RecordedCalls);
    }

    [Fact]
    public void If_a_part_of_the_game_is_missing_the_player_is_told_which_and_can_quit()
    {
        using var play = new TestPlay(static world =>
        {
            // Adds a requirement whose check always fails, before the launcher starts. Its name
            // must appear in the message to the player.
            world.GetService<StartUp>().AddRequirement("fish", static () => { }, static () => false);
            GameLauncher.Start(world, new());
        });
        play.ExpectError("The game does not start");
        play.Step(13);
        Assert.Contains("fish", play.Find("Trouble/Text").Get<Text>()!.Value);
        play.Tap("Quit");
        Assert.True(play.World.HasQuit);
    }

    [Fact]
    public void If_the_first_screen_does_not_open_the_player_is_told_and_can_quit()
    {
        var presenter = new FakePresenter { LacksHomeScreen = true };
        using var play = Start(presenter);
        play.StepUntil(() => presenter.Accept != null);
        presenter.Accept!();
        play.StepUntil(() => play.World.SceneName == "Main");
        // Locks the input of the whole world, as a start that got stuck might leave it. The Quit
        // button must work even so.
        play.World.Input.Lock(play.World.Root);
        play.ExpectError("The game does not start");
        play.Step(13);
        play.Tap("Quit");
        Assert.True(play.World.HasQuit);
    }

    [Fact]
    public void A_failed_start_says_why()
    {
        using var play = Start(new() { IsBroken = true });
        // Two errors are expected: the exception of the presenter itself and the later report that
        // the start has failed. The message then shows how far loading got, here 21 %.
        play.ExpectError("no fish today");
        play.ExpectError("The game does not start");
        play.Step(13);
        Assert.Contains("21 %", play.Find("Trouble/Text").Get<Text>()!.Value);
    }
}

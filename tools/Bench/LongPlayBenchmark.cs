using System.Diagnostics;
using System.Globalization;
using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Aquarium;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Soak;
using static SDL.SDL3;

namespace Coralby.Bench;

/// <summary>
/// Measures the program's memory after long play. A player with twelve fish and all events wins deals, and between them taps the
/// buttons of the home screen and of the windows that these open. The frames are long, so that an hour of play takes only minutes.
/// </summary>
sealed class LongPlayBenchmark : TestPlay
{
    /// <summary>The argument for the second Bench process, which runs this benchmark with the runtime settings of the game.</summary>
    public const string Name = "evening";

    const double MaxMemoryMegabytes = 350;
    const int MovesPerDeal = 12, WindowVisitsPerDeal = 2, PictureExpiryMilliseconds = 5000, CleanUpWaitMilliseconds = 1500;

    static readonly double[] reportMinutes = [0, 10, 30, 60];

    readonly GameWindow window = new(750, 1334);
    readonly HashSet<Type> seenWindowTypes = [];
    readonly Dictionary<string, int> tapsPerButton = [];
    int dealCount;

    LongPlayBenchmark(string dataFolder) : base(Start, dataFolder: dataFolder)
    {
        FrameTime = 2 / 15.0;
        window.World = World;
        SDL_GL_SetSwapInterval(0);
        // Lets all errors in the log pass: finding them is the tests' job.
        ExpectError("");
    }

    public static IEnumerable<Measurement> Measure()
    {
        var folder = BenchmarkWorlds.GetUnusedPath();
        using (var play = new TestPlay(static world => GameLauncher.Start(world, new()), dataFolder: folder))
        {
            GameMonkeyTest.WaitUntilPlayable(play);
            SampleGame.GiveAdvancedProgress(GameCtrl.Instance!);
            play.World.Quit();
        }
        var here = AppContext.BaseDirectory;
        using var program = Process.Start(new ProcessStartInfo("dotnet",
            ["exec", "--runtimeconfig", Path.Combine(here, "Coralby.runtimeconfig.json"), Path.Combine(here, "Bench.dll"), Name, folder]) { RedirectStandardOutput = true })!;
        while (program.StandardOutput.ReadLine() is { } line)
            if (line.Split(' ') is [Name, var minutes, var deals, var windows, var bytes])
                yield return new($"Resident memory after {minutes} minutes, {deals} deals, {windows} windows",
                    long.Parse(bytes, CultureInfo.InvariantCulture) / 1e6, "MB", MaxMemoryMegabytes);
        program.WaitForExit();
        if (program.ExitCode != 0) yield return new("Hours of play that ended with an error", 1, "", 0);
    }

    public static void Play(string dataFolder)
    {
        MemoryTrimmer.Begin();
        GameRunner.PrepareSounds();
        MethodPrecompiler.Begin();
        using var play = new LongPlayBenchmark(dataFolder);
        play.PlayAndReportMemory();
    }

    public override void Step()
    {
        base.Step();
        SDL_PumpEvents();
        if (window.World != World) window.World = World;
        window.Update();
        window.Show();
        if (Top != null) seenWindowTypes.Add(Top.GetType());
    }

    static UIWindowBase? Top => KvUIMgr.Instance?.GetTopShowView();

    static void Start(World world)
    {
        world.Renderer.PaintsOnWorkerThreads = true;
        GameLauncher.Start(world, new());
    }

    void PlayAndReportMemory()
    {
        var start = Clock.Utc;
        foreach (var minutes in reportMinutes)
        {
            ScreenNavigator.GoToHome(this);
            while ((Clock.Utc - start).TotalMinutes < minutes)
            {
                for (var i = 0; i < WindowVisitsPerDeal; i++) VisitLeastUsedWindow();
                PlayDeal();
                ScreenNavigator.GoToHome(this);
            }
            // Pictures that were just shown are still cached, and at these long frames there are many of them.
            for (var end = Environment.TickCount64 + PictureExpiryMilliseconds; Environment.TickCount64 < end;) Step();
            // The game cleans up twice a minute of real time, but this hour of play takes only a few minutes. The first call collects the garbage
            // in the background, the second one returns its memory.
            for (var i = 0; i < 2; i++)
            {
                MemoryTrimmer.Trim();
                Thread.Sleep(CleanUpWaitMilliseconds);
            }
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{Name} {minutes} {dealCount} {seenWindowTypes.Count} {Environment.WorkingSet}"));
        }
    }

    /// <summary>Taps the least tapped button of the home screen, then that of the window that it opens.</summary>
    void VisitLeastUsedWindow()
    {
        TapLeastUsedButton(World.First<HomeUI>()!.Node.FindAll<Button>(activeOnly: true).Concat(World.First<NavigationUI>()!.Node.FindAll<Button>(activeOnly: true)));
        if (Top is { } top and not HomeUI) TapLeastUsedButton(top.Node.FindAll<Button>(activeOnly: true));
        ScreenNavigator.GoToHome(this);
    }

    void TapLeastUsedButton(IEnumerable<Button> buttons)
    {
        var next = buttons.Where(static button => button.Node.Name is not ("Play" or "Close")).MinBy(button =>
            tapsPerButton.GetValueOrDefault(button.Node.Path));
        if (next == null) return;
        tapsPerButton[next.Node.Path] = tapsPerButton.GetValueOrDefault(next.Node.Path) + 1;
        GameMonkeyTest.TapNode(this, next.Node);
        Step(2.5);
    }

    void PlayDeal()
    {
        ScreenNavigator.GoToDeal(this);
        var player = new AutomaticDealPlayer(this, GameCtrl.Instance!.GetMainLevelPlayCtrl());
        for (var moves = 0; moves < MovesPerDeal && player.Window.GameLifeState == GameLevelLifeState.InGame; moves++)
        {
            if (player.Level.GetHintStepsWithHint() is not [var step, ..]) break;
            player.Tap(step.IsOpenToCloseStep() ? SolitairePos.Close : step.start, step.count);
            Step(0.4);
        }
        ScreenNavigator.Win(this);
        StepUntil(() => !World.First<BaseGameUI>()?.IsTop ?? true, timeout: 60);
        dealCount++;
    }
}

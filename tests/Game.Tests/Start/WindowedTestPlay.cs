using Coralby.Desktop;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Game.Tests.Home;
using Coralby.Soak;
using SDL;
using static SDL.SDL3;

namespace Coralby.Game.Tests.Start;

/// <summary>Plays in a real window of the program. Time is simulated, so a slow machine changes nothing.</summary>
sealed class WindowedTestPlay(Action<World> start) : TestPlay(start)
{
    const int FramesPerScreenshot = 60;

    GameWindow? window;
    int frameCount;

    /// <summary>Plays as a new player: wins the first deal, buys the first fish in the lesson, and plays cards until ten minutes are over.</summary>
    public static void PlayFirstMinutes()
    {
        const double minutes = 10;
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException($"There is no display: {SDL_GetError()}");
        using (var play = new WindowedTestPlay(static world => GameLauncher.Start(world, new())))
        {
            var from = play.Clock.Utc;
            FirstMinutesTests.WinFirstDeal(play);
            FirstMinutesTests.BuyFirstFish(play);
            while ((play.Clock.Utc - from).TotalMinutes < minutes) PlayDealByHints(play);
            Console.WriteLine($"{GameCtrl.Instance!.AllFinishedLevelCount} deals won in {minutes} minutes, "
                + $"{play.frameCount / FramesPerScreenshot} pictures");
            play.window!.Dispose();
        }
        SDL_Quit();
    }

    public override void Step()
    {
        base.Step();
        if (++frameCount % FramesPerScreenshot != 0) return;
        window ??= new(450, 800);
        if (window.World != World) window.World = World;
        SDL_PumpEvents();
        window.Update();
        window.Show();
    }

    /// <summary>Follows the hints. If there are none left, the player gives up and goes home.</summary>
    static void PlayDealByHints(TestPlay play)
    {
        const int mostMoves = 200;
        ScreenNavigator.GoToHome(play);
        play.GoToDeal();
        var player = new AutomaticDealPlayer(play, GameCtrl.Instance!.GetMainLevelPlayCtrl());
        for (var moves = 0; moves < mostMoves && player.Window.GameLifeState == GameLevelLifeState.InGame; moves++)
        {
            if (player.Level.GetHintStepsWithHint() is not [var step, ..]) break;
            player.Tap(step.IsOpenToCloseStep() ? SolitairePos.Close : step.start, step.count);
            play.Step(1);
        }
    }
}

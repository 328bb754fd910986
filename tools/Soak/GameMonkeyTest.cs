using System.Numerics;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Soak;

/// <summary>
/// Plays the whole game at random, like a child: taps on all buttons, drags, presses the back key, resizes the window, and
/// sometimes comes back the next day.
/// </summary>
public static class GameMonkeyTest
{
    const double MaxWaitTime = 30;

    /// <summary>
    /// Makes the given number of random inputs, from the first start on. Fails if anything throws or the game stops accepting touches.
    /// </summary>
    public static void Play(int seed, int inputCount)
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()), seed: seed);
        var random = new Random(seed);
        if (seed % 2 == 0) GiveAdvancedProgress(play);
        var doings = new Queue<string>();
        for (var i = 0; i < inputCount; i++)
        {
            try
            {
                doings.Enqueue(MakeRandomInput(play, random));
                if (doings.Count > 20) doings.Dequeue();
                if (play.World.HasQuit) play.Restart();
                if (i % 100 == 99) Check(play);
            }
            catch (Exception error)
            {
                throw new TestFailure($"Seed {seed}, input {i}: {error.Message}\nLast: {string.Join(", ", doings)}", error);
            }
        }
        Check(play);
    }

    /// <summary>Gives the player many won deals and a higher level, so that all mini-games are unlocked.</summary>
    public static void GiveAdvancedProgress(TestPlay play)
    {
        const int wins = 30, level = 10;
        play.StepUntil(() => AcceptsTouches(play), MaxWaitTime);
        var player = GameCtrl.Instance!.PlayerInfoCtrl;
        for (var i = 0; i < wins; i++) player.OnLevelPass(SolitaireMode.Main, isDraw3: false);
        player.AddExp(Enumerable.Range(2, level - 1).Sum(player.GetExpCost), addToCache: false);
        GameViewController.Instance.ShowHomeUI();
    }

    /// <summary>Makes one random input and returns its name.</summary>
    public static string MakeRandomInput(TestPlay play, Random random)
    {
        // A video covers the whole game and gets all touches.
        var world = play.World.FrontWorld;
        string doing;
        switch (random.Next(20))
        {
            case < 9 when world.Root.FindAll<Button>(activeOnly: true) is { Count: > 0 } buttons:
                var button = buttons[random.Next(buttons.Count)].Node;
                doing = button.Path;
                for (var taps = random.Next(3) == 0 ? 2 : 1; taps > 0; taps--) TapNode(play, button, random.Next(3));
                break;
            case < 14:
                doing = "drag";
                play.PointerDown(RandomPoint());
                play.MovePointerTo(RandomPoint(), random.NextDouble() * 0.2);
                play.PointerUp();
                break;
            case < 16:
                doing = "back key";
                play.Key(Key.Escape);
                break;
            case 16:
                doing = "size";
                world.Screen.Resize(random.Next(300, 1600), random.Next(300, 1600));
                break;
            case 17:
                doing = "pause";
                play.Pause();
                if (random.Next(10) == 0) play.Clock.Advance(20 * 3600);
                play.Pause(false);
                break;
            default:
                doing = "rest";
                play.Step(random.NextDouble());
                break;
        }
        for (var rest = random.Next(8); rest > 0; rest--) play.Step();
        return doing;

        Vector2 RandomPoint() => new(random.Next(-375, 375), random.Next(-660, 660));
    }

    /// <summary>Taps at the position of a node, even if something else covers it.</summary>
    public static void TapNode(TestPlay play, Node node, int frames = 1)
    {
        var (screen, input) = (node.World.Screen, node.World.Input);
        input.MovePointer(screen.ToPixels(node.PointToWorld(Vector2.Zero)));
        input.PressPointer();
        while (frames-- > 0) play.Step();
        input.ReleasePointer();
    }

    /// <summary>Fails unless a window is open and accepts touches, now and a second later.</summary>
    public static void Check(TestPlay play)
    {
        WaitUntilPlayable(play);
        play.Step(1);
        WaitUntilPlayable(play);
    }

    /// <summary>Waits until the player can go on. Ends a video by taking its gift.</summary>
    public static void WaitUntilPlayable(TestPlay play)
    {
        play.StepUntil(() => play.World.HasQuit || play.World.OverlayWorld != null || AcceptsTouches(play), MaxWaitTime);
        if (play.World.HasQuit) play.Restart();
        // A video stays open until its gift is taken.
        for (var seconds = 0; play.World.OverlayWorld is { } film && seconds < MaxWaitTime; seconds++)
        {
            play.Step(1);
            if (play.World.OverlayWorld != film
                || film.Root.FindAll<Button>(activeOnly: true).Find(static button => button.Node.Name == "Take") is not { } take)
                continue;
            TapNode(play, take.Node);
        }
        play.StepUntil(() => AcceptsTouches(play), MaxWaitTime);
    }

    static bool AcceptsTouches(TestPlay play) => !play.World.Input.IsLocked
        && KvUIMgr.Instance?.GetTopShowView() is { ViewLifeState: ViewLifeState.Normal, IsTop: true, CurrentButtonLockState: false };
}

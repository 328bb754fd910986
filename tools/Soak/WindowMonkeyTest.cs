using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using Coralby.Game.Sounds;
using static Coralby.Game.Config.GameViewConfigEnum;

namespace Coralby.Soak;

/// <summary>Makes random input on windows of every layer: taps, drags, back keys, new window sizes and pauses.</summary>
public static class WindowMonkeyTest
{
    static readonly GameViewConfigEnum[] views =
        [HomeUI, MainGameUI, FishShopUI, OceanTourMainUI, NavigationUI, SettingUI, RankListUI, ShopUI, RankListHTP, MessageUI, RateUsUI];

    /// <summary>Makes the given number of random inputs. Fails if anything throws, input stays locked, or the top window cannot be used.</summary>
    public static void Play(int seed, int inputCount)
    {
        using var play = new TestPlay(Start, seed: seed);
        var random = new Random(seed);
        for (var i = 0; i < inputCount; i++)
        {
            try
            {
                MakeRandomInput(play, random);
                if (i % 100 == 99) Check(play);
            }
            catch (Exception error)
            {
                throw new InvalidOperationException($"Seed {seed}, input {i}: {error.Message}", error);
            }
        }
        Check(play);
    }

    /// <summary>Starts the window system alone, with samples in place of the game's windows.</summary>
    public static void Start(World world)
    {
        world.Sounds.Library = SoundCatalogue.Library;
        ConfigManager.LoadAllConfig();
        AllNodeTemplates.AddTo(world.Assets);
        for (var i = 0; i < views.Length; i++)
            SampleWindow.Add(world, views[i], hasOptionalClips: i % 2 == 0,
                [.. Enumerable.Range(1, 4).Select(step => views[(i + step * 3) % views.Length])]);
        KvUIMgr.Init();
        KvUIMgr.Instance!.Show(HomeUI);
    }

    static void MakeRandomInput(TestPlay play, Random random)
    {
        switch (random.Next(20))
        {
            case < 11:
                play.Tap(random.Next(-375, 375), random.Next(-660, 660));
                break;
            case < 13:
                play.PointerDown(new System.Numerics.Vector2(random.Next(-375, 375), random.Next(-660, 660)));
                play.MovePointerTo(new(random.Next(-375, 375), random.Next(-660, 660)), random.NextDouble() * 0.2);
                play.PointerUp();
                break;
            case < 15:
                play.Key(Key.Escape);
                break;
            case 15:
                play.World.Screen.Resize(random.Next(300, 1600), random.Next(300, 1600));
                break;
            case 16:
                play.Pause();
                play.Pause(false);
                break;
            case 17:
                play.DelayLoading(random.Next(6));
                break;
            case 18:
                // The game also opens and closes windows by itself at any time.
                if (random.Next(2) == 0) KvUIMgr.Instance!.Show(views[random.Next(views.Length)]);
                else KvUIMgr.Instance!.Close(views[random.Next(1, views.Length)]);
                break;
            default:
                play.Step(random.NextDouble());
                break;
        }
        for (var rest = random.Next(8); rest > 0; rest--) play.Step();
    }

    /// <summary>Waits until nothing moves. Fails unless every window is completely open and the top one can be closed.</summary>
    static void Check(TestPlay play)
    {
        play.DelayLoading(0);
        play.Step(3);
        play.AssertInputUnlocked();
        foreach (var window in KvUIMgr.Instance!.Node.FindAll<UIWindowBase>())
            if (window.ViewLifeState != ViewLifeState.Normal)
                throw new TestFailure($"{window.Node.Name} stays in {window.ViewLifeState}.\n{play.DescribeScreen()}");
        if (KvUIMgr.Instance.GetTopShowView() == null)
        {
            // If all windows were closed, a new one must still open.
            KvUIMgr.Instance.Show(HomeUI);
            play.Step(1);
        }
        var top = KvUIMgr.Instance.GetTopShowView() ?? throw new TestFailure($"No window opens any more.\n{play.DescribeScreen()}");
        if (!top.IsTop) throw new TestFailure($"{top.Node.Name} does not know that it is on top.");
        play.Tap(top.Node.Find("Panel/Close")!);
        play.Step(1);
        if (top.Exists() && top.Node.ActiveInTree) throw new TestFailure($"{top.Node.Name} does not close.\n{play.DescribeScreen()}");
    }
}

using System.Globalization;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Soak;

/// <summary>
/// Simulates power failures at random moments of the whole game. Players who go on from the saved files must end up with the same
/// belongings as without the failure: nothing earned is lost, and nothing is paid twice.
/// One difference is expected: the opponents of the star cup play at random, so the cup may pay the reward for another place.
/// </summary>
public static class PowerFailureTest
{
    const double WheelSpinSeconds = 12, FishClashEatingSeconds = 4;

    public static void Play(int seed, int killCount)
    {
        using var play = new TestPlay(Start, seed: seed);
        var random = new Random(seed);
        // Lessons log this when the monkey has closed what they want to show.
        play.ExpectError("the lesson is dropped");
        var differences = 0;
        if (seed % 2 == 0) GameMonkeyTest.GiveAdvancedProgress(play);
        // The very first deal can only be left by winning it.
        Win(play);
        for (var kill = 1; kill <= killCount; kill++)
        {
            var doing = "win";
            if (random.Next(3) > 0) Win(play);
            if (random.Next(2) == 0) doing = PlayRandomMiniGame(play, random);
            else for (var inputs = random.Next(40); inputs > 0; inputs--) doing = GameMonkeyTest.MakeRandomInput(play, random);
            if (play.World.HasQuit) play.Restart();
            play.Step(random.NextDouble() * 6);
            // A kill during a spin rightly gives the spin back instead of the prize. Wait until the wheel stops, so that this isn't reported.
            if (KvUIMgr.Instance?.GetTopShowView() is TurnTableUI) play.Step(WheelSpinSeconds);
            // The small fish still has to eat what was tapped while it was busy.
            if (KvUIMgr.Instance?.GetTopShowView() is BigEatSmallMainUI) play.Step(FishClashEatingSeconds);
            // Waits for a video to end, since one that is cut short rightly pays nothing.
            for (var waits = 0; waits < 5 && (play.World.OverlayWorld != null || KvUIMgr.Instance?.GetTopShowView() is RvLoadingUI); waits++)
            {
                GameMonkeyTest.WaitUntilPlayable(play);
                play.Step(1);
            }
            var where = KvUIMgr.Instance?.GetTopShowView()?.Node.Name;
            var (found, wayAfter) = ContinueAfterKill(play, seed);
            var way = ClaimAllPrizes(play);
            var kept = PlayerBelongings.Count();
            var problems = kept.Keys.Union(found.Keys).Where(name => kept.GetValueOrDefault(name) != found.GetValueOrDefault(name))
                .Select(name => $"{name}: {kept.GetValueOrDefault(name)}, after the kill {found.GetValueOrDefault(name)}").ToList();
            if (problems.Count == 0) continue;
            differences++;
            Console.WriteLine($"Seed {seed}, kill {kill} in {where} after \"{doing}\":\n  {string.Join("\n  ", problems)}\n"
                + $"  met {string.Join(", ", way)}; after the kill {string.Join(", ", wayAfter)}");
        }
        if (differences > 0) throw new TestFailure($"Seed {seed}: {differences} of {killCount} kills made a difference");
    }

    /// <summary>Wins a deal and waits until it is counted. If the game is killed before that, the deal may be lost.</summary>
    static void Win(TestPlay play)
    {
        ScreenNavigator.Win(play);
        var wins = GameCtrl.Instance!.AllFinishedLevelCount;
        play.StepUntil(() => GameCtrl.Instance.AllFinishedLevelCount > wins, timeout: 30);
    }

    /// <summary>Opens one of the mini-games that are running, and taps at random on what it shows. Returns its name.</summary>
    static string PlayRandomMiniGame(TestPlay play, Random random)
    {
        // The home screen ends the events whose time is over.
        ScreenNavigator.GoToHome(play);
        var (root, viewController) = (GameCtrl.Instance!, GameViewController.Instance);
        (bool IsRunning, Action Open)[] boards =
        [
            (root.MiniGamePuzzleCtrl.CheckInActivity(activeRequired: false), viewController.ShowMiniGamePuzzleUI),
            (root.MiniGameDiceCtrl.ShowDiceBtn(), viewController.ShowMiniGameDiceUI),
            (root.MiniGameBingoCtrl.ShowBingoBtn(), viewController.ShowMiniGameBingoUI),
            (root.MiniGameOceanPassCtrl.ShowOceanPassBtn(), viewController.ShowMiniGameOceanPassUI),
            (root.MiniGameSaveFishCtrl.CheckInActivity(activeRequired: false), viewController.ShowMiniGameSaveFishUI),
            (root.MiniGamePigCtrl.CheckInActivity(activeRequired: false), () => viewController.ShowMiniGamePigUI()),
            (root.luckWheelCtrl.GetRetainTimes() > 0, viewController.ShowWheelUI),
            (root.endlessRVCtrl.IsOpenActive() == 1, viewController.ShowEndlessTreasureUI),
            (root.FishClashCtrl.IsUnlocked() && !root.FishClashCtrl.IsAllRoundFinished(), viewController.ShowFishClash),
        ];
        if (Array.FindAll(boards, static board => board.IsRunning) is not { Length: > 0 } running) return "nothing";
        running[random.Next(running.Length)].Open();
        play.Step(1);
        var doing = KvUIMgr.Instance!.GetTopShowView()?.Node.Name ?? "";
        for (var touches = random.Next(12); touches > 0 && KvUIMgr.Instance.GetTopShowView() is { } top; touches--)
        {
            // Usually taps a button or fish that continues the mini-game, and sometimes any button.
            List<Node> things = [.. top.Node.FindAll<NormalButtonController>(activeOnly: true).Select(static button => button.Node),
                .. top.Node.FindAll<BigEatSmallBaseItem>(activeOnly: true).Select(static fish => fish.Node)];
            if (things.Count == 0 || random.Next(6) == 0) things = [.. top.Node.FindAll<Button>(activeOnly: true).Select(static button => button.Node)];
            if (things.Count > 0) GameMonkeyTest.TapNode(play, things[random.Next(things.Count)]);
            play.Step(random.NextDouble());
            if (play.World.OverlayWorld != null) GameMonkeyTest.WaitUntilPlayable(play);
        }
        return doing;
    }

    static void Start(World world) => GameLauncher.Start(world, new());

    /// <summary>
    /// Continues from a copy of the current files, as if the game had been killed. Returns the player's belongings after all prizes are
    /// claimed, and the names of the windows seen on the way.
    /// </summary>
    static (Dictionary<string, long> Belongings, List<string> Way) ContinueAfterKill(TestPlay play, int seed)
    {
        // The game may save at any moment. Here it saves right before the kill.
        SaveLoadMgr.Instance.SaveAll();
        play.World.Storage.Finish();
        var copy = Directory.CreateTempSubdirectory("coralby-killed-").FullName;
        try
        {
            foreach (var file in Directory.GetFiles(play.DataFolder)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
            using var after = new TestPlay(Start, play.Clock.Local.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture), seed: seed,
                dataFolder: copy);
            after.ExpectError("the lesson is dropped");
            var way = ClaimAllPrizes(after);
            return (PlayerBelongings.Count(), way);
        }
        finally { Directory.Delete(copy, recursive: true); }
    }

    /// <summary>
    /// Visits the home screen until it has no more news, and claims all prizes that are still waiting. Returns the names of the windows seen on
    /// the way.
    /// </summary>
    static List<string> ClaimAllPrizes(TestPlay play)
    {
        const int maxVisits = 12;
        var way = ScreenNavigator.GoToHome(play);
        for (var visits = 0; visits < maxVisits; visits++)
        {
            KvUIMgr.Instance!.Close(GameViewConfigEnum.HomeUI);
            play.Step(1);
            GameViewController.Instance.ShowHomeUI();
            play.Step(1);
            var next = ScreenNavigator.GoToHome(play);
            way.AddRange(next);
            if (next.TrueForAll(static name => name == nameof(GameViewConfigEnum.HomeUI))) break;
        }
        var root = GameCtrl.Instance!;
        while (root.MiniGamePuzzleCtrl.CheckCanClaimReward()) root.MiniGamePuzzleCtrl.ClaimCurReward();
        for (var box = 1; box <= MiniGameDiceCtrl.MAX_BOX_COUNT; box++) root.MiniGameDiceCtrl.ClaimFinalReward(box);
        // Unlocks the tiers for which there are enough keys, as the next start of the game would.
        root.MiniGameOceanPassCtrl.CalcAndUnlockMostReward();
        // Starts the next bingo card after a complete one, as opening the board would.
        root.MiniGameBingoCtrl.FixBingoState();
        // Claims the chest of a beaten shark, which would otherwise wait until the end of the round.
        root.FishClashCtrl.ClaimReward();
        if (root.dailyRewardCtrl is { FeatureUnlocked: true, TodayClaimState: DailyRewardClaimProgress.Init })
            GameViewController.Instance.ClaimDailyReward(byRvAds: false);
        play.Step(3);
        return way;
    }
}

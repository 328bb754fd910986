/*
 * Starts the whole game once per seed and plays 16 deals in it, so that whatever one deal leaves
 * behind meets the next. Each round goes to a deal, draws a few cards and picks a way out by
 * chance; a won deal also compares the coins with the summary and the home screen. The local
 * functions share the play, the videos and one random generator, so an added or removed random
 * call changes all later choices of that seed.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Table;
using Coralby.Game.Tests.Services;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Table;

/// <summary>
/// Plays deal after deal with an impatient player who leaves them in every possible way. The coins shown must always be those that the player owns.
/// </summary>
public class ManyDealsTests
{
    const int DealCount = 16;

    /// <summary>
    /// Looked up afresh at each use; Win takes null to mean that the summary is not open.
    /// </summary>
    static LevelSummaryUI? Summary => KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.LevelSummaryUI) as LevelSummaryUI;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void After_each_of_many_deals_the_home_screen_shows_the_coins_that_the_player_owns(int seed)
    {
        var random = new Random(seed);
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()), seed: seed);
        var videos = new ScriptedVideos(play);
        play.ExpectError("although the stock has cards");
        var triedWays = new HashSet<int>();
        for (var deal = 0; deal < DealCount; deal++)
        {
            play.GoToDeal();
            Logic.PlayerSettingCtrl.IsDraw3 = random.Next(2) == 0;
            var level = Logic.GetMainLevelPlayCtrl();
            for (var draws = random.Next(6); draws > 0; draws--)
            {
                play.Tap("StockArea");
                play.Step(random.NextDouble() * .3);
            }
            // The first deal can only be won or restarted.
            var wayOut = Logic.MainMaxLevel == 1 ? 0 : random.Next(7);
            triedWays.Add(wayOut);
            switch (wayOut)
            {
                case 1: Pause("Replay"); break;
                case 2: Pause("NewDeal"); break;
                case 3: Pause("Home"); break;
                case 4:
                    level.solitaireParam.debugRapidStuck = true;
                    // The taps below stop early once the table is no longer ready.
                    level.gameDataSnapshot.move = 10;
                    // If the stock is empty, the first tap only turns the waste over.
                    for (var taps = 2; taps > 0 && play.IsDealReady(); taps--)
                    {
                        play.Tap("StockArea");
                        play.Step(.4);
                    }
                    WaitForWindow<GameStuckUI>();
                    // Switched off before a button is tapped, so that it does not act on the play
                    // that follows.
                    level.solitaireParam.debugRapidStuck = false;
                    var isSaved = random.Next(2) == 0;
                    play.Tap(isSaved ? "GameStuckUI/Video" : "GameStuckUI/Link");
                    // Link may need a second tap, when it has only brought up Lost. That node can
                    // be active yet transparent, hence the look at its alpha.
                    if (!isSaved && play.TryFind("GameStuckUI/Lost") is { } lost && lost.Get<AlphaGroup>()!.Alpha > 0) play.Tap("GameStuckUI/Link");
                    break;
                case 5:
                    play.Tap("Setting");
                    WaitForWindow<SettingUI>();
                    play.Tap("SettingUI/Draw3/Toggle");
                    WaitForWindow<SettingDrawModeConfirmUI>();
                    play.Tap("SettingDrawModeConfirmUI/NewDeal");
                    TapAtRandom(10);
                    break;
                default: Win(level); break;
            }
        }
        play.GoToDeal();
        // Both 0 and 6 lead to Win, so four different numbers stand for at least three different
        // ways out.
        Assert.True(triedWays.Count > 3);

        void WaitForWindow<T>() where T : UIWindowBase =>
            play.StepUntil(() => play.World.First<T>() is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false }, timeout: 30);

        void Pause(string buttonName)
        {
            play.Tap("Menu");
            WaitForWindow<GamePauseUI>();
            play.Tap($"GamePauseUI/{buttonName}");
            TapAtRandom(10);
        }

        void Win(MainLevelPlayCtrl level)
        {
            level.solitaireParam.debugRapidPass = true;
            play.World.First<BaseGameUI>()!.OnClickAutoCollect();
            play.StepUntil(() =>
            {
                // The condition itself taps, so the player keeps interfering while the cards are
                // collected.
                TapAtRandom(1);
                return Summary != null;
            }, timeout: 40);
            var record = Summary!.baseCompleteUIData;
            // Copied before any button is tapped, because a watched video changes addGoldCount in
            // the same record.
            var (coins, gold) = (Coins, record.addGoldCount);
            if (random.Next(2) == 0) videos.ScriptEarlyExit();
            else videos.EventSequence = [AdEvent.Displayed, AdEvent.RewardReceived, AdEvent.Hidden];
            // Taps on every button, until one closes the summary.
            play.StepUntil(() =>
            {
                if (Summary is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false } summary)
                    foreach (var button in summary.Node.FindAll<Button>(activeOnly: true)) TapAt(button.Node.WorldPosition);
                return Summary == null;
            }, timeout: 40);
            // The plain reward is already in Coins when the summary opens, so only the extra may
            // be added. With 40 gold, a multiplier of 3 and a watched video, addGoldCount becomes
            // 120 and Coins grows by 80; without the video it stays the same.
            Assert.Equal(coins + record.addGoldCount - gold, Coins);
            Assert.Equal(record.watchRv ? gold * record.rewardTimesByRv : gold, record.addGoldCount);
            play.GoToHome(allowsLessons: false);
            play.Step(4);
            // Another window may cover the home screen, and then the shown number is not compared.
            if (play.World.First<HomeUI>() is { IsTop: true } home)
                Assert.Equal($"{Coins}", home.Node.Find<FlyCoinBar>()!.itemCountText.Value);
        }

        void TapAtRandom(int taps)
        {
            for (; taps > 0; taps--) TapAt(new Vector2(random.Next(-370, 370), random.Next(-500, 660)));
        }

        void TapAt(Vector2 place)
        {
            // Sent straight to the input because these taps may hit nothing, which Tap would
            // report as a failure.
            play.World.Input.MovePointer(play.World.Screen.ToPixels(place));
            play.World.Input.PressPointer();
            play.Step();
            play.World.Input.ReleasePointer();
            play.Step(random.NextDouble() * .1);
        }
    }
}

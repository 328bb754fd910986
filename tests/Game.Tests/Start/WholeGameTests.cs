using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Start;

public class WholeGameTests
{
    [Fact]
    public void A_new_player_wins_the_first_deal_and_finds_everything_again_after_a_restart()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var player = Deal(play);
        Assert.Equal(500, Coins);

        PlayToTheEnd(player);
        play.GoToResults();
        var shown = play.World.First<LevelSummaryUI>()!.baseCompleteUIData.curLevelSummary.score;
        Assert.True(shown > player.Level.gameDataSnapshot.score, "A fast win is worth no more than its moves.");
        play.Tap("LevelSummaryUI/Home");
        player = Deal(play);
        Assert.Equal((2, 2, 1, 650), (Root.MainMaxLevel, Root.MainProgressCtrl.MaxLevelId, Root.PlayerInfoCtrl.GetWinCountToday(), Coins));
        var best = Root.PlayerInfoCtrl.GetHighScore(isDraw1: true);
        Assert.Equal((shown, true), (best, best > 0));

        Root.PlayerSettingCtrl.IsDraw3 = true;
        Root.PlayerSettingCtrl.SetSoundState(false);
        // The player closes the window in the middle of a drag.
        player.Tap(SolitairePos.Close, 1);
        var card = player.Table.GetCardItemByID(player.Level.GetDeskData()[SolitairePos.Desk6][^1].GetId())!;
        play.PointerDown(card.Node);
        play.MoveTo(new Vector2(0, 0), 0.1);
        play.Restart();

        player = Deal(play);
        Assert.Equal((2, 1, 650, best),
            (Root.MainMaxLevel, Root.PlayerInfoCtrl.GetWinCountToday(), Coins, Root.PlayerInfoCtrl.GetHighScore(isDraw1: true)));
        Assert.True(player.Level.solitaireParam.isDraw3);
        Assert.True(play.World.Sounds.IsMuted);
    }

    [Fact]
    public void A_win_counts_exactly_once_even_if_the_power_fails_while_the_cards_dance()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        PlayToTheEnd(Deal(play));
        play.Step(1);
        play.Kill();
        Deal(play);
        Assert.Equal((2, 1, 650), (Root.MainMaxLevel, Root.PlayerInfoCtrl.GetCurWinStreak(), Coins));
    }

    [Fact]
    public void A_player_who_returns_soon_continues_the_deal_and_the_next_day_begins_with_a_new_one()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var player = Deal(play);
        player.Tap(SolitairePos.Close, 1);
        // Two breaks of five hours don't add up to a long one.
        Leave(hours: 5);
        Leave(hours: 5);
        play.Step(5);
        Assert.Equal((1, 1), (player.Level.gameDataSnapshot.move, Root.PlayerInfoCtrl.GetNewDealCountToday()));

        Leave(hours: 20);
        player = Deal(play);
        Assert.Equal((0, 1), (player.Level.gameDataSnapshot.move, Root.PlayerInfoCtrl.GetNewDealCountToday()));

        void Leave(int hours)
        {
            play.Pause();
            play.Clock.Advance(hours * 3600);
            play.Pause(false);
            play.Step();
        }
    }

    [Fact]
    public void When_an_older_game_is_back_the_player_is_told_that_the_next_start_continues_it()
    {
        using var play = new TestPlayWithSynchronousSaves(static world => GameLauncher.Start(world, new()));
        Deal(play);
        play.ExpectError("older game");
        play.World.Storage.Finish();
        File.WriteAllText(Path.Combine(play.DataFolder, "Preferences"), """{"InstallId":"older"}""");
        Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 10, ItemGotSourceType.backdoor, isAddTemp: false);
        play.World.Quit();
        Assert.Contains("next time", GameLauncher.RetryFailedSaves(play.World));
    }

    [Fact]
    public void A_full_disk_is_reported_now_and_then_and_at_the_end_and_nothing_is_lost_once_there_is_room()
    {
        using var play = new TestPlayWithSynchronousSaves(static world => GameLauncher.Start(world, new()));
        Deal(play);
        play.ExpectError("could not be saved");
        // Folders with these names keep the files from being written.
        string[] barriers = ["journal.tmp", "PropertySave.tmp"];
        play.World.Storage.Finish();
        Fill();
        Assert.Equal(1, CountWarnings(seconds: 20));
        Assert.Equal(1, CountWarnings(seconds: 180));
        FreeDiskSpace();
        Assert.Equal(0, CountWarnings(seconds: 10));
        Fill();
        Assert.Equal(1, CountWarnings(seconds: 10));

        var coins = Coins;
        play.World.Quit();
        Assert.Contains("disk full", GameLauncher.RetryFailedSaves(play.World));
        FreeDiskSpace();
        Assert.Null(GameLauncher.RetryFailedSaves(play.World));
        Fill();
        play.Kill();
        play.StepUntil(IsWarningShown, timeout: 30);
        Assert.Null(play.World.First<LaunchLoading>());
        Deal(play);
        Assert.Equal(coins, Coins);

        bool IsWarningShown() => play.World.Root.FindAll<Text>(activeOnly: true).Exists(static text => text.PlainText.Contains("disk full"));
        void Fill() => Array.ForEach(barriers, name => Directory.CreateDirectory(Path.Combine(play.DataFolder, name)));
        void FreeDiskSpace() => Array.ForEach(barriers, name => Directory.Delete(Path.Combine(play.DataFolder, name)));

        int CountWarnings(int seconds)
        {
            var (times, isShown) = (0, false);
            for (; seconds > 0; seconds--)
            {
                Root.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 10, ItemGotSourceType.backdoor, isAddTemp: false);
                play.Step(1);
                var wasShown = isShown;
                isShown = IsWarningShown();
                if (isShown && !wasShown) times++;
            }
            return times;
        }
    }

    [Fact]
    public void The_player_is_told_once_that_records_are_beyond_repair_and_where_they_are()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        Deal(play);
        play.World.Storage.Finish();
        foreach (var file in Directory.GetFiles(play.DataFolder, "PropertySave*")) File.WriteAllText(file, "half a rec");
        play.ExpectError("PropertySave");
        play.Kill();
        play.StepUntil(() => play.World.First<MessageDialogUIController>() != null, timeout: 30);
        Assert.Contains(play.World.Root.FindAll<Text>(activeOnly: true), text => text.PlainText == play.DataFolder);
        play.Step(1);
        play.Tap("MessageUI/Single");
        Deal(play);
        play.Restart();
        Deal(play);
    }

    /// <summary>
    /// Waits for the disk after each frame. The test's seconds pass so fast that on a busy machine some saves would take half a minute of game time.
    /// </summary>
    sealed class TestPlayWithSynchronousSaves(Action<World> start) : TestPlay(start)
    {
        public override void Step()
        {
            base.Step();
            World.Storage.Finish();
        }
    }

    static DealPlayer Deal(TestPlay play)
    {
        play.GoToDeal();
        return new(play, Root.GetMainLevelPlayCtrl());
    }

    static void PlayToTheEnd(DealPlayer player)
    {
        var (seed, steps) = DealPlayer.FindWinnableDeal(player.Level.solitaireParam.curSeed, isDraw3: false);
        Assert.Equal(player.Level.solitaireParam.curSeed, seed);
        foreach (var step in steps)
        {
            if (player.Window.GameLifeState != GameLevelLifeState.InGame) break;
            player.PlayStep(step);
        }
        player.Play.StepUntil(player.Level.IsLevelFinished, timeout: 20);
    }
}

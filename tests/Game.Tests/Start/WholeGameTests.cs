/*
 * Plays the whole program from its launch and checks what the player finds again after a restart,
 * a crash, a long break or a failed save. EnterDeal brings a play to the card table and wraps the
 * level that is current at that moment, so it has to be called again after Restart or Kill.
 * PlayToTheEnd then wins the deal with steps computed from its seed. Coins and Logic are read
 * without a play, so they aren't bound to the AutomaticDealPlayer that a test holds.
 */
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
        var player = EnterDeal(play);
        Assert.Equal(500, Coins);

        PlayToTheEnd(player);
        play.GoToResults();
        var shown = play.World.First<LevelSummaryUI>()!.baseCompleteUIData.curLevelSummary.score;
        Assert.True(shown > player.Level.gameDataSnapshot.score, "A fast win is worth no more than its moves.");
        play.Tap("LevelSummaryUI/Home");
        player = EnterDeal(play);
        // The win has paid 150 coins on top of the 500 at the start.
        Assert.Equal((2, 2, 1, 650), (Logic.MainMaxLevel, Logic.MainProgressCtrl.MaxLevelId, Logic.PlayerInfoCtrl.GetWinCountToday(), Coins));
        var best = Logic.PlayerInfoCtrl.GetHighScore(isDraw1: true);
        // The second pair rules out that both scores agree only because they are zero.
        Assert.Equal((shown, true), (best, best > 0));

        Logic.PlayerSettingCtrl.IsDraw3 = true;
        Logic.PlayerSettingCtrl.SetSoundState(false);
        // The player closes the program window in the middle of a drag.
        player.Tap(SolitairePos.Close, 1);
        // The last card of the pile lies on top, so it can be dragged.
        var card = player.Table.GetCardItemByID(player.Level.GetDeskData()[SolitairePos.Desk6][^1].GetId())!;
        play.PointerDown(card.Node);
        play.MovePointerTo(new Vector2(0, 0), 0.1);
        play.Restart();

        player = EnterDeal(play);
        // The same 650 coins and one win show that the restart neither lost the reward nor paid it
        // again.
        Assert.Equal((2, 1, 650, best),
            (Logic.MainMaxLevel, Logic.PlayerInfoCtrl.GetWinCountToday(), Coins, Logic.PlayerInfoCtrl.GetHighScore(isDraw1: true)));
        Assert.True(player.Level.solitaireParam.isDraw3);
        Assert.True(play.World.Sounds.IsMuted);
    }

    [Fact]
    public void A_win_counts_exactly_once_even_if_the_power_fails_while_the_cards_dance()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        PlayToTheEnd(EnterDeal(play));
        // The deal is already finished here, but one second isn't enough to leave the win dance,
        // so the kill comes in the middle of it.
        play.Step(1);
        play.Kill();
        EnterDeal(play);
        // 500 coins would mean a lost reward, and 800 one that was paid twice.
        Assert.Equal((2, 1, 650), (Logic.MainMaxLevel, Logic.PlayerInfoCtrl.GetCurWinStreak(), Coins));
    }

    [Fact]
    public void A_player_who_returns_soon_continues_the_deal_and_the_next_day_begins_with_a_new_one()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        var player = EnterDeal(play);
        player.Tap(SolitairePos.Close, 1);
        // Two breaks of five hours don't add up to a long one.
        LeaveGameFor(hours: 5);
        LeaveGameFor(hours: 5);
        play.Step(5);
        // The one move is the tap on the stock, so this is still the deal from before the breaks.
        Assert.Equal((1, 1), (player.Level.gameDataSnapshot.move, Logic.PlayerInfoCtrl.GetNewDealCountToday()));

        LeaveGameFor(hours: 20);
        player = EnterDeal(play);
        // No move has been made in the new deal. The count is still one because it covers only the
        // current day.
        Assert.Equal((0, 1), (player.Level.gameDataSnapshot.move, Logic.PlayerInfoCtrl.GetNewDealCountToday()));

        void LeaveGameFor(int hours)
        {
            play.Pause();
            // The clock takes seconds, so five hours are 18,000. It advances between the two calls
            // of Pause, so the game sees the time as a break and not as play.
            play.Clock.Advance(hours * 3600);
            play.Pause(false);
            play.Step();
        }
    }

    [Fact]
    public void If_an_older_save_replaces_the_current_one_during_play_the_player_is_warned_when_quitting()
    {
        using var play = new TestPlayWithSynchronousSaves(static world => GameLauncher.Start(world, new()));
        EnterDeal(play);
        play.ExpectError("older game");
        // Writes that are still under way have to end first, or one of them could overwrite the
        // planted file.
        play.World.Storage.Finish();
        File.WriteAllText(Path.Combine(play.DataFolder, "Preferences"), """{"InstallId":"older"}""");
        // The new coins give the game something to save, so that it meets the older file.
        Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 10, ItemGotSourceType.backdoor, isAddTemp: false);
        play.World.Quit();
        Assert.Contains("next time", GameLauncher.RetryFailedSaves(play.World));
    }

    [Fact]
    public void A_full_disk_causes_repeated_warnings_but_nothing_is_lost_once_there_is_space_again()
    {
        using var play = new TestPlayWithSynchronousSaves(static world => GameLauncher.Start(world, new()));
        EnterDeal(play);
        play.ExpectError("could not be saved");
        // Folders with these names keep the files from being written.
        string[] barriers = ["journal.tmp", "PropertySave.tmp"];
        // A folder can't be created where a file of that name exists, so no save may be under way
        // when the disk "fills".
        play.World.Storage.Finish();
        FillDisk();
        Assert.Equal(1, CountWarnings(seconds: 20));
        Assert.Equal(1, CountWarnings(seconds: 180));
        FreeDiskSpace();
        Assert.Equal(0, CountWarnings(seconds: 10));
        FillDisk();
        Assert.Equal(1, CountWarnings(seconds: 10));

        var coins = Coins;
        play.World.Quit();
        // RetryFailedSaves returns the message for the player while something is still unsaved,
        // and null once all is written.
        Assert.Contains("disk full", GameLauncher.RetryFailedSaves(play.World));
        FreeDiskSpace();
        Assert.Null(GameLauncher.RetryFailedSaves(play.World));
        // The disk is full again before the kill, so the next launch meets the problem from its
        // beginning.
        FillDisk();
        play.Kill();
        play.StepUntil(IsWarningShown, timeout: 30);
        Assert.Null(play.World.First<LaunchLoading>());
        EnterDeal(play);
        Assert.Equal(coins, Coins);

        bool IsWarningShown() => play.World.Root.FindAll<Text>(activeOnly: true).Exists(static text => text.PlainText.Contains("disk full"));
        void FillDisk() => Array.ForEach(barriers, name => Directory.CreateDirectory(Path.Combine(play.DataFolder, name)));
        void FreeDiskSpace() => Array.ForEach(barriers, name => Directory.Delete(Path.Combine(play.DataFolder, name)));

        int CountWarnings(int seconds)
        {
            // A warning counts when it appears, not for each second that it stays: no, yes, yes,
            // no, yes makes two. Each call starts with "not shown", so a warning left over from
            // the previous call counts as one.
            var (times, isShown) = (0, false);
            for (; seconds > 0; seconds--)
            {
                // Each second changes the coins, so there is always something new to save.
                Logic.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, 10, ItemGotSourceType.backdoor, isAddTemp: false);
                play.Step(1);
                var wasShown = isShown;
                isShown = IsWarningShown();
                if (isShown && !wasShown) times++;
            }
            return times;
        }
    }

    [Fact]
    public void If_saved_files_cannot_be_repaired_the_player_is_told_once_where_they_are()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        EnterDeal(play);
        play.World.Storage.Finish();
        // All files with this prefix are damaged, so none of them can stand in for another.
        foreach (var file in Directory.GetFiles(play.DataFolder, "PropertySave*")) File.WriteAllText(file, "half a rec");
        play.ExpectError("PropertySave");
        play.Kill();
        play.StepUntil(() => play.World.First<MessageDialogUIController>() != null, timeout: 30);
        Assert.Contains(play.World.Root.FindAll<Text>(activeOnly: true), text => text.PlainText == play.DataFolder);
        play.Step(1);
        play.Tap("MessageUI/Single");
        EnterDeal(play);
        // The second launch has to reach the deal though nobody closes a message this time.
        play.Restart();
        EnterDeal(play);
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

    /// <summary>
    /// The level is fetched only after GoToDeal, because the player has to hold the controller of
    /// the deal that is on the table.
    /// </summary>
    static AutomaticDealPlayer EnterDeal(TestPlay play)
    {
        play.GoToDeal();
        return new(play, Logic.GetMainLevelPlayCtrl());
    }

    static void PlayToTheEnd(AutomaticDealPlayer player)
    {
        // The search starts at the seed of the deal on the table and may return another one. The
        // steps fit only if the seed is unchanged, so this is checked before any card moves.
        var (seed, steps) = AutomaticDealPlayer.FindWinnableDeal(player.Level.solitaireParam.curSeed, isDraw3: false);
        Assert.Equal(player.Level.solitaireParam.curSeed, seed);
        foreach (var step in steps)
        {
            // The game may finish the deal by itself before the steps run out; the rest would then
            // have no cards to move.
            if (player.Window.GameLifeState != GameLevelLifeState.InGame) break;
            player.PlayStep(step);
        }
        player.Play.StepUntil(player.Level.IsLevelFinished, timeout: 20);
    }
}

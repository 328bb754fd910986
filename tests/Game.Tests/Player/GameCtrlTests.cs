/*
 * Checks the start of the game, its loading, and what GameCtrl and its controllers do with
 * progress, prompts and rewards. Tests of the start run the launcher or a bare GameCtrl in a
 * TestPlay and advance it step by step, while the others begin with HeadlessGame and call its
 * Logic directly. GameCtrl.Instance is static, so code that runs after a restart looks it up
 * again.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;

namespace Coralby.Game.Tests.Player;

public class GameCtrlTests
{
    [Fact]
    public void The_game_starts_and_reaches_the_main_scene()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.StepUntil(() => play.World.SceneName == "Main");
        Assert.Same(GameViewController.Instance.GetGameCtrl(), GameCtrl.Instance);
        Assert.NotNull(KvUIMgr.Instance);
    }

    [Fact]
    public void Loading_reports_completion_only_when_done_and_a_second_load_ends_at_once()
    {
        using var play = new TestPlay(static world =>
        {
            world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
            ConfigManager.LoadAllConfig();
        });
        var logic = new GameCtrl();
        logic.Init();
        logic.InitNecessaryData();
        // Initializing a second controller must not replace the first one as the shared instance.
        new GameCtrl().Init();
        Assert.Same(logic, GameCtrl.Instance);

        var reports = new List<int>();
        var first = play.World.Routines.Run(logic.InitData((done, _) => reports.Add(done)));
        while (!first.HasEnded)
        {
            // Checked before each further step, so a report of 100 is accepted only from the step
            // that also ends the routine.
            Assert.DoesNotContain(100, reports);
            play.Step();
        }
        int[] steps = [50, 55, 60, 62, 65, 67, 68, 70, 72, 73, 74, 75, 76, 77, 79, 80, 81, 82, 83, 84, 85, 86, 87, 90];
        Assert.Equal(steps, reports.Take(steps.Length));
        // Equality with the sorted list means that progress never goes back. Repeated values are
        // allowed.
        Assert.Equal(reports.Order(), reports);
        Assert.Equal(100, reports[^1]);
        // The routine has already ended when Run returns, without a single step.
        Assert.True(play.World.Routines.Run(logic.InitData()).HasEnded);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2.3)]
    [InlineData(4)]
    public void A_game_that_was_paused_for_a_day_during_loading_still_finishes_loading(double delaySeconds)
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.Step(delaySeconds);
        play.Pause();
        play.Clock.Advance(24 * 3600);
        play.Pause(false);
        play.Step(0.2);
        // Proves that the pause fell into loading: the launch scene is still there and no view is
        // open.
        Assert.Equal(("Launch", null), (play.World.SceneName, KvUIMgr.Instance?.GetTopShowView()));
        play.StepUntil(() => play.World.First<BaseGameUI>() is { GameLifeState: GameLevelLifeState.InGame }, timeout: 10);
    }

    /// <summary>
    /// Without a win, the daily challenge is closed at level 4 and open at level 5. PlayRVReward
    /// differs by wins at the same level.
    /// </summary>
    [Theory]
    [InlineData(ModuleName.DailyChallenge, 0, 4, false)]
    [InlineData(ModuleName.DailyChallenge, 0, 5, true)]
    [InlineData(ModuleName.PlayRVReward, 0, 1, false)]
    [InlineData(ModuleName.PlayRVReward, 40, 1, true)]
    [InlineData(ModuleName.StarterGift, 40, 40, false)]
    public void Features_of_the_game_unlock_with_progress(ModuleName module, int wins, int level, bool isOpen)
    {
        using var play = HeadlessGame.Begin(wins, level);
        Assert.Equal(isOpen, HeadlessGame.Logic.EnableModule(module));
    }

    [Fact]
    public void Developers_can_make_prompts_appear_again()
    {
        using var play = HeadlessGame.Begin();
        HeadlessGame.Logic.MarkShowRate();
        HeadlessGame.Logic.MardShowPlayRVTip();
        HeadlessGame.Logic.BD_ClearAllMark();
        // The two values have opposite senses: once cleared, the rating counts as not shown, and
        // the tip as needed.
        Assert.Equal((false, true), (HeadlessGame.Logic.constCtrl.HasShowRate, HeadlessGame.Logic.NeedShowPlayRVTip));
    }

    [Fact]
    public void The_first_win_pays_enough_coins_for_the_first_fish()
    {
        using var play = HeadlessGame.Begin();
        var first = HeadlessGame.Coins;
        // Spends the whole starting balance, so that the coins counted after the win are its
        // reward alone.
        Assert.True(HeadlessGame.Logic.PlayerPropertyCtrl.UseItem(ItemConst.GoldID, first, ItemUsedSourceType.unknown, SpendCoinTargetType.Fish,
            isCanUseTemp: true));
        HeadlessGame.Logic.GetMainLevelPlayCtrl().StartLevel(1, new());
        HeadlessGame.Win();
        Assert.InRange(HeadlessGame.Coins, first, 2 * first);
    }

    /// <summary>
    /// The same 30 coins in two saved layouts: named entries below a version, and a plain
    /// dictionary with a number as its key.
    /// </summary>
    [Theory]
    [InlineData("""{"Version":1,"WaitSendItems":{"DailyPuzzleCoin":{"itemId":20001,"count":30,"getType":5}}}""")]
    [InlineData("""{"1":{"itemId":20001,"count":30,"getType":5}}""")]
    public void Rewards_saved_for_the_next_start_are_paid_once(string savedJson)
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        var coins = Coins();
        var rewards = GameCtrl.Instance!.cacheRewardCtrl;
        rewards.RecoverSaveData(savedJson);
        rewards.TrySendCacheReward();
        rewards.AddCache(CacheSendType.MainPlayBox, new(ItemConst.GoldID, 5, ItemGotSourceType.relogin));
        // The 30 recovered and 5 added coins make 35. The second restart must not pay them again.
        for (var start = 0; start < 2; start++)
        {
            play.Restart();
            play.GoToDeal();
        }
        Assert.Equal(coins + 35, Coins());

        static int Coins() => GameCtrl.Instance!.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false);
    }
}

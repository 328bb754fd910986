/*
 * Tests the player's saved state through the controllers of the game logic: coins and items,
 * experience, progress, scores, settings, looks and the choice of the next deal. Most tests begin
 * with Start, which runs the logic without screens; the rest use HeadlessGame.Begin. They change
 * state through one controller, then read it back, often after play.Restart or play.Kill to see
 * what was saved. A controller kept in a variable belongs to the run in which it was fetched, so
 * it has to be fetched again after a restart.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Player;

public class PlayerTests
{
    /// <summary>
    /// Looks up the controller on each access, so it can also be used after a restart.
    /// </summary>
    static PlayerPropertyCtrl Inventory => Logic.PlayerPropertyCtrl;

    /// <summary>Starts the logic alone, without any screen.</summary>
    internal static TestPlay Start(string startTime = "2026-12-24 12:00:00") => new(static world =>
    {
        world.Sounds.Library = Game.Sounds.SoundCatalogue.Library;
        ConfigManager.LoadAllConfig();
        var logic = new GameCtrl();
        logic.Init();
        // InitData, which loads over many steps, isn't run here.
        logic.InitNecessaryData();
    }, startTime);

    /// <summary>
    /// In the first row, a cost of 60 takes all 30 owned coins and then 30 of the 50 pending ones,
    /// which leaves 0 and 20. A cost of 81 is one more than both together, so nothing is taken at
    /// all. A negative cost is refused too, since it would add coins.
    /// </summary>
    [Theory]
    [InlineData(30, 50, 60, true, true, 0, 20)]
    [InlineData(30, 50, 60, false, false, 30, 50)]
    [InlineData(30, 50, 81, true, false, 30, 50)]
    [InlineData(30, 50, 20, true, true, 10, 50)]
    [InlineData(30, 0, -5, true, false, 30, 0)]
    public void Pending_coins_are_spent_last(int ownedCoins, int pendingCoins, int cost, bool mayUsePending, bool isPaid, int remainingOwnedCoins,
        int remainingPendingCoins)
    {
        using var play = Start();
        Inventory.AddItem(ItemConst.GoldID, ownedCoins, ItemGotSourceType.init, isAddTemp: false);
        Inventory.AddItem(ItemConst.GoldID, pendingCoins, ItemGotSourceType.wheel, isAddTemp: true);
        Assert.Equal(isPaid, Inventory.UseItem(ItemConst.GoldID, cost, ItemUsedSourceType.coin, SpendCoinTargetType.Fish, mayUsePending));
        Assert.Equal((remainingOwnedCoins, remainingPendingCoins),
            (Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false), Inventory.GetTempItemCount(ItemConst.GoldID)));
        // A restart turns pending coins into owned ones. In the first row, 0 and 20 become 20 and
        // 0.
        play.Restart();
        Assert.Equal((remainingOwnedCoins + remainingPendingCoins, 0),
            (Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false), Inventory.GetTempItemCount(ItemConst.GoldID)));
    }

    [Fact]
    public void Coins_of_a_mission_count_only_once_they_are_claimed_and_the_balance_never_overflows()
    {
        using var play = Start();
        Inventory.AddItem(ItemConst.GoldID, 100, ItemGotSourceType.collect_mission, isAddTemp: true);
        Inventory.AddItem(ItemConst.GoldID, 200, ItemGotSourceType.collect_mission, isAddTemp: true);
        Inventory.OnLevelStart();
        // Starting a level doesn't release the coins of a mission. Even a count that includes
        // pending coins leaves them out, and they can't pay for a purchase.
        Assert.Equal((0, false), (Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: true), Inventory.BuyUseItem(ItemConst.MagicStick, 1)));

        // The claim releases 100 + 200 = 300 coins. Two sticks cost 200 of them, so four would
        // cost 400 and are refused, whether asked for as an amount or as a number of times.
        Inventory.CleanTempPropertyDic(CleanPropertyCacheType.collect_mission_claim);
        Assert.False(Inventory.BuyUseItem(ItemConst.MagicStick, 4));
        Assert.False(Inventory.BuyUseItem(ItemConst.MagicStick, 1, times: 4));
        Assert.True(Inventory.BuyUseItem(ItemConst.MagicStick, 2));
        // The count of sticks is 0 because BuyUseItem uses up what it buys.
        Assert.Equal((100, 0), (Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false),
            Inventory.GetItemCount(ItemConst.MagicStick, isAddTemp: true)));

        // The balance is still 100, so a plain int addition would wrap around to a negative
        // number. It has to stop at int.MaxValue.
        Inventory.AddItem(ItemConst.GoldID, int.MaxValue, ItemGotSourceType.init, isAddTemp: false);
        Assert.Equal(int.MaxValue, Inventory.GetItemCount(ItemConst.GoldID, isAddTemp: false));
    }

    [Fact]
    public void Experience_turns_into_levels_that_each_pay_once()
    {
        using var play = Start();
        var profile = Logic.PlayerInfoCtrl;
        var fish = new HashSet<int>();
        // Records the unlocked fish here instead of passing them on to the aquarium.
        profile.UnlockAFish = fish.Add;
        // Pays exactly for the steps to levels 2 and 3. The 7 points added below must remain as
        // experience within level 3.
        var cost = profile.GetExpCost(2) + profile.GetExpCost(3);
        profile.AddExpOnLevelPass(cost + 7);
        Assert.True(profile.CheckCanLevelUp());
        // Adding experience only makes the level-up possible. The fish are paid when
        // ProcessExpForLevelUp runs with isOnlyCheckLevelUp set to false.
        Assert.Empty(fish);
        Assert.True(profile.ProcessExpForLevelUp(isOnlyCheckLevelUp: false));
        Assert.Equal((3, 7), (profile.GetPlayerLevel(), profile.GetPlayerExp(withCache: true)));
        Assert.Equal([40001, 40002], fish);
        Assert.False(profile.ProcessExpForLevelUp(isOnlyCheckLevelUp: false));
        Assert.Equal(2, fish.Count);

        // Levels that were reached before the aquarium opened bring all their fish at once.
        fish.Clear();
        // The first call returns the higher of the two fish ids. The second finds nothing left to
        // unlock and returns 0.
        Assert.Equal((40002, 0), (profile.UnlockCoinFishByPlayerLevel(3), profile.UnlockCoinFishByPlayerLevel(3)));
        Assert.Equal([40001, 40002], fish);
        // The last level with a fish as its reward, and the first one that pays coins.
        Assert.Equal([ItemClass.eFish, ItemClass.eCurrency], new[] { 0, 1 }.Select(offset =>
            ItemHelper.GetItemClass(profile.GetLevelRewardByPlayerLevelOnLevelUp(profile.MaxPlayerLevelWithFishReward + offset)!.ID)));
    }

    /// <summary>
    /// Only the install version separates the last two rows: with three fish, a player from version
    /// 115 gets level 7, while one from version 116 stays at level 1. Without fish, version 115
    /// gives level 1 as well.
    /// </summary>
    [Theory]
    [InlineData(115, 0, 1)]
    [InlineData(115, 3, 7)]
    [InlineData(116, 3, 1)]
    public void Players_of_versions_without_levels_get_a_level_based_on_their_fish(int installVersion, int fish, int level)
    {
        using var play = Begin();
        Logic.AppService.GetAppServiceData().installVer = installVersion;
        for (var i = 1; i <= fish; i++) Logic.AquariumController.UnlockAFish(40000 + i);
        // The level is derived here, so the install version and the fish must be set before.
        Logic.PlayerInfoCtrl.OnLoadingBarFinished();
        Assert.Equal(level, Logic.PlayerInfoCtrl.GetPlayerLevel());
        // The loop unlocks fish 40003 at most. If 40004 is open as well, the new level has brought
        // its own fish.
        Assert.Equal(level > 1, Logic.AquariumController.IsFishUnlocked(40004));
    }

    [Theory]
    [InlineData(-1), InlineData(int.MaxValue)]
    public void A_saved_level_that_does_not_exist_becomes_the_first_one(int level)
    {
        using var play = Start();
        // Replace finds its text only while SaveContent writes the level in exactly this form,
        // with a comma after it, and a new player starts at level 1. The record as a whole is
        // still accepted; only the level is reset.
        Assert.True(Logic.PlayerInfoCtrl.RecoverSaveData(Logic.PlayerInfoCtrl.SaveContent.Replace("\"PlayerCurLevel\":1,",
            $"\"PlayerCurLevel\":{level},")));
        Assert.Equal((1, false), (Logic.PlayerInfoCtrl.GetPlayerLevel(), Logic.PlayerInfoCtrl.CheckCanLevelUp()));
    }

    [Fact]
    public void An_unreadable_name_is_replaced_by_a_new_one()
    {
        using var play = Start();
        var profile = Logic.PlayerInfoCtrl;
        profile.SetNickNameAndIcon("Marina", 31001);
        // An exclamation mark isn't part of the Base64 alphabet, so this name can't be decoded.
        // The rest of the record is still accepted.
        Assert.True(profile.RecoverSaveData(profile.SaveContent.Replace(PlayerInfoCtrl.GetNickNameBase64("Marina"), "TW!yaW5h")));
        profile.OnLoadingBarFinished();
        Assert.Matches("^Player[0-9]{4}$", profile.GetPlayerDisplayNickName());
    }

    [Fact]
    public void Levels_open_one_after_another_and_the_last_of_each_chapter_pays()
    {
        using var play = Start();
        var progress = Logic.MainProgressCtrl;
        Assert.Equal((0, 10), (progress.PreRewardPoint(), progress.NextRewardPoint()));
        // Level 4 is played again after level 10, to show which values follow the latest deal and
        // which keep the maximum.
        foreach (var level in Enumerable.Range(1, 10).Append(4))
        {
            progress.PlayGame(level);
            progress.FinishLevel(level);
        }
        Assert.Equal((10, 20), (progress.PreRewardPoint(), progress.NextRewardPoint()));
        // Replaying level 4 moves the current level to 5, while the highest open level stays 11
        // and the highest finished one 10.
        Assert.Equal((5, 11, 10), (progress.CurLevelId, progress.MaxLevelId, progress.MaxFinishLevelId));
        var chapters = progress.GetMainChapterDataForUI();
        Assert.Equal([true, false], chapters.Take(2).Select(chapter => chapter.FinishAllLevel));
        // The chapters mark the highest open level, 11, and not the current one, 5.
        Assert.Equal([11], chapters.SelectMany(chapter => chapter.MainLevelDataForUI).Where(level => level.CurChooseLevel).Select(level => level.LevelId));
        // Levels without coins count as 0 here and drop out, so the list shows that each tenth
        // level up to 100, and no other, pays 25 coins.
        Assert.Equal([10, 20, 30, 40, 50, 60, 70, 80, 90, 100], chapters.SelectMany(chapter => chapter.MainLevelDatas)
            .Where(level => level.MainLevelRewardData.RewardDic.GetValueOrDefault(ItemConst.GoldID) == 25).Select(level => level.LevelId));
    }

    [Fact]
    public void The_best_results_and_the_ten_highest_scores_are_kept()
    {
        using var play = Start();
        var profile = Logic.PlayerInfoCtrl;
        // Time grows with the score while moves shrink, so the best values come from different
        // deals: the score of 5 has the best time, 105, and the score of 90 the fewest moves, 110.
        foreach (var score in new[] { 50, 80, 65, 10, 20, 30, 40, 60, 70, 90, 5, 85 })
            profile.UpdateBestLevelSummary(isDraw3: false, new() { score = score, timeInSecond = 100 + score, moves = 200 - score });
        Assert.Equal((90, 105, 110), (profile.GetHighScore(isDraw1: true), profile.GetBestTime(isDraw1: true),
            profile.GetFewestSteps(isDraw1: true)));
        // Of the twelve scores, the two lowest, 5 and 10, are dropped.
        Assert.Equal([90, 85, 80, 70, 65, 60, 50, 40, 30, 20], profile.GetHighScoreRank(isDraw1: true).Select(rank => rank.Score));
        Assert.Equal(0, profile.GetHighScore(isDraw1: false));
    }

    [Fact]
    public void The_results_of_a_deal_are_shown_beside_the_previous_best_ones()
    {
        using var play = Begin();
        // Called only for its effect, as the controller registers when it is first used.
        Logic.GetMainLevelPlayCtrl();
        int[] scores = [90, 95, 80, 100];
        // Each call returns the best score from before its own deal: 0, then 90, then 95 for the
        // deal with 80 and again for the one with 100.
        Assert.Equal([0, 90, 95, 95], scores.Select(static score =>
            Logic.MainLevelPassLevel(new(), new(), new() { score = score }).bestLevelSummary.score));
        // A new day resets today's best results, for draw one and draw three alike.
        Logic.PlayerInfoCtrl.UpdateBestLevelSummary(isDraw3: true, new() { score = 70 });
        Logic.EnterNewDay();
        Assert.Equal([(100, 0), (70, 0)],
            new[] { false, true }.Select(static isDraw3 => (GetBestScore(isDraw3, onlyToday: false), GetBestScore(isDraw3, onlyToday: true))));

        static int GetBestScore(bool isDraw3, bool onlyToday) => Logic.PlayerInfoCtrl.GetBestResults(isDraw3, onlyToday).score;
    }

    [Fact]
    public void Time_at_the_table_costs_points_once_for_each_ten_seconds()
    {
        using var play = Start();
        var level = Logic.GetMainLevelPlayCtrl();
        // The second round repeats the same numbers, so StartLevel must also reset the time
        // counted toward the next deduction.
        foreach (var _ in new[] { "first", "second" })
        {
            level.StartLevel(1, new());
            level.gameDataSnapshot.score = 5;
            // The time adds up to 9.9, 10.1, 10.6, 20.1, 29.6, 30.1 and 40.1 seconds. Passing 10
            // and 30 costs two points each. 20 is passed during AutoComplete and costs nothing. At
            // 40 only one point is left, and the score stops at 0.
            Spend(9.9f, GameLevelLifeState.InGame, 5);
            Spend(0.2f, GameLevelLifeState.InGame, 3);
            Spend(0.5f, GameLevelLifeState.InGame, 3);
            Spend(9.5f, GameLevelLifeState.AutoComplete, 3);
            Spend(9.5f, GameLevelLifeState.InGame, 3);
            Spend(0.5f, GameLevelLifeState.InGame, 1);
            Spend(10f, GameLevelLifeState.InGame, 0);
        }
        // The duration of a deal is saved when the next one begins.
        level.StartLevel(1, new());
        // This is the sum of all seven calls, so the time in AutoComplete counts for the duration
        // although it costs no points.
        Assert.Contains("\"levelDuration\":40.1", level.SaveContent);

        void Spend(float seconds, GameLevelLifeState state, int score)
        {
            level.AddLevelDuration(seconds, state);
            Assert.Equal(score, level.gameDataSnapshot.score);
        }
    }

    [Fact]
    public void A_new_players_fifth_move_is_recorded_even_if_it_is_an_undo()
    {
        using var play = Start();
        IPlayableLevel deal = Logic.GetMainLevelPlayCtrl();
        deal.StartLevel(1, new());
        // Four cards dealt from the closed pile are the first four moves, which makes the undo
        // below the fifth.
        for (var i = 0; i < 4; i++) deal.ExecuteMoveCardsByStep(deal.GenerateTapStep(SolitairePos.Close, 1), SolitaireMoveType.DealCard);
        deal.Undo();
        Assert.True(Logic.OneOffEventCtrl.CheckNewbieStepTrigger(NewbieStep.guide_step5));
    }

    [Fact]
    public void Deals_follow_the_table_of_levels_and_repeat_only_on_request()
    {
        using var play = Start();
        var level = Logic.GetMainLevelPlayCtrl();
        var first = DealAndGetSeed();
        Assert.Equal(MainLevelConfigMgr.Instance.GetMainLevelConfigData(1)!.Draw1, first);
        // Skipping moves on to the second row of the table without a win.
        Logic.PlayerInfoCtrl.SkipMainLevel();
        Assert.Equal(MainLevelConfigMgr.Instance.GetMainLevelConfigData(2)!.Draw1, DealAndGetSeed());

        // In draw three, the deals come from a pool that doesn't repeat the latest ones.
        Logic.PlayerSettingCtrl.IsDraw3 = true;
        var seeds = Enumerable.Range(0, 40).Select(_ => DealAndGetSeed()).ToList();
        Assert.Equal(seeds.Count, seeds.Distinct().Count());
        // Except leaves the seeds that aren't marked for draw three in the configuration, so none
        // may remain.
        Assert.Empty(seeds.Except(ConfigManager.GetSeedConfigData().Where(static deal => deal.IsDraw3 != 0).Select(static deal => deal.Id)));
        Assert.Equal(seeds[^1], DealAndGetSeed(isReplay: true));
        play.Restart();
        // The local function below uses this variable, so it has to point to the controller of the
        // new run before the next deal.
        level = Logic.GetMainLevelPlayCtrl();
        Assert.Equal(seeds[^1], DealAndGetSeed(isReplay: true));
        // The list of recent deals was saved too: after the restart, a new deal still avoids all
        // 40 earlier ones.
        Assert.DoesNotContain(DealAndGetSeed(), seeds);

        int DealAndGetSeed(bool isReplay = false)
        {
            level.StartLevel(1, new() { isReplaySameLevel = isReplay });
            return level.solitaireParam.curSeed;
        }
    }

    /// <summary>
    /// In draw one, the next row is the sum of all wins and skipped deals plus one: 10 + 4 + 0 + 1
    /// = 15, or 17 with two skipped deals. In draw three, only the wins in draw three count: 4 + 1
    /// = 5.
    /// </summary>
    [Theory]
    [InlineData(10, 4, 0, true, 5)]
    [InlineData(10, 4, 0, false, 15)]
    [InlineData(10, 4, 2, false, 17)]
    public void Wins_and_skipped_deals_decide_which_row_of_the_level_table_comes_next(int draw1Wins, int draw3Wins, int skippedDeals, bool isDraw3,
        int expectedRow)
    {
        using var play = Start();
        var profile = Logic.PlayerInfoCtrl;
        profile.BD_GotoLevel_MainLevel(draw1Wins);
        profile.BD_AddMainGameLevelDraw3Count(draw3Wins);
        for (var i = 0; i < skippedDeals; i++) profile.SkipMainLevel();
        Logic.PlayerSettingCtrl.IsDraw3 = isDraw3;
        var deal = StartNextDeal();
        var expected = MainLevelConfigMgr.Instance.GetMainLevelConfigData(expectedRow)!;
        // Skipped deals don't raise MainMaxLevel, which is 15 in each row. In draw three, the
        // table decides the difficulty only, and the seed comes from elsewhere.
        Assert.Equal(((SolitaireHardLevel)expected.Difficulty, !isDraw3, 15), (deal.hareLevel, deal.isLevelConfigSeed, Logic.MainMaxLevel));
        Assert.Equal(!isDraw3, deal.curSeed == expected.Draw1);
    }

    [Fact]
    public void Players_beyond_the_level_table_start_each_day_with_an_easy_deal_and_get_one_after_a_loss()
    {
        using var play = Start();
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(MainLevelConfigMgr.Instance.GetMainLevelCountInConfig() + 1000);
        // The operands are evaluated from left to right, so these are two deals in a row: the
        // first of the day is easy, the next one medium.
        Assert.Equal((SolitaireHardLevel.Easy, SolitaireHardLevel.Medium), (StartNextDeal().hareLevel, StartNextDeal().hareLevel));
        // Getting stuck for the first time earns one easy deal. The one after it is medium again.
        Logic.PlayerInfoCtrl.OnLevelStuck(SolitaireMode.Main, isDraw3: false, isFirstStuck: true);
        Assert.Equal((SolitaireHardLevel.Easy, SolitaireHardLevel.Medium), (StartNextDeal().hareLevel, StartNextDeal().hareLevel));
    }

    static SolitaireParam StartNextDeal()
    {
        // Fetched on each call, and the parameters are read only after StartLevel, which sets them
        // for the new deal.
        var level = Logic.GetMainLevelPlayCtrl();
        level.StartLevel(Logic.MainMaxLevel, new());
        return level.solitaireParam;
    }

    [Fact]
    public void A_puzzle_piece_lies_where_the_player_sees_it_and_is_picked_up_once()
    {
        using var play = Start();
        var level = Logic.GetMainLevelPlayCtrl();
        level.StartLevel(1, new() { withPuzzleFramentReward = true });
        // The last card of each of the seven piles is the one on top. The query runs only when it
        // is used below, which must happen before the cards change.
        var tops = Enumerable.Range((int)SolitairePos.Desk0, 7).Select(pos => level.GetDeskData()[(SolitairePos)pos][^1].GetId());
        // With 0 as the item, a bonus of whichever kind is found. Exactly one of the 52 cards may
        // have one.
        var card = Assert.Single(Enumerable.Range(1, 52), id => level.GetBonusCardData(id, 0, onlyUncollectAccept: true) != null);
        Assert.Contains(card, tops);
        // The card has a bonus, but not of this kind, so the item id must filter it out.
        Assert.Null(level.GetBonusCardData(card, ItemConst.MiniGameBingoBall, onlyUncollectAccept: false));
        Assert.Equal(1, level.CollectCardBonus(card, ItemConst.MiniGamePuzzleFragment).Count);
        Assert.Null(level.GetBonusCardData(card, 0, onlyUncollectAccept: true));
    }

    [Fact]
    public void A_chosen_language_survives_restarts_and_applies_to_default_player_names()
    {
        using var play = Start();
        Logic.PlayerInfoCtrl.OnLoadingBarFinished();
        Logic.PlayerSettingCtrl.LocalizationType = LocalizationType.fr;
        play.Restart();
        // In the second run, the language was only loaded and not chosen again. It must still be
        // there after another restart.
        play.Restart();
        Assert.Equal(LocalizationType.fr, Logic.PlayerSettingCtrl.LocalizationType);
        // The name was given before the language changed, so its word must follow the language
        // when it is shown.
        Assert.Matches("^Joueur[0-9]{4}$", Logic.PlayerInfoCtrl.GetPlayerDisplayNickName());
    }

    /// <summary>
    /// 57 stands for a number without a language, while zh_cn is a known member of the enum. Both
    /// must fall back.
    /// </summary>
    [Theory, InlineData(57), InlineData((int)LocalizationType.zh_cn)]
    public void A_saved_language_without_texts_is_replaced_by_the_system_language(int language)
    {
        using var play = Start();
        SaveLoadMgr.Instance.WriteToDiskWithFileName(SaveModleName.PLAYER_SETTING, $$"""{"LocalizationType":{{language}}}""");
        // Saving the settings at this point would replace the record written above, so the run is
        // ended with Kill and not with Restart.
        play.Kill();
        Assert.Equal(LocalizationType.en, Logic.PlayerSettingCtrl.LocalizationType);
        Assert.Equal("Language", TextConfigManager.GetText("Localization_title"));
    }

    [Fact]
    public void Won_backgrounds_and_cards_can_be_chosen_and_stay_chosen()
    {
        const int sea = 10002, back = 11005, deck = 12003, firstDeck = 12001, firstDance = 50001, dance = 50002;
        using var play = Start();
        // Neither look is owned yet, so both calls must be refused.
        Assert.False(Inventory.UseBackground(sea) || Inventory.UseCardBack(Inventory.GetCardBackDataById(back)));
        foreach (var look in new[] { sea, back, deck }) Inventory.AddItem(look, 1, ItemGotSourceType.init, isAddTemp: false);
        play.Restart();
        Assert.True(Inventory.UseBackground(sea) && Inventory.UseCardBack(Inventory.GetCardBackDataById(back))
            && Inventory.UseCardDeck(Inventory.GetOwnCardDeckDataById(deck)));
        Inventory.UnlockAni(dance);
        Inventory.UseCardAni(dance);
        play.Restart();
        Assert.Equal((sea, back, deck), (Inventory.GetCurBackgroundId(), Inventory.GetCurrentUseCardBackId(), Inventory.GetCurrentUseCardDeckId()));
        // After each win, the cards show the next of the chosen dances.
        Assert.Equal([firstDance, dance, firstDance], Enumerable.Range(0, 3).Select(static _ =>
        {
            var shown = Inventory.GetWinAniIdForGame();
            Inventory.UseWinAniIdForGame();
            return shown;
        }));
        // With the first dance canceled, only the other one is left. Giving up the deck brings
        // back the first deck, but the player still owns the other one.
        Inventory.CancelCardAni(firstDance);
        Inventory.UnuseCardDeck(Inventory.GetOwnCardDeckDataById(deck));
        play.Restart();
        Assert.Equal((dance, firstDeck, true),
            (Inventory.GetWinAniIdForGame(), Inventory.GetCurrentUseCardDeckId(), Inventory.GetOwnCardDeckDataById(deck).IsOwn));
    }

    [Fact]
    public void A_damaged_record_is_replaced_by_the_previous_one()
    {
        using var play = Start();
        Inventory.AddItem(ItemConst.Diamond, 7, ItemGotSourceType.init, isAddTemp: false);
        // The first restart stores a record with 7 diamonds. Quitting below stores a newer one
        // with 8, and the older record is kept as the previous one.
        play.Restart();
        Inventory.AddItem(ItemConst.Diamond, 1, ItemGotSourceType.init, isAddTemp: false);
        play.World.Quit();
        // Must come after Quit, which would otherwise write a valid record over the damaged text.
        File.WriteAllText(Path.Combine(play.DataFolder, "PropertySave"), "scribble");
        play.ExpectError("PropertySave");
        play.Kill();
        // The diamond added last is lost with the damaged record, so 7 are left and not 8.
        Assert.Equal(7, Inventory.GetItemCount(ItemConst.Diamond, isAddTemp: false));
    }

    [Fact]
    public void Points_count_only_when_the_deal_is_won_and_streaks_do_not_continue_in_the_next_deal()
    {
        using var play = Start();
        Logic.ScoreSysCtrl.Init(Logic);
        Logic.ScoreSysCtrl.AddScore(50, SolitaireMode.Main, isReplay: false);
        // Points from a replay are kept apart, so these 70 don't appear in the 50 expected below.
        Logic.ScoreSysCtrl.AddScore(70, SolitaireMode.Main, isReplay: true);
        play.Restart();
        var scores = Logic.ScoreSysCtrl;
        scores.Init(Logic);
        Assert.Equal((0, 50), (scores.CurrentScoreOld, scores.CurrentScoreIncludeLevelCache(SolitaireMode.Main, isReplay: false)));
        // Without the tag set below, the points stay pending and the total remains 0.
        scores.UpdateCacheScore();
        Assert.Equal(0, scores.CurrentScoreOld);
        // Marks the pending points as won. The next update adds them to the total and empties the
        // cache, so they can't count twice.
        scores.SetCacheCleanTag(SolitaireMode.Main, isReplay: false);
        scores.UpdateCacheScore();
        Assert.Equal((50, 0), (scores.CurrentScoreOld, scores.CurrentLevelScore(SolitaireMode.Main, isReplay: false)));

        var combo = Logic.ComboCtrl;
        combo.Init(Logic);
        for (var answers = 0; answers < 3; answers++) combo.OnAnswerResult(AnswerResult.Correct, SolitaireMode.Main, curIsReplay: false);
        // Three correct answers give a count of 2, as the first one only begins the streak.
        Assert.Equal((true, 2), (combo.IsComboTriggered(SolitaireMode.Main, false), combo.ComboCount(SolitaireMode.Main, false)));
        combo.InterruptCombo(SolitaireMode.Main, isReplay: false);
        Assert.False(combo.IsComboTriggered(SolitaireMode.Main, false));
    }
}

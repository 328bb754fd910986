/*
 * Checks the shipped tables for deals, levels and card decks through the managers that read them.
 * Each test runs inside ConfigTestWorld.Run, which loads the tables first and returns the logged
 * warnings and errors.
 */
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Config;

public class DealConfigTests
{
    [Fact]
    public void Every_difficulty_has_enough_deals()
    {
        var errors = ConfigTestWorld.Run(() =>
        {
            foreach (var level in new[] { SolitaireHardLevel.FirstLevel, SolitaireHardLevel.Medium, SolitaireHardLevel.Master,
                SolitaireHardLevel.OldSolitaireAllWin })
            {
                var deals = HardLevelConfigMgr.Instance.GetHardLevelConfigData(level)!;
                // The deals for drawing one card and for drawing three are separate lists, each
                // with its own minimum.
                Assert.True(deals.seedsDraw1.Count >= HardLevelConfigMgr.Instance.GetMinSeedCountRequired(level, isDraw3: false));
                Assert.True(deals.seedsDraw3.Count >= HardLevelConfigMgr.Instance.GetMinSeedCountRequired(level, isDraw3: true));
            }
        });
        // Warnings count as well, so the tables must load without a single complaint.
        Assert.Empty(errors);
    }

    [Fact]
    public void After_the_last_level_in_the_table_the_difficulty_follows_the_wins_of_the_day()
    {
        ConfigTestWorld.Run(() =>
        {
            var levels = MainLevelConfigMgr.Instance;
            levels.WinCountToday = () => 28;
            Assert.Equal(1, levels.GetMainLevelConfigData(1)!.Difficulty);
            // One level past the end of the table there is no row, so one is made up from the 28
            // wins set above, with 4 as its second value. Records compare by value, so each number
            // must match.
            Assert.Equal(new MainLevelConfig(0, 4, 0, 0), levels.GetMainLevelConfigData(levels.GetMainLevelCountInConfig() + 1));
            // Levels count from 1, so 0 gives null and no made-up row.
            Assert.Null(levels.GetMainLevelConfigData(0));
        });
    }

    [Fact]
    public void Card_pictures_are_named_after_deck_suit_and_rank()
    {
        ConfigTestWorld.Run(() =>
        {
            var decks = CardDeckConfigMgr.Instance;
            // The rank counts from 0 but the picture names from 1, so rank 0 ends in 1. The deck's
            // number is the last digit of its identifier: 12002 uses deck2.
            Assert.Equal("ui_card_deck2_black_num_thin_1", decks.GetNumRes(12002, PokerSuit.Spade, 0, isBoldFont: false));
            Assert.Equal("ui_card_deck1_suit_k_heart", decks.GetCenterSuitRes(12001, 13));
            Assert.Equal("ui_card_deck5_suit_black_10", decks.GetCenterSuitRes(12005, 49));
            Assert.Equal("ui_card_deck3_bonus_24002", decks.GetBonusIcon(12003, 24002));
            // A bonus item the decks don't know gives an empty name instead of an error.
            Assert.Equal("", decks.GetBonusIcon(12003, 24100));
        });
    }
}

/*
 * Compares QuickDeal with the rules engine move by move, and checks that the deals listed in the
 * shipped tables can be won. The first test runs both players over the same seeds and compares
 * result and steps. The second gathers seeds with their draw mode from four tables and gives each
 * pair to Winner.
 */
using Coralby.Game.Config;
using Coralby.Game.Solitaire;
using Coralby.SeedGrader;

namespace Coralby.Game.Tests.Solitaire;

public class GraderTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_grader_plays_as_the_rules_engine_does(bool draw3)
    {
        var engine = new SolitaireController(new(1));
        // Both players must work under the same rules, so the engine gets the draw mode of
        // QuickDeal and a limited number of passes through the stock.
        engine.Init(new() { isDraw3 = draw3, isInfiniteFlip = false });
        var quick = new QuickDeal(draw3);
        for (var seed = 1; seed <= 300; seed++)
        {
            var expected = engine.AnalyzeSeedForEditor(seed, SolitaireHintType.AnalyzeForEditor);
            var moves = new List<SolitaireStep>();
            // Lay sets up the seed that Play then plays, so it has to come first in each round.
            quick.Lay(seed);
            Assert.Equal(new(expected.isSolvable, expected.stepCount, expected.dealStepCount), quick.Play(record: moves));
            // For a lost deal only the result and the counts have to agree, not the moves.
            if (expected.isSolvable) Assert.Equal(expected.historySteps.Select(step => step.ToString()), moves.Select(step => step.ToString()));
        }
    }

    [Fact]
    public void Every_deal_that_ships_can_be_won()
    {
        var tables = ConfigTables.Shipped;
        var deals = new List<(int Seed, bool IsDraw3)>();
        deals.AddRange(tables.Rows<SeedConfig>().Select(row => (row.Id, row.IsDraw3 != 0)));
        deals.AddRange(tables.Rows<MainLevelConfig>().SelectMany(row => new[] { (row.Draw1, false), (row.Draw3, true) }));
        deals.AddRange(tables.Rows<DailyChallengeLevelConfig>().SelectMany(row => new[] { (row.Seed1, false), (row.Seed2, false), (row.Seed3ForDraw3, true) }));
        deals.AddRange(tables.Rows<HardLevelSeedConfig>().SelectMany(row => Seeds(row.SeedsForDraw1, false).Concat(Seeds(row.SeedsForDraw3, true))));
        // The total, 1640 + 400 + 1098 + 120 = 3258, catches a table that was read only in part,
        // which the check for lost deals would not notice.
        Assert.Equal(1640 + 200 * 2 + 366 * 3 + 60 * 2, deals.Count);
        Assert.Empty(deals.AsParallel().Where(deal => !Winner.Wins(deal.Seed, deal.IsDraw3)));
    }

    static IEnumerable<(int, bool)> Seeds(string text, bool isDraw3) => text.Split(',').Select(seed => (int.Parse(seed), isDraw3));
}

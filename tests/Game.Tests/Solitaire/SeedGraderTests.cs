/*
 * Holds DealSimulator against the rules engine and against known results, and checks that the
 * deals in the shipped tables can be won. The simulator is given a seed by Shuffle and then plays
 * it with Play, which returns whether it won and how many steps it took. The first test compares
 * this with AnalyzeSeedForEditor, the second counts seeds per difficulty. DealSolver is used only
 * for the shipped deals.
 */
using Coralby.Game.Config;
using Coralby.Game.Solitaire;
using Coralby.SeedGrader;

namespace Coralby.Game.Tests.Solitaire;

public class SeedGraderTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_seed_grader_plays_exactly_like_the_rules_engine(bool isDraw3)
    {
        var engine = new SolitaireController(new(1));
        // The simulator knows only its draw mode, so the engine has to be set to the same mode and
        // to limited recycling for the results to be comparable.
        engine.Init(new() { isDraw3 = isDraw3, isInfiniteFlip = false });
        var quick = new DealSimulator(isDraw3);
        for (var seed = 1; seed <= 300; seed++)
        {
            var expected = engine.AnalyzeSeedForEditor(seed, SolitaireHintType.AnalyzeForEditor);
            // Play adds its moves to this list; a new one for each seed keeps the moves of
            // different deals apart.
            var moves = new List<SolitaireStep>();
            quick.Shuffle(seed);
            var outcome = quick.Play(madeMoves: moves);
            // Steps are compared as text, so two objects with equal piles and count are the same.
            // The order of moves matters only for a won deal; otherwise outcome and counts
            // suffice.
            var isEqual = outcome == new DealOutcome(expected.isSolvable, expected.stepCount, expected.dealStepCount)
                && (!expected.isSolvable || expected.historySteps.Select(static step => step.ToString()).SequenceEqual(moves.Select(static step => step.ToString())));
            // Shows both series of moves, so that the first one that differs can be found.
            Assert.True(isEqual, $"{nameof(DealSimulator)}, a second implementation of the game's rules, plays seed {seed} differently:\n"
                + $"{string.Join(' ', moves)}\ninstead of\n{string.Join(' ', expected.historySteps)}");
        }
    }

    // The expected counts and seeds come from another implementation of the same rules.
    [Theory]
    [InlineData(false, SolitaireHardLevel.Easy, 282,
        "24,27,38,39,58,87,97,128,154,158,168,179,231,244,261,271,277,307,320,326,335,341,365,380,404,411,426,443,444,473")]
    [InlineData(false, SolitaireHardLevel.Medium, 1207,
        "1,9,11,13,14,15,17,18,25,30,36,40,42,44,45,47,48,50,54,56,65,70,71,74,75,78,80,83,90,91,100,104,105,108,112,114,124")]
    [InlineData(false, SolitaireHardLevel.Hard, 0, "")]
    [InlineData(true, SolitaireHardLevel.Easy, 39,
        "40,65,142,197,208,259,617,635,668,818,973,1065,1392,1438,1487,1668,1694,1720,1748,1894,1970,1981,1993,2223,2253,2327,2535,2717,2788,2917,3072,3184,3260,3314,3568,3574,3636,3647,3671")]
    [InlineData(true, SolitaireHardLevel.Medium, 328,
        "24,45,58,70,71,84,112,114,139,144,151,161,183,190,195,210,221,239,272,287,311,325,330,334,335,339,341,342,347,352,356,359,374")]
    [InlineData(true, SolitaireHardLevel.Hard, 2, "")]
    public void The_first_4000_deals_are_graded_as_expected(bool isDraw3, SolitaireHardLevel level, int count, string first)
    {
        // Needed only to turn a step count into a level, so it is neither initialised nor dealt.
        var engine = new SolitaireController(new(1));
        var quick = new DealSimulator(isDraw3);
        var seeds = new List<int>();
        for (var seed = 1; seed <= 4000; seed++)
        {
            quick.Shuffle(seed);
            // A lost deal belongs to no level and is left out, so the counts of the three levels
            // do not add up to 4000.
            if (quick.Play() is { IsWon: true } outcome && engine.GetHardLevelByStepCount(outcome.StepCount) == level) seeds.Add(seed);
        }
        Assert.Equal(count, seeds.Count);
        // Only the beginning of the list is compared: for Easy in draw-one the text names 30 seeds
        // of 282. The rest is covered by the count alone.
        Assert.StartsWith(first, string.Join(',', seeds));
    }

    [Fact]
    public void Every_deal_that_ships_can_be_won()
    {
        var tables = ConfigTables.Shipped;
        var deals = new List<(int Seed, bool IsDraw3)>();
        // In this table the row's id is itself the seed, and IsDraw3 is a number in which anything
        // but 0 means draw-three.
        deals.AddRange(tables.GetRows<SeedConfig>().Select(row => (row.Id, row.IsDraw3 != 0)));
        deals.AddRange(tables.GetRows<MainLevelConfig>().SelectMany(row => new[] { (row.Draw1, false), (row.Draw3, true) }));
        deals.AddRange(tables.GetRows<DailyChallengeLevelConfig>().SelectMany(row =>
            new[] { (row.Seed1, false), (row.Seed2, false), (row.Seed3ForDraw3, true) }));
        deals.AddRange(tables.GetRows<HardLevelSeedConfig>().SelectMany(row =>
            PairWithDrawMode(row.SeedsForDraw1, false).Concat(PairWithDrawMode(row.SeedsForDraw3, true))));
        // 1640 + 400 + 1098 + 120 = 3258 deals. Without this check a table that comes out empty
        // would let the test pass; it must be adapted when seeds are added to the tables.
        Assert.Equal(1640 + 200 * 2 + 366 * 3 + 60 * 2, deals.Count);
        // The deals are solved on several threads at once, so CanWin must not depend on state
        // shared between calls. Failing deals appear in the message with seed and draw mode.
        Assert.Empty(deals.AsParallel().Where(deal => !DealSolver.CanWin(deal.Seed, deal.IsDraw3)));
    }

    static IEnumerable<(int, bool)> PairWithDrawMode(IReadOnlyList<int> seeds, bool isDraw3) => seeds.Select(seed => (seed, isDraw3));
}

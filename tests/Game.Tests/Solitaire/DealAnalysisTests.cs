/*
 * Tests how SolitaireController grades deals by playing them and how it finds deals that can be
 * won. Analyze sets up a controller for a seed and returns the result of the analysis, while the
 * other tests use a controller directly. The expected step counts belong to the present way of
 * playing, so a change of its choices can alter them.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

public class DealAnalysisTests
{
    /// <summary>
    /// A step count of 0 marks a deal that is not solved, as for seed 2, so solvability is derived
    /// from it in the assertion.
    /// </summary>
    [Theory]
    [InlineData(1, false, 129, 60)]
    [InlineData(9, false, 104, 36)]
    [InlineData(24, true, 107, 22)]
    [InlineData(2, false, 0, 0)]
    public void A_seed_is_graded_by_playing_it(int seed, bool isDraw3, int stepCount, int dealStepCount)
    {
        var result = Analyze(seed, new() { isDraw3 = isDraw3, isInfiniteFlip = false });
        Assert.Equal((stepCount > 0, stepCount, dealStepCount), (result.isSolvable, result.stepCount, result.dealStepCount));
    }

    [Theory]
    [InlineData(SolitaireHintType.AnalyzeForEditor, 1000)]
    [InlineData(SolitaireHintType.UseHintItem, 5000)]
    public void A_dead_deal_ends_the_analysis_even_with_endless_recycles(SolitaireHintType hintType, int maxSteps)
    {
        // These are the seeds 2 to 31. Solvable or not, the recorded steps must stay within the
        // limit, which is 1000 for the editor and 5000 for hints.
        foreach (var seed in Enumerable.Range(2, 30))
            Assert.InRange(Analyze(seed, new() { isDraw3 = true }, hintType).historySteps.Count, 1, maxSteps);
    }

    /// <summary>
    /// 80 is the last easy count and 81 the first medium one; 141 must already be hard.
    /// </summary>
    [Theory]
    [InlineData(80, SolitaireHardLevel.Easy)]
    [InlineData(81, SolitaireHardLevel.Medium)]
    [InlineData(141, SolitaireHardLevel.Hard)]
    public void Deals_with_longer_solutions_are_harder(int stepCount, SolitaireHardLevel level) =>
        Assert.Equal(level, new SolitaireController().GetHardLevelByStepCount(stepCount));

    [Fact]
    public void A_random_deal_is_found_that_the_engine_can_win()
    {
        var param = new SolitaireParam { hareLevel = SolitaireHardLevel.Easy };
        var game = new SolitaireController(new(3));
        game.Init(param);
        SolitaireInitResult result;
        // One call may fail to find a deal, so it is repeated until one succeeds.
        do result = game.CreateGeneralSolitaire();
        while (!result.isSuccess);
        Assert.True(game.CanAutoComplete() && param.isInfiniteFlip);
        Assert.InRange(result.seed, 1, SolitaireConst.MaxSeedAllWin - 1);
    }

    static SolitaireInitResultForEditor Analyze(int seed, SolitaireParam param, SolitaireHintType hintType = SolitaireHintType.AnalyzeForEditor)
    {
        // A new controller for each seed keeps one analysis from affecting the next.
        var game = new SolitaireController(new(1));
        game.Init(param);
        return game.AnalyzeSeedForEditor(seed, hintType);
    }
}

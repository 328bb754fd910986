/*
 * Pins down which moves the game suggests, when it offers to finish by itself, and when it calls a
 * deal stuck. Tests either deal a seed or lay out a few piles through TestDeals, ask the
 * controller for a step, and compare its text. PlayHint asks for one hint and executes it, and
 * PlayHints repeats that until a goal is reached. ReachesEndByHints plays whole levels with the
 * hint item instead, with random deviations if wanted.
 */
using Coralby.Game.Config;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

public class HintTests
{
    /// <summary>
    /// A step reads start&gt;end-count, so Desk5&gt;Desk4-3 moves three cards from Desk5 onto
    /// Desk4.
    /// </summary>
    const string FirstHintsForSeed1 =
        "Desk2>Final0-1 Desk4>Desk5-1 Desk4>Desk5-1 Desk5>Desk4-3 Close>Open-1 Close>Open-1 Close>Open-1 Open>Desk4-1 " +
        "Close>Open-1 Close>Open-1 Close>Open-1 Open>Desk0-1 Close>Open-1 Close>Open-1 Close>Open-1 Close>Open-1 " +
        "Close>Open-1 Close>Open-1 Open>Desk2-1 Desk0>Desk2-2";

    /// <summary>
    /// With the 8D on its foundation the 9D can be collected next, so a move that uncovers the 9D
    /// gains value.
    /// </summary>
    const string DiamondsUpToEight = "Final0 AD 2D 3D 4D 5D 6D 7D 8D";

    [Fact]
    public void The_first_twenty_hints_for_seed_1_stay_the_same()
    {
        var game = TestDeals.DealFromSeed(1);
        var table = game.Show();
        // The controller keeps updating this object, so its values can be read again after later
        // moves and undos.
        var data = game.GetGameData();
        Assert.Equal(FirstHintsForSeed1, string.Join(' ', Enumerable.Range(0, 20).Select(_ => PlayHint(game))));
        // The twenty hints draw twelve cards and play three from the waste, which leaves the nine
        // shown here.
        Assert.Equal((45, 20, "QC 4C 6H KC 4H 6C 10H QS 9D"), (data.score, data.move, game.Show(SolitairePos.Open)));

        while (game.CanUndo()) game.Undo();
        // Undo restores the cards and the score but counts as a move itself: 20 hints and 20 undos
        // make 40.
        Assert.Equal((table, 0, 40, 20), (game.Show(), data.score, data.move, data.undoTimes));
    }

    [Fact]
    public void The_hints_bring_a_known_deal_to_its_end()
    {
        var game = TestDeals.DealFromSeed(1);
        // Stops as soon as auto-collect is possible, well before the foundations are full: 17
        // cards are collected by then.
        var steps = PlayHints(game, game.CanAutoComplete);
        var data = game.GetGameData();
        // The values are steps, recycles of the waste, score, counted moves and collected cards.
        // Steps and moves differ (122 and 119) because not every step counts as a move.
        Assert.Equal((122, 3, 395, 119, 17),
            (steps.Count, steps.Count(step => step.IsOpenToCloseStep()), data.score, data.move, data.deskData.GetCollectCount()));
        // The checks are inside PlayHints: from here on the hints must stay playable and must
        // finish the level within the limit.
        PlayHints(game, game.IsLevelFinished);
    }

    static List<SolitaireStep> PlayHints(SolitaireController game, Func<bool> isGoalReached)
    {
        var steps = new List<SolitaireStep>();
        // The goal is tested before each hint, so a game that has already reached it gives an
        // empty list. The limit turns an endless cycle of hints into a failure that shows the
        // table.
        for (; !isGoalReached(); steps.Add(PlayHint(game))) Assert.True(steps.Count < 1000, $"The hints go round in circles:\n{game.Show()}");
        return steps;
    }

    static SolitaireStep PlayHint(SolitaireController game)
    {
        var step = game.GetHintStep(SolitaireHintType.AnalyzeForRunTime);
        // Executing the hint also proves that it is legal; an invalid step would fail here with
        // its text.
        Assert.True(game.ExecuteMoveCardsByStep(step, SolitaireMoveType.Tap), step.ToString());
        return step;
    }

    /// <summary>
    /// Each entry holds the expected step and the piles. In the second, 9H and 9D both fit on the
    /// 10S, but moving the 9H turns the 3C. In the fourth, 8S goes onto 9H and so frees the 9D for
    /// its foundation. In the fifth, 9H comes back from the foundation so that the 8S can leave the
    /// 3C. The last two draw while there is stock and recycle only when it is empty.
    /// </summary>
    public static TheoryData<string, string[]> Suggestions => new()
    {
        { "Open>Final1-1", ["Final0 AH", "Final1 AS", "Open 2S", "Desk0 2H"] },
        { "Desk0>Desk2-1", ["Desk0 -3C 9H", "Desk1 8S", "Desk2 10S", "Desk3 9D"] },
        { "Desk0>Desk2-1", [DiamondsUpToEight, "Desk0 9H", "Desk1 9D 8S", "Desk2 10S"] },
        { "Desk0>Desk1-1", [DiamondsUpToEight, "Desk0 9D 8S", "Desk1 9H"] },
        { "Final0>Desk1-1", ["Final0 AH 2H 3H 4H 5H 6H 7H 8H 9H", "Desk0 -3C 8S", "Desk1 10S", "Close 2S"] },
        { "Close>Open-1", ["Desk0 KS", "Close 2S 4S"] },
        { "Open>Close-2", ["Desk0 KS", "Open 4D 2S"] },
    };

    /// <summary>
    /// The 7S goes onto the 8D of Desk6, which empties Desk0.
    /// </summary>
    [Fact]
    public void The_first_hint_for_seed_7_stays_the_same() => Assert.Equal("Desk0>Desk6-1", PlayHint(TestDeals.DealFromSeed(7)).ToString());

    [Theory]
    [MemberData(nameof(Suggestions))]
    public void The_hint_item_suggests_the_best_move(string step, string[] piles) =>
        Assert.Equal(step, Assert.Single(TestDeals.LayOutCards(piles).GetHintStepsOnUseHint(1)).ToString());

    /// <summary>Some players do something else now and then, or take a move back.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_player_who_follows_the_hints_wins_or_learns_that_the_deal_is_lost(bool isDraw3, bool ignoresSomeHints) =>
        Assert.Empty(ConfigTables.Shipped.GetRows<MainLevelConfig>().Where(level =>
            !ReachesEndByHints(isDraw3 ? level.Draw3 : level.Draw1, isDraw3, ignoresSomeHints))
            .Select(static level => level.Id));

    /// <summary>
    /// Returns true if the game can finish by itself or reports the deal as lost, and false if a
    /// hint cannot be played or 1000 rounds pass without an end.
    /// </summary>
    static bool ReachesEndByHints(int seed, bool isDraw3, bool ignoresSomeHints)
    {
        var game = TestDeals.DealFromSeed(seed, isDraw3);
        var desk = game.GetGameData().deskData;
        // Seeded with the deal, so a level that fails does so again with the same deviations.
        var random = new Random(seed);
        for (var moves = 0; moves < 1000; moves++)
        {
            if (game.CanAutoComplete()) return true;
            // Like the card table, checks for a lost deal after the last card was drawn, and if there is no hint.
            var hasDrawn = game.GetGameData().moveHistory.TryPeek(out var last) && last.IsCloseToOpenStep();
            // Asked only right after the draw that emptied the stock, when the whole rest of the
            // cards has been seen.
            if (hasDrawn && desk.GetCloseList().Count == 0 && game.IsGameOverForGameStuck()) return true;
            // Deviations happen in about one of four rounds and end after 400, so that the hints
            // alone have 600 rounds left to reach an end. Without exactly one hint the run stops,
            // and counts as good only if the waste is empty and the game calls the deal stuck.
            if (ignoresSomeHints && moves < 400 && random.Next(4) == 0) MakeRandomMove();
            else if (game.GetHintStepsOnUseHint(1) is not [var step]) return desk[SolitairePos.Open].Count == 0 && game.IsGameOverForGameStuck();
            else if (!game.ExecuteMoveCardsByStep(step, SolitaireMoveType.Tap)) return false;
        }
        return false;

        void MakeRandomMove()
        {
            // Half of the time a move is taken back first; a random move follows in either case.
            if (random.Next(2) == 0) game.Undo();
            var piles = SolitaireHelper.GetAllPosList();
            // Tries each pair of piles and keeps those for which the rules allow at least one card
            // to move.
            var all = piles.SelectMany(start => piles.Select(end => new SolitaireStep(start, end, game.CalMoveCount(start, end)))).Where(move => move.count > 0).ToList();
            if (all.Count > 0) game.ExecuteMoveCardsByStep(all[random.Next(all.Count)], SolitaireMoveType.Tap);
        }
    }

    [Fact]
    public void A_hint_reverses_the_last_move_only_when_nothing_else_is_left()
    {
        var game = TestDeals.LayOutCards("Desk0 10C", "Desk1 9H", "Desk3 9D");
        // Only the history claims that the 9H came from Desk0; no card is moved. Desk1>Desk0 is
        // then the reversal, and the 9D on Desk3 offers an equally good move until it is cleared.
        game.GetGameData().moveHistory.Push(TestDeals.ParseStep("Desk0>Desk1-1"));
        Assert.Equal("Desk3>Desk0-1", game.GetHintStepsOnUseHint(1)[0].ToString());
        game.GetGameData().deskData[SolitairePos.Desk3].Clear();
        Assert.Equal("Desk1>Desk0-1", game.GetHintStepsOnUseHint(1)[0].ToString());
    }

    /// <summary>
    /// In draw-one, cards in stock and waste do not prevent collecting, but in draw-three a waste
    /// of two cards does. A face-down card in a column prevents it in draw-one too. The empty
    /// string stands for a table without cards and is filtered out.
    /// </summary>
    [Theory]
    [InlineData(true, true, "")]
    [InlineData(true, false, "Open 4D 2S")]
    [InlineData(false, true, "Open 4D 2S", "Close 5H")]
    [InlineData(false, false, "Desk0 -3C 9H")]
    public void Auto_collect_is_possible_as_soon_as_no_card_is_hidden(bool isDraw3, bool canCollect, params string[] piles) =>
        Assert.Equal(canCollect, TestDeals.LayOutCards(isDraw3, [.. piles.Where(pile => pile != "")]).CanAutoComplete());

    /// <summary>
    /// Of seven cards, drawing by threes brings the third, sixth and seventh to the top. The 9H,
    /// which fits on the 10S, is out of reach as fifth card but can be played as sixth. In the last
    /// case the 9C does not fit, but the third card is an ace that can go to a foundation.
    /// </summary>
    [Theory]
    [InlineData("Open 2C 2H 2D 2S 9H 4C 4S", true)]
    [InlineData("Open 2C 2H 2D 2S 4C 9H 4S", false)]
    [InlineData("Open 2C 2H AC 2S 4C 9C 4S", false)]
    public void A_draw_three_deal_is_stuck_when_no_card_within_reach_fits(string waste, bool isStuck) =>
        Assert.Equal(isStuck, TestDeals.LayOutCards(isDraw3: true, waste, "Desk0 10S").IsGameOverForGameStuck());

    [Fact]
    public void Developers_can_make_a_deal_count_as_stuck()
    {
        var game = TestDeals.DealFromSeed(5);
        game.GetGameData().move = 6;
        Assert.False(game.IsGameOverForGameStuck());
        // Table and move count stay the same between the two checks, so only the flag changes the
        // answer. It is read at the time of the check, not just at Init.
        game.initParam.debugRapidStuck = true;
        Assert.True(game.IsGameOverForGameStuck());
    }

    [Theory]
    [InlineData(null, "Desk4>Final0-1")]
    [InlineData("3H", "Open>Final1-1")]
    public void Cards_that_are_no_longer_needed_collect_themselves(string? dragged, string step)
    {
        var game = TestDeals.LayOutCards("Final0 AH 2H", "Final1 AC", "Final2 AS 2S", "Desk4 3H", "Open 2C");
        // A card that the player is dragging is excluded by its id. Without the 3H the next
        // candidate is the 2C from the waste, which fits on the AC.
        List<int> excluded = dragged == null ? [] : [TestDeals.ParseCard(dragged).GetId()];
        Assert.Equal(step, game.GetQuickPlayForCollectStep(PokerSuit.Heart, excluded).ToString());
    }

    /// <summary>
    /// Clubs have reached 4 and spades 3, so a black 5 may still have to be placed on the 6H. The
    /// answer is then an invalid step.
    /// </summary>
    [Fact]
    public void A_card_that_could_still_be_needed_does_not_collect_itself() =>
        Assert.False(TestDeals.LayOutCards("Final0 AH 2H 3H 4H 5H", "Final1 AC 2C 3C 4C", "Final2 AS 2S 3S", "Desk4 6H")
            .GetQuickPlayForCollectStep(PokerSuit.Heart, null).IsValid());
}

/*
 * Tests the rules for moving cards, with their effect on score, move count, history and recycling
 * of the waste. Most tests lay out a few piles, play steps through TestDeals.Play, and compare
 * piles and counters afterwards. CalMoveCount tells how many cards may go from one pile to
 * another, and ExecuteMoveCardsByStep applies a step or returns false. Undo takes back the latest
 * step in the history, so a series of undos runs backwards through the game.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

public class MoveTests
{
    /// <summary>
    /// The count follows from the end pile. From 9H 8S 7D, a 10C takes all three, an 8C only the
    /// 7D, and an 8H nothing, as it needs a black 7. An empty column takes only a run that starts
    /// with a king. Waste goes back to the stock as a whole, and the stock gives at most three
    /// cards, to the waste only.
    /// </summary>
    [Theory]
    [InlineData("Desk0 -2S 9H 8S 7D", "Desk1 10C", 3)]
    [InlineData("Desk0 -2S 9H 8S 7D", "Desk1 8C", 1)]
    [InlineData("Desk0 -2S 9H 8S 7D", "Desk1 8H", 0)]
    [InlineData("Desk0 -2S 9H 8S 7D", "Desk1", 0)]
    [InlineData("Desk0 KS QH", "Desk1", 2)]
    [InlineData("Final0 AH", "Final1", 1)]
    [InlineData("Final0 AH 2H", "Desk1 3S", 1)]
    [InlineData("Open 5C 4D", "Close 3H", 2)]
    [InlineData("Close 2H 3H 4H 5H", "Open 9C", 3)]
    [InlineData("Close 2H", "Desk1 3S", 0)]
    public void The_rules_say_how_many_cards_may_move(string start, string end, int count)
    {
        var game = TestDeals.LayOutCards(isDraw3: true, start, end);
        // The first word of each text is the pile name, so "Desk1" alone means an empty column.
        Assert.Equal(count, game.CalMoveCount(Enum.Parse<SolitairePos>(start.Split(' ')[0]), Enum.Parse<SolitairePos>(end.Split(' ')[0])));
    }

    /// <summary>
    /// The 2D could also go onto the 3S, but the foundation is preferred. Tapping the 9H takes the
    /// 8S along to the 10C. The 8S alone fits nowhere, which gives the invalid step
    /// Close&gt;Close-0. A foundation card can come back, here the AD onto the 2C.
    /// </summary>
    [Theory]
    [InlineData("Open", 1, "Open>Final2-1")]
    [InlineData("Desk1", 2, "Desk1>Desk3-2")]
    [InlineData("Desk1", 1, "Close>Close-0")]
    [InlineData("Final2", 1, "Final2>Desk4-1")]
    public void A_tap_moves_the_tapped_card_and_those_on_top_of_it_preferably_to_a_foundation(string pile, int count, string step)
    {
        var game = TestDeals.LayOutCards("Final2 AD", "Open 2D", "Desk0 3S", "Desk1 -5C 9H 8S", "Desk3 10C", "Desk4 2C");
        Assert.Equal(step, game.GenerateTapStep(Enum.Parse<SolitairePos>(pile), count).ToString());
    }

    [Fact]
    public void Three_cards_are_dealt_in_order_and_come_back_in_order()
    {
        var game = TestDeals.DealFromSeed(1, isDraw3: true);
        var table = game.Show();
        Assert.True(game.Play("Close>Open-3"));
        // The stock ends in 2C 4C QC and is drawn from its end, so the QC comes first and the 2C
        // is the card on top that can be played.
        Assert.Equal("QC 4C 2C", game.Show(SolitairePos.Open));
        game.Undo();
        Assert.Equal(table, game.Show());

        // Eight draws of three empty the stock of 24 cards.
        for (var i = 0; i < 8; i++) Assert.True(game.Play("Close>Open-3"));
        // Recycling is refused as a drag and accepted as a tap, though the step is the same.
        Assert.False(game.ExecuteMoveCardsByStep(TestDeals.ParseStep("Open>Close-24"), SolitaireMoveType.Drag));
        Assert.True(game.Play("Open>Close-24"));
        Assert.Equal(table, game.Show());
    }

    [Fact]
    public void The_waste_can_be_recycled_a_limited_number_of_times_and_undo_gives_one_back()
    {
        var game = TestDeals.LayOutCards("Open 5C 4D");
        // The first recycle uses up the single one allowed, so the second is refused once both
        // cards are drawn again. Three undos take back the two draws and the recycle, and
        // leftFlipTimes returns to 1.
        game.GetGameData().leftFlipTimes = 1;
        Assert.True(game.Play("Open>Close-2"));
        Assert.True(game.Play("Close>Open-1") && game.Play("Close>Open-1"));
        Assert.False(game.Play("Open>Close-2"));
        game.Undo();
        game.Undo();
        game.Undo();
        Assert.Equal(("5C 4D", 1), (game.Show(SolitairePos.Open), game.GetGameData().leftFlipTimes));
    }

    [Fact]
    public void Two_passes_through_the_stock_without_a_playable_card_are_remembered_until_undo_or_a_shuffle()
    {
        // With the columns empty only a king could be placed, so neither card can be played. The
        // condition becomes true with the second recycle, not with the draws before it, and
        // undoing that recycle makes it false again.
        var game = TestDeals.LayOutCards("Open 5C 4D");
        Assert.True(game.Play("Open>Close-2") && game.Play("Close>Open-1") && game.Play("Close>Open-1"));
        Assert.False(game.IsNotHintPreConditionInClassic());
        Assert.True(game.Play("Open>Close-2") && game.IsNotHintPreConditionInClassic());
        game.Undo();
        Assert.False(game.IsNotHintPreConditionInClassic());
        Assert.True(game.Play("Open>Close-2") && game.IsNotHintPreConditionInClassic());
        game.ReShuffleLogic();
        Assert.False(game.IsNotHintPreConditionInClassic());
    }

    [Fact]
    public void Undo_takes_back_the_score_and_the_turned_card_and_counts_as_a_move()
    {
        var game = TestDeals.DealFromSeed(1);
        var data = game.GetGameData();
        Assert.True(game.Play("Desk2>Final0-1"));
        // The AS earns 15 points and uncovers the KS, which is turned face up.
        Assert.Equal((15, 1, "-9S KS"), (data.score, data.move, game.Show(SolitairePos.Desk2)));
        game.Undo();
        // The move count goes on to 2 instead of back to 0, while the score returns to 0 and the
        // KS is face down again.
        Assert.Equal((0, 2, "-9S -KS AS"), (data.score, data.move, game.Show(SolitairePos.Desk2)));
        // With no history left, Undo returns null instead of throwing.
        Assert.Null(game.Undo());
    }

    [Fact]
    public void A_step_can_be_played_again_after_undo()
    {
        var game = TestDeals.LayOutCards("Desk0 -3C 9H", "Desk1 -2C 10S");
        // The same step object is executed twice, so whatever the first run or the undo leaves in
        // it must not keep the 3C from being turned again.
        var step = TestDeals.ParseStep("Desk0>Desk1-1");
        game.ExecuteMoveCardsByStep(step, SolitaireMoveType.Tap);
        game.Undo();
        game.ExecuteMoveCardsByStep(step, SolitaireMoveType.Tap);
        Assert.Equal(("3C", "-2C 10S 9H"), (game.Show(SolitairePos.Desk0), game.Show(SolitairePos.Desk1)));
    }

    [Fact]
    public void Moving_a_whole_column_to_an_empty_one_does_not_count_as_a_move()
    {
        var game = TestDeals.LayOutCards("Desk3 KS");
        // The step is legal and is carried out, but an empty column has only changed places, so
        // neither moves nor points change.
        Assert.True(game.Play("Desk3>Desk5-1"));
        Assert.Equal((0, 0), (game.GetGameData().move, game.GetGameData().score));
    }

    /// <summary>
    /// Each call costs two points. With 5 points 3 remain, and with 2 points 0, both reported as
    /// true; a single point is used up and reported as false.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 0, true)]
    [InlineData(5, 3, true)]
    public void Time_costs_points_but_never_more_than_there_are(int pointsBefore, int pointsAfter, bool hasEnoughPoints)
    {
        var game = TestDeals.DealFromSeed(1);
        game.GetGameData().score = game.GetGameData().scoreWithoutTimeLoss = pointsBefore;
        Assert.Equal(hasEnoughPoints, game.ReduceScoreByLossTime());
        // The score without time loss keeps its value, whatever time has cost.
        Assert.Equal((pointsAfter, pointsBefore), (game.GetGameData().score, game.GetGameData().scoreWithoutTimeLoss));
    }

    [Fact]
    public void Undoing_a_move_never_makes_the_score_negative()
    {
        var game = TestDeals.LayOutCards("Open 5C", "Desk0 6H");
        game.Play("Open>Desk0-1");
        // Lowered after the move, so that taking back the points of the move would lead below
        // zero; the undo has to stop at 0.
        game.GetGameData().score = 3;
        game.Undo();
        Assert.Equal(0, game.GetGameData().score);
    }

    /// <summary>
    /// In order: two cards although the KS is face down, a pile onto itself, JC onto JH, recycling
    /// zero cards of an empty waste, and three cards in a draw-one game.
    /// </summary>
    [Theory]
    [InlineData("Desk2>Final0-2")]
    [InlineData("Desk2>Desk2-1")]
    [InlineData("Desk0>Desk1-1")]
    [InlineData("Open>Close-0")]
    [InlineData("Close>Open-3")]
    public void An_illegal_step_changes_nothing(string step)
    {
        var game = TestDeals.DealFromSeed(1);
        var table = game.Show();
        Assert.False(game.Play(step));
        Assert.Equal((table, 0, false), (game.Show(), game.GetGameData().move, game.CanUndo()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Any_moves_can_be_undone_back_to_the_start_of_the_deal(bool isDraw3)
    {
        var random = new Random(5);
        for (var seed = 1; seed <= 20; seed++)
        {
            var game = TestDeals.DealFromSeed(seed, isDraw3);
            var table = game.Show();
            for (var i = 0; i < 300; i++)
            {
                // Computed again for each move, because the previous one has changed what is
                // legal. Drawing and recycling are among the moves, so undo is tested for them
                // too.
                var moves = (from start in SolitaireHelper.GetAllPosList()
                             from end in SolitaireHelper.GetAllPosList()
                             let count = game.CalMoveCount(start, end)
                             where count > 0
                             select new SolitaireStep(start, end, count)).ToList();
                if (moves.Count > 0) game.ExecuteMoveCardsByStep(moves[random.Next(moves.Count)], SolitaireMoveType.Tap);
            }
            // Checked before undoing, as a card that was lost or doubled on the way could be
            // hidden by the way back.
            Assert.Equal(52, game.GetGameData().deskData.deskData.SelectMany(pile => pile).Select(card => card.GetId()).Distinct().Count());
            while (game.CanUndo()) game.Undo();
            Assert.Equal(table, game.Show());
        }
    }

    [Fact]
    public void Checking_for_possible_moves_allocates_no_memory()
    {
        var game = TestDeals.DealFromSeed(1);
        // The first run lets one-time work, such as setting up static data, allocate before the
        // measurement starts.
        CheckMoves();
        // The counter belongs to the current thread, so tests that run in parallel do not disturb
        // it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        CheckMoves();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void CheckMoves()
        {
            // Close is the first pile and Count the end of the range, so a plain loop visits the
            // piles without needing a list or an iterator.
            for (var start = SolitairePos.Close; start < SolitairePos.Count; start++)
                for (var end = SolitairePos.Close; end < SolitairePos.Count; end++)
                    game.CanMoveByDrag(start, end, 1);
            game.GetTapEnd(SolitairePos.Desk2, 1);
            game.CanAutoComplete();
            game.CheckIsAnyCardAvailableInDealArea();
        }
    }
}

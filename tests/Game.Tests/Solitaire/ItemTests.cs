/*
 * Covers the two items that change hidden cards: the shuffle, and the magic stick that plays a
 * card from under others. ReShuffleLogic works directly on the table, while MagicFreeCheatStep
 * only returns a step that must be executed with the move type Magic. Both clear the undo history
 * once they have moved a card, since earlier steps no longer match the table.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

public class ItemTests
{
    [Fact]
    public void A_shuffle_exchanges_hidden_cards_until_the_deal_can_be_won()
    {
        var solved = 0;
        for (var seed = 1; seed <= 20; seed++)
        {
            var game = TestDeals.DealFromSeed(seed);
            // Plays up to 30 hints so that the shuffle meets a game in progress, and stops early
            // when there is no valid hint.
            for (var i = 0; i < 30 && game.GetHintStep(SolitaireHintType.AnalyzeForRunTime) is var hint && hint.IsValid(); i++)
                game.ExecuteMoveCardsByStep(hint, SolitaireMoveType.Tap);
            // Taken before the shuffle, because game data is changed in place.
            var (move, score, before) = (game.GetGameData().move, game.GetGameData().score, DescribeShuffleInvariants(game));
            game.ReShuffleLogic();
            Assert.Equal((move, score, before, false),
                (game.GetGameData().move, game.GetGameData().score, DescribeShuffleInvariants(game), game.CanUndo()));
            // 52 different ids mean that the exchange neither lost nor doubled a card.
            Assert.Equal(52, game.GetGameData().deskData.deskData.SelectMany(pile => pile).Select(card => card.GetId()).Distinct().Count());
            if (game.CheckDeskDataSolvable(5)) solved++;
        }
        // A shuffle need not always give a solvable deal; two failures in the twenty seeds are
        // accepted.
        Assert.InRange(solved, 18, 20);
    }

    // Everything that a shuffle must keep: how many cards of each pile are face down and face up, and the face-up cards themselves. Only a single
    // face-up card on face-down ones may be exchanged.
    static string DescribeShuffleInvariants(SolitaireController game) => string.Join('\n', SolitaireHelper.GetAllPosList().Select(pos =>
    {
        var pile = game.GetGameData().deskData[pos];
        var run = pile.Count(card => card.visible);
        // Decides whether the face-up cards are named in the text. "-9C KD" gives only the counts
        // 1 and 1, as the KD may be exchanged, while "KS QH" is listed in full. Stock cards are
        // not visible, so only their number is compared.
        var kept = !SolitaireHelper.IsInDesk(pos) || run > 1 || run == pile.Count;
        return $"{pos} {pile.Count - run} {run} {(kept ? string.Join(' ', pile.Where(card => card.visible)) : "")}";
    }));

    [Fact]
    public void A_shuffle_leaves_the_stock_alone_if_no_column_has_hidden_cards()
    {
        var game = TestDeals.LayOutCards(isDraw3: true, "Close 2S 5H 9C", "Desk0 KS QH", "Desk1 KH");
        game.ReShuffleLogic();
        Assert.Equal(("2S 5H 9C", "KS QH"), (game.Show(SolitairePos.Close), game.Show(SolitairePos.Desk0)));
    }

    [Fact]
    public void A_shuffle_that_moves_no_card_leaves_earlier_moves_to_be_undone()
    {
        // The draw takes the only stock card, so the hidden 9C has no partner and the undo history
        // survives. Undo puts the 2S back; the next shuffle swaps it with the 9C and clears the
        // history.
        var game = TestDeals.LayOutCards("Close 2S", "Desk0 -9C KD QS");
        game.Play("Close>Open-1");
        game.ReShuffleLogic();
        Assert.Equal(("-9C KD QS", true), (game.Show(SolitairePos.Desk0), game.CanUndo()));
        game.Undo();
        game.ReShuffleLogic();
        Assert.Equal(("-2S KD QS", false), (game.Show(SolitairePos.Desk0), game.CanUndo()));
    }

    [Theory]
    [InlineData("Desk5 6H", "Desk2>Final1-1", "5H")]
    [InlineData("Desk5 KH", "Desk0>Desk4-1", "9C")]
    public void The_magic_stick_prefers_a_card_that_another_can_follow(string column, string step, string card)
    {
        // Two hidden cards can be played: 5H to Final1 and 9C onto the 10D. With 6H in Desk5 the
        // 5H wins, because the 6H can follow it; with KH there nothing can, and the 9C is chosen.
        var game = TestDeals.LayOutCards("Final1 AH 2H 3H 4H", "Desk0 -9C KD", "Desk2 -5H KC", "Desk4 10D", column);
        var magic = game.MagicFreeCheatStep();
        // The step names only the piles, so cardData has to tell which hidden card is meant.
        Assert.Equal((step, TestDeals.ParseCard(card).GetId()), (magic.ToString(), magic.cardData!.GetId()));

        Assert.True(game.ExecuteMoveCardsByStep(magic, SolitaireMoveType.Magic));
        Assert.Equal((card, false), (game.Show(magic.end).Split(' ')[^1], game.CanUndo()));
    }

    [Fact]
    public void The_magic_stick_can_put_a_card_onto_its_own_column()
    {
        // The QS lies under the KD, the very card it fits on, so start and end are the same pile,
        // which an ordinary move may not have.
        var game = TestDeals.LayOutCards("Desk0 -3C -QS KD");
        game.ExecuteMoveCardsByStep(game.MagicFreeCheatStep(), SolitaireMoveType.Magic);
        Assert.Equal("-3C KD QS", game.Show(SolitairePos.Desk0));
    }

    /// <summary>
    /// The QS needs a red king and the 3C a red 4, and no foundation has been started.
    /// </summary>
    [Fact]
    public void The_magic_stick_does_nothing_when_no_hidden_card_fits() =>
        Assert.False(TestDeals.LayOutCards("Desk0 -3C -QS 5D").MagicFreeCheatStep().IsValid());
}

/*
 * Translates between text and the game's cards, piles and steps, so that tests can state tables
 * and moves in one line. DealFromSeed gives a ready controller, and LayOutCards starts from such a
 * deal and replaces its cards. ParseCard and Show are counterparts and must agree on the notation,
 * as must ParseStep and the text of a step.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Tests.Solitaire;

/// <summary>Tables written as text: "Desk1 -4C 10H" is a column with the 4♣ face down under the 10♥.</summary>
static class TestDeals
{
    /// <summary>
    /// The position of a letter is the numeric value of its PokerSuit, used by ParseCard and Show,
    /// so the order must match the enum.
    /// </summary>
    const string Suits = "HDCS";
    /// <summary>
    /// The index is the card's num, so an ace is 0 and a king 12.
    /// </summary>
    static readonly string[] ranks = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    public static SolitaireController DealFromSeed(int seed, bool isDraw3 = false)
    {
        var game = new SolitaireController(new(1));
        game.Init(new() { curSeed = seed, isDraw3 = isDraw3 });
        game.GenerateSolitaire();
        return game;
    }

    public static SolitaireController LayOutCards(params string[] piles) => LayOutCards(false, piles);

    public static SolitaireController LayOutCards(bool isDraw3, params string[] piles)
    {
        // The seed does not matter, as its cards are replaced; dealing sets up the score, counters
        // and history that a game needs.
        var game = DealFromSeed(1, isDraw3);
        LayOutCards(game.GetGameData().deskData, piles);
        return game;
    }

    public static void LayOutCards(SolitaireDeskData desk, params string[] piles)
    {
        desk.Clear();
        foreach (var pile in piles)
        {
            var words = pile.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var pos = Enum.Parse<SolitairePos>(words[0]);
            // Cards are added bottom first, so the last word is the top card. Stock cards are face
            // down without needing a minus.
            foreach (var word in words.Skip(1)) desk[pos].Add(ParseCard(word, pos != SolitairePos.Close));
        }
    }

    public static SolitaireCardData ParseCard(string text, bool visible = true)
    {
        // The last character is the suit and all before it the rank, which lets "10S" work: "10"
        // gives num 9 and S gives suit 3. A minus makes name differ from text, and so the card
        // face down.
        var name = text.TrimStart('-');
        return new((PokerSuit)Suits.IndexOf(name[^1]), Array.IndexOf(ranks, name[..^1])) { visible = visible && name == text };
    }

    /// <summary>
    /// Leaves out the minus in the stock, where ParseCard does not expect one either.
    /// </summary>
    public static string Show(this SolitaireController game, SolitairePos pos) =>
        string.Join(' ', game.GetGameData().deskData[pos].Select(card =>
            (card.visible || pos == SolitairePos.Close ? "" : "-") + ranks[card.num] + Suits[(int)card.suit]));

    public static string Show(this SolitaireController game) => string.Join('\n', SolitaireHelper.GetAllPosList().Select(pos => $"{pos} {game.Show(pos)}"));

    /// <summary>Plays a move written as "Desk2>Final0-1".</summary>
    public static bool Play(this SolitaireController game, string move) => game.ExecuteMoveCardsByStep(ParseStep(move), SolitaireMoveType.Tap);

    public static SolitaireStep ParseStep(string move)
    {
        // Splitting at both signs turns "Desk2>Final0-1" into start, end and count.
        var parts = move.Split('>', '-');
        return new(Enum.Parse<SolitairePos>(parts[0]), Enum.Parse<SolitairePos>(parts[1]), int.Parse(parts[2]));
    }
}

using Coralby.Engine;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Art;

/// <summary>The catalogue's names for cards: decks in parts, whole faces, backs, and the table behind them.</summary>
public static class CardArt
{
    const int DeckCount = 5, BackCount = 10, BackgroundCount = 2;

    static readonly string[] ranks = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k"];
    static readonly (string Ending, string Icon)[] bonusIcons = [("candy", Icon.Candy), ("puzzle", Icon.Puzzle), ("24001", Icon.Shell),
        ("24002", Icon.Pearl)];
    static readonly Dictionary<string, Painting> all = [];

    public static IEnumerable<string> Names => all.Keys;

    public static Painting? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>Name of the picture of a card's whole face. The table draws it in one go, where the separate parts would take four.</summary>
    public static string GetFacePictureName(PokerCardId card, int deck = 1, bool bold = true) => $"card_{deck}_{card}{(bold ? "" : "_thin")}";

    static CardArt()
    {
        for (var i = 1; i <= BackCount; i++) all[$"ui_card_back_{i}"] = Cards.Back(i);
        for (var i = 1; i <= BackgroundCount; i++) all[$"ui_background_0{i}"] = Scene.Background(i);
        all["ui_card_deck1_bonus_bingo"] = Cards.Bonus(1, Icon.Bingo);
        for (var deck = 1; deck <= DeckCount; deck++) AddDeckPictures(deck, $"ui_card_deck{deck}_");
    }

    static void AddDeckPictures(int deck, string name)
    {
        all[name + "bg"] = Cards.Paper(deck);
        all[name + "cover"] = Cards.DeckPreview(deck);
        foreach (var (ending, icon) in bonusIcons) all[$"{name}bonus_{ending}"] = Cards.Bonus(deck, icon);
        for (var card = PokerCardId.Heart_A; card <= PokerCardId.Spade_K; card++)
            foreach (var bold in new[] { true, false }) all[GetFacePictureName(card, deck, bold)] = Cards.Face(card, deck, bold);
        for (var rank = 0; rank < ranks.Length; rank++)
            foreach (var (colour, isRed) in new[] { ("red_num_", true), ("black_num_", false) })
            {
                all[name + colour + ranks[rank]] = Cards.Rank(deck, isRed, rank);
                all[name + colour + "thin_" + ranks[rank]] = Cards.Rank(deck, isRed, rank, bold: false);
            }
        for (var suit = PokerSuit.Heart; suit < PokerSuit.Count; suit++)
        {
            var key = suit.ToString().ToLowerInvariant();
            all[$"{name}suit_small_{key}"] = Cards.SmallSuit(deck, suit);
            if (deck == 5) continue;
            all[$"{name}suit_{key}"] = Cards.Centre(deck, suit, 0);
            for (var rank = 10; rank < ranks.Length; rank++) all[$"{name}suit_{ranks[rank]}_{key}"] = Cards.Centre(deck, suit, rank);
        }
        if (deck != 5) return;
        // The fifth deck has a picture for each rank, shared by the two suits of a colour.
        for (var rank = 0; rank < ranks.Length; rank++)
        {
            all[$"{name}suit_red_{ranks[rank]}"] = Cards.Centre(deck, PokerSuit.Heart, rank);
            all[$"{name}suit_black_{ranks[rank]}"] = Cards.Centre(deck, PokerSuit.Spade, rank);
        }
    }
}

/*
 * Fills one dictionary with the card paintings when the class is first used; after that, Find and
 * Names only read it, for ArtCatalogue among others. The keys are put together from deck, part,
 * colour, suit and rank, so a change to their format breaks lookups by name. An unknown name gives
 * null.
 */
using Coralby.Engine;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Art;

/// <summary>Pictures of cards by their catalogue names: decks in parts, whole faces, backs, and table backgrounds.</summary>
public static class CardArt
{
    /// <summary>
    /// The contact sheets repeat the 5 decks and 10 backs as plain numbers, so a change here is
    /// needed there too.
    /// </summary>
    const int DeckStyleCount = 5, CardBackCount = 10, BackgroundCount = 2;

    /// <summary>
    /// The index is the rank passed to CardPaintings and the text is its part of the key, so the
    /// order matters: 0 is "1" and 10 to 12 are j, q, k.
    /// </summary>
    static readonly string[] ranks = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k"];
    static readonly (string Ending, string Icon)[] bonusIcons = [("candy", Icon.Candy), ("puzzle", Icon.Puzzle), ("24001", Icon.Shell),
        ("24002", Icon.Pearl)];
    static readonly Dictionary<string, Painting> paintings = [];

    public static IEnumerable<string> Names => paintings.Keys;

    public static Painting? Find(string name) => paintings.GetValueOrDefault(name);

    /// <summary>Returns the name of the picture with a card's whole face, which is faster to draw than its four parts.</summary>
    public static string GetFacePictureName(PokerCardId card, int deck = 1, bool bold = true) => $"card_{deck}_{card}{(bold ? "" : "_thin")}";

    static CardArt()
    {
        for (var i = 1; i <= CardBackCount; i++) paintings[$"ui_card_back_{i}"] = CardPaintings.Back(i);
        for (var i = 1; i <= BackgroundCount; i++) paintings[$"ui_background_0{i}"] = Scene.Background(i);
        paintings["ui_card_deck1_bonus_bingo"] = CardPaintings.Bonus(1, Icon.Bingo);
        for (var deck = 1; deck <= DeckStyleCount; deck++) AddDeckPictures(deck, $"ui_card_deck{deck}_");
    }

    static void AddDeckPictures(int deck, string name)
    {
        paintings[name + "bg"] = CardPaintings.BlankFace(deck);
        paintings[name + "cover"] = CardPaintings.DeckPreview(deck);
        foreach (var (ending, icon) in bonusIcons) paintings[$"{name}bonus_{ending}"] = CardPaintings.Bonus(deck, icon);
        for (var card = PokerCardId.Heart_A; card <= PokerCardId.Spade_K; card++)
            foreach (var bold in new[] { true, false }) paintings[GetFacePictureName(card, deck, bold)] = CardPaintings.Face(card, deck, bold);
        for (var rank = 0; rank < ranks.Length; rank++)
            foreach (var (colour, isRed) in new[] { ("red_num_", true), ("black_num_", false) })
            {
                // For deck 1 and rank 10 the keys are ui_card_deck1_red_num_j and, on the next
                // line, ui_card_deck1_red_num_thin_j.
                paintings[name + colour + ranks[rank]] = CardPaintings.Rank(deck, isRed, rank);
                paintings[name + colour + "thin_" + ranks[rank]] = CardPaintings.Rank(deck, isRed, rank, bold: false);
            }
        for (var suit = PokerSuit.Heart; suit < PokerSuit.Count; suit++)
        {
            var key = suit.ToString().ToLowerInvariant();
            paintings[$"{name}suit_small_{key}"] = CardPaintings.SmallSuit(deck, suit);
            // Skips only the centre pictures: the fifth deck still gets its small suits, and its
            // centres are added after this loop.
            if (deck == 5) continue;
            paintings[$"{name}suit_{key}"] = CardPaintings.Centre(deck, suit, 0);
            // Only j, q and k get a centre of their own for each suit, such as
            // ui_card_deck1_suit_j_heart.
            for (var rank = 10; rank < ranks.Length; rank++) paintings[$"{name}suit_{ranks[rank]}_{key}"] = CardPaintings.Centre(deck, suit, rank);
        }
        if (deck != 5) return;
        // The fifth deck has a picture for each rank, shared by the two suits of a colour.
        for (var rank = 0; rank < ranks.Length; rank++)
        {
            // Heart stands for both red suits and Spade for both black ones, so these keys contain
            // a colour instead of a suit, as in ui_card_deck5_suit_red_q.
            paintings[$"{name}suit_red_{ranks[rank]}"] = CardPaintings.Centre(deck, PokerSuit.Heart, rank);
            paintings[$"{name}suit_black_{ranks[rank]}"] = CardPaintings.Centre(deck, PokerSuit.Spade, rank);
        }
    }
}

/*
 * Converts card ids from 1 to 52 into suit and rank by arithmetic alone. This works only while
 * PokerCardId lists 13 cards per suit in the order of PokerSuit. The overloads for PokerCardId
 * cast and leave the work to those for int.
 */
namespace Coralby.Game.Solitaire;

/// <summary>
/// MoveSequenceSearch uses these values as bit positions and expects the red suits at 0 and 1.
/// Count also serves as the suit of an invalid id.
/// </summary>
public enum PokerSuit { Heart, Diamond, Club, Spade, Count }

public enum PokerColor { Red, Black }

/// <summary>Suit by suit from the ace to the king.</summary>
public enum PokerCardId
{
    None,
    Heart_A, Heart_2, Heart_3, Heart_4, Heart_5, Heart_6, Heart_7, Heart_8, Heart_9, Heart_10, Heart_J, Heart_Q, Heart_K,
    Diamond_A, Diamond_2, Diamond_3, Diamond_4, Diamond_5, Diamond_6, Diamond_7, Diamond_8, Diamond_9, Diamond_10, Diamond_J, Diamond_Q, Diamond_K,
    Club_A, Club_2, Club_3, Club_4, Club_5, Club_6, Club_7, Club_8, Club_9, Club_10, Club_J, Club_Q, Club_K,
    Spade_A, Spade_2, Spade_3, Spade_4, Spade_5, Spade_6, Spade_7, Spade_8, Spade_9, Spade_10, Spade_J, Spade_Q, Spade_K,
}

public static class PokerConst
{
    public const int POKER_COUNT = 52;
    public const int POKER_COUNT_SAME_SUIT = 13;
    public const int POKER_NUM_BEGIN = 0;
    public const int POKER_NUM_END = 12;
}

public static class PorkerCardIdHelper
{
    /// <summary>
    /// Id 26 gives 25 / 13 = 1, Diamond, and 27 gives 26 / 13 = 2, Club. Without the range check,
    /// id 0 would become Heart, because -1 / 13 rounds to 0.
    /// </summary>
    public static PokerSuit GetPokerSuit(int cardId) =>
        cardId is < 1 or > PokerConst.POKER_COUNT ? PokerSuit.Count : (PokerSuit)((cardId - 1) / PokerConst.POKER_COUNT_SAME_SUIT);

    public static PokerSuit GetPokerSuit(PokerCardId cardId) => GetPokerSuit((int)cardId);

    /// <summary>The rank, from 0 for the ace to 12 for the king. Meaningless for an id that no card has.</summary>
    public static int GetPokerNum(int cardId) => cardId - 1 - (int)GetPokerSuit(cardId) * PokerConst.POKER_COUNT_SAME_SUIT;

    /// <summary>
    /// None gives 0 - 1 - 4 * 13 = -53, so rule it out first.
    /// </summary>
    public static int GetPokerNum(PokerCardId cardId) => GetPokerNum((int)cardId);
}

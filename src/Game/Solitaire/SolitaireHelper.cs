namespace Coralby.Game.Solitaire;

/// <summary>The rules that don't depend on the state of a table.</summary>
public static partial class SolitaireHelper
{
    public static readonly List<SolitairePos> allPosList = [.. Enumerable.Range(0, (int)SolitairePos.Count).Select(pile => (SolitairePos)pile)];

    public static List<SolitairePos> GetAllPosList() => allPosList;

    public static bool IsInDeal(SolitairePos pos) => pos is SolitairePos.Close or SolitairePos.Open;

    public static bool IsInFinal(SolitairePos pos) => pos is >= SolitairePos.Final0 and <= SolitairePos.Final3;

    public static bool IsInDesk(SolitairePos pos) => pos is >= SolitairePos.Desk0 and <= SolitairePos.Desk6;

    public static int GetCardId(PokerSuit suit, int cardNum) => cardNum + (int)suit * PokerConst.POKER_COUNT_SAME_SUIT + 1;

    /// <summary>Whether a card may go onto a foundation with this top card.</summary>
    public static bool CanAppendToFinal(SolitaireCardData? startCard, SolitaireCardData? endCard)
    {
        if (startCard == null) return false;
        if (endCard == null) return startCard.num == PokerConst.POKER_NUM_BEGIN;
        return startCard.suit == endCard.suit && startCard.num == endCard.num + 1;
    }

    /// <summary>Whether a card may go onto a column with this top card.</summary>
    public static bool CanAppendToDesk(SolitaireCardData? startCard, SolitaireCardData? endCard)
    {
        if (startCard == null) return false;
        if (endCard == null) return startCard.num == PokerConst.POKER_NUM_END;
        return startCard.GetColor() != endCard.GetColor() && endCard.num == startCard.num + 1;
    }

    public static int GetStepScore(SolitaireStep step)
    {
        if (!step.IsValid()) return 0;
        if (IsInDeal(step.start))
        {
            if (IsInDesk(step.end)) return SolitaireConst.SCORE_DEAL_TO_DESK;
            if (IsInFinal(step.end)) return SolitaireConst.SCORE_DEAL_TO_FINAL;
        }
        else if (IsInDesk(step.start))
        {
            if (IsInFinal(step.end)) return SolitaireConst.SCORE_DESK_TO_FINAL;
            if (IsInDeal(step.end)) return -SolitaireConst.SCORE_DEAL_TO_DESK;
        }
        else if (IsInFinal(step.start))
        {
            if (IsInDesk(step.end)) return -SolitaireConst.SCORE_DESK_TO_FINAL;
            if (IsInDeal(step.end)) return -SolitaireConst.SCORE_DEAL_TO_FINAL;
        }
        return 0;
    }

    /// <summary>Whether a step adds to the number of moves. The indices are those of the deepest card moved, before and after the move.</summary>
    public static bool IsStepCount(SolitaireStep step, int startIndex, int endIndex)
    {
        if (step.IsOpenToCloseStep()) return false;
        if (step.count == 1 && IsInFinal(step.start) && IsInFinal(step.end)) return false;
        var isColumnToEmptyOne = startIndex == 0 && endIndex == 0 && IsInDesk(step.start) && IsInDesk(step.end);
        return !isColumnToEmptyOne;
    }

    /// <summary>Reads a card code of a fixed layout: one character for the suit, one for the rank. The card lies face down.</summary>
    internal static SolitaireCardData ParseCard(string cardCode) => new(
        cardCode[0] switch { '1' => PokerSuit.Diamond, '2' => PokerSuit.Heart, '3' => PokerSuit.Spade, _ => PokerSuit.Club },
        cardCode[1] switch { >= '1' and <= '9' => cardCode[1] - '1', '0' => 9, 'J' => 10, 'Q' => 11, 'K' => 12, _ => 0 });

    /// <summary>Returns the reason why a fixed layout can't be dealt, or null if it has each card once.</summary>
    internal static string? FindLayoutFault(IReadOnlyList<string?> cardArray)
    {
        if (cardArray.Count != PokerConst.POKER_COUNT) return $"it has {cardArray.Count} cards instead of {PokerConst.POKER_COUNT}";
        var places = new int[PokerConst.POKER_COUNT + 1];
        for (var i = 0; i < cardArray.Count; i++)
        {
            if (cardArray[i] is not { Length: >= 2 } cardCode) return $"card {i + 1}, \"{cardArray[i]}\", is no card";
            var card = ParseCard(cardCode);
            if (places[card.GetId()] is > 0 and var earlier) return $"cards {earlier} and {i + 1} are both {card}";
            places[card.GetId()] = i + 1;
        }
        return null;
    }
}

/*
 * Builds picture names from the prefixes of a set of card faces and fixed endings; an unknown set
 * gives an empty name.
 */
using Coralby.Game.Solitaire;

namespace Coralby.Game.Config;

partial class CardDeckConfigMgr
{
    /// <summary>
    /// Indexed by num from 0: 0 is "1" and 12 is "k".
    /// </summary>
    static readonly string[] Ranks = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k"];
    /// <summary>
    /// Must keep the order of PokerSuit, whose number is the index.
    /// </summary>
    static readonly string[] Suits = ["heart", "diamond", "club", "spade"];

    public string GetNumRes(int cardDeckId, PokerSuit suit, int num, bool isBoldFont)
    {
        if (GetCardDeckConfigData(cardDeckId)?.config is not { } deck) return "";
        var prefix = suit is PokerSuit.Heart or PokerSuit.Diamond ? deck.ResRedNumPrefix : deck.ResBlackNumPrefix;
        return prefix + (isBoldFont ? "" : "thin_") + Ranks[num];
    }

    public string GetSmallSuitRes(int cardDeckId, PokerSuit suit) =>
        GetCardDeckConfigData(cardDeckId) is { } deck ? deck.config.ResSmallSuitPrefix + Suits[(int)suit] : "";

    /// <summary>
    /// Card ids start at 1, so card 52 reads index 51.
    /// </summary>
    public string GetCenterSuitRes(int cardDeckId, int cardId) =>
        GetCardDeckConfigData(cardDeckId) is { } deck ? deck.config.ResSuitPrefix + deck.centerSuits[cardId - 1] : "";
}

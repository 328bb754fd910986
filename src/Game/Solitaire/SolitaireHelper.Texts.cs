using System.Text;
using Coralby.Engine;

namespace Coralby.Game.Solitaire;

// Formats cards, tables and moves as text for the log.
public static partial class SolitaireHelper
{
    const int MaxHistoryLength = 1000;

    static readonly string[] suitTexts = ["♥", "♦", "♣", "♠"];
    static readonly string[] rankTexts = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    public static string GetPokerString(SolitaireCardData card) => $"[{suitTexts[(int)card.suit]}-{rankTexts[card.num]}]";

    public static string GetDeskDataSaveContent(SolitaireDeskData deskData) => Json.Write(new SolitaireDeskSaveData(deskData));

    /// <summary>The latest moves, newest first, cut to a length that suits a log line.</summary>
    public static string GetMoveHistorySaveContent(Stack<SolitaireStep> moveHistory)
    {
        var text = new StringBuilder("moveHistory:");
        foreach (var step in moveHistory)
        {
            text.Append($"[{step}] ");
            if (text.Length > MaxHistoryLength) break;
        }
        return text.ToString();
    }
}

public sealed class SolitaireCardDataForSave(SolitaireCardData card)
{
    /// <summary>Suit, rank, and 1 if the card lies face up, otherwise 0.</summary>
    public List<int> info = [(int)card.suit, card.num, card.visible ? 1 : 0];
}

public sealed class SolitaireDeskSaveData(SolitaireDeskData desk)
{
    public List<List<SolitaireCardDataForSave>> deskData = desk.deskData.ConvertAll(pile => pile.ConvertAll(card => new SolitaireCardDataForSave(card)));
}

/*
 * Writes a solitaire desk to the debug log as a single text with a line for each pile: Close and
 * Open, then Desk0 to Desk6, then Final0 to Final3. The nested AddPile appends to the text that
 * OutputDeskData started.
 */
using System.Text;
using Coralby.Game.Framework;

namespace Coralby.Game.Solitaire;

public static class SolitaireLogExtensions
{
    extension(SolitaireHelper)
    {
        public static void OutputDeskData(SolitaireDeskData deskData)
        {
            var text = new StringBuilder("#=========Klondike Solitaire=========\n");
            AddPile(SolitairePos.Close);
            AddPile(SolitairePos.Open);
            text.Append("#-------------Desk---------\n");
            for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++) AddPile(pos);
            text.Append("#-------------Final---------\n");
            for (var pos = SolitairePos.Final0; pos <= SolitairePos.Final3; pos++) AddPile(pos);
            text.Append("#====================================\n\n");
            Debugger.LogD(text.ToString());

            void AddPile(SolitairePos pos)
            {
                text.Append($"# {pos}: ");
                foreach (var card in deskData[pos]) text.Append(SolitaireHelper.GetPokerString(card)).Append(", ");
                // Cuts the ", " after the last card. An empty pile loses the ": " of its label
                // instead.
                text.Length -= 2;
                text.Append('\n');
            }
        }
    }
}

/*
 * Copies a free step, or turns it into a plain step of one card that keeps visibleChange.
 */
namespace Coralby.Game.Solitaire;

partial class SolitaireFreeStep
{
    public new SolitaireFreeStep Clone()
    {
        var copy = new SolitaireFreeStep();
        copy.Set(cardData, start, startIndex, end, endIndex);
        return copy;
    }

    public SolitaireStep GetStep() => new(start, end, 1) { visibleChange = visibleChange };
}

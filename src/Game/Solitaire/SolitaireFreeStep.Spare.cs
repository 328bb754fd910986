namespace Coralby.Game.Solitaire;

// Members that only previews or planned features need.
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

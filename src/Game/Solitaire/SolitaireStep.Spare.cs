namespace Coralby.Game.Solitaire;

// Unused by the game itself.
partial class SolitaireStep
{
    public virtual SolitaireStep Clone() => new(start, end, count);

    public bool IsCloseToFinalStep() => start == SolitairePos.Close && SolitaireHelper.IsInFinal(end);
}

namespace Coralby.Game.Solitaire;

// What the game itself doesn't call.
partial class SolitaireStep
{
    public virtual SolitaireStep Clone() => new(start, end, count);

    public bool IsCloseToFinalStep() => start == SolitairePos.Close && SolitaireHelper.IsInFinal(end);
}

namespace Coralby.Game.Solitaire;

// Members that only previews or planned features need.
partial class SolitaireStep
{
    public virtual SolitaireStep Clone() => new(start, end, count);

    public bool IsCloseToFinalStep() => start == SolitairePos.Close && SolitaireHelper.IsInFinal(end);
}

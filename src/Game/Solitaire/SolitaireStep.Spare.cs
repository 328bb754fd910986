/*
 * Makes a new step from this one's piles and count, and recognises steps from Close to a final
 * position.
 */
namespace Coralby.Game.Solitaire;

partial class SolitaireStep
{
    public virtual SolitaireStep Clone() => new(start, end, count);

    public bool IsCloseToFinalStep() => start == SolitairePos.Close && SolitaireHelper.IsInFinal(end);
}

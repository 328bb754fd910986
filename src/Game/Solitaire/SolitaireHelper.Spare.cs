namespace Coralby.Game.Solitaire;

partial class SolitaireHelper
{
    /// <summary>Whether the deals of this difficulty were chosen because they can be won.</summary>
    public static bool isAllWin(SolitaireHardLevel hardLevel) => hardLevel != SolitaireHardLevel.Random;
}

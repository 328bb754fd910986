namespace Coralby.Game.Art;

// Unused by the game itself.
partial class Icons
{
    /// <summary>Coloured icons first, signs after them.</summary>
    public static IEnumerable<string> Names => colouredIcons.Keys.Concat(signs.Keys);
}

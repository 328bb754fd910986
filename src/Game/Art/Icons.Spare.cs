namespace Coralby.Game.Art;

// The game doesn't use these members.
partial class Icons
{
    /// <summary>Coloured icons first, white symbols after them.</summary>
    public static IEnumerable<string> Names => colouredIcons.Keys.Concat(whiteSymbols.Keys);
}

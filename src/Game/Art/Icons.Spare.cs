namespace Coralby.Game.Art;

partial class Icons
{
    /// <summary>Coloured icons first, white symbols after them.</summary>
    public static IEnumerable<string> Names => colouredIcons.Keys.Concat(whiteSymbols.Keys);
}

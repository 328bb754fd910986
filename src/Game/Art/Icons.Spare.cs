namespace Coralby.Game.Art;

// Unused by the game itself.
partial class Icons
{
    /// <summary>Things first, signs after them.</summary>
    public static IEnumerable<string> Names => things.Keys.Concat(signs.Keys);
}

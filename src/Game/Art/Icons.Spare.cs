namespace Coralby.Game.Art;

// What the game itself doesn't call.
partial class Icons
{
    /// <summary>Things first, signs after them.</summary>
    public static IEnumerable<string> Names => things.Keys.Concat(signs.Keys);
}

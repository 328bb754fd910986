namespace Coralby.Game.Art;

// Unused by the game itself.
partial class ArtBook
{
    public static IEnumerable<string> Names => families.SelectMany(family => family.Names);
}

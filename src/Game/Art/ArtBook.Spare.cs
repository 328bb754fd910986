namespace Coralby.Game.Art;

// What the game itself doesn't call.
partial class ArtBook
{
    public static IEnumerable<string> Names => families.SelectMany(family => family.Names);
}

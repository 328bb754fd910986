namespace Coralby.Game.Art;

// The game doesn't use these members.
partial class ArtBook
{
    public static IEnumerable<string> Names => families.SelectMany(family => family.Names);
}

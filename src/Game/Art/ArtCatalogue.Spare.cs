namespace Coralby.Game.Art;

// The game doesn't use these members.
partial class ArtCatalogue
{
    public static IEnumerable<string> Names => pictureSources.SelectMany(source => source.Names);
}

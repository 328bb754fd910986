namespace Coralby.Game.Art;

// Members that only previews or planned features need.
partial class ArtCatalogue
{
    public static IEnumerable<string> Names => pictureSources.SelectMany(source => source.Names);
}

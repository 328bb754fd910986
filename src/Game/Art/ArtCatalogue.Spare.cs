/*
 * Lists the names of each source's pictures, in the order of pictureSources.
 */
namespace Coralby.Game.Art;

partial class ArtCatalogue
{
    public static IEnumerable<string> Names => pictureSources.SelectMany(source => source.Names);
}

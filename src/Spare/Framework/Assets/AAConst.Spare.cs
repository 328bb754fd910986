/*
 * Lists the asset names, which are the keys of the address dictionary.
 */
namespace Coralby.Game.Framework;

public static class AssetNameExtensions
{
    extension(AAConst)
    {
        public static IReadOnlyCollection<string> Names => AAConst.keyAddressDict.Keys;
    }
}

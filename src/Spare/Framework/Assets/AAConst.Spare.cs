namespace Coralby.Game.Framework;

public static class AAConstExtensions
{
    extension(AAConst)
    {
        public static IReadOnlyCollection<string> Names => AAConst.keyAddressDict.Keys;
    }
}

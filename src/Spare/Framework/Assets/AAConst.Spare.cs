namespace Coralby.Game.Framework;

public static class SpareAAConst
{
    extension(AAConst)
    {
        public static IReadOnlyCollection<string> Names => AAConst.keyAddressDict.Keys;
    }
}

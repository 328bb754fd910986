namespace Coralby.Game.Framework;

// Unused by the game itself.
partial class PreloadStep
{
    public IReadOnlyList<GamePreloadInfo> PreloadList => preloadList;
}

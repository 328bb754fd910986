namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class PreloadStep
{
    public IReadOnlyList<GamePreloadInfo> PreloadList => preloadList;
}

namespace Coralby.Game.Framework;

// The game doesn't use these members.
partial class PreloadStep
{
    public IReadOnlyList<GamePreloadInfo> PreloadList => preloadList;
}

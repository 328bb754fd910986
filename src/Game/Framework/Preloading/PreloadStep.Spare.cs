namespace Coralby.Game.Framework;

// Members that only previews or planned features need.
partial class PreloadStep
{
    public IReadOnlyList<GamePreloadInfo> PreloadList => preloadList;
}

/*
 * Exposes the step's own list, whose items change as assets finish.
 */
namespace Coralby.Game.Framework;

partial class PreloadStep
{
    public IReadOnlyList<GamePreloadInfo> PreloadList => preloadList;
}

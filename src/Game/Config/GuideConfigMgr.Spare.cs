/*
 * Copies the tutorial rows, so that callers can't reorder the cached list.
 */
namespace Coralby.Game.Config;

partial class GuideConfigMgr
{
    public List<GuideConfig> GetAllGuideConfigs() => [.. GetOrLoad()];
}

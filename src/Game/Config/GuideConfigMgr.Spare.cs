namespace Coralby.Game.Config;

// Unused by the game itself.
partial class GuideConfigMgr
{
    public List<GuideConfig> GetAllGuideConfigs() => [.. GetOrLoad()];
}

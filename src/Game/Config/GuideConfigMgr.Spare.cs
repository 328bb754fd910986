namespace Coralby.Game.Config;

// The game doesn't use these members.
partial class GuideConfigMgr
{
    public List<GuideConfig> GetAllGuideConfigs() => [.. GetOrLoad()];
}

namespace Coralby.Game.Config;

// Members that only previews or planned features need.
partial class GuideConfigMgr
{
    public List<GuideConfig> GetAllGuideConfigs() => [.. GetOrLoad()];
}

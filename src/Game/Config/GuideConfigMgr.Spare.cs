namespace Coralby.Game.Config;

// What the game itself doesn't call.
partial class GuideConfigMgr
{
    public List<GuideConfig> GetAllGuideConfigs() => [.. Loaded()];
}

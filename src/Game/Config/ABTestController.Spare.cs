namespace Coralby.Game.Config;

// Unused by the game itself.
partial class ABTestController
{
    public List<string> GetGroupInfoForLog() => [.. GetGroupDataForLog().Select(static test => $"{test.name}_{test.logicGroupId}_{test.versionCode}")];
}

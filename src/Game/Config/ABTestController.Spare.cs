namespace Coralby.Game.Config;

// What the game itself doesn't call.
partial class ABTestController
{
    public List<string> GetGroupInfoForLog() => [.. GetGroupDataForLog().Select(static test => $"{test.name}_{test.logicGroupId}_{test.versionCode}")];
}

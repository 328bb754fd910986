namespace Coralby.Game.Config;

// The game doesn't use these members.
partial class ABTestController
{
    public List<string> GetGroupInfoForLog() => [.. GetGroupDataForLog().Select(static test => $"{test.name}_{test.logicGroupId}_{test.versionCode}")];
}

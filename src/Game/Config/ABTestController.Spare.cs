namespace Coralby.Game.Config;

// Members that only previews or planned features need.
partial class ABTestController
{
    public List<string> GetGroupInfoForLog() => [.. GetGroupDataForLog().Select(static test => $"{test.name}_{test.logicGroupId}_{test.versionCode}")];
}

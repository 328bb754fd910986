/*
 * Writes each stored test group as name, group and version, such as AB_FishPrice_2_1.
 */
namespace Coralby.Game.Config;

partial class ABTestController
{
    public List<string> GetGroupInfoForLog() => [.. GetGroupDataForLog().Select(static test => $"{test.name}_{test.logicGroupId}_{test.versionCode}")];
}

using System.Text.Json.Nodes;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Services;

partial class GameLogicServerController
{
    /// <summary>Handles the response to a login: takes over the player's ids and newer settings.</summary>
    public static void HandleLoginResponse(JsonObject? response)
    {
        var root = GameCtrl.Instance!;
        var isSuccess = response != null && response["error"] == null;
        if (isSuccess)
        {
            if (response!["userId"] is { } user) root.AppService.SetUserID(user.ToString());
            if (response["country"] is { } country) root.AppService.SetCountryName(country.ToString());
            if (response["sessionId"] is { } session) root.AppService.SessionId = session.ToString();
            if (response["user"] is { } saved) root.RecoverUserDataFromServer(Json.Read<SaveDataInServer>(saved.ToJsonString()) ?? new());
            if (response["clientConfig"]?.ToString() is { Length: > 0 } settings)
            {
                FeatureConfigMgr.RewriteValueByNetTinyConfig(settings);
                root.AbTestCtrl.UpdateABTest(fromOta: true);
            }
        }
        Debugger.LogDWarning($"userLogin reponse from game server. {isSuccess}");
        GameLogController.LoginServer(isSuccess);
    }

    /// <summary>Reads the player's A/B tests from a response. Groups are the letters "a" to "d"; any other group counts as "a".</summary>
    public static List<ABTestConfigFromServer> ResponseHandleNBTest(JsonObject? response)
    {
        if (response == null || response["error"] != null)
        {
            Debugger.LogDError($"The service didn't tell the test groups: {response?.ToJsonString() ?? "no answer"}");
            return [];
        }
        var tests = response["nbList"]?.AsArray()
            .Select(static test => new ABTestConfigFromServer((int)test!["i"]!, GroupOf(test["g"]?.ToString()), (int)test["v"]!)).ToList() ?? [];
        Debugger.LogDWarning($"nbTestArrayObject: count: {tests.Count}");
        return tests;

        static int GroupOf(string? letter) => letter is { Length: 1 } ? Math.Max(0, "abcd".IndexOf(letter[0])) : 0;
    }

    /// <summary>Logs only the names of the response's fields, because their values are the player's private data.</summary>
    public static void HandleDataSyncResponse(JsonObject? response) => Debugger.LogD(
        $"userDataSync reponse from game server: {(response == null ? "no answer" : string.Join(", ", response.Select(static member => member.Key)))}");

    public static void HandlePrivacyLevelResponse(JsonObject? response) => Debugger.LogDWarning("gdpr reponse from server");

    /// <summary>Removes the sent events from the cache. After an error they stay there and are sent again with the next ones.</summary>
    public static void HandleLogEventResponse(string address, IReadOnlyCollection<TrackingLogRecord> sentRecords, string? error)
    {
        var cache = TrackingLogCacheManager.Instance;
        if (error == null) cache.CleanCachedRecords(address, sentRecords);
        else
        {
            cache.SetRecordIsSkiped(sentRecords, false);
            Debugger.LogWarning(LogTag.BILog, "发送BI日志失败，检查代码...");
        }
        cache.PersistCachedRecords(ignoresSaveInterval: false);
    }
}

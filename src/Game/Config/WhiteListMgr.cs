using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>Devices of testers, whose milestones are told to nobody.</summary>
public static class WhiteListMgr
{
    const string ListName = "GameLogWhiteList";

    sealed class State
    {
        public readonly List<string> GameLogWhiteList = [];
    }

    static List<string> GameLogWhiteList => World.Current.Service<State>().GameLogWhiteList;

    public static void LoadDictData() => LoadABConfig();

    public static void LoadABConfig()
    {
        try
        {
            using var document = JsonDocument.Parse(ConfigManager.GetConfigStr(AAConst.GetUIAddress("WhiteList")));
            foreach (var id in document.RootElement.GetProperty(ListName).EnumerateArray()) GameLogWhiteList.Add(id.ToString());
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Debugger.LogDError("exception in WhiteListMgr LoadABConfig. " + error.Message);
        }
    }

    public static bool IsInGameLogWhiteList(string clientId)
    {
        if (string.IsNullOrEmpty(clientId) || !GameLogWhiteList.Contains(clientId)) return false;
        Debugger.LogD("clientID is in GameLogWhiteList:" + clientId);
        return true;
    }
}

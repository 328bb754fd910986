using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>Paths and keys of text files. Only the key in the white list is used; there are no files at the two paths.</summary>
public static class ConfigPath
{
    public const string BONUSWORD_PATH = "Configs/BonusWordData";
    public const string WHITELIST_PATH = "Configs/WhiteList/WhiteList";
    public const string WHITELIST_GAMELOGWHITELIST_KEY = "GameLogWhiteList";
}

/// <summary>The ids of testers' devices, whose milestones aren't reported.</summary>
public static class WhiteListMgr
{
    sealed class State
    {
        public readonly List<string> gameLogWhiteList = [];
    }

    static List<string> gameLogWhiteList => World.Current.GetService<State>().gameLogWhiteList;

    public static void LoadDictData() => LoadABConfig();

    public static void LoadABConfig()
    {
        try
        {
            using var document = JsonDocument.Parse(ConfigManager.GetConfigStr(AAConst.GetUIAddress("WhiteList")));
            foreach (var id in document.RootElement.GetProperty(ConfigPath.WHITELIST_GAMELOGWHITELIST_KEY).EnumerateArray())
                gameLogWhiteList.Add(id.ToString());
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Debugger.LogDError("exception in WhiteListMgr LoadABConfig. " + error.Message);
        }
    }

    public static bool IsInGameLogWhiteList(string clientId)
    {
        if (string.IsNullOrEmpty(clientId) || !gameLogWhiteList.Contains(clientId)) return false;
        // The id itself isn't logged, for privacy.
        Debugger.LogD("clientID is in GameLogWhiteList");
        return true;
    }
}

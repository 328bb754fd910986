/*
 * Reads the build information as JSON from the configuration text and writes it to the debug log
 * as one warning of three lines. If reading gives null, a short message is logged instead.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>When and where this program was built.</summary>
public sealed class BuildInfo
{
    /// <summary>
    /// Empty by default, so an entry that the JSON lacks is printed as an empty value.
    /// </summary>
    public string buildTime = "", buildDevice = "", encryDataTime = "";
}

public static class BuildInfoMgr
{
    public static void PrintBuildInfo()
    {
        if (Json.Read<BuildInfo>(ConfigManager.GetConfigStr(AAConst.GetUIAddress("BuildInfo"))) is { } info)
            Debugger.LogDWarning($"EncryptTime:{info.encryDataTime}\nBuildTime:{info.buildTime}\nBuildDevice:{info.buildDevice}");
        else Debugger.LogDWarning("The game has no build information.");
    }
}

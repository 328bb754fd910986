using Coralby.Game.Common;

namespace Coralby.Game.Config;

public static class SpareConfigManager
{
    extension(ConfigManager)
    {
        /// <summary>Rows from a text that comes with the game.</summary>
        public static List<T> GetConfigDataFromNormalFile<T>(string configPath) =>
            ToolFile.loadText(configPath) is { Length: > 0 } text ? ToolJson.DeserializeObject<List<T>>(text) ?? [] : [];
    }
}

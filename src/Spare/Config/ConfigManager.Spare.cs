using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

public static class ConfigManagerExtensions
{
    extension(ConfigManager)
    {
        /// <summary>Loads only the texts, for tools that show them without starting the game.</summary>
        public static void LoadTextConfigInEditor(Action callBack)
        {
            var table = ConfigTables.Shipped.GetTable<TextConfig>();
            World.Current.Assets.Add(table.Name, table.CreateRowCollection);
            ConfigManager.LoadConfig<object>(AAConst.GetUIAddress(table.Name), (asset, address) =>
            {
                ConfigManager.LoadScriptableSuccess(asset, address);
                callBack();
            }, isSync: false);
        }

        public static List<TextConfig> GetTextData() => ConfigManager.GetRows<TextConfig>();
        public static List<SoundConfig> GetSoundConfigData() => ConfigManager.GetRows<SoundConfig>();
        public static List<BetLevelConfig> GetBetLevelConfigData() => ConfigManager.GetRows<BetLevelConfig>();

        /// <summary>Always empty: there is no table of text styles.</summary>
        public static List<TextStyleConfig> GetTextStyleData() => ConfigManager.GetConfigData<TextStyleConfig>("");

        /// <summary>Reads rows from a JSON text that ships with the game.</summary>
        public static List<T> GetConfigDataFromNormalFile<T>(string configPath) =>
            ToolFile.loadText(configPath) is { Length: > 0 } text ? ToolJson.DeserializeObject<List<T>>(text) ?? [] : [];
    }
}

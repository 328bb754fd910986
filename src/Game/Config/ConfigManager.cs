/*
 * Requests the config tables and settings files, keeps what arrives in the current world, and
 * hands it out by row type or address. LoadAllConfig sends each request through LoadConfig, which
 * counts it; the callbacks store the result under its address and count it as done. IsLoadOver
 * compares the two counts and should be true before anything is read. The getters turn a row type
 * into the same address and look it up there, logging an error if the rows are missing.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>Loads all tables at startup and provides their rows.</summary>
public static class ConfigManager
{
    sealed class State
    {
        /// <summary>
        /// Counts finished requests, also those that brought nothing.
        /// </summary>
        public int loadedCount;

        // Above 0, so that IsLoadOver is false before the first load.
        public int TOTAL_CONFIG_COUNT = 42;

        /// <summary>
        /// Texts of the settings files by address.
        /// </summary>
        public readonly Dictionary<string, string> configDataCache = [];
        /// <summary>
        /// Row collections by address. They are kept as plain objects, because each table has its
        /// own row type; the readers test the type.
        /// </summary>
        public readonly Dictionary<string, object?> configAssets = [];
    }

    /// <summary>
    /// Looked up at each use, so what was loaded belongs to one world and isn't seen from another.
    /// </summary>
    static State Current => World.Current.GetService<State>();

    /// <summary>Starts to load all tables. Throws if they have errors: the game can't run without them.</summary>
    public static void LoadAllConfig()
    {
        // Fetched before the counters are reset: if this throws on a first load, they keep their
        // start values and IsLoadOver stays false.
        var tables = ConfigTables.Shipped;
        // The total goes back to 0 because LoadConfig adds 1 for each request; otherwise the start
        // value would be counted too and loading would never end.
        Current.TOTAL_CONFIG_COUNT = Current.loadedCount = 0;
        foreach (var table in tables.All)
        {
            // Registers the method that makes the rows, before the request for them goes out.
            World.Current.Assets.Add(table.Name, table.CreateRowCollection);
            LoadConfig<object>(AAConst.GetUIAddress(table.Name), LoadScriptableSuccess, isSync: false);
        }
        foreach (var (name, text) in tables.SettingsFileTexts)
        {
            World.Current.Assets.Add(name, () => text);
            LoadConfig<string>(AAConst.GetUIAddress(name), OnLoadSuccGetStrWithoutEncrypt, isSync: false);
        }
    }

    /// <summary>
    /// The callback must raise loadedCount once, as the two below do. Without that, IsLoadOver
    /// would stay false.
    /// </summary>
    public static void LoadConfig<T>(string address, Action<T?, string> callBack, bool isSync) where T : class
    {
        // Counted before the request, so that the total is already right if the callback runs at
        // once.
        Current.TOTAL_CONFIG_COUNT++;
        AAResourcesManager.LoadAssetAsync(address, callBack, isSync);
    }

    /// <summary>
    /// With three requests this turns true at the third callback, even if one of them brought null.
    /// </summary>
    public static bool IsLoadOver() => Current.loadedCount >= Current.TOTAL_CONFIG_COUNT;

    /// <summary>
    /// A null asset is stored as well. GetConfigData then finds the address but no rows, and logs
    /// the second of its errors.
    /// </summary>
    public static void LoadScriptableSuccess(object? asset, string address)
    {
        Current.configAssets[address] = asset;
        Current.loadedCount++;
    }

    /// <summary>
    /// A null text isn't stored, so GetConfigStr gives an empty string for it. It still counts as
    /// finished, or the game would wait for it forever.
    /// </summary>
    public static void OnLoadSuccGetStrWithoutEncrypt(string? text, string address)
    {
        if (text != null) Current.configDataCache[address] = text;
        Current.loadedCount++;
    }

    /// <summary>
    /// On success this is the stored list itself, not a copy. After an error it is a new empty
    /// list, so callers can loop over it without a null check.
    /// </summary>
    public static List<T> GetConfigData<T>(string configPath)
    {
        // The first error means that nothing has arrived under this address; the last one means
        // null, other rows, or a table stored by key.
        if (!Current.configAssets.TryGetValue(configPath, out var asset)) Debugger.LogDError($"configFile {configPath} does not exists");
        else if (asset is BaseConfigDataList<T> holder) return holder.dataList;
        else Debugger.LogDError($"The table {configPath} holds no rows of {typeof(T).Name}.");
        return [];
    }

    /// <summary>
    /// Reads only tables stored by key. Unlike GetConfigData it returns null after an error, so
    /// callers must check.
    /// </summary>
    public static BaseConfigDataDictionary<TKey, TValue>? GetConfigDictionary<TKey, TValue>(string configPath) where TKey : notnull
    {
        if (!Current.configAssets.TryGetValue(configPath, out var asset)) Debugger.LogDError($"configFile {configPath} need load first or does not exists ");
        else if (asset is BaseConfigDataDictionary<TKey, TValue> holder) return holder;
        else Debugger.LogDError($"The table {configPath} holds no rows of {typeof(TValue).Name} by key.");
        return null;
    }

    /// <summary>
    /// Logs nothing: a text that is missing and one that is empty look the same to the caller.
    /// </summary>
    public static string GetConfigStr(string configPath) => Current.configDataCache.GetValueOrDefault(configPath, "");

    public static List<FeatureConfig> GetFeatureData() => GetRows<FeatureConfig>();
    public static List<SolitaireArtConfig> GetSolitaireArtConfigData() => GetRows<SolitaireArtConfig>();
    public static List<GuideConfig> GetGuideData() => GetRows<GuideConfig>();
    public static List<ShopConfig> GetShopData() => GetRows<ShopConfig>();
    /// <summary>
    /// Sorting makes a new list, so the shared one keeps its order. Rows with equal ids stay in
    /// table order.
    /// </summary>
    public static List<LuckyWheelConfig> GetWheelData() => [.. GetRows<LuckyWheelConfig>().OrderBy(row => row.Reward_ID)];
    public static List<UIAnimConfig> GetAnimData() => GetRows<UIAnimConfig>();
    public static List<GameViewConfig> GetGameViewData() => GetRows<GameViewConfig>();
    public static List<DailyRewardConfig> GetDailyRewardData() => GetRows<DailyRewardConfig>();
    public static List<LevelRewardConfig> GetLevelRewardConfigData() => [];
    public static List<CardDeckConfig> GetCardDeckConfigData() => GetRows<CardDeckConfig>();
    public static List<SeedConfig> GetSeedConfigData() => GetRows<SeedConfig>();
    public static List<HardLevelConfig> GetHardLevelConfigData() => GetRows<HardLevelConfig>();
    public static List<HardLevelSeedConfig> GetHardLevelSeedConfigData() => GetRows<HardLevelSeedConfig>();
    public static List<MainLevelConfig> GetMainLevelConfigData() => GetRows<MainLevelConfig>();
    public static List<CardArrayConfig> GetCardArrayConfig() => GetRows<CardArrayConfig>();
    public static List<DailyChallengeLevelConfig> GetDailyChallengeLevelConfigData() => GetRows<DailyChallengeLevelConfig>();
    public static List<BackgroundSourceConfig> GetBackgroundSourceConfigData() => GetRows<BackgroundSourceConfig>();
    public static List<CardBackSourceConfig> GetCardBackSourceConfigData() => GetRows<CardBackSourceConfig>();
    public static List<MiniGamePuzzleConfig> GetMiniGamePuzzleConfigs() => GetRows<MiniGamePuzzleConfig>();
    public static List<MiniGameOceanPassConfig> GetMiniGameOceanPassConfigs() => GetRows<MiniGameOceanPassConfig>();
    public static List<MiniGameDiceConfig> GetMiniGameDiceConfigs() => GetRows<MiniGameDiceConfig>();
    public static List<MiniGameBingoConfig> GetMiniGameBingoConfigs() => GetRows<MiniGameBingoConfig>();
    public static List<WinAniPathConfig> GetCardAniConfigData() => GetRows<WinAniPathConfig>();
    /// <summary>
    /// The rows are found by their int key through DataMap; the result is null if the table isn't
    /// there.
    /// </summary>
    public static BaseConfigDataDictionary<int, MiniGameOceanPassRewardConfig>? GetOceanPassRewardConfigs() => Dictionary<MiniGameOceanPassRewardConfig>();
    public static BaseConfigDataDictionary<int, MiniGameDiceBlockConfig>? GetDiceBlockConfigs() => Dictionary<MiniGameDiceBlockConfig>();
    public static List<StarRankAIConfig> GetStarRankAIConfigData() => GetRows<StarRankAIConfig>();
    public static List<RobotNameConfig> GetRobotNameConfigData() => GetRows<RobotNameConfig>();
    public static List<PlayerHeadImgConfig> GetHeadPictureConfigData() => GetRows<PlayerHeadImgConfig>();
    public static List<PlayerLevelRewardConfig> GetPlayerLevelRewardConfigData() => GetRows<PlayerLevelRewardConfig>();
    public static List<ItemConfig> GetItemConfigData() => GetRows<ItemConfig>();
    public static List<DailyMissionConfig> GetDailyMissionConfigData() => GetRows<DailyMissionConfig>();
    public static List<CollectMissionConfig> GetCollectMissionConfigData() => GetRows<CollectMissionConfig>();
    public static List<PlayerLevelConfig> GetPlayerlevelConfigData() => GetRows<PlayerLevelConfig>();
    public static List<FishConfig> GetFishConfig() => GetRows<FishConfig>();
    public static List<AquariumsConfig> GetAquariumConfig() => GetRows<AquariumsConfig>();
    public static List<OceanTourConfig> GetOceanTourConfig() => GetRows<OceanTourConfig>();
    public static List<DecoConfig> GetDecoConfig() => GetRows<DecoConfig>();
    public static List<EndlessRVConfig> GetEndlessRVConfig() => GetRows<EndlessRVConfig>();
    public static List<EndlessRVItemConfig> GetEndlessRVItemConfig() => GetRows<EndlessRVItemConfig>();
    public static List<FishClashConfig> GetFishClashConfig() => GetRows<FishClashConfig>();

    /// <summary>
    /// The row type alone selects the table, so a getter can't ask for one table and expect the
    /// rows of another.
    /// </summary>
    internal static List<T> GetRows<T>() where T : class => GetConfigData<T>(GetTableAddress<T>());

    static BaseConfigDataDictionary<int, T>? Dictionary<T>() where T : class => GetConfigDictionary<int, T>(GetTableAddress<T>());

    /// <summary>
    /// Must form the address just as LoadAllConfig does, since it is the key under which the
    /// callbacks store the table.
    /// </summary>
    static string GetTableAddress<T>() where T : class => AAConst.GetUIAddress(ConfigTables.Shipped.GetTable<T>().Name);
}

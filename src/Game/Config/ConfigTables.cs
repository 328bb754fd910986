using System.Text;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>All tables, settings and texts that designers tune. Read once, never changed, and shared by all worlds.</summary>
public sealed class ConfigTables
{
    /// <summary>The settings' source file, named in error messages. The build encrypts it as FeatureConfig.bytes, which the game reads.</summary>
    const string SettingsFileName = "FeatureConfig.csv";

    static readonly Lazy<Task<ConfigTables>> shippedTables = new(() => Task.Run(() => Read(Path.Combine(AppContext.BaseDirectory, "content"))));

    readonly Dictionary<Type, IConfigTable> tables = [];
    readonly Dictionary<string, string> settingsFileTexts = [];

    ConfigTables()
    {
        Add<FeatureConfig>();
        Add<SolitaireArtConfig>();
        Add<GuideConfig>();
        Add<ShopConfig>();
        Add<TextConfig>();
        Add<UIAnimConfig>();
        Add<GameViewConfig>();
        Add<SoundConfig>();
        Add<DailyRewardConfig>();
        Add<CardDeckConfig>();
        Add<HardLevelConfig>();
        Add<HardLevelSeedConfig>();
        Add<SeedConfig>();
        Add<MainLevelConfig>();
        Add<DailyChallengeLevelConfig>();
        Add<BetLevelConfig>();
        Add<BackgroundSourceConfig>();
        Add<CardBackSourceConfig>();
        Add<StarRankAIConfig>();
        Add<RobotNameConfig>();
        Add<PlayerLevelRewardConfig>();
        Add<DailyMissionConfig>();
        Add<CollectMissionConfig>();
        Add<ItemConfig>();
        Add<PlayerLevelConfig>();
        Add<PlayerHeadImgConfig>();
        Add<FishConfig>();
        Add<LuckyWheelConfig>();
        Add<WinAniPathConfig>();
        Add<AquariumsConfig>();
        Add<DecoConfig>();
        Add<OceanTourConfig>();
        Add<MiniGamePuzzleConfig>();
        Add<MiniGameOceanPassConfig>();
        Add<MiniGameOceanPassRewardConfig>(row => row.Id);
        Add<MiniGameDiceConfig>();
        Add<MiniGameDiceBlockConfig>(row => row.Id);
        Add<CardArrayConfig>();
        Add<EndlessRVConfig>();
        Add<EndlessRVItemConfig>();
        Add<MiniGameBingoConfig>();
        Add<FishClashConfig>();
    }

    /// <summary>The tables in the program's folder. Throws if they have errors.</summary>
    public static ConfigTables Shipped => shippedTables.Value.GetAwaiter().GetResult();

    /// <summary>Starts to read the tables on another thread, so that they are ready when the game needs them.</summary>
    public static void Preload() => _ = shippedTables.Value;

    public static ConfigTables Read(string contentFolder)
    {
        var result = new ConfigTables();
        var errors = new List<ConfigError>();
        result.ReadSettings(Path.Combine(contentFolder, "settings"), errors);
        foreach (var table in result.tables.Values)
        {
            if (table is ConfigTable<FeatureConfig>) continue;
            var files = table is ConfigTable<TextConfig> ? GetCsvFiles(Path.Combine(contentFolder, "texts"))
                : [Path.Combine(contentFolder, "tables", table.Name + ".csv")];
            foreach (var file in files)
            {
                if (File.Exists(file)) table.Add(Csv.Read(Path.GetFileName(file), File.ReadAllText(file)), errors);
                else errors.Add(new(Path.GetFileName(file), 0, "", "this table is missing."));
            }
        }
        return errors.Count == 0 ? result : throw new ConfigException(errors);
    }

    /// <summary>The contents of settings files that are kept as plain text, by name.</summary>
    public IReadOnlyDictionary<string, string> SettingsFileTexts => settingsFileTexts;

    /// <summary>The attribution service's tokens for the game's events.</summary>
    public IReadOnlyList<EventToken> EventTokens { get; private set; } = [];

    public IReadOnlyCollection<IConfigTable> All => tables.Values;

    public ConfigTable<T> GetTable<T>() where T : class => (ConfigTable<T>)tables[typeof(T)];

    public IReadOnlyList<T> GetRows<T>() where T : class => GetTable<T>().Rows;

    void ReadSettings(string settingsFolder, List<ConfigError> errors)
    {
        // It holds the key of the encrypted files, which would seem to be damaged without it.
        if (!TryReadFile(GameBuildSettings.BuildSettingsAssetName + ".json", static filePath => _ = GameBuildSettings.Instance)) return;
        TryReadFile("ads_revenue_segment.csv", filePath =>
        {
            settingsFileTexts["ads_revenue_segment"] = File.ReadAllText(filePath);
            ReadRows<AdsRevenueSegment>(filePath);
        }, isRequired: false);
        // Optional: only developers look at it.
        var buildInfo = Path.Combine(settingsFolder, "BuildInfo.json");
        if (File.Exists(buildInfo)) settingsFileTexts["BuildInfo"] = File.ReadAllText(buildInfo);
        TryReadFile("EventTokens.csv", filePath => EventTokens = ReadRows<EventToken>(filePath), isRequired: false);
        TryReadFile("WhiteList.bytes", filePath => settingsFileTexts["WhiteList"] = Decrypt(filePath), isRequired: false);
        TryReadFile("FeatureConfig.bytes", filePath =>
        {
            var rowOf = new Dictionary<string, int>();
            foreach (var (row, number) in SettingsParser.ParseWithRows(Decrypt(filePath)))
            {
                GetTable<FeatureConfig>().Add(row, SettingsFileName, number);
                rowOf.TryAdd(row.Key, number);
                if (!Enum.TryParse<FeatureConfigEnum>(row.Key, out _))
                    errors.Add(new(SettingsFileName, number, nameof(row.Key), $"the game knows no setting \"{row.Key}\"."));
            }
            var settings = GetRows<FeatureConfig>().DistinctBy(static row => row.Key).ToDictionary(static row => row.Key, static row => row.Value);
            foreach (var (key, text) in SettingRules.Check(settings))
                errors.Add(rowOf.TryGetValue(key, out var number)
                    ? new(SettingsFileName, number, "Value", $"{key}: {text}") : new(SettingsFileName, 0, "", $"{key}: {text}"));
        });

        // Files that only analytics needs may be missing: the game runs without them, and the code that needs them logs it.
        bool TryReadFile(string name, Action<string> read, bool isRequired = true)
        {
            try
            {
                read(Path.Combine(settingsFolder, name));
                return true;
            }
            catch (Exception error)
            {
                if (isRequired) errors.Add(new(name, 0, "", "this file can't be read: " + error.Message));
                return false;
            }
        }

        IReadOnlyList<T> ReadRows<T>(string filePath) where T : class
        {
            var table = new ConfigTable<T>(null);
            table.Add(Csv.Read(Path.GetFileName(filePath), File.ReadAllText(filePath)), errors);
            return table.Rows;
        }

        static string Decrypt(string filePath) =>
            Encoding.UTF8.GetString(EncryptUtility.DecryptDataByAES(File.ReadAllBytes(filePath), GameBuildSettings.PRIVATE_LEVEL_DATA_KEY_ENCRYPT));
    }

    static string[] GetCsvFiles(string folder)
    {
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.csv") : [];
        Array.Sort(files, string.CompareOrdinal);
        return files;
    }

    /// <summary>Adds a table. With a key, its readers get a dictionary instead of a list.</summary>
    void Add<T>(Func<T, int>? keySelector = null) where T : class => tables[typeof(T)] = new ConfigTable<T>(keySelector);
}

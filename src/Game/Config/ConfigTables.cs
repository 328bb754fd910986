using System.Text;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>All tables, settings and texts that designers tune. Read once, never changed, and shared by all worlds.</summary>
public sealed class ConfigTables
{
    /// <summary>The file to correct if a setting has a mistake. The build enciphers it as FeatureConfig.bytes, which the game reads.</summary>
    const string SettingsFile = "FeatureConfig.csv";

    static readonly Lazy<Task<ConfigTables>> shipped = new(() => Task.Run(() => Read(Path.Combine(AppContext.BaseDirectory, "content"))));

    readonly Dictionary<Type, IConfigTable> tables = [];
    readonly Dictionary<string, string> texts = [];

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

    /// <summary>The tables in the program's folder. Throws if they have mistakes.</summary>
    public static ConfigTables Shipped => shipped.Value.GetAwaiter().GetResult();

    /// <summary>Starts to read the tables on another thread, so that they are ready when the game needs them.</summary>
    public static void Prepare() => _ = shipped.Value;

    public static ConfigTables Read(string folder)
    {
        var result = new ConfigTables();
        var mistakes = new List<ConfigMistake>();
        result.ReadSettings(Path.Combine(folder, "settings"), mistakes);
        foreach (var table in result.tables.Values)
        {
            if (table is ConfigTable<FeatureConfig>) continue;
            var files = table is ConfigTable<TextConfig> ? FilesIn(Path.Combine(folder, "texts")) : [Path.Combine(folder, "tables", table.Name + ".csv")];
            foreach (var file in files)
            {
                if (File.Exists(file)) table.Add(Csv.Read(Path.GetFileName(file), File.ReadAllText(file)), mistakes);
                else mistakes.Add(new(Path.GetFileName(file), 0, "", "this table is missing."));
            }
        }
        return mistakes.Count == 0 ? result : throw new ConfigException(mistakes);
    }

    /// <summary>The contents of settings files that are kept as plain text, by name.</summary>
    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <summary>The attribution service's tokens for the game's events.</summary>
    public IReadOnlyList<EventToken> EventTokens { get; private set; } = [];

    public IReadOnlyCollection<IConfigTable> All => tables.Values;

    public ConfigTable<T> Table<T>() where T : class => (ConfigTable<T>)tables[typeof(T)];

    public IReadOnlyList<T> Rows<T>() where T : class => Table<T>().Rows;

    void ReadSettings(string folder, List<ConfigMistake> mistakes)
    {
        Try("ads_revenue_segment.csv", file =>
        {
            texts["ads_revenue_segment"] = File.ReadAllText(file);
            RowsIn<AdsRevenueSegment>(file);
        }, isNeeded: false);
        // Optional: only developers look at it.
        var buildInfo = Path.Combine(folder, "BuildInfo.json");
        if (File.Exists(buildInfo)) texts["BuildInfo"] = File.ReadAllText(buildInfo);
        Try("EventTokens.csv", file => EventTokens = RowsIn<EventToken>(file), isNeeded: false);
        Try("WhiteList.bytes", file => texts["WhiteList"] = Decipher(file), isNeeded: false);
        Try("FeatureConfig.bytes", file =>
        {
            var rowOf = new Dictionary<string, int>();
            foreach (var (row, number) in SettingsText.ParseWithRows(Decipher(file)))
            {
                Table<FeatureConfig>().Add(row, SettingsFile, number);
                rowOf.TryAdd(row.Key, number);
                if (!Enum.TryParse<FeatureConfigEnum>(row.Key, out _))
                    mistakes.Add(new(SettingsFile, number, nameof(row.Key), $"the game knows no setting \"{row.Key}\"."));
            }
            var settings = Rows<FeatureConfig>().DistinctBy(static row => row.Key).ToDictionary(static row => row.Key, static row => row.Value);
            foreach (var (key, text) in SettingRules.Check(settings))
                mistakes.Add(rowOf.TryGetValue(key, out var number)
                    ? new(SettingsFile, number, "Value", $"{key}: {text}") : new(SettingsFile, 0, "", $"{key}: {text}"));
        });

        // Files that only reports need may be missing: the game runs without them, and their readers log it.
        void Try(string name, Action<string> read, bool isNeeded = true)
        {
            try { read(Path.Combine(folder, name)); }
            catch (Exception error)
            {
                if (isNeeded) mistakes.Add(new(name, 0, "", "this file can't be read: " + error.Message));
            }
        }

        IReadOnlyList<T> RowsIn<T>(string file) where T : class
        {
            var table = new ConfigTable<T>(null);
            table.Add(Csv.Read(Path.GetFileName(file), File.ReadAllText(file)), mistakes);
            return table.Rows;
        }

        static string Decipher(string file) =>
            Encoding.UTF8.GetString(EncryptUtility.DecryptDataByAES(File.ReadAllBytes(file), GameBuildSettings.PRIVATE_LEVEL_DATA_KEY_ENCRYPT));
    }

    static string[] FilesIn(string folder)
    {
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.csv") : [];
        Array.Sort(files, string.CompareOrdinal);
        return files;
    }

    /// <summary>Adds a table. With a key, its readers get a dictionary instead of a list.</summary>
    void Add<T>(Func<T, int>? keyOf = null) where T : class => tables[typeof(T)] = new ConfigTable<T>(keyOf);
}

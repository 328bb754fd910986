/*
 * Compares the game's config tables with one another and with its settings, texts and assets, and
 * collects what doesn't fit as a list of errors. Check lets each table test its own rows first and
 * returns those errors alone if there are any. Otherwise it builds a validator, whose constructor
 * makes lookups from the tables, and runs the groups of checks on it. ForEachRow hands each row to
 * a lambda together with a RowChecker bound to that row's index. A failed test only adds to the
 * shared list, so one run can report many errors.
 */
using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Game.Config;

/// <summary>Finds inconsistencies in the config tables, settings and texts: ids, names, orders and sums.</summary>
public sealed partial class ConfigValidator
{
    readonly ConfigTables tables;
    readonly Func<string, bool> isAsset;
    readonly List<ConfigError> errors = [];
    /// <summary>
    /// These lookups are filled once in the constructor, so a row that is added to a table later
    /// isn't found through them.
    /// </summary>
    readonly Dictionary<string, string> settings;
    readonly HashSet<string> textKeys;
    readonly HashSet<int> items;
    readonly Dictionary<int, FishConfig> fish;

    ConfigValidator(ConfigTables tables, Func<string, bool> isAsset)
    {
        this.tables = tables;
        this.isAsset = isAsset;
        // ToDictionary throws on a repeated key, here and for the fish, while the two sets merge
        // repeats silently.
        settings = tables.GetRows<FeatureConfig>().ToDictionary(row => row.Key, row => row.Value);
        textKeys = [.. tables.GetRows<TextConfig>().Select(row => row.TextKey)];
        items = [.. tables.GetRows<ItemConfig>().Select(row => row.ID)];
        fish = tables.GetRows<FishConfig>().ToDictionary(row => row.ID);
    }

    /// <summary>Returns all errors. isAsset says whether the game has a picture, sound, effect or template of that name.</summary>
    public static List<ConfigError> Check(ConfigTables tables, Func<string, bool> isAsset)
    {
        // The checks below rely on this one. The two tables that may be empty are for modes that are switched off.
        var broken = tables.All.SelectMany(table =>
            table.CheckRows(allowEmpty: table is ConfigTable<BetLevelConfig> or ConfigTable<CardArrayConfig>)).ToList();
        if (broken.Count > 0) return broken;
        var validator = new ConfigValidator(tables, isAsset);
        validator.CheckTextConfigs();
        validator.CheckScreenConfigs();
        validator.CheckPlayerConfigs();
        validator.CheckLevelConfigs();
        validator.CheckAquariumConfigs();
        validator.CheckEventConfigs();
        validator.CheckMiniGameConfigs();
        return validator.errors;
    }

    /// <summary>Checks one row, and records its errors.</summary>
    readonly record struct RowChecker(ConfigValidator Validator, Func<string, string, ConfigError> CreateError)
    {
        public void AddError(string column, string text) => Validator.errors.Add(CreateError(column, text));

        public void Require(bool condition, string column, string text)
        {
            if (!condition) AddError(column, text);
        }

        /// <summary>
        /// An empty name passes, so a column may leave its picture, sound or template blank.
        /// </summary>
        public void CheckAssetExists(string column, string name) =>
            Require(name == "" || Validator.isAsset(name), column, $"the game has nothing called \"{name}\".");

        public void CheckTextExists(string column, string key) =>
            Require(Validator.textKeys.Contains(key), column, $"there is no text \"{key}\".");

        public void CheckItemExists(string column, int id) =>
            Require(Validator.items.Contains(id), column, $"{id} is missing in the items.");

        public void CheckFishExists(string column, int id) =>
            Require(Validator.fish.ContainsKey(id), column, $"{id} is no fish.");

        public void CheckRewards(string column, IReadOnlyList<ItemReward> rewards)
        {
            // Require records the error but doesn't end the method; with no rewards, the loop
            // below simply has nothing to do.
            Require(rewards.Count > 0, column, "a reward is needed.");
            foreach (var reward in rewards) CheckPrize(column, reward.Item);
        }

        /// <summary>
        /// Checks that every mini-game can award an item. Fish are refused because they have columns of their own; pieces, keys and balls,
        /// because they only count when won in deals.
        /// </summary>
        public void CheckPrize(string column, int id)
        {
            CheckItemExists(column, id);
            // This test also runs for an id that CheckItemExists has just refused, so one wrong id
            // can produce two errors.
            Require(id is ItemConst.GoldID or ItemConst.Diamond or ItemConst.MagicStick
                || ItemHelper.GetItemClass(id) is ItemClass.eBackGroud or ItemClass.eCardBack or ItemClass.eCardDeck, column, $"nobody would get {id} here.");
        }
    }

    void ForEachRow<T>(Action<T, RowChecker> checkRow) where T : class
    {
        var table = tables.GetTable<T>();
        for (var i = 0; i < table.Rows.Count; i++)
        {
            // The lambda captures this copy because all passes share the one variable i; a checker
            // used after its pass would otherwise name a later row.
            var index = i;
            checkRow(table.Rows[i], new(this, (column, text) => table.CreateError(index, column, text)));
        }
    }

    void CheckUnique<T>(string column, Func<T, object> keySelector) where T : class
    {
        // Add returns false for a key that is already in the set, so the first row with a key
        // passes and each repeat is reported. With the keys 5, 7, 5, only the third row gets an
        // error.
        var seen = new HashSet<object>();
        ForEachRow<T>((row, checker) => checker.Require(seen.Add(keySelector(row)), column, $"{keySelector(row)} stands here twice."));
    }

    void CheckConsecutive<T>(string column, Func<T, int> idSelector, int first = 1) where T : class
    {
        var next = first;
        // The comparison advances next before the message is built, so next - 1 is the expected
        // id. The counter moves on after a failure too: the ids 1, 2, 4, 4 give one error, "3 must
        // stand here, not 4", but 1, 3, 4 give errors on both the second and the third row.
        ForEachRow<T>((row, checker) => checker.Require(idSelector(row) == next++, column, $"{next - 1} must stand here, not {idSelector(row)}."));
    }

    /// <summary>Checks that a table contains all ids that are listed in a setting.</summary>
    void CheckIdsInSetting<T>(FeatureConfigEnum key, Func<T, int> idSelector) where T : class
    {
        // Except returns distinct values, so an id that the setting lists twice is reported once.
        foreach (var id in GetSettingList(key).Except(tables.GetRows<T>().Select(idSelector)))
            errors.Add(new("FeatureConfig.csv", 0, "", $"{key}: {id} is missing in {tables.GetTable<T>().Name}.csv."));
    }

    /// <summary>
    /// A missing key or a value that is no whole number throws here, which ends the whole check
    /// instead of adding an error.
    /// </summary>
    int GetSetting(FeatureConfigEnum key) => int.Parse(settings[key.ToString()], CultureInfo.InvariantCulture);

    /// <summary>
    /// Empty parts are dropped, so "3,,5" gives 3 and 5; any other part that is no number throws.
    /// </summary>
    int[] GetSettingList(FeatureConfigEnum key) => [.. settings[key.ToString()].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    void CheckTextConfigs()
    {
        ForEachRow<FeatureConfig>((row, checker) =>
        {
            // This leaves only the lambda for the current row; ForEachRow goes on with the next
            // one.
            if (row.Key != nameof(FeatureConfigEnum.Notification_Content_Keys)) return;
            // The parts aren't trimmed, so a space after a comma counts as part of the key.
            foreach (var key in row.Value.Split(',')) checker.CheckTextExists(nameof(row.Value), key);
        });
        ForEachRow<TextConfig>((row, checker) =>
        {
            // English is among the translations too, but compared with itself it can only fail the
            // test for empty text.
            var places = JoinPlaceholders(row.en);
            foreach (var (language, text) in GetTranslations(row))
            {
                checker.Require(text.Trim() != "", language, $"{row.TextKey} has no text in this language.");
                checker.Require(JoinPlaceholders(text) == places, language,
                    $"{row.TextKey} must hold the same places for values as the English text: {places}.");
                // The fixed 10 gives short words room to grow. An English text of 20 letters
                // allows a width of 40, which is 40 Latin letters or 20 Japanese characters.
                checker.Require(MeasureWidth(text) <= 1.5f * MeasureWidth(row.en) + 10, language,
                    $"{row.TextKey} is much longer than the English text; no window has room for it.");
            }
        });
    }

    static (string Language, string Text)[] GetTranslations(TextConfig row) =>
        [("en", row.en), ("de", row.de), ("kr", row.kr), ("fr", row.fr), ("es", row.es), ("pt", row.pt), ("it", row.it), ("jp", row.jp)];

    /// <summary>Returns the width of a text, measured in Latin letters. Japanese and Korean characters count as two.</summary>
    static int MeasureWidth(string text) => text.Sum(letter => letter >= 0x1100 ? 2 : 1);

    /// <summary>Returns the placeholders of a text, {0}, {1} ..., each once and in order.</summary>
    static string JoinPlaceholders(string text)
    {
        var places = "";
        // Searching by number instead of by position makes "{1} of {0}" equal to "{0}: {1}", so a
        // translation may reorder its values. Only {0} to {4} are looked for, and a repeated one
        // counts once.
        for (var number = 0; number < 5; number++)
            if (text.Contains($"{{{number}}}")) places += $"{{{number}}}";
        return places;
    }

    void CheckScreenConfigs()
    {
        ForEachRow<GameViewConfig>((row, checker) =>
        {
            checker.Require(row.UIType is >= 0 and <= 6, nameof(row.UIType), "a layer from 0 to 6 is needed.");
            checker.CheckAssetExists(nameof(row.UIId), row.UIId.ToString());
        });
        // Each pair goes through the whole table and judges only the rows of its view; a view
        // without a row causes no error here.
        foreach (var (view, layer) in new[] { (GameViewConfigEnum.GuideUI, 6), (GameViewConfigEnum.NavigationUI, 2), (GameViewConfigEnum.WaitDialogUI, 5) })
            ForEachRow<GameViewConfig>((row, checker) =>
                checker.Require(row.UIId != view || row.UIType == layer, nameof(row.UIType), $"{view} needs layer {layer}."));

        ForEachRow<SoundConfig>((row, checker) => checker.CheckAssetExists(nameof(row.AudioName), row.AudioName.ToString()));

        // The enum sets what is required, so a new member needs a row in the table as well. The
        // animations below follow the same rule.
        foreach (var key in Enum.GetValues<SolitaireArtConfigEnum>())
            if (!tables.GetRows<SolitaireArtConfig>().Any(row => row.Key == key))
                errors.Add(new("SolitaireArtConfigDataList.csv", 0, "", $"{key} is missing."));

        foreach (var action in Enum.GetValues<UIAnimConfigEnum>())
            if (!tables.GetRows<UIAnimConfig>().Any(row => row.ActionName == action))
                errors.Add(new("UIAnimConfigDataList.csv", 0, "", $"{action} is missing."));
        ForEachRow<UIAnimConfig>((row, checker) => checker.Require(row.Duration > 0, nameof(row.Duration), "an animation takes time."));

        GuideEventType[] needed = [GuideEventType.EnterFishShopBuyUI, GuideEventType.BuyFish, GuideEventType.ClickDecorationInOceanTour,
            GuideEventType.ClickAquariumInOceanTour, GuideEventType.EnterDiamondFishTab];
        // One row must carry the number both as its ID and as its event type; two rows that have
        // one each don't count.
        foreach (var step in needed.Select(static step => (int)step))
            if (!tables.GetRows<GuideConfig>().Any(row => row.ID == step && row.EventType == step))
                errors.Add(new("GuideConfigDataList.csv", 0, "", $"step {step} of the event {step} is missing; without it the tutorial blocks the screen."));
        ForEachRow<GuideConfig>((row, checker) => checker.CheckAssetExists(nameof(row.TemplateName), row.TemplateName));
    }
}

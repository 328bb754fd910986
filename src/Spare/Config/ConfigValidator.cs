using System.Globalization;
using Coralby.Game.Player;

namespace Coralby.Game.Config;

/// <summary>Finds what does not fit together in the tables, settings and texts: ids, names, orders and sums.</summary>
public sealed partial class ConfigValidator
{
    readonly ConfigTables tables;
    readonly Func<string, bool> isAsset;
    readonly List<ConfigMistake> mistakes = [];
    readonly Dictionary<string, string> settings;
    readonly HashSet<string> texts;
    readonly HashSet<int> items;
    readonly Dictionary<int, FishConfig> fish;

    ConfigValidator(ConfigTables tables, Func<string, bool> isAsset)
    {
        this.tables = tables;
        this.isAsset = isAsset;
        settings = tables.Rows<FeatureConfig>().ToDictionary(row => row.Key, row => row.Value);
        texts = [.. tables.Rows<TextConfig>().Select(row => row.TextKey)];
        items = [.. tables.Rows<ItemConfig>().Select(row => row.ID)];
        fish = tables.Rows<FishConfig>().ToDictionary(row => row.ID);
    }

    /// <summary>Returns all mistakes. isAsset says whether the game has a picture, sound, effect or template of that name.</summary>
    public static List<ConfigMistake> Check(ConfigTables tables, Func<string, bool> isAsset)
    {
        // The checks below rely on this one. The two tables that may be empty are for modes that are switched off.
        var broken = tables.All.SelectMany(table =>
            table.CheckRows(mayBeEmpty: table is ConfigTable<BetLevelConfig> or ConfigTable<CardArrayConfig>)).ToList();
        if (broken.Count > 0) return broken;
        var validator = new ConfigValidator(tables, isAsset);
        validator.CheckTexts();
        validator.CheckScreens();
        validator.CheckPlayer();
        validator.CheckLevels();
        validator.CheckAquarium();
        validator.CheckEvents();
        validator.CheckMiniGames();
        return validator.mistakes;
    }

    /// <summary>Checks one row, and records its mistakes.</summary>
    readonly record struct Row(ConfigValidator Validator, Func<string, string, ConfigMistake> Mistake)
    {
        public void Fail(string column, string text) => Validator.mistakes.Add(Mistake(column, text));

        public void Require(bool holds, string column, string text)
        {
            if (!holds) Fail(column, text);
        }

        public void Asset(string column, string name) =>
            Require(name == "" || Validator.isAsset(name), column, $"the game has nothing called \"{name}\".");

        public void Text(string column, string key) =>
            Require(Validator.texts.Contains(key), column, $"there is no text \"{key}\".");

        public void Item(string column, int id) =>
            Require(Validator.items.Contains(id), column, $"{id} is missing in the items.");

        public void Fish(string column, int id) =>
            Require(Validator.fish.ContainsKey(id), column, $"{id} is no fish.");

        public void Rewards(string column, IReadOnlyList<RewardCell> rewards)
        {
            Require(rewards.Count > 0, column, "a reward is needed.");
            foreach (var reward in rewards) Prize(column, reward.Item);
        }

        /// <summary>
        /// Checks an item that any game can pay. Fish have columns of their own; pieces, keys and balls only count when they are won in deals.
        /// </summary>
        public void Prize(string column, int id)
        {
            Item(column, id);
            Require(id is ItemConst.GoldID or ItemConst.Diamond or ItemConst.MagicStick
                || ItemHelper.GetItemClass(id) is ItemClass.eBackGroud or ItemClass.eCardBack or ItemClass.eCardDeck, column, $"nobody would get {id} here.");
        }
    }

    void ForEachRow<T>(Action<T, Row> check) where T : class
    {
        var table = tables.Table<T>();
        for (var i = 0; i < table.Rows.Count; i++)
        {
            var index = i;
            check(table.Rows[i], new(this, (column, text) => table.Mistake(index, column, text)));
        }
    }

    void CheckUnique<T>(string column, Func<T, object> keyOf) where T : class
    {
        var seen = new HashSet<object>();
        ForEachRow<T>((row, at) => at.Require(seen.Add(keyOf(row)), column, $"{keyOf(row)} stands here twice."));
    }

    void CheckGapless<T>(string column, Func<T, int> idOf, int first = 1) where T : class
    {
        var next = first;
        ForEachRow<T>((row, at) => at.Require(idOf(row) == next++, column, $"{next - 1} must stand here, not {idOf(row)}."));
    }

    /// <summary>Checks that a table has all ids that a setting names.</summary>
    void CheckKnownIds<T>(FeatureConfigEnum key, Func<T, int> idOf) where T : class
    {
        foreach (var id in Settings(key).Except(tables.Rows<T>().Select(idOf)))
            mistakes.Add(new("FeatureConfig.csv", 0, "", $"{key}: {id} is missing in {tables.Table<T>().Name}.csv."));
    }

    int Setting(FeatureConfigEnum key) => int.Parse(settings[key.ToString()], CultureInfo.InvariantCulture);

    int[] Settings(FeatureConfigEnum key) => [.. settings[key.ToString()].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    void CheckTexts()
    {
        ForEachRow<FeatureConfig>((row, at) =>
        {
            if (row.Key != nameof(FeatureConfigEnum.Notification_Content_Keys)) return;
            foreach (var key in row.Value.Split(',')) at.Text(nameof(row.Value), key);
        });
        ForEachRow<TextConfig>((row, at) =>
        {
            var places = PlaceholdersIn(row.en);
            foreach (var (language, text) in LanguagesOf(row))
            {
                at.Require(text.Trim() != "", language, $"{row.TextKey} has no text in this language.");
                at.Require(PlaceholdersIn(text) == places, language, $"{row.TextKey} must hold the same places for values as the English text: {places}.");
                at.Require(WidthOf(text) <= 1.5f * WidthOf(row.en) + 10, language,
                    $"{row.TextKey} is much longer than the English text; no window has room for it.");
            }
        });
    }

    static (string Language, string Text)[] LanguagesOf(TextConfig row) =>
        [("en", row.en), ("de", row.de), ("kr", row.kr), ("fr", row.fr), ("es", row.es), ("pt", row.pt), ("it", row.it), ("jp", row.jp)];

    /// <summary>Returns the width of a text in Latin letters. Japanese and Korean characters count twice.</summary>
    static int WidthOf(string text) => text.Sum(letter => letter >= 0x1100 ? 2 : 1);

    /// <summary>Returns the placeholders of a text, {0}, {1} ..., each once and in order.</summary>
    static string PlaceholdersIn(string text)
    {
        var places = "";
        for (var number = 0; number < 5; number++)
            if (text.Contains($"{{{number}}}")) places += $"{{{number}}}";
        return places;
    }

    void CheckScreens()
    {
        ForEachRow<GameViewConfig>((row, at) =>
        {
            at.Require(row.UIType is >= 0 and <= 6, nameof(row.UIType), "a layer from 0 to 6 is needed.");
            at.Asset(nameof(row.UIId), row.UIId.ToString());
        });
        foreach (var (view, layer) in new[] { (GameViewConfigEnum.GuideUI, 6), (GameViewConfigEnum.NavigationUI, 2), (GameViewConfigEnum.WaitDialogUI, 5) })
            ForEachRow<GameViewConfig>((row, at) => at.Require(row.UIId != view || row.UIType == layer, nameof(row.UIType), $"{view} needs layer {layer}."));

        ForEachRow<SoundConfig>((row, at) => at.Asset(nameof(row.AudioName), row.AudioName.ToString()));

        foreach (var key in Enum.GetValues<SolitaireArtConfigEnum>())
            if (!tables.Rows<SolitaireArtConfig>().Any(row => row.Key == key))
                mistakes.Add(new("SolitaireArtConfigDataList.csv", 0, "", $"{key} is missing."));

        foreach (var action in Enum.GetValues<UIAnimConfigEnum>())
            if (!tables.Rows<UIAnimConfig>().Any(row => row.ActionName == action))
                mistakes.Add(new("UIAnimConfigDataList.csv", 0, "", $"{action} is missing."));
        ForEachRow<UIAnimConfig>((row, at) => at.Require(row.Duration > 0, nameof(row.Duration), "an animation takes time."));

        GuideEventType[] needed = [GuideEventType.EnterFishShopBuyUI, GuideEventType.BuyFish, GuideEventType.ClickDecorationInOceanTour,
            GuideEventType.ClickAquariumInOceanTour, GuideEventType.EnterDiamondFishTab];
        foreach (var step in needed.Select(static step => (int)step))
            if (!tables.Rows<GuideConfig>().Any(row => row.ID == step && row.EventType == step))
                mistakes.Add(new("GuideConfigDataList.csv", 0, "", $"step {step} of the event {step} is missing; without it the tutorial blocks the screen."));
        ForEachRow<GuideConfig>((row, at) => at.Asset(nameof(row.TemplateName), row.TemplateName));
    }
}

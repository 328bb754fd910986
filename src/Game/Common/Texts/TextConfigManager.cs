using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The game's texts in the player's language, <see cref="World.Language"/>.</summary>
public static class TextConfigManager
{
    sealed class Table : Dictionary<string, TextConfig>;

    /// <summary>Takes over the loaded texts.</summary>
    public static void Init()
    {
        var table = World.Current.Service<Table>();
        table.Clear();
        foreach (var row in ConfigManager.GetTextData())
            if (!table.TryAdd(row.TextKey, row)) Debugger.LogDError($"Textconfig key duplicated: {row.TextKey}");
    }

    /// <summary>A key without a text shows itself: "-key-".</summary>
    public static string GetText(string key) =>
        World.Current.Service<Table>().TryGetValue(key, out var row) ? In(World.Current.Language, row).Replace("\\n", "\n") : $"-{key}-";

    /// <summary>The same with values for its places: "Level {0}".</summary>
    public static string GetText(string key, params ReadOnlySpan<object?> values)
    {
        var text = GetText(key);
        try { return string.Format(System.Globalization.CultureInfo.InvariantCulture, text, values); }
        catch (FormatException)
        {
            Debugger.LogDError($"The text {key} has places that nobody fills: {text}");
            return text;
        }
    }

    /// <summary>Draws each sign of an amount as a picture: "+10", "x3".</summary>
    public static string GetScoreSpriteText(string content) =>
        string.Concat(content.Select(sign => $"<sprite name=\"score_{sign}\">"));

    static string In(string language, TextConfig row) => language switch
    {
        "de" => row.de,
        "kr" => row.kr,
        "fr" => row.fr,
        "es" => row.es,
        "pt" => row.pt,
        "it" => row.it,
        "jp" => row.jp,
        _ => row.en,
    };
}

using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The table of all texts, shared by all worlds.</summary>
public static class TextLocalizaionMgr
{
    internal static readonly Lazy<Dictionary<string, TextConfig>> strDict =
        new(static () => LoadTextConfig(ConfigTables.Shipped.GetRows<TextConfig>()));

    /// <summary>Prepares the text table before the first text is needed.</summary>
    public static void Init() => _ = strDict.Value;

    /// <summary>Returns the text of a key, or "-key-" if the table has no such key. The text may be empty.</summary>
    public static string GetText(string strKey, LocalizationType localType) =>
        strDict.Value.TryGetValue(strKey, out var row) ? GetLocalizationContent(row, localType) : $"-{strKey}-";

    public static string GetLocalizationContent(TextConfig textLocalizationInfo, LocalizationType localType) => (localType switch
    {
        LocalizationType.en => textLocalizationInfo.en,
        LocalizationType.fr => textLocalizationInfo.fr,
        LocalizationType.de => textLocalizationInfo.de,
        LocalizationType.es => textLocalizationInfo.es,
        LocalizationType.pt => textLocalizationInfo.pt,
        LocalizationType.it => textLocalizationInfo.it,
        LocalizationType.jp => textLocalizationInfo.jp,
        LocalizationType.kr => textLocalizationInfo.kr,
        _ => "",
    }).Replace("\\n", "\r\n");

    static Dictionary<string, TextConfig> LoadTextConfig(IEnumerable<TextConfig> textInfos)
    {
        var texts = new Dictionary<string, TextConfig>();
        foreach (var row in textInfos)
            if (!texts.TryAdd(row.TextKey, row)) Debugger.LogDError("Textconfig key duplicated: " + row.TextKey);
        return texts;
    }
}

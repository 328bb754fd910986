using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The game's texts in the player's language.</summary>
public static class TextConfigManager
{
    // The space between French thousands must not break a line.
    static readonly Dictionary<LocalizationType, CultureInfo> cultures = new()
    {
        [LocalizationType.de] = Writing('.', ','), [LocalizationType.es] = Writing('.', ','), [LocalizationType.pt] = Writing('.', ','),
        [LocalizationType.it] = Writing('.', ','), [LocalizationType.fr] = Writing('\u00a0', ','),
    };

    /// <summary>The language of everything on screen; texts follow at once when it changes.</summary>
    public static LocalizationType Language
    {
        get => Enum.TryParse<LocalizationType>(World.Current.Language, out var language) ? language : LocalizationType.en;
        set => World.Current.Language = value.ToString();
    }

    /// <summary>Writes numbers as the player's language does.</summary>
    public static CultureInfo Culture => cultures.GetValueOrDefault(Language, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="TextLocalizaionMgr.Init"/>
    public static void Init() => TextLocalizaionMgr.Init();

    public static string GetText(string strKey) => GetText(strKey, Language);

    /// <inheritdoc cref="TextLocalizaionMgr.GetText"/>
    public static string GetText(string strKey, LocalizationType localType) => TextLocalizaionMgr.GetText(strKey, localType);

    /// <summary>A text with values for its places: "Level {0}".</summary>
    public static string GetText(string strKey, params ReadOnlySpan<object?> values)
    {
        var text = GetText(strKey);
        try { return string.Format(Culture, text, values); }
        catch (FormatException)
        {
            Debugger.LogDError($"The text {strKey} has places that nobody fills: {text}");
            return text;
        }
    }

    public static string GetLocalizationName(LocalizationType localizationType) =>
        GetText($"Localization_{(localizationType <= LocalizationType.kr ? localizationType : LocalizationType.en)}");

    /// <summary>The language of a new player: that of the machine if the game speaks it.</summary>
    public static LocalizationType GetDefaultLocalizationType() => Enum.Parse<LocalizationType>(World.Current.Device.Language);

    /// <summary>Draws each sign of an amount as a picture: "+10", "×3".</summary>
    public static string GetScoreSpriteText(string strContent) =>
        string.Concat(strContent.Select(static sign => char.IsWhiteSpace(sign) ? $"{sign}" : ToolString.GetTextWithSprite($"score_{sign}")));

    /// <summary>Draws an item among the letters of a text.</summary>
    public static string GetSpriteTextByItemId(int itemId)
    {
        var name = itemId switch
        {
            20001 => Icon.Coin,
            20003 => Icon.Star,
            20004 => Icon.Diamond,
            20021 => Icon.Puzzle,
            24001 or 24002 => itemId.ToString(CultureInfo.InvariantCulture),
            _ => "",
        };
        if (name.Length == 0) Debugger.LogDError($"Texts have no picture for item {itemId}.");
        return ToolString.GetTextWithSprite(name);
    }

    static CultureInfo Writing(char thousands, char decimals)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (culture.NumberFormat.NumberGroupSeparator, culture.NumberFormat.NumberDecimalSeparator) = ($"{thousands}", $"{decimals}");
        return culture;
    }
}

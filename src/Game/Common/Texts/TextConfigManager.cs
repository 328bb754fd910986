using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The game's texts in the player's language.</summary>
public static class TextConfigManager
{
    // French has spaces between thousands. They are non-breaking, so that a number stays on one line.
    static readonly Dictionary<LocalizationType, CultureInfo> cultures = new()
    {
        [LocalizationType.de] = CreateCulture('.', ','), [LocalizationType.es] = CreateCulture('.', ','),
            [LocalizationType.pt] = CreateCulture('.', ','),
        [LocalizationType.it] = CreateCulture('.', ','), [LocalizationType.fr] = CreateCulture('\u00a0', ','),
    };

    /// <summary>The language of everything on screen. Changing it updates the texts at once.</summary>
    public static LocalizationType Language
    {
        get => Enum.TryParse<LocalizationType>(World.Current.Language, out var language) ? language : LocalizationType.en;
        set => World.Current.Language = value.ToString();
    }

    /// <summary>The number format of the player's language.</summary>
    public static CultureInfo Culture => cultures.GetValueOrDefault(Language, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="TextLocalizaionMgr.Init"/>
    public static void Init() => TextLocalizaionMgr.Init();

    public static string GetText(string strKey) => GetText(strKey, Language);

    /// <inheritdoc cref="TextLocalizaionMgr.GetText"/>
    public static string GetText(string strKey, LocalizationType localType) => TextLocalizaionMgr.GetText(strKey, localType);

    /// <summary>Returns a text with values for its placeholders, as in "Level {0}".</summary>
    public static string GetText(string strKey, params ReadOnlySpan<object?> values)
    {
        var text = GetText(strKey);
        try { return string.Format(Culture, text, values); }
        catch (FormatException)
        {
            Debugger.LogDError($"The text {strKey} has placeholders without a value: {text}");
            return text;
        }
    }

    public static string GetLocalizationName(LocalizationType localizationType) =>
        GetText($"Localization_{(localizationType <= LocalizationType.kr ? localizationType : LocalizationType.en)}");

    /// <summary>Returns the system's language, or English if the game doesn't support it.</summary>
    public static LocalizationType GetDefaultLocalizationType() => Enum.Parse<LocalizationType>(World.Current.Device.Language);

    /// <summary>Returns text that shows each character of an amount, such as "+10" or "×3", as a picture.</summary>
    public static string GetScoreSpriteText(string strContent) =>
        string.Concat(strContent.Select(static character => char.IsWhiteSpace(character) ? $"{character}"
            : ToolString.GetTextWithSprite($"score_{character}")));

    /// <summary>Returns text that shows an item's icon.</summary>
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

    static CultureInfo CreateCulture(char thousandsSeparator, char decimalSeparator)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = $"{thousandsSeparator}";
        culture.NumberFormat.NumberDecimalSeparator = $"{decimalSeparator}";
        return culture;
    }
}

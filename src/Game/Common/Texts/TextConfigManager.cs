using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The game's texts in the player's language.</summary>
public static class TextConfigManager
{
    /// <summary>The language of everything on screen. Changing it updates the texts at once.</summary>
    public static LocalizationType Language
    {
        get => Enum.TryParse<LocalizationType>(World.Current.Language, out var language) ? language : LocalizationType.en;
        set => World.Current.Language = value.ToString();
    }

    /// <inheritdoc cref="TextLocalizaionMgr.Init"/>
    public static void Init() => TextLocalizaionMgr.Init();

    public static string GetText(string strKey) => GetText(strKey, Language);

    /// <inheritdoc cref="TextLocalizaionMgr.GetText"/>
    public static string GetText(string strKey, LocalizationType localType) => TextLocalizaionMgr.GetText(strKey, localType);

    /// <summary>Returns a text with values for its placeholders, as in "Level {0}".</summary>
    public static string GetText(string strKey, params ReadOnlySpan<object?> values)
    {
        var text = GetText(strKey);
        try { return string.Format(CultureInfo.InvariantCulture, text, values); }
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

    /// <summary>Returns text that shows each character of an amount, such as "+10" or "x3", as a picture.</summary>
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
}

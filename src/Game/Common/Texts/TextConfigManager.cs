using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>The game's texts in the player's language.</summary>
public static class TextConfigManager
{
    /// <summary>The language of everything on screen; texts follow at once when it changes.</summary>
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

    /// <summary>A text with values for its places: "Level {0}".</summary>
    public static string GetText(string strKey, params ReadOnlySpan<object?> values)
    {
        var text = GetText(strKey);
        try { return string.Format(CultureInfo.InvariantCulture, text, values); }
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

    /// <summary>Draws each sign of an amount as a picture: "+10", "x3".</summary>
    public static string GetScoreSpriteText(string strContent) =>
        string.Concat(strContent.Select(static sign => ToolString.GetTextWithSprite($"score_{sign}")));

    /// <summary>Draws an item among the letters of a text.</summary>
    public static string GetSpriteTextByItemId(int itemId)
    {
        var name = itemId switch
        {
            20001 => "coin",
            20003 => "star",
            20004 => "diamond",
            20021 => "puzzle",
            24001 or 24002 => itemId.ToString(CultureInfo.InvariantCulture),
            _ => "",
        };
        if (name.Length == 0) Debugger.LogDError($"error in GetSpriteTextByItemId: {itemId}");
        return ToolString.GetTextWithSprite(name);
    }
}

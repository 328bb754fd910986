using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Font, colours, spacing and shadow of a text style.</summary>
public sealed class TextStyleInfo
{
    public int Id = 1;
    public string Key = "TipTitle";
    public string FontName = "LatoBoldBold";
    public int FontSize = 60;
    public SKColor FontColor = SKColors.White;
    public float CharacterSpacing, LineSpacing;
    public string HorizontalAlign = "center", VerticalAlign = "center";
    public bool Underline, Shadow;
    public SKColor ShadowColor = SKColors.White;

    /// <summary>In tenths of the font size; ShadowOffsetY in thirtieths.</summary>
    public float ShadowOffsetX, ShadowOffsetY, ShadowBlur;
}

/// <summary>Text styles by name. Empty at the start, because the game's own texts are styled by the widget kit.</summary>
public sealed class TextStyleMgr : Singleton<TextStyleMgr>
{
    public Dictionary<string, TextStyleInfo> textStyleDict { get; } = [];

    /// <summary>Removes all styles. There is no config table to load any from.</summary>
    public void ReadTextStyleConfig() => textStyleDict.Clear();

    /// <summary>Returns how the letters of a style are drawn: plain, or with a shadow.</summary>
    public static TextStyle TryCreateTextMaterial(TextStyleInfo info) => !info.Shadow ? TextStyle.Plain
        : new() { Shadow = info.ShadowColor, ShadowOffsetX = info.ShadowOffsetX / 10, ShadowOffsetY = info.ShadowOffsetY / 30,
            ShadowBlur = info.ShadowBlur / 10 };

    public TextStyleInfo? GetTextStyle(string keyInfo) => textStyleDict.GetValueOrDefault(keyInfo);
}

/// <summary>Applies a style to its node's text. If there is no style of that name, the text stays as it is.</summary>
public sealed class TextStyleBind : Component
{
    static readonly string[] horizontalAlignments = ["left", "center", "right"], verticalAlignments = ["top", "middle", "bottom"];

    public string TextStyleKey { get; set; } = "";
    public bool NeedRaycastTarget { get; set; }

    /// <summary>Whether the text keeps its own alignment instead of that of the style.</summary>
    public bool CustumeStyleInfo { get; set; }

    /// <summary>Whether the text keeps its own size instead of that of the style.</summary>
    public bool CustumeFontSize { get; set; }

    protected override void Enabled() => LoadTextConfig();

    public void LoadTextConfig() => UpdateTextStyle();

    public void SetTextStyle(string styleName)
    {
        TextStyleKey = styleName;
        UpdateTextStyle();
    }

    public void UpdateTextStyle()
    {
        if (Node.Get<Text>() is not { } text)
        {
            World.Log.Error($"{Node.Path} has no text for a style.");
            Destroy();
            return;
        }
        if (TextStyleMgr.Instance.GetTextStyle(TextStyleKey) is not { } style) return;
        if (!CustumeFontSize) text.FontSize = style.FontSize;
        (text.Tint, text.Underline, text.TakesTouch) = (style.FontColor, style.Underline, NeedRaycastTarget);
        text.LineSpacing = 1 + style.LineSpacing / 100;
        text.Style = TextStyleMgr.TryCreateTextMaterial(style);
        var (horizontal, vertical) =
            (Array.IndexOf(horizontalAlignments, style.HorizontalAlign), Array.IndexOf(verticalAlignments, style.VerticalAlign));
        if (!CustumeStyleInfo && horizontal >= 0 && vertical >= 0) text.Alignment = (Alignment)(3 * vertical + horizontal);
    }
}

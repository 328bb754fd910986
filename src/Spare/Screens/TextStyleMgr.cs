using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>How texts with a style's name look.</summary>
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

    /// <summary>In tenths of the letters' size; downwards in thirds of these.</summary>
    public float ShadowOffsetX, ShadowOffsetY, ShadowBlur;
}

/// <summary>The styles by name. The game's own texts have theirs from the widget kit, so there is none at the start.</summary>
public sealed class TextStyleMgr : Singleton<TextStyleMgr>
{
    public Dictionary<string, TextStyleInfo> textStyleDict { get; } = [];

    /// <summary>Begins without styles: no table has any.</summary>
    public void ReadTextStyleConfig() => textStyleDict.Clear();

    /// <summary>How the letters of a style are dressed.</summary>
    public static TextLook TryCreateTextMaterial(TextStyleInfo info) => !info.Shadow ? TextLook.Plain
        : new() { Shadow = info.ShadowColor, Aside = info.ShadowOffsetX / 10, Drop = info.ShadowOffsetY / 30, Blur = info.ShadowBlur / 10 };

    public TextStyleInfo? GetTextStyle(string keyInfo) => textStyleDict.GetValueOrDefault(keyInfo);
}

/// <summary>Gives its text the style with a name. Without such a style the text stays as it was built.</summary>
public sealed class TextStyleBind : Component
{
    static readonly string[] columns = ["left", "center", "right"], rows = ["top", "middle", "bottom"];

    public string TextStyleKey { get; set; } = "";
    public bool NeedRaycastTarget { get; set; }

    /// <summary>The text keeps its alignment.</summary>
    public bool CustumeStyleInfo { get; set; }

    /// <summary>The text keeps its size.</summary>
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
        if (!CustumeFontSize) text.Size = style.FontSize;
        (text.Tint, text.Underline, text.Touch) = (style.FontColor, style.Underline, NeedRaycastTarget);
        text.LineSpacing = 1 + style.LineSpacing / 100;
        text.Look = TextStyleMgr.TryCreateTextMaterial(style);
        var (column, row) = (Array.IndexOf(columns, style.HorizontalAlign), Array.IndexOf(rows, style.VerticalAlign));
        if (!CustumeStyleInfo && column >= 0 && row >= 0) text.Align = (Align)(3 * row + column);
    }
}

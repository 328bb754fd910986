using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Coralby.Engine;

public enum FontWeight { Regular, Bold, Black }

/// <summary>The program's own typefaces, with the system's as a fallback for missing characters. Shared by all worlds.</summary>
public static class Fonts
{
    // Tried in this order. The system's own choice for a character may be a monospaced font.
    static readonly string[] JapaneseFonts =
    [
        "Hiragino Sans", "Hiragino Kaku Gothic ProN", "Yu Gothic UI", "Meiryo", "Noto Sans CJK JP", "Noto Sans JP",
        "Source Han Sans JP", "IPAexGothic", "IPAGothic", "TakaoPGothic", "VL PGothic",
    ];
    static readonly string[] KoreanFonts =
    [
        "Apple SD Gothic Neo", "Malgun Gothic", "Noto Sans CJK KR", "Noto Sans KR", "Source Han Sans KR",
        "NanumGothic", "UnDotum", "Baekmuk Dotum",
    ];

    static readonly Lock FontLock = new();
    static readonly SKTypeface[] OwnTypefaces = [.. Enum.GetNames<FontWeight>().Select(Load)];
    static readonly Dictionary<(Script, FontWeight), SKTypeface?> FallbackTypefaces = [];
    static readonly Dictionary<(int, FontWeight), SKTypeface?> Others = [];
    static readonly Dictionary<SKTypeface, SKShaper> Shapers = [];
    static readonly Dictionary<SKTypeface, SKFont> GlyphLookupFonts = [];

    enum Script { Japanese, Korean }

    public static SKTypeface GetTypeface(FontWeight weight) => OwnTypefaces[(int)weight];

    /// <summary>Returns the system's typeface for a language that the program's own don't cover: "jp" or "kr". Null if there is none.</summary>
    public static SKTypeface? GetFallback(string language, FontWeight weight)
    {
        lock (FontLock)
            return language switch
            {
                "jp" => FindFallback(Script.Japanese, weight),
                "kr" => FindFallback(Script.Korean, weight),
                _ => null,
            };
    }

    /// <summary>Whether the fonts on this machine can show all characters of a text. Missing ones appear as boxes.</summary>
    public static bool CanShow(string text)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            var face = FindTypeface(rune, FontWeight.Black, "");
            lock (FontLock)
                if (!HasGlyph(face, rune)) return false;
        }
        return true;
    }

    /// <summary>
    /// Returns a typeface that has a character, or the program's own if none has it. Chinese characters get the form that they have in the given language.
    /// </summary>
    internal static SKTypeface FindTypeface(Rune rune, FontWeight weight, string language)
    {
        var own = OwnTypefaces[(int)weight];
        if (rune.Value < 0x250 || Rune.IsWhiteSpace(rune) || Rune.IsControl(rune)) return own;
        lock (FontLock)
        {
            if (HasGlyph(own, rune)) return own;
            var script = IsKorean(rune.Value) || language == "kr" && !IsKana(rune.Value) ? Script.Korean : Script.Japanese;
            if (rune.Value >= 0x1100 && FindFallback(script, weight) is { } fallback && HasGlyph(fallback, rune)) return fallback;
            if (!Others.TryGetValue((rune.Value, weight), out var other))
            {
                other = SKFontManager.Default.MatchCharacter(null, ToFontStyle(weight), null, rune.Value);
                Others[(rune.Value, weight)] = other;
                if (other == null && World.HasCurrent)
                    World.Current.Log.WarnOnce($"No font has {GetScriptName(rune.Value)} characters, so they appear as boxes. A font such as Noto Sans CJK has them.");
            }
            return other ?? own;
        }
    }

    internal static bool IsKana(int codePoint) => codePoint is >= 0x3040 and <= 0x30FF or >= 0xFF66 and <= 0xFF9F;

    internal static bool IsKorean(int codePoint) => codePoint is >= 0xAC00 and <= 0xD7AF or >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F;

    /// <summary>Returns the glyphs of a text and their positions, at font size 1.</summary>
    internal static SKShaper.Result ShapeText(string text, SKTypeface face)
    {
        lock (FontLock)
        {
            if (!Shapers.TryGetValue(face, out var shaper)) Shapers[face] = shaper = new(face);
            using var font = new SKFont(face, 1);
            return shaper.Shape(text, font);
        }
    }

    static bool HasGlyph(SKTypeface face, Rune rune)
    {
        if (!GlyphLookupFonts.TryGetValue(face, out var font)) GlyphLookupFonts[face] = font = new(face);
        return font.ContainsGlyph(rune.Value);
    }

    static string GetScriptName(int codePoint)
    {
        if (IsKorean(codePoint)) return "Korean";
        var isJapanese = IsKana(codePoint) || codePoint is >= 0x3000 and < 0xA000 or >= 0xFF00 and < 0xFFF0;
        return isJapanese ? "Japanese" : $"U+{codePoint:X4}";
    }

    static SKTypeface? FindFallback(Script script, FontWeight weight)
    {
        if (FallbackTypefaces.TryGetValue((script, weight), out var known)) return known;
        SKTypeface? found = null;
        foreach (var family in script == Script.Korean ? KoreanFonts : JapaneseFonts)
        {
            found = SKFontManager.Default.MatchFamily(family, ToFontStyle(weight));
            if (found != null) break;
        }
        return FallbackTypefaces[(script, weight)] = found;
    }

    static SKFontStyle ToFontStyle(FontWeight weight) => weight switch
    {
        FontWeight.Regular => SKFontStyle.Normal,
        FontWeight.Bold => SKFontStyle.Bold,
        _ => new(SKFontStyleWeight.Black, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright),
    };

    static SKTypeface Load(string weight) =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"Roboto-{weight}.ttf")) ?? SKTypeface.Default;
}

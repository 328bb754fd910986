using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Glyphs of one typeface and style, or an inline picture. All lengths are relative to the text's size.</summary>
sealed record TextPiece(TextRun Run, string Text, SKTypeface? Face, ushort[] Glyphs, SKPoint[] GlyphPositions, float Width, Picture? Sprite);

/// <summary>A part of a text that no line break should divide: a word, or a phrase of Japanese.</summary>
sealed class TextChunk
{
    // No line may begin with a character of ForbiddenLineStarts, or end with one of Opening.
    const string ForbiddenLineStarts = "、。，．・：；？！‼⁇⁈⁉）」』】〕｝〉》〙〛”’»…‥ー～゛゜々〻ゝゞヽヾぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ,.!?:;)]}%％℃";
    const string Opening = "（「『【〔｛〈《〘〚“‘«([{￥＄£";

    public List<TextPiece> Pieces { get; } = [];

    /// <summary>The width without the spaces at the end.</summary>
    public float Width { get; private set; }

    public float TrailingSpaceWidth { get; private set; }

    public bool EndsWithLineBreak { get; private set; }

    public static List<TextChunk> Split(List<TextRun> runs, FontWeight weight, string language)
    {
        var chunks = new List<TextChunk>();
        var open = new TextChunk();
        var previous = "";
        foreach (var run in runs)
        {
            if (run.SpriteName != null)
            {
                open.Add(run);
                // No line breaks before an inline picture, and after it only at a space.
                previous = "x";
                continue;
            }
            var text = run.Text.Replace("\r\n", "\n").Replace('\r', '\n');
            var start = 0;
            for (int at = 0, length; at < text.Length; at += length)
            {
                length = StringInfo.GetNextTextElementLength(text, at);
                var character = text.Substring(at, length);
                if (character == "\n")
                {
                    open.Add(run, text[start..at], weight, language);
                    open.EndsWithLineBreak = true;
                    Close();
                    start = at + 1;
                    previous = "";
                    continue;
                }
                if (CanBreakLine(previous, character))
                {
                    open.Add(run, text[start..at], weight, language);
                    Close();
                    start = at;
                }
                // No line breaks at the space after «.
                if (character != " " || previous != "«") previous = character;
            }
            open.Add(run, text[start..], weight, language);
        }
        chunks.Add(open);
        return chunks;

        void Close()
        {
            chunks.Add(open);
            open = new();
        }
    }

    /// <summary>
    /// Divides the chunk into single characters, together with their punctuation, for words that
    /// are longer than a line. Unless <paramref name="canSplitWords"/> is true, only scripts that have no spaces are divided.
    /// </summary>
    public List<TextChunk> Split(FontWeight weight, string language, bool canSplitWords = true)
    {
        if (Pieces.Count == 0 || !canSplitWords && !Pieces.Exists(static piece => piece.Text.EnumerateRunes().Any(IsInUnspacedScript))) return [this];
        var chunks = new List<TextChunk>();
        var previous = "";
        foreach (var piece in Pieces)
        {
            if (piece.Sprite != null)
            {
                var single = new TextChunk();
                single.Add(piece.Run);
                chunks.Add(single);
                previous = "";
                continue;
            }
            var at = 0;
            while (at < piece.Text.Length)
            {
                var length = StringInfo.GetNextTextElementLength(piece.Text, at);
                var character = piece.Text.Substring(at, length);
                if (previous.Length == 0 || CanSplit(previous, character, canSplitWords)) chunks.Add(new());
                chunks[^1].Add(piece.Run, character, weight, language);
                previous = character;
                at += length;
            }
        }
        chunks[^1].EndsWithLineBreak = EndsWithLineBreak;
        return chunks;
    }

    static bool CanBreakLine(string previous, string next)
    {
        if (previous.Length == 0) return false;
        if (previous is " " or "\t") return !ForbidsBreakAfterSpace(next);
        if (next is " " or "\t") return false;
        if (!CanSplit(previous, next, canSplitWords: false)) return false;
        // A phrase of Japanese ends with punctuation or the particle "wo", or where hiragana is followed by anything else.
        // "o" and "go" belong to the next word.
        if (!char.IsLetterOrDigit(previous[^1]) || previous == "を") return true;
        if (previous is "お" or "ご") return false;
        return IsHiragana(previous) && !IsHiragana(next);
    }

    // French puts a space before these characters, and inside « »; German puts one before an ellipsis.
    static bool ForbidsBreakAfterSpace(string character) => character is " " or "\t" or "!" or "?" or ":" or ";" or "»" or "%" or "…";

    static bool CanSplit(string previous, string next, bool canSplitWords) =>
        (canSplitWords || IsInUnspacedScript(previous) || IsInUnspacedScript(next))
        && PunctuationAllowsBreak(previous, next);

    static bool PunctuationAllowsBreak(string previous, string next) => !ForbiddenLineStarts.Contains(next[0]) && !Opening.Contains(previous[^1]);

    static bool IsHiragana(string character) => character[0] is >= '\u3040' and < '\u30A0';

    // Whether a character belongs to a script that is written without spaces.
    static bool IsInUnspacedScript(string character) => IsInUnspacedScript(GetRuneAt(character, 0));

    static bool IsInUnspacedScript(Rune rune) =>
        rune.Value is >= 0x2E80 and < 0xAC00 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x30000;

    void Add(in TextRun run)
    {
        var sprite = PictureLibrary.Get(run.SpriteName!);
        var width = sprite.Size.Y > 0 ? sprite.Size.X / sprite.Size.Y : 0;
        Pieces.Add(new(run, "", null, [], [], width, sprite));
        Width += TrailingSpaceWidth + width;
        TrailingSpaceWidth = 0;
    }

    void Add(in TextRun run, string text, FontWeight weight, string language)
    {
        if (text.Length == 0) return;
        var word = text.TrimEnd(' ', '\t');
        for (var start = 0; start < word.Length;)
        {
            var face = Fonts.FindTypeface(GetRuneAt(word, start), weight, language);
            var end = start + StringInfo.GetNextTextElementLength(word, start);
            while (end < word.Length && Fonts.FindTypeface(GetRuneAt(word, end), weight, language) == face)
                end += StringInfo.GetNextTextElementLength(word, end);
            AddShapedText(run, word[start..end], face);
            start = end;
        }
        if (word.Length == text.Length) return;
        var width = Width;
        AddShapedText(run, text[word.Length..].Replace('\t', ' '), Fonts.GetTypeface(weight));
        TrailingSpaceWidth = Width - width;
        Width = width;
    }

    void AddShapedText(in TextRun run, string text, SKTypeface face)
    {
        var shaped = Fonts.ShapeText(text, face);
        Pieces.Add(new(run, text, face, Array.ConvertAll(shaped.Codepoints, static glyph => (ushort)glyph), shaped.Points, shaped.Width, null));
        Width += TrailingSpaceWidth + shaped.Width;
        TrailingSpaceWidth = 0;
    }

    static Rune GetRuneAt(string text, int index) => Rune.TryGetRuneAt(text, index, out var rune) ? rune : Rune.ReplacementChar;
}

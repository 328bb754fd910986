/*
 * Splits marked-up text into runs, each with the colour and link in force at its place. Parse
 * scans once, keeping a stack for nested colours but only one current link. GetTagValue and
 * ParseColour return null for what they don't recognise, which leaves the tag in the text.
 */
using System.Globalization;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>A piece of text in one style, or one inline picture.</summary>
readonly record struct TextRun(string Text, SKColor? Colour, string? LinkId, string? SpriteName)
{
    /// <summary>Divides a text at its tags. Unknown tags are kept as text.</summary>
    public static List<TextRun> Parse(string text)
    {
        var runs = new List<TextRun>();
        var colours = new Stack<SKColor>();
        string? linkId = null;
        var start = 0;
        for (var at = 0; at < text.Length;)
        {
            var end = text[at] == '<' ? text.IndexOf('>', at) : -1;
            if (end < 0)
            {
                at++;
                continue;
            }
            var tag = text.AsSpan(at + 1, end - at - 1);
            // Taken before the tag changes the state, because the text ahead of it is added only
            // once the tag proves valid.
            var before = (Colour: colours.TryPeek(out var top) ? top : (SKColor?)null, LinkId: linkId);
            string? spriteName = null;
            if (GetTagValue(tag, "sprite name=") is { } name) spriteName = name;
            else if (GetTagValue(tag, "color=") is { } hexColour && ParseColour(hexColour) is { } colour) colours.Push(colour);
            else if (tag is "/color" && colours.Count > 0) colours.Pop();
            else if (GetTagValue(tag, "link=") is { } id) linkId = id;
            else if (tag is "/link" && linkId != null) linkId = null;
            else
            {
                // Skips only the '<', so that a tag further in is still found: "<b<link=x>" gives
                // the text "<b", then the link.
                at++;
                continue;
            }
            if (at > start) runs.Add(new(text[start..at], before.Colour, before.LinkId, null));
            if (spriteName != null) runs.Add(new("", before.Colour, before.LinkId, spriteName));
            start = at = end + 1;
        }
        // Colours and links left open reach to the end.
        if (start < text.Length) runs.Add(new(text[start..], colours.TryPeek(out var last) ? last : null, linkId, null));
        return runs;
    }

    static string? GetTagValue(ReadOnlySpan<char> tag, string name) =>
        tag.StartsWith(name, StringComparison.Ordinal) ? tag[name.Length..].Trim('"').ToString() : null;

    // Parses "#RRGGBB" or "#RRGGBBAA".
    static SKColor? ParseColour(string hexColour)
    {
        if (hexColour.Length is not (7 or 9) || hexColour[0] != '#') return null;
        if (!uint.TryParse(hexColour.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return null;
        // Adds full opacity, so that both lengths share one byte order: "#FF8000" becomes
        // 0xFF8000FF.
        if (hexColour.Length == 7) value = value << 8 | 0xFF;
        return new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}

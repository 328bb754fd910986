using System.Security.Cryptography;
using System.Text;

namespace Coralby.Engine;

/// <summary>A checksum at the end of a stored text. It is written in blanks: programs that don't know of it pass over them.</summary>
static class Seal
{
    const int Length = 32;

    public static string Close(string text) => text + Of(text);

    /// <summary>The text without its seal, or null if the two don't fit. Texts of older programs have none.</summary>
    public static string? Open(string text)
    {
        // One wrong character in the seal itself harms nothing.
        if (text.Length < Length || text.AsSpan(text.Length - Length).Count(' ') + text.AsSpan(text.Length - Length).Count('\t') < Length - 1) return text;
        var body = text[..^Length];
        return Of(body).Zip(text[^Length..]).Count(static pair => pair.First != pair.Second) <= 1 ? body : null;
    }

    static string Of(string text)
    {
        var sum = BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
        return string.Create(Length, sum, static (seal, sum) =>
        {
            for (var i = 0; i < seal.Length; i++) seal[i] = (sum >> i & 1) == 0 ? ' ' : '\t';
        });
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Coralby.Engine;

/// <summary>A checksum at the end of a stored text. It consists of spaces and tabs, which other programs ignore.</summary>
static class ChecksumSeal
{
    const int ChecksumLength = 32;

    public static string Close(string text) => text + Compute(text);

    /// <summary>
    /// Returns the text without its checksum, or null if the checksum doesn't match.
    /// Texts from older programs have no checksum, and are returned as they are.
    /// </summary>
    public static string? Open(string text)
    {
        // One wrong character in the checksum itself does no harm.
        if (text.Length < ChecksumLength
            || text.AsSpan(text.Length - ChecksumLength).Count(' ') + text.AsSpan(text.Length - ChecksumLength).Count('\t') < ChecksumLength - 1) return text;
        var body = text[..^ChecksumLength];
        return Compute(body).Zip(text[^ChecksumLength..]).Count(static pair => pair.First != pair.Second) <= 1 ? body : null;
    }

    static string Compute(string text)
    {
        var checksum = BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
        return string.Create(ChecksumLength, checksum, static (seal, checksum) =>
        {
            for (var i = 0; i < seal.Length; i++) seal[i] = (checksum >> i & 1) == 0 ? ' ' : '\t';
        });
    }
}

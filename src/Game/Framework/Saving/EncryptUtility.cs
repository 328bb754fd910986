using System.Runtime.InteropServices;
using System.Text;
using Coralby.Game.Config;

namespace Coralby.Game.Framework;

/// <summary>
/// The form of saved records: the text's bytes as little-endian words, then their count, each word shifted by a word of the key.
/// </summary>
public static partial class EncryptUtility
{
    const uint Modulus = uint.MaxValue;

    /// <summary>The text for a file; nothing for an empty text.</summary>
    public static string EncryptWithStringResult(string text) => Convert.ToBase64String(Encrypt(text));

    /// <summary>The text behind a file's. Empty when its count of bytes doesn't fit; throws when it is no Base64.</summary>
    public static string DecryptWithStringContent(string text) => Decrypt(Convert.FromBase64String(text));

    public static byte[] Encrypt(string text)
    {
        if (text == "") return [];
        var words = Byte2Uint(GetBytes(text), includeLength: true);
        var key = EncodeKey;
        for (var i = 0; i < words.Length; i++) words[i] = (uint)(((ulong)words[i] + key[i % key.Length]) % Modulus);
        return Uint2Byte(words, includeLength: false)!;
    }

    public static string Decrypt(byte[] data)
    {
        if (data.Length == 0) return "";
        var words = Byte2Uint(data, includeLength: false);
        var key = EncodeKey;
        for (var i = 0; i < words.Length; i++)
        {
            var shift = key[i % key.Length];
            words[i] = words[i] >= shift ? words[i] - shift : words[i] + (Modulus - shift);
        }
        return GetString(Uint2Byte(words, includeLength: true));
    }

    public static byte[] GetBytes(string text) => Encoding.UTF8.GetBytes(text);

    public static string GetString(byte[]? bytes) => bytes == null ? "" : Encoding.UTF8.GetString(bytes);

    /// <summary>Four bytes a word, the first one lowest; the count of bytes can follow as a word of its own.</summary>
    public static uint[] Byte2Uint(byte[] bytes, bool includeLength)
    {
        var words = new uint[(bytes.Length + 3) / 4 + (includeLength ? 1 : 0)];
        bytes.CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        if (includeLength) words[^1] = (uint)bytes.Length;
        return words;
    }

    /// <summary>The bytes of words. With the length the last word says how many there are; nothing when it cannot be right.</summary>
    public static byte[]? Uint2Byte(uint[] words, bool includeLength)
    {
        var bytes = MemoryMarshal.AsBytes(words.AsSpan());
        if (!includeLength) return bytes.ToArray();
        var length = (int)words[^1];
        return length < Math.Max(0, bytes.Length - 7) || length > bytes.Length - 4 ? null : bytes[..length].ToArray();
    }

    static uint[] EncodeKey => Byte2Uint(GetBytes(GameBuildSettings.SaveKey), includeLength: false);
}

using System.Runtime.InteropServices;
using System.Text;
using Coralby.Game.Config;

namespace Coralby.Game.Framework;

/// <summary>
/// The cipher of the saved data. The text's bytes are packed into little-endian words, followed by the number of bytes. Then a word of the key
/// is added to each of these words.
/// </summary>
public static partial class EncryptUtility
{
    const uint Modulus = uint.MaxValue;

    /// <summary>Encrypts a text and returns it as Base64. Returns an empty string for an empty text.</summary>
    public static string EncryptWithStringResult(string text) => Convert.ToBase64String(Encrypt(text));

    /// <summary>Decrypts a Base64 text. Returns an empty string if the stored length is invalid, and throws if the text isn't Base64.</summary>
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

    /// <summary>Packs four bytes into each word, in little-endian order. The number of bytes can follow as a last word.</summary>
    public static uint[] Byte2Uint(byte[] bytes, bool includeLength)
    {
        var words = new uint[(bytes.Length + 3) / 4 + (includeLength ? 1 : 0)];
        bytes.CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        if (includeLength) words[^1] = (uint)bytes.Length;
        return words;
    }

    /// <summary>
    /// Converts words to bytes. With includeLength, the last word is the number of bytes. Returns null if that number doesn't fit the other words.
    /// </summary>
    public static byte[]? Uint2Byte(uint[] words, bool includeLength)
    {
        var bytes = MemoryMarshal.AsBytes(words.AsSpan());
        if (!includeLength) return bytes.ToArray();
        var length = (int)words[^1];
        return length < Math.Max(0, bytes.Length - 7) || length > bytes.Length - 4 ? null : bytes[..length].ToArray();
    }

    static uint[] EncodeKey => Byte2Uint(GetBytes(GameBuildSettings.SaveEncryptionKey), includeLength: false);
}

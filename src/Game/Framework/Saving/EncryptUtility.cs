using System.Buffers.Binary;
using System.Text;
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// The form of saved records: the text's bytes as little-endian words, then their count, each word shifted by a word of the key.
/// </summary>
public static class EncryptUtility
{
    const uint Modulus = uint.MaxValue;

    /// <summary>The text for a file; nothing for an empty text.</summary>
    public static string EncryptWithStringResult(string text) => Convert.ToBase64String(Encrypt(text));

    /// <summary>The text behind a file's. Empty when its count of bytes doesn't fit; throws when it is no Base64.</summary>
    public static string DecryptWithStringContent(string text) => Decrypt(Convert.FromBase64String(text));

    public static byte[] Encrypt(string text)
    {
        if (text == "") return [];
        var count = Encoding.UTF8.GetByteCount(text);
        var bytes = new byte[(count + 3) / 4 * 4 + 4];
        Encoding.UTF8.GetBytes(text, bytes);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(^4), count);
        Shift(bytes, static (word, key) => (uint)(((ulong)word + key) % Modulus));
        return bytes;
    }

    public static string Decrypt(byte[] data)
    {
        if (data.Length == 0) return "";
        var bytes = new byte[(data.Length + 3) / 4 * 4];
        data.CopyTo(bytes, 0);
        Shift(bytes, static (word, key) => word >= key ? word - key : word + (Modulus - key));
        var count = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(^4));
        return count < bytes.Length - 7 || count > bytes.Length - 4 ? "" : Encoding.UTF8.GetString(bytes, 0, count);
    }

    static void Shift(Span<byte> bytes, Func<uint, uint, uint> shift)
    {
        Span<uint> key = stackalloc uint[4];
        var letters = Encoding.ASCII.GetBytes(World.Current.Service<SaveConfig>().EncodeKey);
        for (var i = 0; i < key.Length; i++) key[i] = BinaryPrimitives.ReadUInt32LittleEndian(letters.AsSpan(i * 4));
        for (var i = 0; i < bytes.Length; i += 4)
        {
            var word = bytes.Slice(i, 4);
            BinaryPrimitives.WriteUInt32LittleEndian(word, shift(BinaryPrimitives.ReadUInt32LittleEndian(word), key[i / 4 % 4]));
        }
    }
}

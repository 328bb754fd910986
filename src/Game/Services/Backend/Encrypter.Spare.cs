/*
 * Turns text into Base64 of its DES-CBC ciphertext and back, with one key and initialization
 * vector per instance. ApplyRc4 is independent of both and works on raw bytes with a key of its
 * own.
 */
using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Services;

/// <summary>Encrypts messages for the game server.</summary>
/// <param name="key">8 ASCII characters.</param>
/// <param name="initVector">8 ASCII characters.</param>
public sealed class Encrypter(string key, string initVector)
{
    /// <summary>
    /// DES takes exactly 8 bytes for each; a non-ASCII character would become several bytes in
    /// UTF-8 and break that length.
    /// </summary>
    readonly byte[] key = Encoding.UTF8.GetBytes(key), initVector = Encoding.UTF8.GetBytes(initVector);

    public string Encrypt(string text)
    {
        using var cipher = CreateCipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), initVector));
    }

    /// <summary>
    /// Throws if the text isn't Base64 or the padding doesn't fit after decryption.
    /// </summary>
    public string Decrypt(string text)
    {
        using var cipher = CreateCipher();
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), initVector));
    }

    /// <summary>RC4; the same call encrypts and decrypts. The cipher is broken and protects nothing.</summary>
    public static byte[] ApplyRc4(byte[] key, byte[] data)
    {
        // An empty key would make the modulo below divide by zero.
        ArgumentOutOfRangeException.ThrowIfZero(key.Length);
        var state = Enumerable.Range(0, 256).Select(static i => (byte)i).ToArray();
        for (int i = 0, j = 0; i < 256; i++)
        {
            j = (j + state[i] + key[i % key.Length]) & 255;
            (state[i], state[j]) = (state[j], state[i]);
        }
        var (x, y) = (0, 0);
        // x, y and state carry over from byte to byte, so the order matters. The result is a new
        // array; data stays unchanged.
        return Array.ConvertAll(data, letter =>
        {
            x = (x + 1) & 255;
            y = (y + state[x]) & 255;
            (state[x], state[y]) = (state[y], state[x]);
            return (byte)(letter ^ state[(state[x] + state[y]) & 255]);
        });
    }

    DES CreateCipher()
    {
        var cipher = DES.Create();
        cipher.Key = key;
        return cipher;
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Services;

/// <summary>Hides what is said to the game's own service, as that service expects it.</summary>
/// <param name="key">8 letters.</param>
/// <param name="vector">8 letters.</param>
public sealed class Encrypter(string key, string vector)
{
    readonly byte[] key = Encoding.UTF8.GetBytes(key), vector = Encoding.UTF8.GetBytes(vector);

    public string Encrypt(string text)
    {
        using var cipher = Make();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), vector));
    }

    public string Decrypt(string text)
    {
        using var cipher = Make();
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), vector));
    }

    DES Make()
    {
        var cipher = DES.Create();
        cipher.Key = key;
        return cipher;
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Framework;

public static class EncryptUtilityExtensions
{
    extension(EncryptUtility)
    {
        public static byte[] EncryptDataByAES(byte[] data, string privateKey)
        {
            using var aes = EncryptUtility.CreateAes(privateKey);
            return aes.EncryptEcb(data, PaddingMode.PKCS7);
        }

        /// <summary>Encrypts a text, and returns the result as Base64.</summary>
        public static string EncryptStringByAES(string text, string privateKey) =>
            Convert.ToBase64String(EncryptDataByAES(Encoding.UTF8.GetBytes(text), privateKey));

        public static string DecryptStringByAES(string text, string privateKey) =>
            Encoding.UTF8.GetString(EncryptUtility.DecryptDataByAES(Convert.FromBase64String(text), privateKey));

        /// <summary>Mixes a word with its neighbours and a word of a key, for ciphers in which each word depends on the others.</summary>
        public static uint DoRun(uint sum, uint y, uint z, int p, uint e, uint[] k) =>
            (sum ^ y ^ (y >> 3) ^ (z << 4)) + ((z >> 5) ^ (y << 2)) + (k[((uint)p & 3) ^ e] ^ z);
    }
}

/*
 * Passes each call unchanged to EncryptUtility and keeps no state, so results and exceptions are
 * those of that class. Encrypt returns the byte array type that Decrypt takes; the other pair
 * works on strings.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Another name for the cipher of saved data.</summary>
public static class ToolEncrypt
{
    public static byte[] Encrypt(string text) => EncryptUtility.Encrypt(text);

    public static string EncryptWithStringResult(string text) => EncryptUtility.EncryptWithStringResult(text);

    public static string Decrypt(byte[] data) => EncryptUtility.Decrypt(data);

    public static string DecryptWithStringContent(string text) => EncryptUtility.DecryptWithStringContent(text);

    public static uint DoRun(uint sum, uint y, uint z, int p, uint e, uint[] k) => EncryptUtility.DoRun(sum, y, z, p, e, k);
}

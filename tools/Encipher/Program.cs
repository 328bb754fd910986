/*
 * Turns each listed settings file into an encrypted .bytes file, with the key from the same
 * BuildSettings.json; CSV tables become JSON first.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Coralby.Game.Config;
using Coralby.Game.Framework;

// Encrypts the settings files that BuildSettings.json lists in fileToEncrypt. A build runs this only if the settings have changed.
// Encipher SETTINGS_FOLDER OUTPUT_FOLDER

if (args is not [var source, var target])
{
    Console.Error.WriteLine("Encipher SETTINGS_FOLDER OUTPUT_FOLDER");
    return 2;
}

using var build = JsonDocument.Parse(File.ReadAllText(Path.Combine(source, "BuildSettings.json")));
using var cipher = EncryptUtility.CreateAes(build.RootElement.GetProperty("settingsKey").GetString()!);
Directory.CreateDirectory(target);
foreach (var file in build.RootElement.GetProperty("fileToEncrypt").EnumerateArray())
{
    var name = file.GetString()!;
    var text = File.ReadAllText(Path.Combine(source, name));
    if (name.EndsWith(".csv")) text = ToJson(Csv.Read(name, text));
    // PKCS7 adds 1 to 16 bytes, so a text of 32 bytes gives 48. Listed names must differ in more
    // than their extension, or the later file replaces the earlier.
    File.WriteAllBytes(Path.Combine(target, Path.ChangeExtension(name, ".bytes")), cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
}
return 0;

// Columns marked with # are left out, and a short row gets "" for its missing cells. A repeated
// column name, or one called "Row", throws.
static string ToJson(Csv csv) => JsonSerializer.Serialize(csv.Rows.Select(row =>
    Enumerable.Range(0, csv.Header.Length)
        .Where(column => !csv.Header[column].StartsWith('#'))
        .ToDictionary(column => csv.Header[column], column => (object)(column < row.Cells.Length ? row.Cells[column] : ""))
        .Append(new("Row", row.Number)).ToDictionary()));

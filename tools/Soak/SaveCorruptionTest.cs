/*
 * Plays some deals to get real saved files, then damages one record at a time and compares what
 * the player owns with the undamaged state. One folder keeps the intact files, and the other is
 * refilled from it before each start of the game. Differences fail the test only for damage that
 * must cost nothing, and are just counted for the rest. An error while starting or reaching the
 * cards is a problem for every kind of damage.
 */
using System.Text.RegularExpressions;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Framework;

namespace Coralby.Soak;

/// <summary>
/// Damages the saved files of somebody who has played for a while, and starts the game. A wrong bit must cost the player nothing. Files
/// of older versions have no checksum, so damage to them may go unnoticed, but the player must still be able to start a deal.
/// </summary>
public static partial class SaveCorruptionTest
{
    const int DealCount = 6;

    /// <summary>
    /// Play takes these in turn. The last two remove the checksum before they change the content.
    /// </summary>
    static readonly (bool MustCostNothing, Func<string, Random, string> ApplyDamage)[] damageKinds =
    [
        (true, FlipBit),
        (false, static (filePath, random) => $"{FlipBit(RemoveChecksum(filePath), random)} without a checksum"),
        (false, static (filePath, random) => ReplaceNumber(RemoveChecksum(filePath), random)),
    ];

    static readonly string[] extremeNumbers = ["0", "-1", "1", "99", "25061", "2147483647", "-2147483648", "9223372036854775807",
        "-9223372036854775808"];

    public static void Play(int seed, int changeCount)
    {
        var random = new Random(seed);
        var (saved, damaged) = (Directory.CreateTempSubdirectory("coralby-saved-").FullName, Directory.CreateTempSubdirectory("coralby-damaged-").FullName);
        try
        {
            PlaySomeDeals(saved, seed);
            // Empty files are left out because FlipBit needs at least one byte.
            var records = SaveModleName.GetAllPoint().Where(key => new FileInfo(Path.Combine(saved, key)) is { Exists: true, Length: > 0 }).ToList();
            // Updates all backups, so that a file restored from its backup isn't older than the others.
            foreach (var record in records) File.Copy(Path.Combine(saved, record), Path.Combine(saved, record + ".bak"), overwrite: true);
            Copy(saved, damaged);
            var owned = CountBelongings(damaged, seed);
            var problems = new List<string>();
            var otherwise = 0;
            for (var change = 0; change < changeCount; change++)
            {
                // Starts from intact files again, so that damage doesn't add up and each problem
                // belongs to one change.
                Copy(saved, damaged);
                var (mustCostNothing, applyDamage) = damageKinds[change % damageKinds.Length];
                // Each record gets every kind of damage before the next one's turn: changes 0 to 2
                // hit the first record, 3 to 5 the second. Covering all of them once takes three
                // changes per record.
                var record = records[change / damageKinds.Length % records.Count];
                var what = $"{record}, {applyDamage(Path.Combine(damaged, record), random)}";
                try
                {
                    var found = CountBelongings(damaged, seed);
                    // Any other amount counts, also a larger one, and a missing belonging counts
                    // as 0.
                    var lost = owned.Where(belonging => found.GetValueOrDefault(belonging.Key) != belonging.Value)
                        .Select(static belonging => belonging.Key).ToList();
                    if (lost.Count == 0) continue;
                    if (mustCostNothing) problems.Add($"{what}: lost {string.Join(", ", lost)}");
                    else otherwise++;
                }
                catch (Exception error)
                {
                    problems.Add($"{what}: {error.Message.Split('\n')[0]}");
                }
            }
            Console.WriteLine($"seed {seed}: {records.Count} records; {otherwise} changes without a checksum were believed");
            if (problems.Count > 0) throw new TestFailure($"Seed {seed}:\n  {string.Join("\n  ", problems)}");
        }
        finally
        {
            Directory.Delete(saved, recursive: true);
            Directory.Delete(damaged, recursive: true);
        }
    }

    static void PlaySomeDeals(string dataFolder, int seed)
    {
        using var play = Start(dataFolder, seed);
        GameMonkeyTest.GiveAdvancedProgress(play);
        for (var deal = 0; deal < DealCount; deal++)
        {
            ScreenNavigator.Win(play);
            play.Step(5);
            ScreenNavigator.GoToHome(play);
        }
    }

    /// <summary>Starts the game and returns what the player owns. Fails if the player can't get to the cards.</summary>
    static Dictionary<string, long> CountBelongings(string dataFolder, int seed)
    {
        using var play = Start(dataFolder, seed);
        play.ExpectError("");
        GameMonkeyTest.WaitUntilPlayable(play);
        // Counted before going to the deal, so that nothing met on the way there changes the
        // result.
        var owned = PlayerBelongings.Count();
        ScreenNavigator.GoToDeal(play);
        return owned;
    }

    static TestPlay Start(string dataFolder, int seed) => new(static world => GameLauncher.Start(world, new()), seed: seed, dataFolder: dataFolder);

    /// <summary>
    /// Empties the target first, because File.Copy throws if a file already exists. The target
    /// folder must exist, and subfolders aren't copied.
    /// </summary>
    static void Copy(string from, string to)
    {
        Directory.Delete(to, recursive: true);
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }

    static string FlipBit(string filePath, Random random)
    {
        var bytes = File.ReadAllBytes(filePath);
        var bit = random.Next(bytes.Length * 8);
        // Bit 19, for example, is in byte 2 with the mask 1 << 3 = 8.
        bytes[bit / 8] ^= (byte)(1 << bit % 8);
        File.WriteAllBytes(filePath, bytes);
        return $"bit {bit}";
    }

    /// <summary>
    /// Puts an extreme number in place of a random one in the decrypted text and encrypts it again.
    /// Returns up to 30 characters before the number, to show which field was hit. Without any
    /// number, the content stays as it is.
    /// </summary>
    static string ReplaceNumber(string filePath, Random random)
    {
        const int before = 30;
        var text = EncryptUtility.DecryptWithStringContent(File.ReadAllText(filePath));
        if (NumberPattern().Matches(text) is not { Count: > 0 } numbers) return "nothing";
        var number = numbers[random.Next(numbers.Count)];
        var odd = extremeNumbers[random.Next(extremeNumbers.Length)];
        File.WriteAllText(filePath, EncryptUtility.EncryptWithStringResult(text[..number.Index] + odd + text[(number.Index + number.Length)..]));
        return $"{text[Math.Max(0, number.Index - before)..number.Index]}{odd}";
    }

    /// <summary>Removes the checksum, which is written as whitespace at the end of the file.</summary>
    static string RemoveChecksum(string filePath)
    {
        File.WriteAllText(filePath, File.ReadAllText(filePath).TrimEnd());
        return filePath;
    }

    /// <summary>
    /// Finds whole numbers that stand directly between JSON separators, such as 12 in {"a":12}.
    /// Fractions and numbers in quotes don't match. The separators are only looked at, so a
    /// replacement leaves them in place.
    /// </summary>
    [GeneratedRegex(@"(?<=[:,\[])-?\d+(?=[,\]}])")]
    private static partial Regex NumberPattern();
}

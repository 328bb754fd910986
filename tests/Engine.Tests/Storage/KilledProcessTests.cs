/*
 * Tests that killing a program in the middle of a save loses no version it had reported as saved.
 * The test starts its own assembly as a second process, whose Main saves rising numbers and prints
 * each after its write. It kills that process at a varying moment, reads the folder in a world of
 * its own, and continues from there for ten rounds.
 */
using System.Diagnostics;
using System.Globalization;

namespace Coralby.Engine.Tests.Storage;

public class KilledProcessTests
{
    const int SavedTextLength = 50_000;

    /// <summary>Saves increasing version numbers until the program is killed. Prints each number once it is written to the disk.</summary>
    static void Main(string[] arguments)
    {
        using var world = new World(new() { DataFolder = arguments[0] });
        for (var version = int.Parse(arguments[1], CultureInfo.InvariantCulture); ; version++)
        {
            // Padding gives each text the same length, so the test notices a cut one. The spaces
            // in front don't disturb int.Parse.
            if (!world.Storage.Write("Save", version.ToString(CultureInfo.InvariantCulture).PadLeft(SavedTextLength))) return;
            Console.WriteLine(version);
        }
    }

    [Fact]
    public void A_program_killed_while_it_saves_leaves_the_last_saved_version()
    {
        var folder = Directory.CreateTempSubdirectory("coralby-kill-").FullName;
        var random = new Random(1);
        var safe = 0;
        for (var round = 0; round < 10; round++)
        {
            using var saver = Process.Start(new ProcessStartInfo("dotnet",
                [typeof(KilledProcessTests).Assembly.Location, folder, $"{safe + 1}"]) { RedirectStandardOutput = true })!;
            // Blocks until one version is saved, so the kill can't come before the first write.
            safe = int.Parse(saver.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
            Thread.Sleep(TimeSpan.FromMilliseconds(random.NextDouble() * 20));
            saver.Kill();
            // Reads what was printed before the kill. The last line may be cut, say "12" for
            // "123", so the largest number counts.
            while (saver.StandardOutput.ReadLine() is { } line)
                if (int.TryParse(line, CultureInfo.InvariantCulture, out var version)) safe = Math.Max(safe, version);

            using var world = new World(new() { DataFolder = folder });
            var found = world.Storage.Read("Save", text => text.Length == SavedTextLength ? text : null);
            Assert.False(found.IsDamaged);
            // One version more is allowed, as the kill can fall between a write and its print.
            Assert.InRange(int.Parse(found.Text, CultureInfo.InvariantCulture), safe, safe + 1);
        }
        Directory.Delete(folder, recursive: true);
    }
}

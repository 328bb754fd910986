/*
 * Exercises saving and loading through SaveLoadMgr with small modules whose state is one string. A
 * test registers modules, changes them, lets time pass or pauses, then restarts or kills the game
 * and registers the same keys again to see what came back. Kill stands for a sudden end, Restart
 * for an orderly one that saves on closing. The last test runs this assembly as a separate
 * process, reads the version numbers that SaveUntilKilled prints, and ends the process at varying
 * moments.
 */
using System.Diagnostics;
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class SaveTests
{
    /// <summary>A saved module whose whole state is one string.</summary>
    sealed class SavedModule(string key) : ISaveDelegate
    {
        public string StateText = "";
        public bool IsBroken;
        /// <summary>
        /// Holds the text last handed out or recovered. IsNeedSave compares with it, so setting the
        /// same state again asks for no save.
        /// </summary>
        string savedText = "";

        public string SaveContentKey => key;
        public bool IsNeedSave => Write() != savedText;
        /// <summary>
        /// Reading this has a side effect: the state counts as saved from here on, even if the disk
        /// write fails later. If Write throws, savedText keeps its old value.
        /// </summary>
        public string SaveContent => savedText = Write();

        /// <summary>
        /// The closing bracket marks a complete record: "&lt;5&gt;" gives the state "5" and true,
        /// while a cut "&lt;5" gives false although StateText has already changed.
        /// </summary>
        public bool RecoverSaveData(string recordContent)
        {
            savedText = recordContent;
            StateText = recordContent.Trim('<', '>');
            return recordContent.EndsWith('>');
        }

        public void Set(string state) => StateText = state;

        string Write() => IsBroken ? throw new InvalidOperationException("broken") : $"<{StateText}>";
    }

    static TestPlay Start() => FrameworkTestWorld.Play(start: _ =>
    {
        SaveLoadMgr.Instance.Init(SaveModleName.GetImpontPoint(), SaveModleName.GetAllPoint());
        SaveLoadMgr.Instance.InitFinish();
    });

    /// <summary>
    /// Registering a key that has a record also restores its state before returning, which is why
    /// tests read StateText straight from the result.
    /// </summary>
    static SavedModule Register(string key)
    {
        var module = new SavedModule(key);
        SaveLoadMgr.Instance.RegisterAutoSave(module);
        return module;
    }

    /// <summary>
    /// The fixed pairs pin the encoded form in both directions. A new encoding that still
    /// round-trips would fail here, because existing records could no longer be read.
    /// </summary>
    [Theory]
    [InlineData("hello", "2Mfg2dB4Y3J7aGdm")]
    [InlineData("a", "0WJ0bWJ4Y3I=")]
    [InlineData("", "")]
    public void Saved_records_keep_their_encoding(string text, string encryptedText)
    {
        using var play = FrameworkTestWorld.Play();
        Assert.Equal(encryptedText, EncryptUtility.EncryptWithStringResult(text));
        Assert.Equal(text, EncryptUtility.DecryptWithStringContent(encryptedText));
        // Mixes the largest one-byte value, the largest UTF-16 unit, a surrogate pair and repeated
        // characters, so that a loss in the conversion between characters and bytes shows.
        const string hard = "\u00ff\uffff 魚🐟 ~~~~";
        Assert.Equal(hard, EncryptUtility.DecryptWithStringContent(EncryptUtility.EncryptWithStringResult(hard)));
    }

    [Fact]
    public void An_important_change_is_saved_at_once_together_with_all_others()
    {
        using var play = Start();
        Register(SaveModleName.PROPERTY).Set("100 coins");
        Register(SaveModleName.PLAYER_SETTING).Set("no music");
        play.Step(1);
        // No closing save follows, so both values must have reached the disk within the one second
        // above.
        play.Kill();
        Assert.Equal(["100 coins", "no music"], [Register(SaveModleName.PROPERTY).StateText, Register(SaveModleName.PLAYER_SETTING).StateText]);
    }

    [Fact]
    public void Closing_the_window_saves_what_changed_in_its_last_frame()
    {
        using var play = Start();
        Register(SaveModleName.PLAYER_SETTING).Set("no music");
        // No step runs after the change, which leaves the closing of the game as the moment to
        // save it.
        play.Restart();
        Assert.Equal("no music", Register(SaveModleName.PLAYER_SETTING).StateText);
    }

    [Fact]
    public void A_changed_setting_is_saved_after_a_few_seconds_even_without_other_changes()
    {
        using var play = Start();
        Register(SaveModleName.PLAYER_SETTING).Set("no music");
        play.Step(4);
        play.Kill();
        Assert.Equal("no music", Register(SaveModleName.PLAYER_SETTING).StateText);
    }

    [Theory]
    [InlineData("no Base64 at all!")]
    [InlineData("2Mfg2dB4Y3I=")]
    [InlineData("")]
    public void A_damaged_record_is_replaced_by_the_previous_one_and_harms_no_other(string damage)
    {
        using var play = Start();
        var (coins, fish) = (Register(SaveModleName.PROPERTY), Register(SaveModleName.AQUARIUM));
        // Each round ends with a pause, which saves. After two rounds "second" is the current
        // record and "first" the one before it, ready to stand in when the current one is damaged.
        foreach (var state in (string[])["first", "second"])
        {
            coins.Set(state);
            fish.Set(state);
            play.Pause();
            play.Pause(false);
        }
        var file = Path.Combine(play.DataFolder, SaveModleName.PROPERTY);
        File.WriteAllText(file, damage);
        play.ExpectError(SaveModleName.PROPERTY);
        play.Restart();
        Assert.Equal(["first", "second"], [Register(SaveModleName.PROPERTY).StateText, Register(SaveModleName.AQUARIUM).StateText]);
        // The unreadable content is not thrown away but kept beside the record under the ending
        // ".bad".
        Assert.Equal(damage, File.ReadAllText(file + ".bad"));
    }

    [Fact]
    public void A_module_that_cannot_be_saved_now_is_saved_later_without_delaying_the_others()
    {
        using var play = Start();
        var (broken, coins) = (Register(SaveModleName.PLAYER_PROFILE), Register(SaveModleName.PROPERTY));
        play.ExpectError("could not be");
        broken.Set("Ann");
        // From here on both IsNeedSave and SaveContent throw for this module, so the manager has
        // to get past it to reach the coins.
        broken.IsBroken = true;
        coins.Set("5");
        // A folder in place of the temporary file makes each write fail, as a full disk does.
        var obstacle = Path.Combine(play.DataFolder, SaveModleName.PROPERTY + ".tmp");
        Directory.CreateDirectory(obstacle);
        play.Step(1);
        // In this test, seconds pass faster than the disk can write.
        play.World.Storage.Finish();
        Directory.Delete(obstacle);
        broken.IsBroken = false;
        // Nothing is set again after the obstacles are gone, so both values depend on a new
        // attempt. For the coins, IsNeedSave turns false as soon as their content has been read,
        // so the manager itself must remember that the write failed.
        play.Step(6);
        play.World.Storage.Finish();
        play.Kill();
        Assert.Equal(["Ann", "5"], [Register(SaveModleName.PLAYER_PROFILE).StateText, Register(SaveModleName.PROPERTY).StateText]);
    }

    [Fact]
    public void Records_saved_by_an_older_version_get_a_checksum_at_the_next_save()
    {
        using var play = Start();
        Register(SaveModleName.AQUARIUM).Set("30 fish");
        play.Restart();
        var file = Path.Combine(play.DataFolder, SaveModleName.AQUARIUM);
        var record = File.ReadAllText(file);
        // Cutting the trailing whitespace gives the record its older form, so the part that the
        // last assert wants back lies in that whitespace.
        File.WriteAllText(file, record.TrimEnd());
        // An orderly restart could save on closing and replace the edited file before it is read.
        play.Kill();
        Assert.Equal("30 fish", Register(SaveModleName.AQUARIUM).StateText);
        // The fish stay unchanged; the coins give a reason to save, and the older record must be
        // rewritten along with them.
        Register(SaveModleName.PROPERTY).Set("5");
        play.Restart();
        Assert.Equal(record, File.ReadAllText(file));
    }

    [Fact]
    public void Files_that_vanish_during_the_game_are_written_again()
    {
        using var play = Start();
        var (coins, music) = (Register(SaveModleName.PROPERTY), Register(SaveModleName.PLAYER_SETTING));
        music.Set("no music");
        coins.Set("5");
        play.Restart();
        (coins, music) = (Register(SaveModleName.PROPERTY), Register(SaveModleName.PLAYER_SETTING));
        foreach (var file in Directory.GetFiles(play.DataFolder)) File.Delete(file);
        // The coins alone change, yet the music is expected back too: an unchanged module must be
        // written again when its file is gone.
        coins.Set("6");
        play.Step(1);
        play.Kill();
        Assert.Equal(["6", "no music"], [Register(SaveModleName.PROPERTY).StateText, Register(SaveModleName.PLAYER_SETTING).StateText]);
        foreach (var file in Directory.GetFiles(play.DataFolder)) File.Delete(file);
        // The assert above registered both modules in the new game, so the closing save has their
        // states at hand and can restore the files.
        play.Restart();
        Assert.Equal(["6", "no music"], [Register(SaveModleName.PROPERTY).StateText, Register(SaveModleName.PLAYER_SETTING).StateText]);
    }

    [Fact]
    public void Records_of_a_newer_version_are_also_kept_as_a_copy()
    {
        using var play = Start();
        Register(SaveModleName.PROPERTY).Set("new things");
        // Makes the next start believe that a later version wrote the records. The copy must then
        // hold the module's text with its brackets, as the last assert shows.
        play.World.Preferences.Set("SavedByVersion", "99.0");
        play.Restart();
        var saved = File.ReadAllText(Path.Combine(play.DataFolder, SaveModleName.PROPERTY + ".newer"));
        Assert.Equal("<new things>", EncryptUtility.DecryptWithStringContent(saved));
    }

    [Fact]
    public void Records_of_a_newer_version_that_cannot_be_copied_stay_as_they_are()
    {
        using var play = Start();
        Register(SaveModleName.PROPERTY).Set("new things");
        play.World.Preferences.Set("SavedByVersion", "99.0");
        play.Pause();
        // As little can be written here as on a full disk.
        Directory.CreateDirectory(Path.Combine(play.DataFolder, SaveModleName.PROPERTY + ".newer"));
        var saves = SaveLoadMgr.Instance;
        // The folder blocks the copy, and Init passes the failure on instead of continuing without
        // one.
        Assert.Throws<IOException>(() => saves.Init(SaveModleName.GetImpontPoint(), SaveModleName.GetAllPoint()));
        // The noted version stays as it was, so a later start still recognises the records as
        // newer.
        Assert.Equal("99.0", play.World.Preferences.Get("SavedByVersion", ""));
    }

    [Fact]
    public void Saved_games_in_older_formats_can_be_read()
    {
        using var play = Start();
        var saves = SaveLoadMgr.Instance;
        saves.WriteToDisk(SaveModleName.GUIDE, "<step 3>");
        Register(SaveModleName.PROPERTY).Set("5 coins");
        play.Pause();
        saves.WriteAllFile();
        play.Kill();
        // With the record and its backup gone, the coins can come back from save.dat and from
        // nowhere else.
        File.Delete(Path.Combine(play.DataFolder, SaveModleName.PROPERTY));
        File.Delete(Path.Combine(play.DataFolder, SaveModleName.PROPERTY + ".bak"));

        saves = SaveLoadMgr.Instance;
        Assert.Null(saves.GetSaveData(saves.GetTargetPath("nothing.dat")));
        var whole = saves.GetSaveData(saves.GetTargetPath("save.dat"))!;
        Assert.Equal("<step 3>", whole.data[SaveModleName.GUIDE]);
        // Must run before the modules are registered, because registering is what hands them their
        // recovered text.
        saves.TryReadSaveDataFull(new(), whole);
        Assert.Equal(["5 coins", "step 3"], [Register(SaveModleName.PROPERTY).StateText, Register(SaveModleName.GUIDE).StateText]);
    }

    /// <summary>
    /// These modules carry the same version in each save, so differing states after a kill reveal a
    /// save that was only partly kept.
    /// </summary>
    static readonly string[] SavedModules = [SaveModleName.PROPERTY, SaveModleName.MAIN_PLAY, SaveModleName.PLAYER_PROFILE, SaveModleName.AQUARIUM];

    /// <summary>
    /// Saves increasing version numbers until the program is killed, each in all modules. Prints each number once it is written to the disk.
    /// </summary>
    internal static void SaveUntilKilled(string dataFolder)
    {
        using var world = new World(new() { DataFolder = dataFolder });
        using var here = world.Enter();
        var modules = SavedModules.Select(Register).ToArray();
        // Continues after the restored number, for example 42 after a padded "41", and starts at 1
        // when there is no state yet. The loop has no end condition; the process runs until it is
        // killed.
        for (var version = int.Parse(modules[0].StateText.Trim() is { Length: > 0 } last ? last : "0", CultureInfo.InvariantCulture) + 1; ; version++)
        {
            // Padding to 20,000 characters makes the writes longer, which raises the chance that a
            // kill lands in the middle of one.
            foreach (var module in modules) module.Set(version.ToString(CultureInfo.InvariantCulture).PadLeft(20_000));
            // The pause saves before the number is printed, so a printed version can be relied on
            // as being on the disk.
            world.Lifecycle.SendPauseState(true);
            world.Lifecycle.SendPauseState(false);
            Console.WriteLine(version);
        }
    }

    [Fact]
    public void A_game_killed_at_any_moment_continues_from_its_last_complete_save()
    {
        using var play = FrameworkTestWorld.Play();
        // The fixed seed repeats the same delays in each run, though the exact moment of a kill
        // still depends on the machine.
        var random = new Random(1);
        var safe = 0;
        for (var round = 0; round < 25; round++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet",
                [typeof(SaveTests).Assembly.Location, play.DataFolder]) { RedirectStandardOutput = true })!;
            // Blocks until the process has saved at least one version, so the kill never comes
            // before the first complete save.
            safe = int.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
            Thread.Sleep(TimeSpan.FromMilliseconds(random.NextDouble() * 25));
            game.Kill();
            // Reads what was printed before the kill but not yet fetched. The last line may be
            // cut: "12" left of "123" parses as a smaller number, which Max ignores.
            while (game.StandardOutput.ReadLine() is { } line)
                if (int.TryParse(line, CultureInfo.InvariantCulture, out var version)) safe = Math.Max(safe, version);

            // Ends the test's own game as well, so that the modules registered next read the files
            // afresh.
            play.Kill();
            var states = SavedModules.Select(key => Register(key).StateText).Distinct().ToArray();
            // Single demands one common version in the four modules. If 57 was the last number
            // printed, 58 is also right, because the kill can fall between saving and printing.
            Assert.InRange(int.Parse(Assert.Single(states), CultureInfo.InvariantCulture), safe, safe + 1);
        }
    }
}

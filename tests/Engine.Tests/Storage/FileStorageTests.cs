/*
 * Tests how texts are saved under keys in a real temporary folder, and what is left of them after
 * damage, lost disks, locked files and interrupted saves. A test writes through world.Storage,
 * changes the files behind its back, and then reads again, often after disposing the world and
 * calling Start as a new run of the game would. A key names its file; beside it may lie the
 * previous version (.bak), damaged copies (.bad, .bad2 and so on) and a temporary file (.tmp),
 * while a journal covers a save of several files. The worlds of one test share the folder and the
 * log.
 */
using System.Diagnostics;

namespace Coralby.Engine.Tests.Storage;

public sealed class FileStorageTests : IDisposable
{
    readonly string dataFolder = Directory.CreateTempSubdirectory("coralby-store-").FullName;
    readonly List<LogEntry> log = [];
    /// <summary>
    /// Tests that restart the game must dispose the old world before they assign a new one, because
    /// Dispose only reaches the world held here at the end.
    /// </summary>
    World world;

    public FileStorageTests() => world = Start();

    public void Dispose()
    {
        // The world goes first, so that it is done with its files before their folder is deleted.
        world.Dispose();
        Directory.Delete(dataFolder, recursive: true);
    }

    World Start() => new(new() { DataFolder = dataFolder, Log = log.Add });

    /// <summary>Returns the text if it is complete, which means here that it ends with a full stop; otherwise null.</summary>
    static string? GetTextIfComplete(string text) => text.EndsWith('.') ? text : null;

    string GetPath(string name) => Path.Combine(dataFolder, name);

    /// <summary>Returns the text of a file without its checksum, which is written as whitespace at the end.</summary>
    string ReadText(string name) => File.ReadAllText(GetPath(name)).TrimEnd();

    /// <summary>Locks a file as another program would, and releases it after a moment on the returned thread.</summary>
    Thread LockBriefly(string name)
    {
        // The lock is taken on the calling thread, so it is in place when the method returns.
        // OpenOrCreate is needed because a temporary file normally doesn't exist yet. Callers join
        // the returned thread, or the file could still be open when the folder is deleted.
        var held = File.Open(GetPath(name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        var other = new Thread(() =>
        {
            Thread.Sleep(60);
            held.Dispose();
        });
        other.Start();
        return other;
    }

    [Fact]
    public void A_missing_file_is_not_reported_as_damaged()
    {
        Assert.True(world.Storage.Read("Save", GetTextIfComplete).IsMissing);
        // The text lacks its full stop, so GetTextIfComplete returns null and the file counts as
        // damaged. With no previous version to fall back on, the result is an empty text marked as
        // damaged.
        File.WriteAllText(GetPath("Save"), "half a rec");
        Assert.Equal(new("", IsDamaged: true), world.Storage.Read("Save", GetTextIfComplete));
        Assert.Equal("half a rec", ReadText("Save.bad"));
        Assert.Contains(log, entry => entry.Level == LogLevel.Error && entry.Text.Contains("Save"));
    }

    [Fact]
    public void A_damaged_file_is_replaced_by_its_previous_version_and_both_are_kept()
    {
        world.Storage.Write("Save", "one.");
        world.Storage.Write("Save", "two.");
        File.WriteAllText(GetPath("Save"), "tw");
        Assert.Equal(new("one."), world.Storage.Read("Save", GetTextIfComplete));
        // The damaged "tw" was put aside as Save.bad, so this write must not make it the backup.
        // The last good text, "one.", stays in Save.bak.
        world.Storage.Write("Save", "three.");
        Assert.Equal("one.", ReadText("Save.bak"));
        Assert.Equal("tw", ReadText("Save.bad"));
    }

    [Fact]
    public void A_single_wrong_bit_is_noticed_and_a_file_without_a_checksum_is_accepted()
    {
        world.Storage.Write("Save", "3500 coins.");
        world.Storage.Write("Save", "3600 coins.");
        var (good, last) = (File.ReadAllBytes(GetPath("Save")), File.ReadAllBytes(GetPath("Save.bak")));
        // Flips one bit at a time: bit 10, for example, is in byte 1 with the mask 1 << 2 = 4. The
        // first 11 bytes are the text, where a flip must lead back to the backup "3500 coins.";
        // the bytes after them are the checksum.
        for (var bit = 0; bit < good.Length * 8; bit++)
        {
            var damaged = good.ToArray();
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(GetPath("Save"), damaged);
            // Both files are written anew each round, since reading a damaged file may move or
            // replace files.
            File.WriteAllBytes(GetPath("Save.bak"), last);
            // Damage to the checksum alone loses nothing.
            Assert.Equal(bit / 8 < "3600 coins.".Length ? "3500 coins." : "3600 coins.", world.Storage.Read("Save", GetTextIfComplete).Text);
        }
        File.WriteAllText(GetPath("Save"), "of an older program.");
        Assert.Equal("of an older program.", world.Storage.Read("Save", GetTextIfComplete).Text);
    }

    [Fact]
    public void No_new_game_begins_if_the_disk_is_lost_during_the_start()
    {
        world.Storage.Write("Save", "one.");
        world.Dispose();
        world = Start();
        // The text was found at the start, so the storage must still answer with it now that the
        // file is gone. Reporting it as missing would make the game begin anew.
        Directory.Delete(dataFolder, recursive: true);
        Assert.Equal(new("one."), world.Storage.Read("Save", GetTextIfComplete));
        Assert.True(world.Storage.NeedsWriting("Save") && world.Storage.Write("Save", "two."));
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void When_a_lost_disk_is_back_the_game_saved_on_it_continues(int startCountWithoutDisk)
    {
        // With a count of 0 the same world keeps running without its disk. With 1 or 2 the game is
        // started that often on a folder without the old files, and the second such start finds
        // the "new." game of the first.
        var (disk, wasThereAtTheStart) = (dataFolder + "-disk", startCountWithoutDisk == 0);
        Begin("one.");
        Directory.Move(dataFolder, disk);
        for (var i = 0; i < startCountWithoutDisk; i++)
        {
            world.Dispose();
            world = Start();
            Begin("new.");
        }
        // A game begun with the disk sees that its file is gone and wants to write it again. A new
        // game has just written its own file, so nothing is due.
        Assert.Equal(wasThereAtTheStart, world.Storage.NeedsWriting("Save"));
        // This write also creates the folder again in the first case. The folder then has to be
        // deleted, because Directory.Move fails if its target exists.
        world.Storage.Write("Save", "two.");
        Directory.Delete(dataFolder, recursive: true);
        Directory.Move(disk, dataFolder);
        // Once the disk is back, a game that was started with the disk is saved again. A new game that was started without it isn't.
        Assert.Equal(wasThereAtTheStart, world.Storage.NeedsWriting("Save"));
        Assert.Equal(wasThereAtTheStart, world.Storage.Write("Save", "three."));
        // The refusal holds for the whole folder and not just for keys the older game has: "Fish"
        // was never saved before.
        Assert.Equal(wasThereAtTheStart, world.Storage.Write("Fish", "1."));
        Assert.Equal(wasThereAtTheStart ? "three." : "one.", ReadText("Save"));
        Assert.Equal(!wasThereAtTheStart, world.Storage.HasOlderGameReappeared);
    }

    [Fact]
    public void Saving_stops_as_soon_as_an_older_saved_game_reappears_in_the_folder()
    {
        var older = dataFolder + "-older";
        Begin("one.");
        world.Dispose();
        // Without its Preferences the folder no longer shows the older game to the next start.
        // Moving them back later stands for the return of that game.
        File.Move(GetPath("Preferences"), older);
        world = Start();
        string[] keys = [.. "ABCDEFGHIJKL".Select(static letter => letter.ToString())];
        world.Storage.WriteInBackground(keys.ToDictionary(static key => key, static _ => "two."), static text => text, static (_, _) => { });
        // Waits for the first file, so that the older game reappears in the middle of the save and
        // not before it.
        SpinWait.SpinUntil(() => Count() > 0, TimeSpan.FromMinutes(1));
        File.Move(older, GetPath("Preferences"));
        // Counted after the move, so at most the one file being written at that moment can still
        // be added.
        var written = Count();
        world.Storage.Finish();
        // One more write may already have been under way.
        Assert.InRange(Count(), written, written + 1);

        int Count() => keys.Count(key => File.Exists(GetPath(key)));
    }

    [Fact]
    public void Files_in_the_mount_point_of_an_unmounted_disk_are_not_overwritten()
    {
        // Three folders take turns at one path: "lower" holds the game under the mount point,
        // "disk" the game on the mounted disk. Swapping them imitates unmounting and mounting.
        var (disk, lower) = (dataFolder + "-disk", dataFolder + "-lower");
        Begin("lower.");
        world.Dispose();
        Directory.Move(dataFolder, lower);
        world = Start();
        Begin("one.");
        Directory.Move(dataFolder, disk);
        Directory.Move(lower, dataFolder);
        // The running game belongs to the disk, and the folder now shows another one. The write
        // has to fail and leave "lower." as it is, then succeed once the disk is back.
        Assert.False(world.Storage.Write("Save", "two."));
        Assert.Equal("lower.", ReadText("Save"));
        Directory.Delete(dataFolder, recursive: true);
        Directory.Move(disk, dataFolder);
        Assert.True(world.Storage.Write("Save", "two."));
    }

    [Fact]
    public void A_game_can_be_saved_if_its_lost_disk_comes_back_during_the_start()
    {
        var disk = dataFolder + "-disk";
        Begin("one.");
        world.Dispose();
        Directory.Move(dataFolder, disk);
        world = Start();
        // The disk returns before Begin first asks for the installation ID, so the new world
        // hasn't begun a game of its own and may go on with the one on the disk.
        Directory.Move(disk, dataFolder);
        Begin("two.");
        Assert.Equal("two.", ReadText("Save"));
    }

    /// <summary>Saves a text in a game with an installation ID, which every game has from its first start on.</summary>
    void Begin(string text)
    {
        // The ID is asked for before the text is written, so that the Preferences that identify
        // the game exist by then.
        Assert.NotEmpty(world.Device.InstallId);
        world.Storage.Write("Save", text);
    }

    [Fact]
    public void A_folder_with_only_a_debug_file_does_not_count_as_an_older_saved_game()
    {
        File.WriteAllText(GetPath("debug_config.txt"), "all");
        Assert.True(world.Storage.Write("debug_config.txt", "app") && world.Storage.Write("Save", "one."));
    }

    [Fact]
    public void A_folder_with_the_name_of_a_saved_file_is_moved_aside()
    {
        Directory.CreateDirectory(GetPath("Save"));
        Assert.Equal(new("", IsDamaged: true), world.Storage.Read("Save", GetTextIfComplete));
        Assert.True(world.Storage.Write("Save", "one."));
        // CreateDirectory fails if a file has the name, so the saved file is removed first. The
        // second folder must get the new name Save.bad2, as Save.bad is taken.
        File.Delete(GetPath("Save"));
        Directory.CreateDirectory(GetPath("Save"));
        Assert.True(world.Storage.Write("Save", "two."));
        Assert.True(Directory.Exists(GetPath("Save.bad")) && Directory.Exists(GetPath("Save.bad2")));
    }

    /// <summary>
    /// A lock on Save gets in the way of the file itself, one on Save.tmp in the way of the next
    /// write. Both end after about 60 milliseconds, so the storage has to try again instead of
    /// giving up or taking the file for damaged.
    /// </summary>
    [Theory]
    [InlineData("Save"), InlineData("Save.tmp")]
    public void A_file_briefly_locked_by_another_program_is_neither_damaged_nor_lost(string name)
    {
        world.Storage.Write("Save", "one.");
        world.Storage.Write("Save", "two.");
        var other = LockBriefly(name);
        Assert.Equal(new("two."), world.Storage.Read("Save", GetTextIfComplete));
        Assert.True(world.Storage.Write("Save", "three."));
        other.Join();
    }

    /// <summary>
    /// The first case locks the source of the copy, the second the temporary file through which the
    /// target is written.
    /// </summary>
    [Theory]
    [InlineData("Save"), InlineData("Copy.tmp")]
    public void A_file_briefly_locked_by_another_program_is_copied_all_the_same(string name)
    {
        world.Storage.Write("Save", "one.");
        var other = LockBriefly(name);
        world.Storage.Copy("Save", "Copy");
        other.Join();
        Assert.Equal(new("one."), world.Storage.Read("Copy", GetTextIfComplete));
    }

    [Fact]
    public void A_locked_preferences_file_delays_only_the_first_write()
    {
        Begin("one.");
        using var held = File.Open(GetPath("Preferences"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var watch = Stopwatch.StartNew();
        for (var letter = 'A'; letter <= 'Z'; letter++) Assert.True(world.Storage.Write(letter.ToString(), "1."));
        // Only the first write waits for the locked preferences, for about a second. If all did, they would take 25 seconds.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 20);
    }

    [Fact]
    public void The_game_does_not_start_while_a_saved_file_cannot_be_opened()
    {
        world.Storage.Write("Fish", "1.");
        world.Storage.Write("Save", "one.");
        world.Dispose();
        // A file that can't be opened may be intact. The start therefore throws and names the
        // file, instead of going on with an older version or putting the file aside as damaged.
        using (File.Open(GetPath("Save"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Contains("Save", Assert.Throws<IOException>(Start).Message);
        world = Start();
        Assert.Equal(new("one."), world.Storage.Read("Save", GetTextIfComplete));
        Assert.Empty(Directory.EnumerateFiles(dataFolder, "*.bad"));
    }

    [Fact]
    public void Pipes_and_endless_files_do_not_hold_up_the_start()
    {
        world.Storage.Write("Save", "one.");
        world.Storage.Write("Save", "two.");
        world.Dispose();
        // Sets a length of 600 × 1,048,576 = 629,145,600 bytes without writing them. The start
        // must not read such a file in full, and falls back on the backup.
        using (var endless = File.Create(GetPath("Save"))) endless.SetLength(600 << 20);
        if (!OperatingSystem.IsWindows())
        {
            // Opening a pipe for reading blocks until something writes to it, so the start has to
            // recognise one, even behind a symbolic link. On Windows the two names are simply
            // absent, and the checks below hold as well.
            Process.Start("mkfifo", [GetPath("Fish")]).WaitForExit();
            File.CreateSymbolicLink(GetPath("Coins"), GetPath("Fish"));
        }
        world = Start();
        Assert.Equal(new("one."), world.Storage.Read("Save", GetTextIfComplete));
        foreach (var name in new[] { "Coins", "Fish" })
        {
            Assert.Equal("", world.Storage.Read(name, GetTextIfComplete).Text);
            Assert.True(world.Storage.Write(name, "1."));
            Assert.Equal("1.", world.Storage.Read(name, GetTextIfComplete).Text);
        }
    }

    [Fact]
    public void Files_restored_from_a_backup_as_read_only_can_still_be_saved()
    {
        world.Storage.Write("Save", "one.");
        world.Storage.Write("Save", "two.");
        // A leftover temporary file joins the test, so that the file, its backup and the temporary
        // file are all read-only when the next write has to replace them.
        File.WriteAllText(GetPath("Save.tmp"), "thr");
        foreach (var file in Directory.GetFiles(dataFolder)) File.SetAttributes(file, FileAttributes.ReadOnly);
        Assert.True(world.Storage.Write("Save", "three."));
        Assert.Equal("two.", ReadText("Save.bak"));
        Assert.True(world.Storage.Write("Save", ""));
    }

    [Fact]
    public void Copies_of_damaged_files_are_not_overwritten_by_later_ones()
    {
        foreach (var damage in new[] { "riches", "fresh start", "another" })
        {
            File.WriteAllText(GetPath("Save"), damage);
            world.Storage.Read("Save", GetTextIfComplete);
        }
        Assert.Equal(["riches", "fresh start", "another"], new[] { "Save.bad", "Save.bad2", "Save.bad3" }.Select(name => ReadText(name)));
    }

    [Fact]
    public void A_failed_write_is_reported_and_keeps_the_old_version()
    {
        world.Storage.Write("Save", "one.");
        // Texts are first written to the temporary file, so a folder with its name makes the write
        // fail before the saved file is touched.
        Directory.CreateDirectory(GetPath("Save.tmp"));
        Assert.False(world.Storage.Write("Save", "two."));
        var answers = new List<bool>();
        world.Storage.WriteInBackground("Save", "three.", answers.Add);
        // The failing write has to end before the folder is removed, or "three." might still be
        // written.
        world.Storage.Finish();
        Directory.Delete(GetPath("Save.tmp"));
        world.Storage.WriteInBackground("Save", "four.", answers.Add);
        // Read has to wait for the write under way: it returns the newest text, and the callback
        // has been called by then. The backup is "one.", since neither failed text became a
        // version.
        Assert.Equal("four.", world.Storage.Read("Save").Text);
        Assert.Equal([false, true], answers);
        Assert.Equal("one.", ReadText("Save.bak"));
    }

    [Fact]
    public void A_file_emptied_by_a_disk_error_is_restored_but_one_emptied_on_purpose_is_not()
    {
        world.Storage.Write("Save", "one.");
        world.Storage.Write("Save", "two.");
        // Emptied from outside, the file has no checksum and counts as damaged. An empty text
        // passed to Write is meant, so Read then reports it as missing and doesn't bring back the
        // backup.
        File.WriteAllText(GetPath("Save"), "");
        Assert.Equal(new("one."), world.Storage.Read("Save", GetTextIfComplete));
        world.Storage.Write("Save", "three.");
        world.Storage.Write("Save", "");
        Assert.True(world.Storage.Read("Save", GetTextIfComplete).IsMissing);
    }

    [Fact]
    public void An_interrupted_save_of_several_files_is_finished_at_the_next_start()
    {
        world.Storage.WriteInBackground(new Dictionary<string, string> { ["Coins"] = "1.", ["Fish"] = "1." }, static text => text,
            (_, written) => Assert.True(written));
        // Disposing finishes the background save, callbacks included, and a finished save leaves
        // no journal.
        world.Dispose();
        Assert.False(File.Exists(GetPath("journal")));
        // As if the program had been killed between the two files of the next save.
        File.WriteAllText(GetPath("journal"), """{"Coins":"2.","Fish":"2."}""");
        // Coins already has its new text and Fish still the old one. The start must write what the
        // journal holds, so that the two files match again.
        File.WriteAllText(GetPath("Coins"), "2.");
        world = Start();
        Assert.Equal(("2.", "2."), (world.Storage.Read("Coins").Text, world.Storage.Read("Fish").Text));
        Assert.False(File.Exists(GetPath("journal")));
    }

    [Fact]
    public void Each_saved_text_is_reported_even_if_an_earlier_callback_fails()
    {
        var heard = new List<string>();
        world.Storage.WriteInBackground(new Dictionary<string, string> { ["Coins"] = "1.", ["Fish"] = "1." }, static text => text, (key, _) =>
        {
            heard.Add(key);
            // The exception of the first callback must not keep the second from its report. It
            // ends up as the single entry in the log.
            if (key == "Coins") throw new InvalidOperationException("no");
        });
        world.Storage.Finish();
        Assert.Equal(["Coins", "Fish"], heard);
        Assert.Single(log);
    }

    [Fact]
    public void Texts_of_an_unfinished_save_are_read_from_the_journal_until_they_can_be_written()
    {
        world.Storage.Write("Coins", "1.");
        world.Dispose();
        File.WriteAllText(GetPath("journal"), """{"Coins":"2.","Fish":"2."}""");
        // A folder in place of the temporary file makes each write fail, as a full disk does.
        Directory.CreateDirectory(GetPath("Coins.tmp"));
        world = Start();
        Assert.Equal(("2.", "2."), (world.Storage.Read("Coins", GetTextIfComplete).Text, world.Storage.Read("Fish", GetTextIfComplete).Text));
        // This text is newer than the journal's "2." for Fish. The next start must still finish
        // Coins from the journal without putting the old Fish back.
        world.Storage.Write("Fish", "3.");
        world.Dispose();
        Directory.Delete(GetPath("Coins.tmp"));
        world = Start();
        Assert.Equal(("2.", "3."), (world.Storage.Read("Coins", GetTextIfComplete).Text, world.Storage.Read("Fish", GetTextIfComplete).Text));
        Assert.Equal("1.", ReadText("Coins.bak"));
        Assert.False(File.Exists(GetPath("journal")));
    }

    [Fact]
    public void A_newer_text_is_not_overwritten_by_an_older_one_still_being_written_in_the_background()
    {
        world.Storage.WriteInBackground(new Dictionary<string, string> { ["Save"] = "old." }, static text =>
        {
            // The delay runs while the background save prepares its text, so the direct write
            // below comes in between. The later call has to win, whichever text is ready first.
            Thread.Sleep(100);
            return text;
        }, static (_, _) => { });
        world.Storage.Write("Save", "new.");
        Assert.Equal(new("new."), world.Storage.Read("Save", GetTextIfComplete));
    }

    [Fact]
    public void Preferences_survive_a_restart_and_supply_a_record_whose_file_is_missing()
    {
        // Stores a text only in the preferences, under the key of a saved file. As no file Save
        // exists, Read has to fall back on it after the restart.
        world.Preferences.Set("Save", "old.");
        var id = world.Device.InstallId;
        world.Dispose();
        world = Start();
        Assert.Equal("old.", world.Storage.Read("Save", GetTextIfComplete).Text);
        Assert.Equal(id, world.Device.InstallId);
        Assert.Matches("^[0-9a-f]{32}$", id);
    }

    /// <summary>
    /// A key must be a plain file name. Separators, parent folders, an empty key and a drive prefix
    /// throw an ArgumentException before anything is written.
    /// </summary>
    [Theory]
    [InlineData("../Save"), InlineData("a/b"), InlineData(".."), InlineData(""), InlineData("C:Save")]
    public void A_path_is_rejected_as_the_key_of_a_saved_text(string key) => Assert.Throws<ArgumentException>(() => world.Storage.Write(key, "x"));

    [Theory]
    [InlineData("ui_background_01/ui_background_01", true), InlineData("plain", true)]
    [InlineData("../secret", false), InlineData("a/b/c", false), InlineData("/etc", false), InlineData("a/..", false)]
    public void A_picture_name_has_one_folder_at_most(string name, bool isSafe) => Assert.Equal(isSafe, FileNameRules.IsPictureName(name));
}

/*
 * Tests that world.Store keeps a game's records through damage, vanished disks, other programs'
 * locks and sudden ends. The tests work on real files in a temporary folder: they write records,
 * tamper with the files through FileOf, and look at the result with Read or TextOf. Where a
 * restart matters, they dispose the world and call Start, which opens the same folder again and
 * adds to the same log. Begin is used where the store has to tell one game from another, because
 * that needs an installation ID.
 */
using System.Diagnostics;

namespace Coralby.Engine.Tests.Storage;

public sealed class StoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("coralby-store-").FullName;
    readonly List<LogEntry> log = [];
    /// <summary>
    /// Replaced by tests that restart the game. They dispose the old world before that, since only
    /// the last one is disposed at the end.
    /// </summary>
    World world;

    public StoreTests() => world = Start();

    public void Dispose()
    {
        // Ends the world's work on the files before the folder is removed.
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    World Start() => new(new() { DataFolder = folder, Log = log.Add });

    /// <summary>A record is whole when it ends with a full stop.</summary>
    static string? Decode(string text) => text.EndsWith('.') ? text : null;

    string FileOf(string name) => Path.Combine(folder, name);

    /// <summary>Returns the text of a file without its checksum, which is written as whitespace at the end.</summary>
    string TextOf(string name) => File.ReadAllText(FileOf(name)).TrimEnd();

    [Fact]
    public void Nothing_stored_is_not_the_same_as_damaged()
    {
        Assert.True(world.Store.Read("Save", Decode).IsMissing);
        // Decode rejects this text because it has no full stop at its end. There is no backup
        // either, so Read reports damage with an empty text, and keeps the file as Save.bad.
        File.WriteAllText(FileOf("Save"), "half a rec");
        Assert.Equal(new("", IsDamaged: true), world.Store.Read("Save", Decode));
        Assert.Equal("half a rec", TextOf("Save.bad"));
        Assert.Contains(log, entry => entry.Level == LogLevel.Error && entry.Text.Contains("Save"));
    }

    [Fact]
    public void A_damaged_file_gives_way_to_the_version_before_it_and_neither_is_lost()
    {
        world.Store.Write("Save", "one.");
        world.Store.Write("Save", "two.");
        File.WriteAllText(FileOf("Save"), "tw");
        Assert.Equal(new("one."), world.Store.Read("Save", Decode));
        // The backup must remain "one." here. If the damaged "tw" were still in place and became
        // the backup, the last good record would be lost.
        world.Store.Write("Save", "three.");
        Assert.Equal("one.", TextOf("Save.bak"));
        Assert.Equal("tw", TextOf("Save.bad"));
    }

    [Fact]
    public void A_single_wrong_bit_is_noticed_and_a_file_without_a_checksum_is_accepted()
    {
        world.Store.Write("Save", "3500 coins.");
        world.Store.Write("Save", "3600 coins.");
        var (good, last) = (File.ReadAllBytes(FileOf("Save")), File.ReadAllBytes(FileOf("Save.bak")));
        // Goes through the file bit by bit; bit 17, for example, is in byte 2 with the mask 1 << 1
        // = 2. A flip in the 11 bytes of text must be noticed and lead to "3500 coins.", while one
        // in the checksum behind them still gives "3600 coins.".
        for (var bit = 0; bit < good.Length * 8; bit++)
        {
            var damaged = good.ToArray();
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(FileOf("Save"), damaged);
            // The backup is restored too, so that no round depends on what the read before it did
            // to the files.
            File.WriteAllBytes(FileOf("Save.bak"), last);
            // Damage to the checksum alone loses nothing.
            Assert.Equal(bit / 8 < "3600 coins.".Length ? "3500 coins." : "3600 coins.", world.Store.Read("Save", Decode).Text);
        }
        File.WriteAllText(FileOf("Save"), "of an older program.");
        Assert.Equal("of an older program.", world.Store.Read("Save", Decode).Text);
    }

    [Fact]
    public void A_disk_that_is_lost_during_the_start_leads_to_no_new_game()
    {
        world.Store.Write("Save", "one.");
        world.Dispose();
        world = Start();
        // The record was there when the world started, so Read still has to return it.
        // NeedsWriting notices that the file is gone, and Write has to create the folder again.
        Directory.Delete(folder, recursive: true);
        Assert.Equal(new("one."), world.Store.Read("Save", Decode));
        Assert.True(world.Store.NeedsWriting("Save") && world.Store.Write("Save", "two."));
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void When_the_disk_comes_back_the_older_game_continues(int startsWithoutIt)
    {
        // With 0 the game goes on running while its disk is away. With 1 or 2 it is restarted that
        // many times in a folder without the disk's files, so a new game begins there.
        var (disk, wasThereAtTheStart) = (folder + "-disk", startsWithoutIt == 0);
        Begin("one.");
        Directory.Move(folder, disk);
        for (var i = 0; i < startsWithoutIt; i++)
        {
            world.Dispose();
            world = Start();
            Begin("new.");
        }
        // The game that knows the disk finds its record gone and wants to save it again, while the
        // new game has already saved its own.
        Assert.Equal(wasThereAtTheStart, world.Store.NeedsWriting("Save"));
        world.Store.Write("Save", "two.");
        // The folder that took the disk's place has to go first, because a folder can't be moved
        // to a path that exists.
        Directory.Delete(folder, recursive: true);
        Directory.Move(disk, folder);
        // A game that was played before the disk went away is saved again. A new game that began without the disk isn't.
        Assert.Equal(wasThereAtTheStart, world.Store.NeedsWriting("Save"));
        Assert.Equal(wasThereAtTheStart, world.Store.Write("Save", "three."));
        // A key that the older game never used is refused as well, because the whole folder
        // belongs to that game.
        Assert.Equal(wasThereAtTheStart, world.Store.Write("Fish", "1."));
        Assert.Equal(wasThereAtTheStart ? "three." : "one.", TextOf("Save"));
        Assert.Equal(!wasThereAtTheStart, world.Store.IsOlderGameBack);
    }

    [Fact]
    public void A_save_stops_as_soon_as_an_older_game_is_back_in_its_folder()
    {
        var older = folder + "-older";
        Begin("one.");
        world.Dispose();
        // The start must not see the older game's Preferences, or it would simply continue that
        // game. They come back in the middle of the save below.
        File.Move(FileOf("Preferences"), older);
        world = Start();
        // Twelve keys give the background save enough files that some are still to be written when
        // the Preferences return.
        string[] keys = [.. "ABCDEFGHIJKL".Select(static letter => letter.ToString())];
        world.Store.WriteInBackground(keys.ToDictionary(static key => key, static _ => "two."), static text => text, static (_, _) => { });
        // Continues as soon as one file exists, and gives up waiting after a minute.
        SpinWait.SpinUntil(() => Count() > 0, TimeSpan.FromMinutes(1));
        File.Move(older, FileOf("Preferences"));
        var written = Count();
        // Waits for the background save to end, so the count below is final.
        world.Store.Finish();
        // One more may already have been on its way.
        Assert.InRange(Count(), written, written + 1);

        int Count() => keys.Count(key => File.Exists(FileOf(key)));
    }

    [Fact]
    public void While_a_disk_is_away_the_game_that_lies_in_its_place_is_not_overwritten()
    {
        // Two games take turns at the same path: "lower" is the one in the plain folder, "disk"
        // the one on the disk that covers it. The moves stand for the disk going away and coming
        // back.
        var (disk, lower) = (folder + "-disk", folder + "-lower");
        Begin("lower.");
        world.Dispose();
        Directory.Move(folder, lower);
        world = Start();
        Begin("one.");
        Directory.Move(folder, disk);
        Directory.Move(lower, folder);
        // The store must notice that the folder now holds a different game from the one being
        // played, and refuse to write. Once the right folder is back, the same write has to
        // succeed.
        Assert.False(world.Store.Write("Save", "two."));
        Assert.Equal("lower.", TextOf("Save"));
        Directory.Delete(folder, recursive: true);
        Directory.Move(disk, folder);
        Assert.True(world.Store.Write("Save", "two."));
    }

    [Fact]
    public void A_disk_that_comes_back_during_the_start_brings_a_game_that_can_be_saved()
    {
        var disk = folder + "-disk";
        Begin("one.");
        world.Dispose();
        Directory.Move(folder, disk);
        world = Start();
        // The world started in an empty place, but its installation ID is asked for only in Begin,
        // after the disk is back. It can therefore take over the game on the disk, and its write
        // is accepted.
        Directory.Move(disk, folder);
        Begin("two.");
        Assert.Equal("two.", TextOf("Save"));
    }

    /// <summary>Saves a record of a game that has an installation ID, as every game has from its first start on.</summary>
    void Begin(string text)
    {
        // Asking for the ID first makes sure that the game has one before its record is written.
        Assert.NotEmpty(world.Device.InstallId);
        world.Store.Write("Save", text);
    }

    [Fact]
    public void A_folder_that_holds_only_a_developers_file_does_not_count_as_an_older_game()
    {
        File.WriteAllText(FileOf("debug_config.txt"), "all");
        // Both writes have to succeed: a file that the store finds without a game around it must
        // not block saving.
        Assert.True(world.Store.Write("debug_config.txt", "app") && world.Store.Write("Save", "one."));
    }

    [Fact]
    public void A_folder_in_the_place_of_a_file_is_put_aside()
    {
        Directory.CreateDirectory(FileOf("Save"));
        Assert.Equal(new("", IsDamaged: true), world.Store.Read("Save", Decode));
        Assert.True(world.Store.Write("Save", "one."));
        // The name must be free before a folder can take it. Save.bad still holds the first
        // folder, so the second one becomes Save.bad2.
        File.Delete(FileOf("Save"));
        Directory.CreateDirectory(FileOf("Save"));
        Assert.True(world.Store.Write("Save", "two."));
        Assert.True(Directory.Exists(FileOf("Save.bad")) && Directory.Exists(FileOf("Save.bad2")));
    }

    [Theory]
    [InlineData("Save"), InlineData("Save.tmp")]
    public void A_file_that_another_program_holds_for_a_moment_is_neither_damaged_nor_lost(string name)
    {
        world.Store.Write("Save", "one.");
        world.Store.Write("Save", "two.");
        // FileShare.None shuts out other access where the platform enforces it. The lock is taken
        // before the thread starts, so the read below can't come ahead of it. Save.tmp doesn't
        // exist yet, hence OpenOrCreate.
        var held = File.Open(FileOf(name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        var other = new Thread(() =>
        {
            Thread.Sleep(60);
            held.Dispose();
        });
        other.Start();
        Assert.Equal(new("two."), world.Store.Read("Save", Decode));
        Assert.True(world.Store.Write("Save", "three."));
        // Makes sure that the file is closed before the folder is deleted.
        other.Join();
    }

    [Fact]
    public void A_program_that_holds_the_preferences_does_not_hold_up_each_record()
    {
        Begin("one.");
        using var held = File.Open(FileOf("Preferences"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var watch = Stopwatch.StartNew();
        // Saves 26 records while the preferences stay locked. The writes succeed all the same, so
        // the store can't insist on reading the preferences each time.
        for (var letter = 'A'; letter <= 'Z'; letter++) Assert.True(world.Store.Write(letter.ToString(), "1."));
        // Only the first write waits for the locked preferences, for about a second. If all did, they would take 25 seconds.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 20);
    }

    [Fact]
    public void The_game_does_not_start_while_a_saved_file_cannot_be_opened()
    {
        world.Store.Write("Fish", "1.");
        world.Store.Write("Save", "one.");
        world.Dispose();
        // The start has to fail with the name of the file rather than treat it as damaged, because
        // its content may be fine. After the lock is gone, the record is read as usual and no .bad
        // file was made.
        using (File.Open(FileOf("Save"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Contains("Save", Assert.Throws<IOException>(Start).Message);
        world = Start();
        Assert.Equal(new("one."), world.Store.Read("Save", Decode));
        Assert.Empty(Directory.EnumerateFiles(folder, "*.bad"));
    }

    [Fact]
    public void Pipes_and_endless_files_do_not_hold_up_the_start()
    {
        world.Store.Write("Save", "one.");
        world.Store.Write("Save", "two.");
        world.Dispose();
        // The file claims 600 MiB though nothing is written to it. Reading it whole would hold up
        // the start, so the store has to turn to the backup instead.
        using (var endless = File.Create(FileOf("Save"))) endless.SetLength(600 << 20);
        if (!OperatingSystem.IsWindows())
        {
            // A pipe without a writer would block whoever opens it to read, and Coins leads to the
            // same pipe through a link. Both must read as empty and be replaced by ordinary files
            // on the next write.
            Process.Start("mkfifo", FileOf("Fish")).WaitForExit();
            File.CreateSymbolicLink(FileOf("Coins"), FileOf("Fish"));
        }
        world = Start();
        Assert.Equal(new("one."), world.Store.Read("Save", Decode));
        foreach (var name in new[] { "Coins", "Fish" })
        {
            Assert.Equal("", world.Store.Read(name, Decode).Text);
            Assert.True(world.Store.Write(name, "1."));
            Assert.Equal("1.", world.Store.Read(name, Decode).Text);
        }
    }

    [Fact]
    public void Files_that_came_back_from_a_backup_marked_read_only_are_saved_to_all_the_same()
    {
        world.Store.Write("Save", "one.");
        world.Store.Write("Save", "two.");
        // Puts a temporary file from an unfinished save in the way, which is then marked read-only
        // like the record and its backup. One write has to get past all three.
        File.WriteAllText(FileOf("Save.tmp"), "thr");
        foreach (var file in Directory.GetFiles(folder)) File.SetAttributes(file, FileAttributes.ReadOnly);
        Assert.True(world.Store.Write("Save", "three."));
        Assert.Equal("two.", TextOf("Save.bak"));
        Assert.True(world.Store.Write("Save", ""));
    }

    [Fact]
    public void The_first_damaged_copy_stays_whatever_is_damaged_later()
    {
        foreach (var damage in new[] { "riches", "fresh start", "another" })
        {
            File.WriteAllText(FileOf("Save"), damage);
            world.Store.Read("Save", Decode);
        }
        // The copies are numbered in the order of the damage, so the first, which may hold the
        // most valuable record, isn't replaced.
        Assert.Equal(["riches", "fresh start", "another"], new[] { "Save.bad", "Save.bad2", "Save.bad3" }.Select(name => TextOf(name)));
    }

    [Fact]
    public void A_failed_write_says_so_and_leaves_the_old_version()
    {
        world.Store.Write("Save", "one.");
        // A record goes through Save.tmp before it replaces the old one. With a folder in that
        // place the write fails while "one." is still untouched.
        Directory.CreateDirectory(FileOf("Save.tmp"));
        Assert.False(world.Store.Write("Save", "two."));
        var answers = new List<bool>();
        world.Store.WriteInBackground("Save", "three.", answers.Add);
        // Without this wait the folder could be gone before "three." is tried, and the first
        // answer might be true.
        world.Store.Finish();
        Directory.Delete(FileOf("Save.tmp"));
        world.Store.WriteInBackground("Save", "four.", answers.Add);
        // Read returns the text of the write just queued, and its callback has run by the time the
        // answers are compared. "one." is the backup, as the two failed writes left no version
        // behind.
        Assert.Equal("four.", world.Store.Read("Save").Text);
        Assert.Equal([false, true], answers);
        Assert.Equal("one.", TextOf("Save.bak"));
    }

    [Fact]
    public void A_file_emptied_by_the_disk_gives_way_but_one_emptied_on_purpose_stays_empty()
    {
        world.Store.Write("Save", "one.");
        world.Store.Write("Save", "two.");
        // An empty file without a checksum is taken as damage, so the backup is used. Emptying the
        // record through Write is a decision of the game, and the backup must not undo it.
        File.WriteAllText(FileOf("Save"), "");
        Assert.Equal(new("one."), world.Store.Read("Save", Decode));
        world.Store.Write("Save", "three.");
        world.Store.Write("Save", "");
        Assert.True(world.Store.Read("Save", Decode).IsMissing);
    }

    [Fact]
    public void A_save_of_several_files_that_was_interrupted_is_finished_by_the_next_start()
    {
        world.Store.WriteInBackground(new Dictionary<string, string> { ["Coins"] = "1.", ["Fish"] = "1." }, static text => text,
            (_, written) => Assert.True(written));
        // Completes the save and its callbacks, after which the journal must be gone.
        world.Dispose();
        Assert.False(File.Exists(FileOf("journal")));
        // As if the program had been killed between the two files of the next save.
        File.WriteAllText(FileOf("journal"), """{"Coins":"2.","Fish":"2."}""");
        // Leaves the state of a save that got as far as Coins: Fish still has "1." on the disk,
        // and only the journal knows its new text.
        File.WriteAllText(FileOf("Coins"), "2.");
        world = Start();
        Assert.Equal(("2.", "2."), (world.Store.Read("Coins").Text, world.Store.Read("Fish").Text));
        Assert.False(File.Exists(FileOf("journal")));
    }

    [Fact]
    public void Each_saved_text_is_reported_even_if_an_earlier_callback_fails()
    {
        var heard = new List<string>();
        world.Store.WriteInBackground(new Dictionary<string, string> { ["Coins"] = "1.", ["Fish"] = "1." }, static text => text, (key, _) =>
        {
            heard.Add(key);
            // A failing callback is logged once, and the report for Fish still has to come.
            if (key == "Coins") throw new InvalidOperationException("no");
        });
        world.Store.Finish();
        Assert.Equal(["Coins", "Fish"], heard);
        Assert.Single(log);
    }

    [Fact]
    public void A_save_that_the_next_start_cannot_finish_is_read_from_the_journal_and_finished_later()
    {
        world.Store.Write("Coins", "1.");
        world.Dispose();
        File.WriteAllText(FileOf("journal"), """{"Coins":"2.","Fish":"2."}""");
        // A folder in place of the temporary file makes each write fail, as a full disk does.
        Directory.CreateDirectory(FileOf("Coins.tmp"));
        world = Start();
        Assert.Equal(("2.", "2."), (world.Store.Read("Coins", Decode).Text, world.Store.Read("Fish", Decode).Text));
        // Replaces what the journal says about Fish. When the next start finishes the journal, it
        // must write "2." for Coins but leave the newer "3." alone.
        world.Store.Write("Fish", "3.");
        world.Dispose();
        Directory.Delete(FileOf("Coins.tmp"));
        world = Start();
        Assert.Equal(("2.", "3."), (world.Store.Read("Coins", Decode).Text, world.Store.Read("Fish", Decode).Text));
        Assert.Equal("1.", TextOf("Coins.bak"));
        Assert.False(File.Exists(FileOf("journal")));
    }

    [Fact]
    public void A_text_written_at_once_is_not_overwritten_by_an_older_one_that_is_still_on_its_way()
    {
        world.Store.WriteInBackground(new Dictionary<string, string> { ["Save"] = "old." }, static text =>
        {
            // Holds the background save back, so the direct write is called while the old text is
            // still being prepared. The old text must not land on top of the new one.
            Thread.Sleep(100);
            return text;
        }, static (_, _) => { });
        world.Store.Write("Save", "new.");
        Assert.Equal(new("new."), world.Store.Read("Save", Decode));
    }

    [Fact]
    public void Preferences_are_kept_and_stand_in_for_a_missing_file()
    {
        // The text is set as a preference and no file Save is written, so after the restart Read
        // can only get it from the preferences.
        world.Preferences.Set("Save", "old.");
        var id = world.Device.InstallId;
        world.Dispose();
        world = Start();
        Assert.Equal("old.", world.Store.Read("Save", Decode).Text);
        Assert.Equal(id, world.Device.InstallId);
        Assert.Matches("^[0-9a-f]{32}$", id);
    }

    /// <summary>
    /// Keys become file names directly in the folder. Anything that could lead elsewhere, or names
    /// no file, is refused with an ArgumentException.
    /// </summary>
    [Theory]
    [InlineData("../Save"), InlineData("a/b"), InlineData(".."), InlineData(""), InlineData("C:Save")]
    public void A_key_is_never_a_path(string key) => Assert.Throws<ArgumentException>(() => world.Store.Write(key, "x"));

    /// <summary>
    /// One separator between two plain names is allowed. A second one, a leading one or ".." on
    /// either side is not.
    /// </summary>
    [Theory]
    [InlineData("ui_background_01/ui_background_01", true), InlineData("plain", true)]
    [InlineData("../secret", false), InlineData("a/b/c", false), InlineData("/etc", false), InlineData("a/..", false)]
    public void A_picture_name_has_one_folder_at_most(string name, bool isSafe) => Assert.Equal(isSafe, SafeName.IsPicture(name));
}

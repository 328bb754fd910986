using System.Collections.Concurrent;

namespace Coralby.Engine;

/// <summary>
/// Stores one text for each key, in a file of that name. Whatever happens during a write, the latest version or the one before it can be read:
/// the previous version is kept as .bak, and damaged files are kept as .bad. Texts that belong together are first written to a journal, which
/// stays until all of them are in their files. A checksum reveals even the smallest damage, such as a wrong bit in a number that would still make
/// sense. A file that can't be opened doesn't count as damaged: it stays as it is, and the game doesn't start.
/// </summary>
public sealed class FileStorage
{
    /// <summary>Bytes. Saved files only have some kilobytes, so a larger one can't be valid, and reading it would delay the start.</summary>
    const long MaxFileBytes = 32 << 20;

    readonly World world;
    readonly string dataFolder, journalPath;
    /// <summary>The texts that were in the folder at the start and have not been written since, by their paths.</summary>
    readonly ConcurrentDictionary<string, string> textsReadAtLaunch = new();
    readonly ConcurrentQueue<Action> callbacks = new();
    /// <summary>Damaged files that could not be renamed. They are never overwritten.</summary>
    readonly ConcurrentDictionary<string, bool> unmovableDamagedFiles = new();
    /// <summary>Last write time of each file that this run has read or written. Null if the file has no checksum and must be rewritten.</summary>
    readonly ConcurrentDictionary<string, DateTime?> writeTimes = new();
    /// <summary>Id of the saved game in the folder, as found at the start or created by this run.</summary>
    string? savedGameId;
    /// <summary>Whether another program keeps the preferences locked. If so, further writes don't wait for them.</summary>
    bool arePreferencesLocked;
    /// <summary>The texts that are in the journal, but not yet in their files.</summary>
    Dictionary<string, string> textsOnlyInJournal = [];
    Task writeTask = Task.CompletedTask;
    /// <summary>Whether a saved file was missing at some time during this run, perhaps with its disk. It may come back in an old version.</summary>
    bool hasSavedFileVanished;

    /// <exception cref="IOException">A saved file cannot be opened. The message is meant for players.</exception>
    internal FileStorage(World world)
    {
        this.world = world;
        dataFolder = world.Setup.DataFolder;
        journalPath = Path.Combine(dataFolder, "journal");
        ReadAllFiles();
        savedGameId = Preferences.ReadSavedGameId(textsReadAtLaunch.GetValueOrDefault(GetPath(Preferences.Key), ""));
        CompleteInterruptedWrites();
    }

    /// <summary>
    /// Whether the folder's disk was missing at the start, and has come back with a different saved game.
    /// That game is not overwritten, and the next start continues it.
    /// </summary>
    public bool HasOlderGameReappeared { get; private set; }

    /// <summary>Writes a text immediately. Returns false if that failed: the caller tries again later.</summary>
    public bool Write(string key, string text)
    {
        Finish();
        // Throws if the key can't be the name of a file.
        GetPath(key);
        return LogProblem(key, WriteAndGetProblems([new(key, text)]).GetValueOrDefault(key));
    }

    /// <summary>Writes on a worker thread, so that no frame waits for the disk. Calls back in a later step or in <see cref="Finish"/>.</summary>
    public void WriteInBackground(string key, string text, Action<bool> callback) =>
        WriteInBackground(new Dictionary<string, string> { [key] = text }, static text => text, (_, isWritten) => callback(isWritten));

    /// <summary>Writes texts that belong together: a later start finds all of them or none. Calls back for each key.</summary>
    /// <param name="encode">Converts a text to its stored form; called on the worker thread.</param>
    public void WriteInBackground(IReadOnlyDictionary<string, string> texts, Func<string, string> encode, Action<string, bool> callback)
    {
        // Throws here, and not on the worker thread, if a key can't be the name of a file.
        foreach (var key in texts.Keys) GetPath(key);
        writeTask = writeTask.ContinueWith(_ =>
        {
            Dictionary<string, string> problems;
            try { problems = WriteAndGetProblems([.. texts.Select(pair => KeyValuePair.Create(pair.Key, encode(pair.Value)))]); }
            catch (Exception error) { problems = texts.ToDictionary(pair => pair.Key, _ => error.Message); }
            foreach (var key in texts.Keys) callbacks.Enqueue(() => callback(key, LogProblem(key, problems.GetValueOrDefault(key))));
            world.Post(RunCallbacks);
        }, TaskScheduler.Default);
    }

    /// <summary>Waits until all background writes have ended. Call it before checking what remains to be saved.</summary>
    public void Finish()
    {
        writeTask.Wait();
        RunCallbacks();
    }

    /// <summary>Returns the latest undamaged version of a text: from the journal, its file, the .bak file, or an older entry in the preferences.</summary>
    /// <param name="decode">Decodes the stored text. Null or an exception means that it is damaged.</param>
    public StoredText Read(string key, Func<string, string?>? decode = null)
    {
        Finish();
        var path = GetPath(key);
        var (isDamaged, isSealed) = (false, true);
        foreach (var version in (ReadOnlySpan<string>)[journalPath, path, path + ".bak"])
        {
            var isThere = version == journalPath ? textsOnlyInJournal.ContainsKey(key) : FileExists(version);
            if (!isThere) continue;
            try
            {
                var text = version == journalPath ? textsOnlyInJournal[key] : ReadText(version, out isSealed);
                // A text that was emptied on purpose has no .bak file.
                if (text == "" && (version == journalPath || !FileExists(path + ".bak"))) break;
                if (text != "" && (decode == null ? text : decode(text)) is { } decoded)
                {
                    writeTimes[path] = isSealed ? FileSystem.GetWriteTime(path) : null;
                    // The id may not be known yet: the disk may have been missing at the start, or the id is only in the .bak file.
                    if (key == Preferences.Key) savedGameId = Preferences.ReadSavedGameId(text);
                    return new(decoded);
                }
                world.Log.Error($"{Path.GetFileName(version)} is damaged. It is kept as .bad, and the version before it is used.");
            }
            catch (Exception error) when (!FileSystem.IsAccessError(error))
            {
                world.Log.Error($"{Path.GetFileName(version)} cannot be read. It is kept as .bad, and the version before it is used.", error);
            }
            isDamaged = true;
            textsOnlyInJournal.Remove(key);
            RenameDamagedFile(version);
        }
        var older = world.Preferences.Get(key, "");
        try
        {
            if (older != "" && (decode == null ? older : decode(older)) is { } decoded) return new(decoded);
        }
        catch (Exception error)
        {
            world.Log.Error($"The older entry of {key} cannot be read", error);
            isDamaged = true;
        }
        return new("", isDamaged);
    }

    /// <summary>
    /// Whether a text has to be written again: its file has gone or has come back in an older version,
    /// or it has no checksum because an older program wrote it.
    /// </summary>
    public bool NeedsWriting(string key)
    {
        var path = GetPath(key);
        if (!writeTimes.TryGetValue(path, out var written)) return false;
        var isAway = !File.Exists(path);
        hasSavedFileVanished |= isAway;
        return isAway || written == null || hasSavedFileVanished && FileSystem.GetWriteTime(path) != written;
    }

    /// <summary>Copies a stored text to another key. Does nothing if there is none. Throws if it fails; the target then stays as it was.</summary>
    public void Copy(string key, string targetKey)
    {
        Finish();
        if (!File.Exists(GetPath(key))) return;
        var (target, next) = (GetPath(targetKey), GetPath(targetKey) + ".tmp");
        try
        {
            if (OperatingSystem.IsWindows()) FileSystem.MakeWritable(next, target);
            FileSystem.Retry(() => File.Copy(GetPath(key), next, overwrite: true));
            FileSystem.Retry(() => File.Move(next, target, overwrite: true));
        }
        finally { FileSystem.TryDelete(next); }
    }

    void RunCallbacks()
    {
        while (callbacks.TryDequeue(out var answer))
        {
            try { answer(); }
            catch (Exception error) { world.Log.Error("Callback of a write", error); }
        }
    }

    /// <summary>Logs the problem if a text could not be saved. Returns true if there is none.</summary>
    bool LogProblem(string key, string? problem)
    {
        if (problem != null) world.Log.Error($"{key} could not be saved and stays as it was: {problem}");
        return problem == null;
    }

    /// <summary>Renames a damaged file, so that a new game doesn't overwrite it.</summary>
    void RenameDamagedFile(string path)
    {
        if (MoveAsideOrGetError(path) is not { } problem) return;
        unmovableDamagedFiles[path] = true;
        world.Log.Error($"{path} could not be put aside: {problem}");
    }

    /// <summary>
    /// Renames a file to .bad. The first .bad file stays, since it may hold all that
    /// a player ever won; later ones get the numbers 2 to 20, and then replace .bad20. Returns an error message, or null.
    /// </summary>
    string? MoveAsideOrGetError(string path)
    {
        const int MaxBadFiles = 20;
        textsReadAtLaunch.TryRemove(path, out _);
        try
        {
            var copy = path + ".bad";
            for (var i = 2; Path.Exists(copy) && i <= MaxBadFiles; i++) copy = FormattableString.Invariant($"{path}.bad{i}");
            if (Directory.Exists(path)) Directory.Move(path, copy);
            else File.Move(path, copy, overwrite: true);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    /// <summary>Writes texts, through the journal if there are several. Returns the error messages of the keys that failed.</summary>
    Dictionary<string, string> WriteAndGetProblems(IReadOnlyCollection<KeyValuePair<string, string>> texts)
    {
        // An existing journal would overwrite this text at the next start.
        if (texts.Count == 1 && textsOnlyInJournal.Count == 0 && !File.Exists(journalPath))
        {
            var (key, text) = texts.First();
            return WriteOrGetError(GetPath(key), text) is { } problem ? new() { [key] = problem } : [];
        }
        var all = new Dictionary<string, string>(textsOnlyInJournal);
        foreach (var (key, text) in texts) all[key] = text;
        if (WriteOrGetError(journalPath, Json.Write(all), keepBackup: false) is { } trouble)
            return texts.ToDictionary(pair => pair.Key, _ => trouble);
        textsOnlyInJournal = all;
        return WriteJournalToFiles();
    }

    Dictionary<string, string> WriteJournalToFiles()
    {
        var problems = new Dictionary<string, string>();
        foreach (var (key, text) in textsOnlyInJournal.ToArray())
        {
            if (WriteOrGetError(GetPath(key), text) is { } problem) problems[key] = problem;
            else textsOnlyInJournal.Remove(key);
        }
        if (textsOnlyInJournal.Count == 0) FileSystem.TryDelete(journalPath);
        return problems;
    }

    /// <summary>Reads all files before anything is changed. If one of them can't be opened, the game must not start.</summary>
    void ReadAllFiles()
    {
        if (!Directory.Exists(dataFolder)) return;
        try
        {
            foreach (var path in Directory.EnumerateFiles(dataFolder))
            {
                var name = Path.GetFileName(path);
                if (FileNameRules.IsSafeFileName(name) && Path.GetExtension(name) is "" or ".bak" && !IsFileTooLarge(path))
                    textsReadAtLaunch[path] = FileSystem.Read(path);
            }
        }
        catch (Exception error) when (FileSystem.IsAccessError(error))
        {
            throw new IOException($"The saved game cannot be opened, and nothing in it was changed. {error.Message}", error);
        }
    }

    /// <summary>Finishes the writes that a killed run has left in the journal.</summary>
    void CompleteInterruptedWrites()
    {
        if (!File.Exists(journalPath)) return;
        try
        {
            var texts = Json.Read<Dictionary<string, string>>(ReadText(journalPath, out _)) ?? [];
            // Texts that are already in their files are left out: writing them again would replace their .bak files.
            textsOnlyInJournal = new(texts.Where(pair => !FileContains(GetPath(pair.Key), pair.Value)));
        }
        catch (Exception error) when (!FileSystem.IsAccessError(error))
        {
            world.Log.Error("The journal of the last run cannot be read. All saved files stay as they are.", error);
            RenameDamagedFile(journalPath);
            return;
        }
        foreach (var (key, problem) in WriteJournalToFiles()) world.Log.Warn($"{key} stays in the journal for now: {problem}");
    }

    bool FileContains(string path, string text)
    {
        try { return File.Exists(path) && ReadText(path, out _) == text; }
        catch (Exception error) when (!FileSystem.IsAccessError(error))
        {
            world.Log.Error($"{Path.GetFileName(path)} is damaged. It is kept as .bad and written anew.", error);
            RenameDamagedFile(path);
            return false;
        }
    }

    /// <summary>
    /// Whether a file exists. One that was read at the start counts even if its
    /// disk has been removed since: otherwise, a new game would begin.
    /// </summary>
    bool FileExists(string path) => textsReadAtLaunch.ContainsKey(path) || Path.Exists(path);

    /// <summary>Returns the id of the saved game that is in the folder now, or null.</summary>
    string? FindSavedGameId()
    {
        var path = GetPath(Preferences.Key);
        try
        {
            var there = File.Exists(path) && !IsFileTooLarge(path)
                ? Preferences.ReadSavedGameId(FileSystem.Read(path, arePreferencesLocked ? 1 : FileSystem.MaxTries))
                : null;
            arePreferencesLocked = false;
            return there;
        }
        catch (Exception error) when (FileSystem.IsAccessError(error))
        {
            arePreferencesLocked = true;
            return null;
        }
    }

    /// <summary>Returns the text in a file, without its checksum. Throws if the checksum doesn't match.</summary>
    string ReadText(string path, out bool hasChecksum)
    {
        if (!textsReadAtLaunch.ContainsKey(path) && (Directory.Exists(path) || IsFileTooLarge(path)))
            throw new InvalidDataException("This is not a saved record.");
        var stored = textsReadAtLaunch.GetValueOrDefault(path) ?? FileSystem.Read(path);
        var text = ChecksumSeal.Open(stored) ?? throw new InvalidDataException("The checksum doesn't fit.");
        hasChecksum = text.Length < stored.Length;
        return text;
    }

    static bool IsFileTooLarge(string path) => FileSystem.GetLength(path) > MaxFileBytes;

    string GetPath(string key) => FileNameRules.IsSafeFileName(key)
        ? Path.Combine(dataFolder, key)
        : throw new ArgumentException($"\"{key}\" cannot be the name of a saved file.");

    /// <summary>Writes a text to a file. Returns an error message, or null.</summary>
    string? WriteOrGetError(string path, string text, bool keepBackup = true)
    {
        var next = path + ".tmp";
        try
        {
            var isBlocked = Directory.Exists(path) || unmovableDamagedFiles.ContainsKey(path) && File.Exists(path);
            if (isBlocked && MoveAsideOrGetError(path) is { } problem) return problem;
            unmovableDamagedFiles.TryRemove(path, out _);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (OperatingSystem.IsWindows()) FileSystem.MakeWritable(next, path, path + ".bak");
            // A killed run may have left this file behind. Even if another user owns it, it can be deleted, since the folder is the player's.
            FileSystem.TryDelete(next);
            // An empty file means that the text was emptied on purpose.
            FileSystem.Write(next, text == "" ? "" : ChecksumSeal.Close(text));
            // Checked just before the old file is replaced, because the disk may come back in the middle of a save.
            HasOlderGameReappeared = FindSavedGameId() is { } there && there != savedGameId;
            if (HasOlderGameReappeared) throw new IOException("An older game has come back with its disk. The next start goes on with that one.");
            FileSystem.Retry(() =>
            {
                // An empty file is not worth keeping, and a pipe, which has no length either, cannot be copied.
                if (keepBackup && File.Exists(path) && FileSystem.GetLength(path) > 0) File.Replace(next, path, path + ".bak");
                else File.Move(next, path, overwrite: true);
            });
            textsReadAtLaunch.TryRemove(path, out _);
            textsReadAtLaunch.TryRemove(path + ".bak", out _);
            if (text == "") FileSystem.Retry(() => File.Delete(path + ".bak"));
            writeTimes[path] = FileSystem.GetWriteTime(path);
            if (path == GetPath(Preferences.Key)) savedGameId = Preferences.ReadSavedGameId(text);
            return null;
        }
        catch (Exception error)
        {
            // Half a file is useless, and takes up room on a full disk.
            FileSystem.TryDelete(next);
            return error.Message;
        }
    }
}

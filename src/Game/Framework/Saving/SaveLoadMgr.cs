using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Saves the player's progress. A module is restored when it registers, and saved soon after each change, or at once when the player leaves.
/// A fresh start never overwrites saved data.
/// </summary>
public sealed partial class SaveLoadMgr : HostSingleton<SaveLoadMgr>, IUpdate
{
    const string VersionKey = "SavedByVersion", NewerCopySuffix = ".newer";

    /// <summary>In milliseconds. Important changes are saved after the minimum interval, all others after the maximum.</summary>
    const int MinSaveInterval = 500, SaveRetryInterval = 5000, MaxSaveInterval = 3000;

    /// <summary>Seconds without a touch after which only important modules are saved. Others change by themselves, and would keep the disk busy.</summary>
    const double IdleTimeout = 60;

    readonly Dictionary<string, ISaveDelegate> allSaveInterfaces = [];
    /// <summary>The keys of modules that could not be saved.</summary>
    readonly HashSet<string> unsavedKeys = [];
    Dictionary<string, string> saveData = [];
    HashSet<string> impontPoint = [];
    List<string> allPoint = [];
    bool initFinish, hasLostSaveData;
    /// <summary>Number of consecutive failed saves.</summary>
    int failedSaveCount;
    long lastSaveTime, lastFullScanTime;

    protected override void Created()
    {
        lastSaveTime = World.Clock.ElapsedMilliseconds;
        World.Lifecycle.OnSave(SaveNow);
    }

    /// <param name="importantKeys">Modules that are saved at once when they change.</param>
    /// <param name="allKeys">All keys that the game knows.</param>
    public void Init(IEnumerable<string> importantKeys, IEnumerable<string> allKeys)
    {
        impontPoint = [.. importantKeys];
        allPoint = [.. allKeys];
        BackUpSaveFromNewerVersion();
    }

    /// <summary>Enables the saving of changes while the game runs.</summary>
    public void InitFinish() => initFinish = true;

    /// <summary>Restores the module's data and registers it for saving. A module without a key starts fresh and is never saved.</summary>
    public void RegisterAutoSave(ISaveDelegate? module, bool isLoadNow = true)
    {
        if (module == null) return;
        var key = module.SaveContentKey;
        if (key == "")
        {
            module.RecoverSaveData("");
            return;
        }
        if (!saveData.TryGetValue(key, out var known) || !module.RecoverSaveData(known))
        {
            var stored = ReadFromDisk(key, "", module.RecoverSaveData);
            if (stored == "") module.RecoverSaveData("");
            else saveData[key] = stored;
        }
        // Must come last: if the saved file can't be opened, reading it throws. The module must not be saved then, or it would overwrite the file.
        allSaveInterfaces[key] = module;
    }

    /// <summary>Returns the text last saved under a key, or an empty string if there is none.</summary>
    public string GetSaveContent(string key) => GetSaveData(key, "");

    public string GetSaveData(string key, string defaultText)
    {
        if (key == "") return defaultText;
        if (saveData.TryGetValue(key, out var known)) return known;
        var stored = ReadFromDisk(key, "");
        if (stored == "") return defaultText;
        saveData[key] = stored;
        return stored;
    }

    /// <summary>Returns the text of a file. If that is damaged, returns its last good version, and if there is none, the default text.</summary>
    public string ReadFromDisk(string key, string defaultText) => ReadFromDisk(key, defaultText, static _ => true);

    string ReadFromDisk(string key, string defaultText, Func<string, bool> isValid)
    {
        var stored = World.Storage.Read(key,
            text => EncryptUtility.DecryptWithStringContent(text) is { Length: > 0 } content && isValid(content) ? content : null);
        hasLostSaveData |= stored.IsDamaged;
        return stored.Text == "" ? defaultText : stored.Text;
    }

    /// <summary>Returns true once after all saved versions of a module were damaged, so that the player can be told.</summary>
    public bool TakeDataLossFlag()
    {
        var had = hasLostSaveData;
        hasLostSaveData = false;
        return had;
    }

    public void Update()
    {
        if (initFinish) ForeachLowPrioritySave();
    }

    /// <summary>Saves when an important module has changed, or when other changes have waited long enough.</summary>
    public void ForeachLowPrioritySave()
    {
        var sinceLast = World.Clock.ElapsedMilliseconds - lastSaveTime;
        if (sinceLast <= MinSaveInterval) return;
        // Comparing all modules takes a seventh of a millisecond, so it isn't done in each frame.
        var onlyImportant = sinceLast < MaxSaveInterval || World.Clock.ElapsedMilliseconds - lastFullScanTime < MinSaveInterval
            || World.IdleSeconds > IdleTimeout;
        if (!onlyImportant) lastFullScanTime = World.Clock.ElapsedMilliseconds;
        foreach (var (key, module) in allSaveInterfaces)
        {
            if (onlyImportant && !impontPoint.Contains(key)) continue;
            if (!HasChanged(key, module)) continue;
            SaveAll();
            return;
        }
        // The first retry comes soon, because many failures are short. Later ones wait longer.
        if (unsavedKeys.Count > 0 && (failedSaveCount == 1 || sinceLast > SaveRetryInterval)) SaveAll();
    }

    /// <summary>Saves all modules that have changed, and those whose files must be written again. The files are written in the background.</summary>
    public void SaveAll()
    {
        lastSaveTime = World.Clock.ElapsedMilliseconds;
        Dictionary<string, string>? texts = null;
        foreach (var (key, module) in allSaveInterfaces)
        {
            if (!unsavedKeys.Contains(key) && !World.Storage.NeedsWriting(key) && !HasChanged(key, module)) continue;
            try
            {
                var text = module.SaveContent;
                saveData[key] = text;
                (texts ??= [])[key] = text;
                unsavedKeys.Remove(key);
            }
            catch (Exception error)
            {
                unsavedKeys.Add(key);
                World.Log.Error($"{key} could not be serialised; its last saved version is kept", error);
            }
        }
        if (texts == null) return;
        var (left, hasFailed) = (texts.Count, false);
        World.Storage.WriteInBackground(texts, EncryptUtility.EncryptWithStringResult, (key, isWritten) =>
        {
            if (!isWritten) unsavedKeys.Add(key);
            hasFailed |= !isWritten;
            if (--left > 0) return;
            failedSaveCount = hasFailed ? failedSaveCount + 1 : 0;
            if (failedSaveCount > 1) GameMain.Event.Broadcast(MessageEventName.SAVE_FAILED, failedSaveCount == 2);
        });
    }

    /// <summary>Whether a module has changed. One that can't be serialised counts as changed once, and is then retried with the other unsaved ones.</summary>
    bool HasChanged(string key, ISaveDelegate module)
    {
        try { return module.IsNeedSave; }
        catch (Exception) { return !unsavedKeys.Contains(key); }
    }

    /// <summary>The key of the text that tells players why nothing can be saved.</summary>
    public string SaveErrorTextKey => World.Storage.HasOlderGameReappeared ? "Save_older_game" : "Save_failed";

    /// <summary>Retries what could not be saved. Called at the very end, after the last save. Returns false if it fails again.</summary>
    public bool RetryFailedSaves()
    {
        if (unsavedKeys.Count > 0) SaveAll();
        World.Storage.Finish();
        return unsavedKeys.Count == 0;
    }

    /// <summary>Called when the player leaves. If the game is paused, all is on disk when this returns; otherwise it's written in the background.</summary>
    void SaveNow()
    {
        if (!World.Lifecycle.IsPaused)
        {
            SaveAll();
            return;
        }
        // Waits for running writes first, so that SaveAll retries those that fail.
        World.Storage.Finish();
        SaveAll();
        World.Storage.Finish();
    }

    /// <summary>Copies all saved files if a newer version of the program has written them. This version drops fields that it doesn't know.</summary>
    void BackUpSaveFromNewerVersion()
    {
        var own = World.Device.AppVersion;
        var last = World.Preferences.Get(VersionKey, own);
        if (Version.TryParse(last, out var version) && version > Version.Parse(own))
        {
            try
            {
                foreach (var key in allPoint) World.Storage.Copy(key, key + NewerCopySuffix);
            }
            // The game must not go on: it would overwrite what it can't copy. The player sees this message, so it is the innermost one.
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                throw new IOException($"The saved game comes from version {last}, and can't be copied for version {own}: {error.Message}");
            }
            World.Log.Warn($"The saved game comes from version {last}. It is kept, and version {own} goes on with a copy.");
        }
        World.Preferences.Set(VersionKey, own);
    }
}

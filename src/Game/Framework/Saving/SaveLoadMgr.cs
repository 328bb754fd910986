using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>
/// Keeps the player's progress. A module is restored when it registers, and saved soon after it has changed, at once when the player leaves.
/// Nothing that was saved is overwritten by a fresh start.
/// </summary>
public sealed partial class SaveLoadMgr : HostSingleton<SaveLoadMgr>, IFrame
{
    const string LastProgram = "SavedByVersion", NewerCopy = ".newer";

    /// <summary>Milliseconds between saves: at least, after a failure, and of changes that alone are not worth a save.</summary>
    const int ShortestInterval = 500, RetryInterval = 5000, LongestInterval = 3000;

    /// <summary>Seconds after the last touch, from which only what is important is saved: the rest changes by itself, and an open game leaves the disk alone.</summary>
    const double Idle = 60;

    readonly Dictionary<string, ISaveDelegate> allSaveInterfaces = [];
    /// <summary>Changes that could not be saved yet.</summary>
    readonly HashSet<string> unsaved = [];
    Dictionary<string, string> saveData = [];
    HashSet<string> impontPoint = [];
    List<string> allPoint = [];
    bool initFinish, hasLost;
    /// <summary>Saves in a row that the disk has refused.</summary>
    int failures;
    long lastSaveTime, lastLook;

    protected override void Created()
    {
        lastSaveTime = World.Clock.Milliseconds;
        World.Notices.OnSave(SaveNow);
    }

    /// <param name="important">Modules that are saved at once when they change.</param>
    /// <param name="all">All keys that the game knows.</param>
    public void Init(IEnumerable<string> important, IEnumerable<string> all)
    {
        impontPoint = [.. important];
        allPoint = [.. all];
        KeepNewerRecords();
    }

    /// <summary>From now on changes are saved while the game runs.</summary>
    public void InitFinish() => initFinish = true;

    /// <summary>Restores the module now and saves it from now on. A module without a key starts fresh and is never saved.</summary>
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
        // Not before: a record that can't be opened isn't written over.
        allSaveInterfaces[key] = module;
    }

    /// <summary>The text last saved under a key, or an empty one.</summary>
    public string GetSaveContent(string key) => GetSaveData(key, "");

    public string GetSaveData(string key, string defaultText)
    {
        if (key == "") return defaultText;
        if (saveData.TryGetValue(key, out var known)) return known;
        var stored = ReadFromDisk(key, "");
        return stored == "" ? defaultText : saveData[key] = stored;
    }

    /// <summary>The text of a file, of its last good version when it is damaged, or the default text.</summary>
    public string ReadFromDisk(string key, string defaultText) => ReadFromDisk(key, defaultText, static _ => true);

    string ReadFromDisk(string key, string defaultText, Func<string, bool> accepts)
    {
        var stored = World.Store.Read(key,
            text => EncryptUtility.DecryptWithStringContent(text) is { Length: > 0 } content && accepts(content) ? content : null);
        hasLost |= stored.IsDamaged;
        return stored.Text == "" ? defaultText : stored.Text;
    }

    /// <summary>True once after records turned out to be damaged in all their versions, so that the player hears of it.</summary>
    public bool TakeLoss()
    {
        var had = hasLost;
        hasLost = false;
        return had;
    }

    public void Frame()
    {
        if (initFinish) ForeachLowPrioritySave();
    }

    /// <summary>Saves when an important module has changed, or when other changes have waited long enough.</summary>
    public void ForeachLowPrioritySave()
    {
        var sinceLast = World.Clock.Milliseconds - lastSaveTime;
        if (sinceLast <= ShortestInterval) return;
        // Writing them all down to compare them takes a seventh of a millisecond.
        var canWait = sinceLast < LongestInterval || World.Clock.Milliseconds - lastLook < ShortestInterval || World.Untouched > Idle;
        if (!canWait) lastLook = World.Clock.Milliseconds;
        foreach (var (key, module) in allSaveInterfaces)
        {
            if (canWait && !impontPoint.Contains(key) || !HasChanged(key, module)) continue;
            SaveAll();
            return;
        }
        // Whether it was only for a moment is known at once.
        if (unsaved.Count > 0 && (failures == 1 || sinceLast > RetryInterval)) SaveAll();
    }

    /// <summary>Saves all that has changed, and what the store wants anew. The disk does its part while the game goes on.</summary>
    public void SaveAll()
    {
        lastSaveTime = World.Clock.Milliseconds;
        Dictionary<string, string>? texts = null;
        foreach (var (key, module) in allSaveInterfaces)
        {
            if (!unsaved.Contains(key) && !World.Store.NeedsWriting(key) && !HasChanged(key, module)) continue;
            try
            {
                var text = module.SaveContent;
                saveData[key] = text;
                (texts ??= [])[key] = text;
                unsaved.Remove(key);
            }
            catch (Exception error)
            {
                unsaved.Add(key);
                World.Log.Error($"{key} could not be written down; what was saved before stays", error);
            }
        }
        if (texts == null) return;
        var (left, hasFailed) = (texts.Count, false);
        World.Store.WriteSoon(texts, EncryptUtility.EncryptWithStringResult, (key, written) =>
        {
            if (!written) unsaved.Add(key);
            hasFailed |= !written;
            if (--left > 0) return;
            failures = hasFailed ? failures + 1 : 0;
            if (failures > 1) GameMain.Event.Broadcast(MessageEventName.SAVE_FAILED, failures == 2);
        });
    }

    /// <summary>What can't be written down can't be compared either. It is tried once, and then with all that could not be saved.</summary>
    bool HasChanged(string key, ISaveDelegate module)
    {
        try { return module.IsNeedSave; }
        catch (Exception) { return !unsaved.Contains(key); }
    }

    /// <summary>The text that tells players why nothing can be saved.</summary>
    public string Problem => World.Store.IsOlderGameBack ? "Save_older_game" : "Save_failed";

    /// <summary>For the very end, when the game has saved itself already: tries once more what has failed. False when it fails again.</summary>
    public bool SaveRest()
    {
        if (unsaved.Count > 0) SaveAll();
        World.Store.Finish();
        return unsaved.Count == 0;
    }

    /// <summary>The player leaves. When he leaves for good, everything is on the disk when this returns; else the game goes on, without a jerk.</summary>
    void SaveNow()
    {
        if (!World.Notices.IsPaused)
        {
            SaveAll();
            return;
        }
        // What has just failed is tried once more.
        World.Store.Finish();
        SaveAll();
        World.Store.Finish();
    }

    /// <summary>A newer program may have saved what this one does not know and would drop: its records are kept beside.</summary>
    void KeepNewerRecords()
    {
        var own = World.Device.AppVersion;
        var last = World.Preferences.Get(LastProgram, own);
        if (Version.TryParse(last, out var version) && version > Version.Parse(own))
        {
            World.Log.Warn($"The saved game comes from version {last}. It is kept, and version {own} goes on with a copy.");
            foreach (var key in allPoint) World.Store.Copy(key, key + NewerCopy);
        }
        World.Preferences.Set(LastProgram, own);
    }
}

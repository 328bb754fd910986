using Coralby.Engine;

namespace Coralby.Game.Framework;

// The game doesn't use these members. Some of them write and read the save format of older versions, with one file for all modules.
partial class SaveLoadMgr
{
    const string SAVE_PATH = "save.dat", SAVE_PATH_TEMP = "temp_save.dat";

    long saveIndex;

    public string GetInternalStoragePath() => World.Setup.DataFolder;

    public string GetTargetPath(string name) => Path.Combine(GetInternalStoragePath(), name);

    /// <summary>Writes the last saved state of every module, even of those that have not registered in this run.</summary>
    public void WriteAllFile()
    {
        ReadAllFile();
        var record = new SaveData { id = ++saveIndex, data = saveData };
        try
        {
            File.WriteAllBytes(GetTargetPath(SAVE_PATH_TEMP), EncryptUtility.Encrypt(Json.Write(record)));
            File.Move(GetTargetPath(SAVE_PATH_TEMP), GetTargetPath(SAVE_PATH), overwrite: true);
        }
        catch (Exception error)
        {
            World.Log.Error("The record of all modules could not be written", error);
        }
    }

    /// <summary>Reads the saved data from a file. Returns null if the file doesn't exist or can't be read.</summary>
    public SaveData? GetSaveData(string path)
    {
        try
        {
            return File.Exists(path) && Json.Read<SaveData>(EncryptUtility.Decrypt(File.ReadAllBytes(path))) is { data.Count: > 0 } record ? record : null;
        }
        catch (Exception error)
        {
            World.Log.Error($"{Path.GetFileName(path)} cannot be read and is left out", error);
            return null;
        }
    }

    /// <summary>Loads the newer of two saves. Modules that register afterwards are restored from it.</summary>
    public bool TryReadSaveDataFull(SaveData other, SaveData target) => TryReadSaveDataOne(target.id < other.id ? other : target);

    /// <inheritdoc cref="TryReadSaveDataFull"/>
    public bool TryReadSaveDataOne(SaveData target)
    {
        saveIndex = target.id;
        saveData = target.data;
        return true;
    }

    float saveTimer;

    /// <summary>The saved modules, by key.</summary>
    public IReadOnlyDictionary<string, ISaveDelegate> Modules => allSaveInterfaces;

    public void UnregisterAutoSave(ISaveDelegate? module)
    {
        if (module != null) allSaveInterfaces.Remove(module.SaveContentKey);
    }

    /// <summary>Reads the saved data of all modules at once, rather than each when it is first requested.</summary>
    public void ReadAllFile()
    {
        foreach (var key in allPoint) GetSaveContent(key);
    }

    /// <summary>Encrypts a text and writes it to a file immediately, not in the background. Returns false on failure.</summary>
    public bool WriteToDiskWithFileName(string fileName, string text) => World.Storage.Write(fileName, EncryptUtility.EncryptWithStringResult(text));

    /// <summary>Writes a module's text to the preferences. It is read from there if the module has no file of its own.</summary>
    public void WriteToDisk(string key, string text) => World.Preferences.Set(key, EncryptUtility.EncryptWithStringResult(text));

    /// <summary>Saves, unless the last save was less than half a second ago.</summary>
    public void LowPrioritySave()
    {
        if (World.Clock.ElapsedMilliseconds - lastSaveTime > MinSaveInterval) SaveAll();
    }

    public void HighPrioritySave() => SaveAll();

    /// <summary>Saves once a second. To be called every frame.</summary>
    public void CheckSaveInterval()
    {
        saveTimer += World.FrameTime;
        if (saveTimer < SaveConfig.SAVE_DATA_INTERVAL_CD) return;
        saveTimer = 0;
        LowPrioritySave();
    }
}

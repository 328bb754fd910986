using Coralby.Engine;

namespace Coralby.Game.Framework;

// The game doesn't use these members. The first half is the save format of older versions, with one file for all modules. It can still be written and read.
partial class SaveLoadMgr
{
    const string SAVE_PATH = "save.dat", SAVE_PATH_TEMP = "temp_save.dat";

    long saveIndex;

    public string GetInternalStoragePath() => World.Setup.DataFolder;

    public string GetTargetPath(string name) => Path.Combine(GetInternalStoragePath(), name);

    /// <summary>Writes what was last saved of every module, also of those that have not registered in this run.</summary>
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

    /// <summary>Returns the record in a file, or null if there is none that can be read.</summary>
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

    /// <summary>Takes over the newer of two records. Modules that register from then on are restored from it.</summary>
    public bool TryReadSaveDataFull(SaveData other, SaveData target) => TryReadSaveDataOne(target.id < other.id ? other : target);

    /// <inheritdoc cref="TryReadSaveDataFull"/>
    public bool TryReadSaveDataOne(SaveData target)
    {
        saveIndex = target.id;
        saveData = target.data;
        return true;
    }

    float saveTimer;

    /// <summary>The modules that are saved, by their keys.</summary>
    public IReadOnlyDictionary<string, ISaveDelegate> Modules => allSaveInterfaces;

    public void UnregisterAutoSave(ISaveDelegate? module)
    {
        if (module != null) allSaveInterfaces.Remove(module.SaveContentKey);
    }

    /// <summary>Reads all records at once. Without it each is read when it is first asked for.</summary>
    public void ReadAllFile()
    {
        foreach (var key in allPoint) GetSaveContent(key);
    }

    /// <summary>Writes one record to its file at once, not in the background. Returns false on failure.</summary>
    public bool WriteToDiskWithFileName(string fileName, string text) => World.Storage.Write(fileName, EncryptUtility.EncryptWithStringResult(text));

    /// <summary>Writes one record to the preferences, from which records without a file of their own are read.</summary>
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

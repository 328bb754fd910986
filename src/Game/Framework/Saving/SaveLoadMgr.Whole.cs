using Coralby.Engine;

namespace Coralby.Game.Framework;

// The form of older versions: one file for all modules. It can still be written and taken over.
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

    /// <summary>The record of a file, or nothing when there is none that can be read.</summary>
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
    public bool TryReadSaveDataFull(SaveData temp, SaveData target) => TryReadSaveDataOne(target.id < temp.id ? temp : target);

    /// <inheritdoc cref="TryReadSaveDataFull"/>
    public bool TryReadSaveDataOne(SaveData target)
    {
        saveIndex = target.id;
        saveData = target.data;
        return true;
    }
}

using System.Text.Json;

namespace Coralby.Engine;

/// <summary>Stores small texts by name, separately from the other saved data.</summary>
public sealed class Preferences
{
    internal const string Key = "Preferences";

    readonly World world;
    Dictionary<string, string>? texts;
    bool hasWriteFailed;

    internal Preferences(World world)
    {
        this.world = world;
        world.Lifecycle.OnSave(Save);
    }

    /// <summary>Read at the first use.</summary>
    Dictionary<string, string> Texts => texts ??= Load();

    /// <summary>Returns the id of the saved game that stored preferences belong to. Null if they are damaged or have no id yet.</summary>
    internal static string? ReadSavedGameId(string storedPreferences)
    {
        try { return Json.Read<Dictionary<string, string>>(ChecksumSeal.Open(storedPreferences) ?? "")?.GetValueOrDefault(Device.InstallIdKey); }
        catch (JsonException) { return null; }
    }

    public bool Has(string name) => Texts.ContainsKey(name);

    public string Get(string name, string defaultValue) => Texts.GetValueOrDefault(name, defaultValue);

    public void Set(string name, string text)
    {
        if (Texts.TryGetValue(name, out var known) && known == text) return;
        Texts[name] = text;
        hasWriteFailed = false;
        world.Storage.WriteInBackground(Key, Json.Write(Texts), isWritten => hasWriteFailed |= !isWritten);
    }

    void Save()
    {
        world.Storage.Finish();
        if (hasWriteFailed || world.Storage.NeedsWriting(Key)) hasWriteFailed = !world.Storage.Write(Key, Json.Write(Texts));
    }

    Dictionary<string, string> Load()
    {
        // Set first, to prevent endless recursion: Read may fall back to an older entry in these preferences.
        texts = [];
        Dictionary<string, string>? stored = null;
        world.Storage.Read(Key, text =>
        {
            stored = Json.Read<Dictionary<string, string>>(text);
            return stored == null ? null : text;
        });
        return stored ?? [];
    }
}

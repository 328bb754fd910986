using System.Text.Json;

namespace Coralby.Engine;

/// <summary>Small texts by name that belong to no record.</summary>
public sealed class Preferences
{
    internal const string Key = "Preferences";

    readonly World world;
    Dictionary<string, string>? texts;
    bool hasFailed;

    internal Preferences(World world)
    {
        this.world = world;
        world.Notices.OnSave(Save);
    }

    /// <summary>Read at the first use.</summary>
    Dictionary<string, string> Texts => texts ??= Load();

    /// <summary>Returns the id of the saved game that stored preferences belong to. Null if they are damaged or have no id yet.</summary>
    internal static string? GameIdIn(string stored)
    {
        try { return Json.Read<Dictionary<string, string>>(Seal.Open(stored) ?? "")?.GetValueOrDefault(Device.IdKey); }
        catch (JsonException) { return null; }
    }

    public bool Has(string name) => Texts.ContainsKey(name);

    public string Get(string name, string otherwise) => Texts.GetValueOrDefault(name, otherwise);

    public void Set(string name, string text)
    {
        if (Texts.TryGetValue(name, out var known) && known == text) return;
        Texts[name] = text;
        hasFailed = false;
        world.Store.WriteInBackground(Key, Json.Write(Texts), written => hasFailed |= !written);
    }

    void Save()
    {
        world.Store.Finish();
        if (hasFailed || world.Store.NeedsWriting(Key)) hasFailed = !world.Store.Write(Key, Json.Write(Texts));
    }

    Dictionary<string, string> Load()
    {
        // Set first: the store looks here for texts that have no file.
        texts = [];
        Dictionary<string, string>? stored = null;
        world.Store.Read(Key, text =>
        {
            stored = Json.Read<Dictionary<string, string>>(text);
            return stored == null ? null : text;
        });
        return stored ?? [];
    }
}

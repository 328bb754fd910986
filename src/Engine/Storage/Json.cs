using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Coralby.Engine;

/// <summary>
/// Converts records to text and back. All public fields and properties are written. Members that the text lacks keep their
/// values, unknown ones are skipped, and stored items are added to those that the constructor has put into a list. Where a
/// member may hold derived records, its type names them with <see cref="JsonDerivedTypeAttribute"/>; no others are ever created.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        AllowOutOfOrderMetadataProperties = true,
        // A NaN or infinity must not keep a player's whole record from being saved.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    static readonly JsonSerializerOptions IndentedOptions = new(Options) { WriteIndented = true };

    static bool IsCollection(JsonPropertyInfo member) =>
        member.Get != null && typeof(IEnumerable).IsAssignableFrom(member.PropertyType) && member.PropertyType != typeof(string);

    /// <summary>A stored null counts as missing where code relies on a value, also inside lists and maps.</summary>
    static void IgnoreNulls(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        var many = type.Properties.Where(IsCollection).ToArray();
        if (many.Length > 0) type.OnDeserialized += record =>
        {
            foreach (var member in many) DropNulls(member.Get!(record), $"{type.Type.Name}.{member.Name}");
        };
        foreach (var member in type.Properties)
            if (member is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
                member.Set = (record, value) =>
                {
                    if (value != null) set(record, value);
                };
    }

    static void DropNulls(object? collection, string name)
    {
        var before = (collection as ICollection)?.Count;
        if (collection is IDictionary map)
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] == null).ToArray()) map.Remove(key);
        else if (collection is IList { IsFixedSize: false } list)
            for (var i = list.Count - 1; i >= 0; i--)
                if (list[i] == null) list.RemoveAt(i);
        if (before != (collection as ICollection)?.Count && World.HasCurrent)
            World.Current.Log.Warn($"{name} was saved with empty (null) entries; they are left out.");
    }

    /// <summary>Writes a new record on another thread. The first time takes long for each type, so this is done before it matters.</summary>
    public static void WarmUp<T>() where T : new() => Task.Run(static () => Write(new T()));

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Converts a record to text with a line for each value, for people to read.</summary>
    public static string WriteIndented<T>(T value) => JsonSerializer.Serialize(value, IndentedOptions);

    /// <summary>Reads a record. Returns null for an empty text and for "null".</summary>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static T? Read<T>(string text) => string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);
}

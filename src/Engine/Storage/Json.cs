using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Coralby.Engine;

/// <summary>
/// Converts objects to JSON and back. All public fields and properties are written. When reading, members that the text lacks keep
/// their values, unknown ones are skipped, and stored items are added to those that the constructor has put into a list. If a
/// member may hold derived types, its type lists them with <see cref="JsonDerivedTypeAttribute"/>; no others are ever created.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        AllowOutOfOrderMetadataProperties = true,
        // A NaN or infinity must not prevent the rest of the player's data from being saved.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    static readonly JsonSerializerOptions IndentedOptions = new(Options) { WriteIndented = true };

    static bool IsCollection(JsonPropertyInfo member) =>
        member.Get != null && typeof(IEnumerable).IsAssignableFrom(member.PropertyType) && member.PropertyType != typeof(string);

    /// <summary>Ignores stored nulls for members that can't be null, and removes nulls from lists and maps.</summary>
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

    /// <summary>Prepares a type for <see cref="Write{T}"/>, on another thread. The first call is slow for each type.</summary>
    public static void WarmUp<T>() where T : new() => Task.Run(static () => Write(new T()));

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Converts an object to indented JSON, for people to read.</summary>
    public static string WriteIndented<T>(T value) => JsonSerializer.Serialize(value, IndentedOptions);

    /// <summary>Reads an object from JSON. Returns null if the text is blank or "null".</summary>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static T? Read<T>(string text) => string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);
}

using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Converts objects to JSON and back, by the rules of <see cref="Json"/>.</summary>
public static class ToolJson
{
    static readonly JsonSerializerOptions indentedOptions = new() { WriteIndented = true, IndentSize = 4,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string SerializeObject<T>(T value) => Json.Write(value);
    public static T? DeserializeObject<T>(string data) => Json.Read<T>(data);
    public static string classToJson<T>(T p_object) => Json.Write(p_object);
    public static T? JsonToClass<T>(string p_strJson) => Json.Read<T>(p_strJson);

    /// <summary>Always returns an empty array.</summary>
    public static T[] JsonToClasses<T>(string p_strJson) => [];

    /// <summary>Formats JSON with one member per line. Returns an empty string and "null" unchanged.</summary>
    public static string Convert2PrettyPrint(string str) => Json.Read<JsonElement?>(str) is { } tree
        ? JsonSerializer.Serialize(tree, indentedOptions) : str;
}

public abstract class IMyCloneable<T> where T : IMyCloneable<T>
{
    /// <summary>
    /// Options for copying: lists and dictionaries replace those that the constructor has created, whereas <see cref="Json"/> would add to them.
    /// </summary>
    static readonly JsonSerializerOptions copyOptions = new() { IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    public virtual object Clone() => MemberwiseClone();

    /// <summary>Returns a shallow copy, which shares all referenced objects with the original.</summary>
    public T ShallowClone() => (T)Clone();

    /// <summary>Returns a deep copy. Lists without a setter aren't copied: they have the constructor's contents.</summary>
    public T DeepClone() => JsonSerializer.Deserialize<T>(Json.Write((T)this), copyOptions)!;
}

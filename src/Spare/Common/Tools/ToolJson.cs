using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Saved records as text. See <see cref="Json"/> for what is kept and what is never built.</summary>
public static class ToolJson
{
    static readonly JsonSerializerOptions pretty = new() { WriteIndented = true, IndentSize = 4, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string SerializeObject<T>(T o) => Json.Write(o);
    public static T? DeserializeObject<T>(string data) => Json.Read<T>(data);
    public static string classToJson<T>(T p_object) => Json.Write(p_object);
    public static T? JsonToClass<T>(string p_strJson) => Json.Read<T>(p_strJson);

    /// <summary>Never reads anything.</summary>
    public static T[] JsonToClasses<T>(string p_strJson) => [];

    /// <summary>The same text, one member a line. Nothing and "null" stay as they are.</summary>
    public static string Convert2PrettyPrint(string str) => Json.Read<JsonElement?>(str) is { } tree ? JsonSerializer.Serialize(tree, pretty) : str;
}

/// <summary>A record that can be copied.</summary>
public abstract class IMyCloneable<T> where T : IMyCloneable<T>
{
    /// <summary>Lists and maps take the place of what the constructor has made. <see cref="Json"/> would add to it.</summary>
    static readonly JsonSerializerOptions copying = new() { IncludeFields = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    public virtual object Clone() => MemberwiseClone();

    /// <summary>Shares what the record refers to.</summary>
    public T ShallowClone() => (T)Clone();

    /// <summary>Shares nothing. Lists without a setter come as the constructor makes them.</summary>
    public T DeepClone() => JsonSerializer.Deserialize<T>(Json.Write((T)this), copying)!;
}

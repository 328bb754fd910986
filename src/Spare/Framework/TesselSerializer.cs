namespace Coralby.Game.Framework;

/// <summary>
/// Writes and reads data whose format may change. The first three bytes identify the kind of data, the fourth the version; the version's callback
/// writes the rest. Older versions stay readable as long as their callbacks are registered.
/// </summary>
public abstract class TesselSerializer<T>
{
    public delegate bool SerializeCallback(Stream stream, T data);
    public delegate T DeserializeCallback(Stream stream);
    public delegate bool TryGetValueCallback(Stream stream, string key, out object? value);

    readonly SortedDictionary<byte, SerializeCallback> m_SerializeCallbacks = [];
    readonly Dictionary<byte, DeserializeCallback> m_DeserializeCallbacks = [];
    readonly Dictionary<byte, TryGetValueCallback> m_TryGetValueCallbacks = [];

    public void RegisterSerializeCallback(byte version, SerializeCallback callback) => m_SerializeCallbacks[version] = callback;

    public void RegisterDeserializeCallback(byte version, DeserializeCallback callback) => m_DeserializeCallbacks[version] = callback;

    public void RegisterTryGetValueCallback(byte version, TryGetValueCallback callback) => m_TryGetValueCallbacks[version] = callback;

    /// <summary>Writes the newest version.</summary>
    public bool Serialize(Stream stream, T data) => m_SerializeCallbacks.Count == 0
        ? throw new TesselException("No serialize callback registered.")
        : Serialize(stream, data, m_SerializeCallbacks.Keys.Last());

    public bool Serialize(Stream stream, T data, byte version)
    {
        stream.Write(Header);
        stream.WriteByte(version);
        return m_SerializeCallbacks.TryGetValue(version, out var callback)
            ? callback(stream, data)
            : throw new TesselException($"Serialize callback '{version}' is not exist.");
    }

    public T Deserialize(Stream stream)
    {
        Span<byte> found = stackalloc byte[3];
        if (!HasHeader(stream, found))
            throw new TesselException($"Header is invalid, need '{Text(Header)}', current '{Text(found)}'.");
        var version = (byte)stream.ReadByte();
        return m_DeserializeCallbacks.TryGetValue(version, out var callback)
            ? callback(stream)
            : throw new TesselException($"Deserialize callback '{version}' is not exist.");
    }

    /// <summary>Reads a single value. Returns false if the data is of another kind, or of an unknown version.</summary>
    public bool TryGetValue(Stream stream, string key, out object? value)
    {
        value = null;
        return HasHeader(stream, stackalloc byte[3])
            && m_TryGetValueCallbacks.TryGetValue((byte)stream.ReadByte(), out var callback)
            && callback(stream, key, out value);
    }

    protected abstract byte[] GetHeader();

    ReadOnlySpan<byte> Header => GetHeader().AsSpan(0, 3);

    bool HasHeader(Stream stream, Span<byte> buffer)
    {
        // After the end, ReadByte returns -1, which becomes 255.
        for (var i = 0; i < buffer.Length; i++) buffer[i] = (byte)stream.ReadByte();
        return buffer.SequenceEqual(Header);
    }

    static string Text(ReadOnlySpan<byte> bytes) => System.Text.Encoding.Latin1.GetString(bytes);
}

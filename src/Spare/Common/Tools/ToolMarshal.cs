using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Coralby.Game.Common;

/// <summary>Converts structs to bytes and back, in the order of their fields. The buffer for this is kept and reused.</summary>
public static class ToolMarshal
{
    const int BufferSizeMultiple = 4096;

    // One per thread, because each thread runs a world of its own.
    [ThreadStatic] static byte[]? cachedBuffer;

    /// <summary>The size of the buffer in bytes; 0 if there is none.</summary>
    public static int CachedHGlobalSize => cachedBuffer?.Length ?? 0;

    /// <summary>Makes the buffer at least this large, in bytes.</summary>
    public static void EnsureCachedHGlobalSize(int ensureSize)
    {
        if (ensureSize < 0) throw new ArgumentException("Ensure size is invalid.", nameof(ensureSize));
        if (cachedBuffer == null || cachedBuffer.Length < ensureSize)
            cachedBuffer = new byte[(ensureSize + BufferSizeMultiple - 1) / BufferSizeMultiple * BufferSizeMultiple];
    }

    public static void FreeCachedHGlobal() => cachedBuffer = null;

    public static byte[] StructureToBytes<T>(T structure) where T : unmanaged => StructureToBytes(structure, Unsafe.SizeOf<T>());

    public static byte[] StructureToBytes<T>(T structure, int structureSize) where T : unmanaged
    {
        if (structureSize < 0) throw new ArgumentException("Structure size is invalid.", nameof(structureSize));
        var result = new byte[structureSize];
        StructureToBytes(structure, structureSize, result);
        return result;
    }

    /// <summary>Writes the struct into an existing array.</summary>
    public static void StructureToBytes<T>(T structure, byte[] result, int startIndex = 0) where T : unmanaged =>
        StructureToBytes(structure, Unsafe.SizeOf<T>(), result, startIndex);

    /// <param name="structureSize">Number of bytes to write. Those beyond the end of the struct are 0.</param>
    public static void StructureToBytes<T>(T structure, int structureSize, byte[] result, int startIndex = 0) where T : unmanaged
    {
        Check(structureSize, result, startIndex, "Result");
        var bytes = GetClearedBuffer<T>(structureSize);
        MemoryMarshal.Write(bytes, in structure);
        bytes[..structureSize].CopyTo(result.AsSpan(startIndex));
    }

    public static T BytesToStructure<T>(byte[] buffer, int startIndex = 0) where T : unmanaged => BytesToStructure<T>(Unsafe.SizeOf<T>(), buffer, startIndex);

    /// <param name="structureSize">Number of bytes to read. The rest of the struct is 0.</param>
    public static T BytesToStructure<T>(int structureSize, byte[] buffer, int startIndex = 0) where T : unmanaged
    {
        Check(structureSize, buffer, startIndex, "Buffer");
        var bytes = GetClearedBuffer<T>(structureSize);
        buffer.AsSpan(startIndex, structureSize).CopyTo(bytes);
        return MemoryMarshal.Read<T>(bytes);
    }

    /// <summary>Returns zeroed memory of structureSize bytes, or of the struct's size if that is larger.</summary>
    static Span<byte> GetClearedBuffer<T>(int structureSize)
    {
        var size = Math.Max(structureSize, Unsafe.SizeOf<T>());
        EnsureCachedHGlobalSize(size);
        var bytes = cachedBuffer.AsSpan(0, size);
        bytes.Clear();
        return bytes;
    }

    static void Check(int structureSize, byte[] bytes, int startIndex, string name)
    {
        if (structureSize < 0) throw new ArgumentException("Structure size is invalid.");
        if (bytes == null) throw new ArgumentException(name + " is invalid.");
        if (startIndex < 0) throw new ArgumentException("Start index is invalid.");
        if (bytes.Length - startIndex < structureSize) throw new ArgumentException(name + " length is not enough.");
    }
}

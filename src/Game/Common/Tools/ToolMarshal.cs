using System.Runtime.InteropServices;

namespace Coralby.Game.Common;

/// <summary>Records of a fixed size as bytes, in the order of their fields.</summary>
public static class ToolMarshal
{
    public static byte[] StructureToBytes<T>(T structure) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in structure)).ToArray();

    /// <summary>Writes the record into an array that is there already.</summary>
    public static void StructureToBytes<T>(T structure, byte[] result, int startIndex = 0) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in structure));
        if (!bytes.TryCopyTo(result.AsSpan(startIndex))) throw new ArgumentException("Result length is not enough.", nameof(result));
    }

    public static T BytesToStructure<T>(byte[] buffer, int startIndex = 0) where T : unmanaged =>
        MemoryMarshal.TryRead<T>(buffer.AsSpan(startIndex), out var structure) ? structure : throw new ArgumentException("Buffer length is not enough.", nameof(buffer));
}

using System.Runtime.InteropServices;

namespace Coralby.Game.Common;

/// <summary>Records of a fixed size as bytes, in the order of their fields.</summary>
public static class ToolMarshal
{
    public static byte[] StructureToBytes<T>(T structure) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in structure)).ToArray();

    public static T BytesToStructure<T>(byte[] buffer, int startIndex = 0) where T : unmanaged => MemoryMarshal.Read<T>(buffer.AsSpan(startIndex));
}

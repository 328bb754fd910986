namespace Coralby.Engine;

/// <summary>What a graphics card and its driver report about themselves. Numbers that they don't report are 0.</summary>
public sealed record GraphicsInfo(string Name = "Software", string Vendor = "", string Version = "")
{
    public string Api { get; init; } = "Software";

    /// <summary>The PCI numbers of the vendor and of the card.</summary>
    public int VendorId { get; init; }

    /// <inheritdoc cref="VendorId"/>
    public int DeviceId { get; init; }

    public int MemoryMegabytes { get; init; }

    /// <summary>The number of render targets that it can draw to at once.</summary>
    public int RenderTargetCount { get; init; }

    /// <summary>The capabilities of its shaders as a number: 20, 25, 30 ... 50.</summary>
    public int ShaderLevel { get; init; }
}

namespace Coralby.Engine;

/// <summary>Information that a graphics card and its driver report. Numbers that they don't report are 0.</summary>
public sealed record GraphicsInfo(string Name = "Software", string Vendor = "", string Version = "")
{
    public string Api { get; init; } = "Software";

    /// <summary>PCI ids of the vendor and of the card.</summary>
    public int VendorId { get; init; }

    /// <inheritdoc cref="VendorId"/>
    public int DeviceId { get; init; }

    public int MemoryMegabytes { get; init; }

    /// <summary>The number of render targets that the card can draw to at once.</summary>
    public int RenderTargetCount { get; init; }

    /// <summary>Level of the shader capabilities, from 30 to 50; 0 if unknown.</summary>
    public int ShaderLevel { get; init; }
}

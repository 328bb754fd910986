namespace Coralby.Engine;

/// <summary>A graphics card and its driver, in their own words. What they don't tell is 0.</summary>
public sealed record Graphics(string Name = "Software", string Vendor = "", string Version = "")
{
    public string Kind { get; init; } = "Software";

    /// <summary>The PCI numbers of the vendor and of the card.</summary>
    public int VendorId { get; init; }

    /// <inheritdoc cref="VendorId"/>
    public int CardId { get; init; }

    public int Megabytes { get; init; }

    /// <summary>Pictures that it can draw at once.</summary>
    public int Targets { get; init; }

    /// <summary>20, 25, 30 ... 50: what its shaders can do.</summary>
    public int ShaderLevel { get; init; }
}

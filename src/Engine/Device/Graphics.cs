namespace Coralby.Engine;

/// <summary>A graphics card and its driver, in their own words.</summary>
public sealed record Graphics(string Name = "Software", string Vendor = "", string Version = "");

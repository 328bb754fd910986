/*
 * Rates the machine from its graphics vendor, processor cores and memory, and lists its details as
 * text. The parameterless rating reads the current device and passes the values to the overload
 * that decides. Both the rating and the text need a current World, since device and log come from
 * it.
 */
using Coralby.Engine;

namespace Coralby.Game.Common;

public enum QualityLevelIndex { VeryLow, Low, Medium, High }

/// <summary>Describes the player's machine and rates its performance.</summary>
public static class DevicePerformanceUtil
{
    const int IntelVendorId = 0x8086;

    static Device Device => World.Current.Device;

    /// <summary>
    /// Shifting by 20 bits divides by 1,048,576, so 8,589,934,592 bytes give 8192.
    /// </summary>
    static int SystemMemoryMegabytes => (int)(Device.InstalledMemoryBytes >> 20);

    public static QualityLevelIndex GetDevicePerformanceLevel() =>
        GetDevicePerformanceLevel(Device.Graphics.VendorId, Environment.ProcessorCount, Device.Graphics.MemoryMegabytes, SystemMemoryMegabytes);

    /// <summary>
    /// The first check that fails decides, and only values reached by then are logged. VeryLow is
    /// never returned.
    /// </summary>
    public static QualityLevelIndex GetDevicePerformanceLevel(int graphicsVendorId, int processorCount, int graphicsMemoryMegabytes,
        int systemMemoryMegabytes)
    {
        // This comes before the memory checks, so Intel graphics are Low however much memory there
        // is.
        if (graphicsVendorId == IntelVendorId) return QualityLevelIndex.Low;
        var log = World.Current.Log;
        log.Info($"Processor cores: {processorCount}");
        if (processorCount <= 4) return QualityLevelIndex.Low;
        log.Info($"Graphics memory, MB: {graphicsMemoryMegabytes}");
        log.Info($"Memory, MB: {systemMemoryMegabytes}");
        if (graphicsMemoryMegabytes < 2000 || systemMemoryMegabytes < 4000) return QualityLevelIndex.Low;
        // High needs both values: 8 cores with 6144 MB of graphics memory and 16384 MB of memory
        // are High, but with 4096 MB of graphics memory Medium.
        return graphicsMemoryMegabytes >= 6000 && systemMemoryMegabytes >= 8000 ? QualityLevelIndex.High : QualityLevelIndex.Medium;
    }

    /// <summary>Returns all that is known of the machine, one line each. Not for the log: it contains the installation's id.</summary>
    public static string GetDeviceSystemInfo() => $"""
        The machine and its system:
        Name: {Environment.MachineName}
        Model: {Device.RuntimeIdentifier}
        Kind: Desktop
        System: {Device.SystemName}
        Installation: {Device.InstallId}
        Processor: {Device.Processor.Name}
        Processor cores: {Environment.ProcessorCount}
        Processor speed (MHz): {Device.Processor.Megahertz}
        Memory (MB): {SystemMemoryMegabytes}
        Graphics memory (MB): {Device.Graphics.MemoryMegabytes}
        Graphics card id: {Device.Graphics.DeviceId}
        Graphics card: {Device.Graphics.Name}
        Graphics interface: {Device.Graphics.Api}
        Graphics vendor: {Device.Graphics.Vendor}
        Graphics vendor id: {Device.Graphics.VendorId}
        Graphics version: {Device.Graphics.Version}
        Draws on many threads: False
        Render targets: {Device.Graphics.RenderTargetCount}
        Shader level: {Device.Graphics.ShaderLevel}

        """;
}

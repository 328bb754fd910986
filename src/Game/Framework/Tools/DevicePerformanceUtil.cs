using System.Runtime.InteropServices;
using Coralby.Engine;

namespace Coralby.Game.Framework;

public enum QualityLevelIndex { VeryLow, Low, Medium, High }

/// <summary>What the player's machine is and how much it can be asked to do.</summary>
public static class DevicePerformanceUtil
{
    const int Intel = 0x8086;

    /// <param name="graphicsVendor">The PCI id of the graphics card's vendor.</param>
    /// <param name="processors">The number of processors.</param>
    /// <param name="graphicsMemory">In MB. No system tells it in a common way, so the caller has to know.</param>
    /// <param name="systemMemory">In MB.</param>
    public static QualityLevelIndex GetDevicePerformanceLevel(int graphicsVendor, int processors, int graphicsMemory, int systemMemory)
    {
        if (graphicsVendor == Intel || processors <= 4 || graphicsMemory < 2000 || systemMemory < 4000) return QualityLevelIndex.Low;
        return graphicsMemory >= 6000 && systemMemory >= 8000 ? QualityLevelIndex.High : QualityLevelIndex.Medium;
    }

    /// <summary>All that the machine tells of itself, a line each. It names the installation, so it is not for the log.</summary>
    public static string GetDeviceSystemInfo()
    {
        var device = World.Current.Device;
        return $"""
            设备与系统信息:
            设备名称: {Environment.MachineName}
            设备型号: {device.Model}
            设备类型（PC电脑，掌上型）: Desktop
            操作系统: {device.SystemName}
            设备唯一标识符: {device.InstallId}
            cpu类型: {RuntimeInformation.ProcessArchitecture}
            cpu核数: {Environment.ProcessorCount}
            系统内存大小(MB): {device.MemoryInstalled >> 20}
            显卡名称: {device.Graphics.Name}
            显卡供应商: {device.Graphics.Vendor}
            显卡版本号: {device.Graphics.Version}

            """;
    }
}

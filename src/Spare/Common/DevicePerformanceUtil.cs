using Coralby.Engine;

namespace Coralby.Game.Common;

public enum QualityLevelIndex { VeryLow, Low, Medium, High }

/// <summary>What the player's machine is and how much it can be asked to do.</summary>
public static class DevicePerformanceUtil
{
    const int Intel = 0x8086;

    static Device Device => World.Current.Device;

    static int SystemMemory => (int)(Device.MemoryInstalled >> 20);

    public static QualityLevelIndex GetDevicePerformanceLevel() =>
        GetDevicePerformanceLevel(Device.Graphics.VendorId, Environment.ProcessorCount, Device.Graphics.Megabytes, SystemMemory);

    /// <summary>The same for any machine. Memory counts in MB.</summary>
    public static QualityLevelIndex GetDevicePerformanceLevel(int graphicsVendor, int processors, int graphicsMemory, int systemMemory)
    {
        if (graphicsVendor == Intel) return QualityLevelIndex.Low;
        var log = World.Current.Log;
        log.Info($"CPU核心数:{processors}");
        if (processors <= 4) return QualityLevelIndex.Low;
        log.Info($"显存:{graphicsMemory}");
        log.Info($"内存:{systemMemory}");
        if (graphicsMemory < 2000 || systemMemory < 4000) return QualityLevelIndex.Low;
        return graphicsMemory >= 6000 && systemMemory >= 8000 ? QualityLevelIndex.High : QualityLevelIndex.Medium;
    }

    /// <summary>All that the machine tells of itself, a line each. It names the installation, so it is not for the log.</summary>
    public static string GetDeviceSystemInfo() => $"""
        设备与系统信息:
        设备名称: {Environment.MachineName}
        设备型号: {Device.Model}
        设备类型（PC电脑，掌上型）: Desktop
        操作系统: {Device.SystemName}
        设备唯一标识符: {Device.InstallId}
        cpu类型: {Device.Processor.Name}
        cpu核数: {Environment.ProcessorCount}
        cpu主频(MHz): {Device.Processor.Megahertz}
        系统内存大小(MB): {SystemMemory}
        显存大小(MB): {Device.Graphics.Megabytes}
        显卡ID: {Device.Graphics.CardId}
        显卡名称: {Device.Graphics.Name}
        显卡类型: {Device.Graphics.Kind}
        显卡供应商: {Device.Graphics.Vendor}
        显卡供应唯一ID: {Device.Graphics.VendorId}
        显卡版本号: {Device.Graphics.Version}
        显卡是否支持多线程渲染: False
        支持的渲染目标数量: {Device.Graphics.Targets}
        渲染ShaderLevel (20,25,30,35,40...) : {Device.Graphics.ShaderLevel}

        """;
}

namespace Coralby.Game.Framework;

public enum QualityLevelIndex { VeryLow, Low, Medium, High }

/// <summary>How much a machine can be asked to do.</summary>
public static class DevicePerformanceUtil
{
    const int Intel = 0x8086;

    /// <param name="graphicsVendor">The PCI id of the graphics card's vendor.</param>
    /// <param name="processors">The number of processors.</param>
    /// <param name="graphicsMemory">In MB.</param>
    /// <param name="systemMemory">In MB.</param>
    public static QualityLevelIndex GetDevicePerformanceLevel(int graphicsVendor, int processors, int graphicsMemory, int systemMemory)
    {
        if (graphicsVendor == Intel || processors <= 4 || graphicsMemory < 2000 || systemMemory < 4000) return QualityLevelIndex.Low;
        return graphicsMemory >= 6000 && systemMemory >= 8000 ? QualityLevelIndex.High : QualityLevelIndex.Medium;
    }
}

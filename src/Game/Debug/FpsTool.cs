using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Debug;

/// <summary>Frames a second and memory, over everything else.</summary>
public sealed class FpsTool : Component, IFrame
{
    /// <summary>Keeps the lines below the bars at the top.</summary>
    static readonly string above = new('\n', 10);

    int num;
    float nowTime;

    public void Frame()
    {
        num++;
        nowTime += World.RealFrameTime;
        if (nowTime < 1) return;
        var (used, held) = (World.Device.MemoryUsed, World.Device.MemoryReserved);
        World.Renderer.DeveloperText = string.Create(CultureInfo.InvariantCulture,
            $"{above}Fps :  {num / nowTime:0.0}   \nMemory :  {ToolString.GetSizeInfo(held)}   \nTexture Memory :  {ToolString.GetSizeInfo(used)}   \nUnused Memory :  {ToolString.GetSizeInfo(held - used)}   \n");
        (num, nowTime) = (0, 0);
    }

    protected override void Destroyed() => World.Renderer.DeveloperText = "";
}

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
        World.Renderer.DeveloperText = above + string.Join('\n',
            string.Create(CultureInfo.InvariantCulture, $"Fps :  {num / nowTime:0.0}   "),
            $"Memory :  {ToolString.GetSizeInfo(held)}   ",
            $"Texture Memory :  {ToolString.GetSizeInfo(used)}   ",
            $"Unused Memory :  {ToolString.GetSizeInfo(held - used)}   ");
        (num, nowTime) = (0, 0);
    }

    protected override void Destroyed() => World.Renderer.DeveloperText = "";
}

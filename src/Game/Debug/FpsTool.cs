using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Debug;

/// <summary>Shows the frame rate and the used memory, above everything else.</summary>
public sealed class FpsTool : Component, IUpdate
{
    /// <summary>Line breaks that move the text below the bars at the top of the screen.</summary>
    static readonly string blankLines = new('\n', 10);

    int num;
    float nowTime;

    public void Update()
    {
        num++;
        nowTime += World.RealFrameTime;
        if (nowTime < 1) return;
        var (used, held) = (World.Device.ManagedMemoryBytes, World.Device.ProcessMemoryBytes);
        Show(num / nowTime, ToolString.GetSizeInfo(held), ToolString.GetSizeInfo(used), ToolString.GetSizeInfo(held - used));
        (num, nowTime) = (0, 0);
    }

    // The other values are only known after the first second.
    protected override void Created() => Show(0, ToolString.GetSizeInfo(World.Device.ManagedMemoryBytes), "", "");

    protected override void Destroyed() => World.Renderer.DebugText = "";

    void Show(float framesPerSecond, string totalMemory, string textureMemory, string unusedMemory) =>
        World.Renderer.DebugText = blankLines + string.Join('\n',
        string.Create(CultureInfo.InvariantCulture, $"Fps :  {framesPerSecond:0.0}   "), $"Memory :  {totalMemory}   ",
        $"Texture Memory :  {textureMemory}   ", $"Unused Memory :  {unusedMemory}   ");
}

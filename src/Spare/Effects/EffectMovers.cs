using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Things that run around a closed way one behind the other, a lap in so many seconds.</summary>
public sealed class EffectRoundMoveAnimation : Component, ILateFrame
{
    readonly List<Node> NowMoveList = [];
    float nowShowTime;

    /// <summary>Seconds for a lap.</summary>
    public float Speed { get; set; } = 1;

    public bool AutoBegin { get; set; } = true;

    /// <summary>The corners; each side takes the same time.</summary>
    public List<Vector2> PathPoint { get; init; } = [];

    public List<Node> MoveObj { get; init; } = [];

    /// <summary>When each of them starts, in rising order.</summary>
    public List<float> AllDelayTime { get; init; } = [];

    /// <summary>Stops and hides them.</summary>
    public void Close()
    {
        AutoBegin = false;
        CloseAll();
        nowShowTime = 0;
    }

    public void CloseAll()
    {
        foreach (var node in MoveObj)
            if (node.Exists()) node.Active = false;
    }

    public void LateFrame()
    {
        if (!AutoBegin || PathPoint.Count == 0 || Speed <= 0) return;
        nowShowTime += World.FrameTime;
        if (nowShowTime > Speed) nowShowTime -= Speed;
        if (NowMoveList.Count != MoveObj.Count) StartDue();
        for (var k = 0; k < NowMoveList.Count; k++)
        {
            if (!NowMoveList[k].Exists()) continue;
            var sides = (nowShowTime - AllDelayTime[k] + Speed) % Speed / Speed * PathPoint.Count;
            var side = Math.Clamp((int)sides, 0, PathPoint.Count - 1);
            NowMoveList[k].Position = Vector2.Lerp(PathPoint[side], PathPoint[(side + 1) % PathPoint.Count], sides - side);
        }
    }

    protected override void Created() => CloseAll();

    protected override void Enabled() => nowShowTime = 0;

    void StartDue()
    {
        NowMoveList.Clear();
        for (var i = 0; i < AllDelayTime.Count && i < MoveObj.Count; i++)
        {
            if (nowShowTime < AllDelayTime[i] || !MoveObj[i].Exists()) continue;
            MoveObj[i].Active = true;
            NowMoveList.Add(MoveObj[i]);
        }
    }
}

/// <summary>Turns its node for as long as it is shown.</summary>
public sealed class EffectRotation : Component, ILateFrame
{
    /// <summary>Degrees in a second, counter-clockwise.</summary>
    public float Speed { get; set; } = 10;

    public void LateFrame() => Node.Rotation += Speed * World.FrameTime;
}

/// <summary>Gives particles elsewhere in the tree its own scale.</summary>
public sealed class ScalePush : Component, IFrame
{
    public List<Effect> targetArray { get; init; } = [];

    public void Frame()
    {
        foreach (var effect in targetArray)
            if (effect.Exists()) effect.Node.Scale = Node.Scale;
    }
}

using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Moves nodes around a closed path, one behind the other.</summary>
public sealed class EffectRoundMoveAnimation : Component, ILateUpdate
{
    readonly List<Node> NowMoveList = [];
    float nowShowTime;

    /// <summary>Seconds for a lap.</summary>
    public float Speed { get; set; } = 1;

    public bool AutoBegin { get; set; } = true;

    /// <summary>Corners of the path; each side takes the same time.</summary>
    public List<Vector2> PathPoint { get; init; } = [];

    public List<Node> MoveObj { get; init; } = [];

    /// <summary>Delays before the nodes start, in seconds and in ascending order.</summary>
    public List<float> AllDelayTime { get; init; } = [];

    /// <summary>Stops and hides all nodes.</summary>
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

    public void LateUpdate()
    {
        if (!AutoBegin || PathPoint.Count == 0 || Speed <= 0) return;
        nowShowTime += World.FrameTime;
        if (nowShowTime > Speed) nowShowTime -= Speed;
        if (NowMoveList.Count != MoveObj.Count) StartDueMoves();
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

    void StartDueMoves()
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

/// <summary>Rotates its node around the chosen axes while it is shown. Around x or y, it looks like a coin that spins on its edge.</summary>
public sealed class EffectRotation : Component, ILateUpdate
{
    Vector2 initialScale;
    float angle;

    /// <summary>Degrees per second, counter-clockwise.</summary>
    public float Speed { get; set; } = 10;

    public bool xRotate { get; set; }
    public bool yRotate { get; set; }
    public bool zRotate { get; set; }

    public void LateUpdate()
    {
        var step = Speed * World.FrameTime;
        if (zRotate) Node.Rotation += step;
        if (!xRotate && !yRotate) return;
        angle = (angle + step) % 360;
        var seen = MathF.Cos(float.DegreesToRadians(angle));
        Node.Scale = initialScale * new Vector2(yRotate ? seen : 1, xRotate ? seen : 1);
    }

    protected override void Created() => initialScale = Node.Scale;
}

/// <summary>Copies the scale of its node to particles elsewhere in the tree.</summary>
public sealed class ScalePush : Component, IUpdate
{
    public List<Effect> targetArray { get; init; } = [];

    public void Update()
    {
        foreach (var effect in targetArray)
            if (effect.Exists()) effect.Node.Scale = Node.Scale;
    }
}

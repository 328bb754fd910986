using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Something that can change over time: how to read it from its target, and how to set it.</summary>
sealed record Channel(Func<object, Vector4> Read, Action<object, Vector4> Write)
{
    public static readonly Channel
        Position = OfNode(static node => new(node.Position, 0, 0), static (node, to) => node.Position = new(to.X, to.Y)),
        X = OfNode(static node => new(node.X), static (node, to) => node.X = to.X),
        Y = OfNode(static node => new(node.Y), static (node, to) => node.Y = to.X),
        WorldPosition = OfNode(static node => new(node.WorldPosition, 0, 0), static (node, to) => node.WorldPosition = new(to.X, to.Y)),
        Scale = OfNode(static node => new(node.Scale, 0, 0), static (node, to) => node.Scale = new(to.X, to.Y)),
        Rotation = OfNode(static node => new(node.Rotation), static (node, to) => node.Rotation = to.X),
        Size = OfNode(static node => new(node.Size, 0, 0), static (node, to) => node.Size = new(to.X, to.Y)),
        GroupAlpha = new(static group => new(((Group)group).Alpha), static (group, to) => ((Group)group).Alpha = to.X),
        Tint = new(static visual => ToVector(((Visual)visual).Tint), static (visual, to) => ((Visual)visual).Tint = ToColour(to)),
        TintAlpha = new(static visual => new(((Visual)visual).Tint.Alpha / 255f),
            static (visual, to) => ((Visual)visual).Tint = ((Visual)visual).Tint.WithAlpha(ToByte(to.X * 255))),
        Float = new(static _ => default, static (step, to) => ((Action<float>)step)(to.X)),
        Int = new(static _ => default, static (step, to) => ((Action<int>)step)((int)MathF.Round(to.X)));

    public static Vector4 ToVector(SKColor colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    static Channel OfNode(Func<Node, Vector4> read, Action<Node, Vector4> write) =>
        new(node => read((Node)node), (node, to) => write((Node)node, to));

    static SKColor ToColour(Vector4 v) => new(ToByte(v.X), ToByte(v.Y), ToByte(v.Z), ToByte(v.W));

    static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);
}

sealed class ValueTween(Motion motion, Node? owner, object target, Channel channel, Vector4 to, float seconds, bool isAdded = false, Vector4? from = null)
    : Tween(motion, owner)
{
    Vector4 start, way;

    internal override bool IsOrphan => base.IsOrphan || target is Component { IsGone: true };

    private protected override float RoundLength => seconds;

    private protected override void Begin()
    {
        start = from ?? channel.Read(target);
        way = isAdded ? to : to - start;
    }

    private protected override void Show(int round, float part)
    {
        if (IsOrphan) return;
        // The end is the exact value: it is compared and saved.
        channel.Write(target, part == 1 && !isAdded && Eased(1) == 1 ? to : start + way * Eased(part));
    }
}

/*
 * Gives animations one uniform way to reach different properties, by passing each value as a
 * Vector4. FindTarget first looks up the object on a node that holds the property; Read and Write
 * then work on that object. The shared channels keep no state of their own, so the caller has to
 * hold on to the target.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Reads and sets one property that can be animated, on a node or one of its components.</summary>
sealed class AnimationChannel(Func<Node, object?> findTarget, Func<object, Vector4> read, Action<object, Vector4> write)
{
    /// <summary>
    /// Single numbers fill all four components, but only X is written back. Active switches above
    /// 0.5, so a blend from 0 to 1 turns the node on just past halfway. GroupAlpha may attach a
    /// component while looking for its target. The callbacks have the delegate itself as target and
    /// always read as zero.
    /// </summary>
    public static readonly AnimationChannel
        Position = CreateNodeChannel(static node => new(node.Position, 0, 0), static (node, to) => node.Position = new(to.X, to.Y)),
        X = CreateNodeChannel(static node => new(node.X), static (node, to) => node.X = to.X),
        Y = CreateNodeChannel(static node => new(node.Y), static (node, to) => node.Y = to.X),
        WorldPosition = CreateNodeChannel(static node => new(node.WorldPosition, 0, 0), static (node, to) => node.WorldPosition = new(to.X, to.Y)),
        PositionOffset = CreateNodeChannel(static node => new(node.PositionOffset, 0, 0), static (node, to) => node.PositionOffset = new(to.X, to.Y)),
        Scale = CreateNodeChannel(static node => new(node.Scale, 0, 0), static (node, to) => node.Scale = new(to.X, to.Y)),
        Rotation = CreateNodeChannel(static node => new(node.Rotation), static (node, to) => node.Rotation = to.X),
        Size = CreateNodeChannel(static node => new(node.Size, 0, 0), static (node, to) => node.Size = new(to.X, to.Y)),
        Active = CreateNodeChannel(static node => new(node.Active ? 1 : 0), static (node, to) => node.Active = to.X > 0.5f),
        GroupAlpha = CreateChannel<AlphaGroup>(static group => new(group.Alpha), static (group, to) => group.Alpha = to.X, static node =>
            node.GetOrAttach<AlphaGroup>()),
        Tint = CreateChannel<Visual>(static visual => ToVector(visual.Tint), static (visual, to) => visual.Tint = ToColour(to)),
        TintAlpha = CreateChannel<Visual>(static visual => new(visual.Alpha), static (visual, to) => visual.Alpha = to.X),
        FillAmount = CreateChannel<Image>(static image => new(image.FillAmount), static (image, to) => image.FillAmount = to.X),
        FloatCallback = CreateChannel<Action<float>>(static _ => default, static (step, to) => step(to.X)),
        IntCallback = CreateChannel<Action<int>>(static _ => default, static (step, to) => step((int)MathF.Round(to.X)));

    /// <summary>Returns the object on a node to which this value belongs, or null.</summary>
    public object? FindTarget(Node node) => findTarget(node);

    /// <summary>
    /// The target must be of the type this channel works on, as FindTarget returns it; another type
    /// makes the cast throw.
    /// </summary>
    public Vector4 Read(object target) => read(target);

    public void Write(object target, Vector4 value) => write(target, value);

    /// <summary>
    /// Components stay in the range 0 to 255, in the order that ToColour expects.
    /// </summary>
    public static Vector4 ToVector(SKColor colour) => new(colour.Red, colour.Green, colour.Blue, colour.Alpha);

    static AnimationChannel CreateNodeChannel(Func<Node, Vector4> read, Action<Node, Vector4> write) =>
        CreateChannel(read, write, static node => node);

    /// <summary>
    /// Hides the type T behind object, so that channels for different types share one class.
    /// Without findTarget, the target is what the node's Get returns for T.
    /// </summary>
    static AnimationChannel CreateChannel<T>(Func<T, Vector4> read, Action<T, Vector4> write,
        Func<Node, object?>? findTarget = null) where T : class =>
        new(findTarget ?? (static node => node.Get<T>()), target => read((T)target), (target, to) => write((T)target, to));

    static SKColor ToColour(Vector4 v) => new(ToByte(v.X), ToByte(v.Y), ToByte(v.Z), ToByte(v.W));

    /// <summary>
    /// Clamps before the cast, as a blend may overshoot: 270 becomes 255 and -12 becomes 0.
    /// Rounding turns 127.6 into 128, where the cast alone would cut it to 127.
    /// </summary>
    static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);
}

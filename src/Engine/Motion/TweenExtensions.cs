using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Starts tweens in one line: <c>card.MoveTo(place, 0.22f).Ease(Ease.OutBack).Then(Land)</c>.</summary>
public static class TweenExtensions
{
    public static Tween MoveTo(this Node node, Vector2 position, float seconds) =>
        CreateTween(node, AnimationChannel.Position, new(position, 0, 0), seconds);

    public static Tween MoveBy(this Node node, Vector2 offset, float seconds) =>
        CreateTween(node, AnimationChannel.Position, new(offset, 0, 0), seconds, isRelative: true);

    /// <summary>Moves only x. With <see cref="MoveYTo"/> at the same time, x and y can have different easings.</summary>
    public static Tween MoveXTo(this Node node, float x, float seconds) => CreateTween(node, AnimationChannel.X, new(x), seconds);

    public static Tween MoveYTo(this Node node, float y, float seconds) => CreateTween(node, AnimationChannel.Y, new(y), seconds);

    /// <summary>Moves the node to a point of the world, wherever its parent is.</summary>
    public static Tween MoveToWorldPosition(this Node node, Vector2 point, float seconds) =>
        CreateTween(node, AnimationChannel.WorldPosition, new(point, 0, 0), seconds);

    /// <summary>Moves the node along a path, whose points are in the parent's space. Optionally rotates the node with the path.</summary>
    public static Tween MoveAlong(this Node node, MotionPath path, float seconds, bool rotates = false) => new ValueTween(node.World.Animations, node,
        new Action<float>(progress =>
        {
            node.Position = path.GetPoint(progress);
            if (rotates) node.Rotation = path.GetDirectionDegrees(progress);
        }), AnimationChannel.FloatCallback, new(1), seconds, from: new(0));

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) => CreateTween(node, AnimationChannel.Scale, new(scale, 0, 0), seconds);

    /// <summary>Rotates the node counter-clockwise. More than a full turn is possible.</summary>
    public static Tween RotateBy(this Node node, float degrees, float seconds) =>
        CreateTween(node, AnimationChannel.Rotation, new(degrees), seconds, isRelative: true);

    public static Tween RotateTo(this Node node, float degrees, float seconds) => CreateTween(node, AnimationChannel.Rotation, new(degrees), seconds);

    public static Tween SizeTo(this Node node, Vector2 size, float seconds) => CreateTween(node, AnimationChannel.Size, new(size, 0, 0), seconds);

    /// <summary>Fades the node and its descendants. Attaches an <see cref="AlphaGroup"/> if there is none.</summary>
    public static Tween FadeTo(this Node node, float alpha, float seconds) => node.GetOrAttach<AlphaGroup>().FadeTo(alpha, seconds);

    public static Tween FadeTo(this AlphaGroup group, float alpha, float seconds) =>
        CreateTween(group, AnimationChannel.GroupAlpha, new(alpha), seconds);

    /// <summary>Fades only this picture or text, and leaves its colour alone.</summary>
    public static Tween FadeTo(this Visual visual, float alpha, float seconds) =>
        CreateTween(visual, AnimationChannel.TintAlpha, new(alpha), seconds);

    public static Tween TintTo(this Visual visual, SKColor colour, float seconds) =>
        CreateTween(visual, AnimationChannel.Tint, AnimationChannel.ToVector(colour), seconds);

    public static Tween FillTo(this Image image, float fillAmount, float seconds) =>
        CreateTween(image, AnimationChannel.FillAmount, new(fillAmount), seconds);

    /// <summary>Calls back in each frame with a whole number that goes from one value to another. Numbers may repeat or be skipped.</summary>
    public static Tween Count(this Node node, int from, int to, float seconds, Action<int> step) =>
        new ValueTween(node.World.Animations, node, step, AnimationChannel.IntCallback, new(to), seconds, from: new(from));

    /// <summary>Calls back in each frame with a number that goes from one value to another.</summary>
    public static Tween TweenValue(this Node node, float from, float to, float seconds, Action<float> step) =>
        new ValueTween(node.World.Animations, node, step, AnimationChannel.FloatCallback, new(to), seconds, from: new(from));

    /// <summary>Creates a sequence of tweens, pauses and callbacks, which counts as one tween of this node.</summary>
    public static Sequence Sequence(this Node node) => new(node.World.Animations, node);

    static ValueTween CreateTween(Node node, AnimationChannel channel, Vector4 to, float seconds, bool isRelative = false) =>
        new(node.World.Animations, node, node, channel, to, seconds, isRelative);

    static ValueTween CreateTween(Component component, AnimationChannel channel, Vector4 to, float seconds) =>
        new(component.World.Animations, component.Node, component, channel, to, seconds);
}

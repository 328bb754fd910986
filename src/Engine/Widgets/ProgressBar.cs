using System.Numerics;

namespace Coralby.Engine;

/// <summary>Shows progress, by the fill of an image or by the width of a node.</summary>
public sealed class ProgressBar : Component
{
    Tween? runningTween;
    Image? image;
    Node? box;
    float minWidth, maxWidth;

    /// <summary>Currently shown value, 0 to 1.</summary>
    public float Value { get; private set; }

    /// <summary>A glow at the end of the bar, shown while the bar moves.</summary>
    public Node? Glow { get; set; }

    /// <summary>Shows the value by filling an image.</summary>
    public ProgressBar SetIndicator(Image fillImage)
    {
        (image, box) = (fillImage, null);
        return this;
    }

    /// <summary>Shows the value by the width of a node, at least <paramref name="minWidth"/>. A value of 0 hides the node.</summary>
    public ProgressBar SetIndicator(Node fillNode, float minWidth, float maxWidth)
    {
        image = null;
        box = fillNode;
        this.minWidth = minWidth;
        this.maxWidth = maxWidth;
        return this;
    }

    public void Show(float progress) => Show(progress, 0);

    /// <summary>Moves to a value and calls back at the end, unless another value is shown before that. With 0 seconds, it calls back immediately.</summary>
    public void Show(float progress, float seconds, Action? then = null)
    {
        runningTween?.Stop();
        progress = Math.Clamp(progress, 0, 1);
        if (seconds <= 0)
        {
            Set(progress);
            End(then);
            return;
        }
        if (Glow != null) Glow.Active = true;
        runningTween = Node.TweenValue(Value, progress, seconds, Set).Then(() => End(then));
    }

    protected override void Created()
    {
        if (Glow != null) Glow.Active = false;
    }

    void End(Action? then)
    {
        if (Glow != null) Glow.Active = false;
        then?.Invoke();
    }

    void Set(float progress)
    {
        Value = progress;
        if (image != null) image.FillAmount = progress;
        if (box != null)
        {
            box.Active = progress > 0.00001f;
            box.Width = Math.Clamp(maxWidth * progress, minWidth, maxWidth);
        }
        if (Glow is not { Active: true }) return;
        var bar = image?.Node ?? box ?? Node;
        var (low, high) = bar.Bounds;
        var end = new Vector2(image != null ? low.X + (high.X - low.X) * progress : high.X, (low.Y + high.Y) / 2);
        Glow.WorldPosition = bar.PointToWorld(end);
    }
}

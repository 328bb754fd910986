using System.Numerics;

namespace Coralby.Engine;

/// <summary>Shows progress, by the fill of an image or by the width of a node.</summary>
public sealed class Bar : Component
{
    Tween? running;
    Image? image;
    Node? box;
    float least, most;

    /// <summary>What is shown now, 0 to 1.</summary>
    public float Value { get; private set; }

    /// <summary>A glow that rides on the end while the bar moves.</summary>
    public Node? Glow { get; set; }

    /// <summary>Shows the value by the filled part of an image.</summary>
    public Bar By(Image filled)
    {
        (image, box) = (filled, null);
        return this;
    }

    /// <summary>Shows the value by a node's width, from the narrowest that still looks right; 0 hides it.</summary>
    public Bar By(Node widened, float least, float most)
    {
        image = null;
        box = widened;
        this.least = least;
        this.most = most;
        return this;
    }

    public void Show(float part) => Show(part, 0);

    /// <summary>Moves to a value and calls back at the end, unless another value is shown before that. With 0 seconds, that happens inside this call.</summary>
    public void Show(float part, float seconds, Action? then = null)
    {
        running?.Stop();
        part = Math.Clamp(part, 0, 1);
        if (seconds <= 0)
        {
            Set(part);
            End(then);
            return;
        }
        if (Glow != null) Glow.Active = true;
        running = Node.Vary(Value, part, seconds, Set).Then(() => End(then));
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

    void Set(float part)
    {
        Value = part;
        if (image != null) image.Filled = part;
        if (box != null)
        {
            box.Active = part > 0.00001f;
            box.Width = Math.Clamp(most * part, least, most);
        }
        if (Glow is not { Active: true }) return;
        var bar = image?.Node ?? box ?? Node;
        var (low, high) = bar.Bounds;
        var end = new Vector2(image != null ? low.X + (high.X - low.X) * part : high.X, (low.Y + high.Y) / 2);
        Glow.WorldPosition = bar.PointToWorld(end);
    }
}

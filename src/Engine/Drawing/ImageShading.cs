using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// An effect on an image, controlled by named values. It belongs to a single image: make a new one with
/// <see cref="ImageShadingFactory"/> every time.
/// </summary>
public sealed class ImageShading
{
    readonly Dictionary<string, float> values = [];

    internal ImageShading(string name) => Name = name;

    public string Name { get; }

    /// <summary>Value of a parameter, such as "_MoveValue"; 0 if it was never set.</summary>
    public float this[string name]
    {
        get => values.GetValueOrDefault(name);
        set
        {
            if (values.TryGetValue(name, out var before) && before == value) return;
            values[name] = value;
            Owner?.MarkChanged();
        }
    }

    /// <summary>The picture that the shading works with, if it needs one.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            if (field == value || value is { IsMissing: true }) return;
            field = value;
            Owner?.MarkChanged();
        }
    }

    public SKColor Colour
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Owner?.MarkChanged();
        }
    } = SKColors.White;

    internal Image? Owner { get; set; }

    /// <summary>Draws light within the given box. It is only visible where the image itself has drawn something.</summary>
    internal Action<ImageShading, DrawingContext, SKRect> Light { get; init; } = null!;

    /// <summary>Whether there is anything to draw at the moment. Called before each drawing.</summary>
    internal Func<ImageShading, World, bool> IsLit { get; init; } = static (_, _) => true;
}

using SkiaSharp;

namespace Coralby.Engine;

/// <summary>The outline, shadow and gradient of letters. Widths and distances are relative to the text's size.</summary>
public sealed record TextStyle
{
    public static TextStyle Plain { get; } = new();

    public SKColor? OutlineColour { get; init; }

    /// <summary>Full width, half of which is hidden behind the letters.</summary>
    public float OutlineWidth { get; init; } = 0.17f;

    /// <summary>The colour of the shadow below the letters. If there is an outline, it casts the shadow.</summary>
    public SKColor? Shadow { get; init; }

    public float ShadowOffsetY { get; init; } = 0.085f;

    /// <summary>How far the shadow lies to the right.</summary>
    public float ShadowOffsetX { get; init; }

    /// <summary>
    /// How far the shadow's edge is blurred. Anything further than a fifth of the text's size from the letters may be cut off.
    /// </summary>
    public float ShadowBlur { get; init; }

    /// <summary>Colour at the bottom of the letters; their upper half has the colour of the tint. Has no effect on bent text.</summary>
    public SKColor? GradientBottomColour { get; init; }

    /// <summary>For white letters on a coloured surface: an outline and a shadow in a dark tone of that colour.</summary>
    public static TextStyle Outlined(SKColor outlineColour) => new() { OutlineColour = outlineColour, Shadow = outlineColour.WithAlpha(115) };
}

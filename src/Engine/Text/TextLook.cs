using SkiaSharp;

namespace Coralby.Engine;

/// <summary>How letters are dressed. Widths and distances are parts of the text's size.</summary>
public sealed record TextLook
{
    public static TextLook Plain { get; } = new();

    public SKColor? Outline { get; init; }

    /// <summary>Half of it lies outside of the letters.</summary>
    public float OutlineWidth { get; init; } = 0.17f;

    /// <summary>A shadow below the letters; an outline brings one along.</summary>
    public SKColor? Shadow { get; init; }

    public float Drop { get; init; } = 0.085f;

    /// <summary>How far the shadow lies to the right.</summary>
    public float Aside { get; init; }

    /// <summary>How far the shadow's edge runs out. What lies more than a fifth outside of the letters may be cut off.</summary>
    public float Blur { get; init; }

    /// <summary>Towards the foot of the letters the tint runs into this colour; not in bent text.</summary>
    public SKColor? Foot { get; init; }

    /// <summary>White letters on a coloured surface: outlined in a dark tone of it, with a drop.</summary>
    public static TextLook Outlined(SKColor dark) => new() { Outline = dark, Shadow = dark.WithAlpha(115) };
}

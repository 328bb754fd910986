using SkiaSharp;

namespace Coralby.Engine;

/// <summary>How letters are dressed. Widths and distances are parts of the text's size.</summary>
public sealed record TextLook
{
    static readonly Dictionary<string, TextLook> Named = [];

    public static TextLook Plain { get; } = new();

    public SKColor? Outline { get; init; }

    /// <summary>Half of it lies outside of the letters.</summary>
    public float OutlineWidth { get; init; } = 0.17f;

    /// <summary>A shadow below the letters; an outline brings one along.</summary>
    public SKColor? Shadow { get; init; }

    public float Drop { get; init; } = 0.085f;

    /// <summary>Towards the foot of the letters the tint runs into this colour; not in bent text.</summary>
    public SKColor? Foot { get; init; }

    /// <summary>White letters on a coloured surface: outlined in a dark tone of it, with a drop.</summary>
    public static TextLook Outlined(SKColor dark) => new() { Outline = dark, Shadow = dark.WithAlpha(115) };

    /// <summary>Gives a look a name for all worlds.</summary>
    public static void Add(string name, TextLook look)
    {
        lock (Named) Named[name] = look;
    }

    /// <summary>The look of that name, or the plain one.</summary>
    public static TextLook Get(string name)
    {
        lock (Named)
            if (Named.TryGetValue(name, out var look)) return look;
        if (World.HasCurrent) World.Current.Log.WarnOnce($"There is no text look \"{name}\"; the letters stay plain.");
        return Plain;
    }
}

/*
 * Gives the painting classes one shared set of colours, which they lighten, darken or make
 * translucent where they use them.
 */
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The game's main colours. <see cref="Ink.Tone"/> makes lighter and darker shades of them.</summary>
public static class Palette
{
    /// <summary>
    /// The leading FF of each value is its alpha, so these colours are opaque; a caller gets a
    /// translucent one with a call such as Pink.A(.75f).
    /// </summary>
    public static readonly SKColor
        DeepBlue = new(0xFF0B3A5B), Sea = new(0xFF1478A6), Lagoon = new(0xFF2EC4C6), Foam = new(0xFFE9FBFF), Coral = new(0xFFFF6F61),
        Sand = new(0xFFF6DFA4), Gold = new(0xFFFFC530), Amber = new(0xFFF39A1D), Leaf = new(0xFF56C43C), Violet = new(0xFF7D5BD9),
        Ivory = new(0xFFFFFDF6), Red = new(0xFFD8322F), NearBlack = new(0xFF22303C), Wood = new(0xFFC07A3E), Silver = new(0xFFC9D8E4),
        Bronze = new(0xFFE0935A), Slate = new(0xFF8FA9BA), Pink = new(0xFFFF9DB0), Sky = new(0xFF3FA9F0), Text = new(0xFF21506B),
        DisabledGrey = new(0xFFA9BFCC), LampYellow = new(0xFFFFF3B8);
}

/*
 * Defines two pictures and feeds them to two particle effects: one ring that swells and fades, and
 * a burst of 14 spinning glints. BuildHit creates the nodes for both under the given parent and
 * returns their canvas.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Table;

/// <summary>The light that bursts from a foundation when a card lands on it.</summary>
static class TableEffects
{
    const float Glint = 40, Ring = 220;

    static readonly Picture
        glint = Pictures.Of("table glint", new(Glint, Glint, c => Ink.Sparkle(c, Glint / 2, Glint / 2, Glint / 2, SKColors.White))),
        ring = Pictures.Of("table ring", new(Ring, Ring, c =>
        {
            using var light = Ink.Glow(Ring / 2, Ring / 2, Ring / 2, SKColors.White.A(0), new SKColor(0xFFFFF3B0).A(.15f), new SKColor(0xFFFFE27A).A(.75f), SKColors.White.A(0));
            c.DrawCircle(Ring / 2, Ring / 2, Ring / 2, light);
        })
        { Detail = .5f });

    /// <summary>
    /// Needs the pictures above: static fields are initialised from top to bottom, and both effects
    /// read a picture's name. The ring grows from 220 × 0.45 = 99 to 220 × 1.2 = 264 while its
    /// alpha falls from 0.9 to 0.
    /// </summary>
    static readonly Particles
        glints = new()
        {
            Picture = glint.Name, Burst = 14, Length = 0.1f, Life = (0.45f, 0.9f), Ring = 44, Speed = (90, 260), Drag = 3, Size = (12, 34),
            Spin = (-120, 120), SizeOverLife = new Curve((0, 0.4f), (0.25f, 1), (1, 0.2f)), Tints = [SKColors.White, new(0xFFFFE27A), new(0xFFBDF6FF)],
        },
        rings = new()
        {
            Picture = ring.Name, Burst = 1, Length = 0.1f, Life = (0.45f, 0.45f), Size = (Ring, Ring),
            SizeOverLife = new Curve((0, 0.45f), (0.4f, 0.95f), (1, 1.2f)), AlphaOverLife = new Curve((0, 0.9f), (1, 0)),
        };

    public static Canvas BuildHit(Node parent)
    {
        var root = parent.Add("FoundationHit");
        root.Add("Ring").Attach(new Effect(rings));
        root.Add("Glints").Attach(new Effect(glints));
        return root.Attach<Canvas>();
    }
}

using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>A large round window with a golden frame, through which a diver sees a tank.</summary>
public static class Porthole
{
    public const float Size = 540;

    const float HalfSize = Size / 2, RimWidth = 44;

    /// <summary>The water of a tank, from the light at the top to the dark at the bottom.</summary>
    public static Painting Water(int id) => new(16, 512, c =>
    {
        var colours = TankCatalogue.All.First(tank => tank.Id == id).WaterColours;
        using var water = Ink.VerticalGradient(0, 512, Ink.Tone(colours[1], -.08f), Ink.Tone(colours[2], -.22f), Ink.Tone(colours[2], -.5f));
        c.DrawRect(0, 0, 16, 512, water);
    });

    /// <summary>The tank without fish, since living ones swim in front of it.</summary>
    public static Painting View(int id) => new(Size, Size, c =>
    {
        using var round = Ink.Oval(HalfSize, HalfSize, HalfSize);
        using var inside = c.ClipTo(round);
        TankIcon.PaintView(c, TankCatalogue.All.First(tank => tank.Id == id), new(0, 0, Size, Size), margin: .06f, hasFish: false);
    });

    public static Painting Frame => new(Size, Size, c =>
    {
        const int bolts = 12;
        using var glass = Ink.Oval(HalfSize, HalfSize, HalfSize);
        using (c.ClipTo(glass))
        {
            Ink.PaintLine(c, glass, Palette.DeepBlue.A(.55f), 34, 12);
            Ink.PaintLine(c, $"M52,232 C76,140 136,76 212,50", SKColors.White.A(.7f), 20);
            Ink.FillShape(c, Ink.Oval(46, 278, 10), SKColors.White.A(.7f));
        }
        using var frame = Ink.Oval(HalfSize, HalfSize, HalfSize + RimWidth).Cut(Ink.Oval(HalfSize, HalfSize, HalfSize - 4));
        Ink.PaintShadow(c, frame, 10, 9, .4f);
        Ink.PaintShaded(c, frame, Palette.Gold, 4, .7f);
        Ink.PaintLine(c, Ink.Oval(HalfSize, HalfSize, HalfSize + 7), Ink.Tone(Palette.Amber, -.2f).A(.7f), 4);
        for (var i = 0; i < bolts; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / bolts);
            Ink.PaintShaded(c, Ink.Oval(HalfSize + cos * (HalfSize + 25), HalfSize + sin * (HalfSize + 25), 9), Palette.Amber, 2.4f, .9f);
        }
    })
    { OuterMargins = Ink.UniformMargins(RimWidth + 20) };
}

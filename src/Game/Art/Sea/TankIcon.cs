using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Small pictures of tanks: as a glass aquarium, a bowl, a bubble and a card.</summary>
static class TankIcon
{
    static readonly SKColor Rim = ParseHexColour("2E8FC0");

    // The part of a tank that the small pictures show.
    static readonly SKRect DefaultViewArea = new(40, 470, 710, 1060);

    public static Painting Aquarium(Tank tank) =>
        new(320, 280, canvas => PaintAquarium(canvas, () => PaintView(canvas, tank, new(16, 34, 304, 262), margin: .04f)));

    /// <summary>Icon of a tank that is coming soon.</summary>
    public static Painting UpcomingTank() => new(320, 280, canvas => PaintAquarium(canvas, () =>
    {
        using (var water = VerticalGradient(34, 262, ParseHexColour("8FD0EC"), ParseHexColour("4A90C8"), ParseHexColour("2E5FA0")))
            canvas.DrawPaint(water);
        var brush = new Brush(canvas, ParseHexColour("4A90C8"));
        brush.PaintAt(60, 262, .5f, () => Reef.PaintBranchCoral(brush, ParseHexColour("3A78B8"), 4), hazeAmount: .6f);
        brush.PaintAt(262, 262, .5f, () => Reef.PaintAnemone(brush, ParseHexColour("3A78B8"), 4), hazeAmount: .6f);
        PaintQuestionMark(canvas, 160, 150);
    }));

    public static Painting QuestionMark() => new(120, 160, canvas => PaintQuestionMark(canvas, 60, 76));

    public static Painting TankInBubble(Tank tank) => new(220, 220, canvas =>
    {
        using var round = Oval(110, 110, 100);
        PaintShadow(canvas, round, 4, 3);
        new Brush(canvas).PaintInside(round, () => PaintView(canvas, tank, new(10, 10, 210, 210), margin: .10f));
        var brush = new Brush(canvas);
        brush.Fill(round, RadialGradient(110, 110, 100, 100, [SKColors.White.A(0), SKColors.White.A(0), SKColors.White.A(.7f)], [0, .78f, 1]));
        brush.PaintLine(Curve(34, 92, 48, 58, 82, 34), SKColors.White.A(.9f), 11);
        brush.PaintDot(30, 116, 6, SKColors.White.A(.9f));
        PaintLine(canvas, round, Palette.Foam, 6);
        PaintLine(canvas, Oval(110, 110, 104), Rim, 3);
    });

    public static Painting TankInBowl(Tank tank) => new(300, 280, canvas =>
    {
        using var bowl = Blob(72, 40, 72, 40, 26, 96, 18, 168, 70, 256, 70, 256, 230, 256, 230, 256, 282, 168, 274, 96, 228, 40, 228, 40);
        PaintShadow(canvas, bowl, 5, 4);
        new Brush(canvas).PaintInside(bowl, () => PaintView(canvas, tank, new(8, 30, 292, 258), margin: .11f));
        PaintGlass(canvas, bowl);
        var brush = new Brush(canvas);
        brush.PaintShaded(Box(58, 26, 184, 20, 10), ParseHexColour("8FE0F4"), 6);
        brush.PaintLine(Curve(44, 176, 42, 120, 70, 76), SKColors.White.A(.85f), 9);
    });

    public static Painting TankOnCard(Tank tank) => new(320, 420, canvas =>
    {
        using var card = Box(8, 6, 304, 404, 30);
        PaintShadow(canvas, card, 5, 4);
        new Brush(canvas).PaintInside(card, () => PaintView(canvas, tank, new(8, 6, 312, 410), new(140, 420, 590, 1018)));
        PaintLine(canvas, card, SKColors.White.A(.9f), 7);
    });

    /// <summary>The number of a tank on a shell in its own colours.</summary>
    public static Painting NumberedShell(Tank tank) => new(110, 110, canvas =>
    {
        var brush = new Brush(canvas);
        var colour = tank.WaterColours[2];
        brush.PaintAt(55, 98, 1.25f, () => Reef.PaintShell(brush, colour.Lighten(.2f), 1));
        PaintText(canvas, $"{tank.Id % 10}", 55, 62, 50, SKColors.White, outline: colour.Darken(.5f));
    });

    /// <summary>The whole tank out of focus, as a background for windows.</summary>
    public static Painting BlurredTank(Tank tank) => new(Tank.Width, Tank.Height, canvas =>
    {
        using var blur = SKImageFilter.CreateBlur(14, 14, SKShaderTileMode.Clamp);
        using var layer = new SKPaint { ImageFilter = blur };
        canvas.SaveLayer(SKRect.Create(Tank.Width, Tank.Height), layer);
        tank.PaintBackground(canvas);
        tank.PaintForeground(canvas);
        canvas.Restore();
    })
    { ResolutionScale = .2f };

    /// <summary>Paints a part of a tank so that it fills the target area.</summary>
    /// <param name="margin">The fraction of the view that a frame covers on each side.</param>
    /// <param name="hasFish">Whether some fish are painted. Living ones may swim in front of the view instead.</param>
    public static void PaintView(SKCanvas canvas, Tank tank, SKRect target, SKRect? viewArea = null, float margin = 0, bool hasFish = true)
    {
        var view = viewArea ?? DefaultViewArea;
        var scale = Math.Max(target.Width / view.Width, target.Height / view.Height);
        canvas.Save();
        canvas.Translate(target.MidX, target.MidY);
        canvas.Scale(scale);
        canvas.Translate(-view.MidX, -view.MidY);
        var seen = SKRect.Create(view.MidX - target.Width / scale / 2, view.MidY - target.Height / scale / 2, target.Width / scale, target.Height / scale);
        seen.Inflate(-margin * seen.Width, -margin * seen.Height);
        tank.PaintBackground(canvas);
        tank.PaintDecorations(canvas, seen);
        if (hasFish)
        {
            // Three of the fish that are bought with coins, because players meet these first.
            PaintFish(canvas, tank.Id, .29f, .29f, .33f);
            PaintFish(canvas, tank.Id + 13, .74f, .19f, .27f, facesLeft: true);
            PaintFish(canvas, tank.Id + 37, .60f, .44f, .21f);
        }
        canvas.Restore();

        // Position and length are fractions of the visible area.
        void PaintFish(SKCanvas canvas, int fishIndex, float relativeX, float relativeY, float length, bool facesLeft = false) =>
            new Brush(canvas).PaintAt(seen.Left + relativeX * seen.Width, seen.Top + relativeY * seen.Height, length * seen.Width / 210,
                () => new Fish(FishCatalogue.All[fishIndex % FishCatalogue.CoinPricedFishCount]).Draw(canvas, FishPose.Facing(facesLeft, .2f)));
    }

    // A glass box with a lid and a foot.
    static void PaintAquarium(SKCanvas canvas, Action paintInside)
    {
        using var box = Box(16, 26, 288, 236, 26);
        PaintShadow(canvas, box, 6, 5);
        new Brush(canvas).PaintInside(box, paintInside);
        PaintGlass(canvas, box);
        var brush = new Brush(canvas);
        brush.PaintShaded(Box(8, 12, 304, 30, 14), ParseHexColour("FFC94A"), 8);
        brush.PaintShaded(Box(8, 248, 304, 22, 11), ParseHexColour("FFC94A"), 7);
        brush.PaintLine(38, 62, 38, 150, SKColors.White.A(.8f), 9);
        brush.PaintLine(38, 168, 38, 182, SKColors.White.A(.8f), 9);
    }

    static void PaintGlass(SKCanvas canvas, SKPath shape)
    {
        PaintLine(canvas, shape, Rim, 10);
        PaintLine(canvas, shape, Palette.Foam, 5);
    }

    static void PaintQuestionMark(SKCanvas canvas, float x, float y) =>
        PaintText(canvas, "?", x, y, 150, SKColors.White, outline: ParseHexColour("1E5E9A"), letterBottomColour: ParseHexColour("BDEBFA"));
}

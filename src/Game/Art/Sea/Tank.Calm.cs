using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// The same water behind the card table.
partial record Tank
{
    /// <summary>How much larger a tank is behind the cards. Its picture is then painted for just as many pixels as the window has.</summary>
    public const float CalmScale = 1.125f;

    static readonly SKColor Veil = Hex("4FB6E0");

    /// <summary>Out of focus, so that cards read at a glance.</summary>
    public Painting Calm(float width = Width, float height = Height) => new(width, height, canvas =>
    {
        const float blur = 4;
        var all = SKRect.Create(width, height);
        Coarse(canvas, all, .5f, small =>
        {
            using var soft = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp, null, all);
            using var layer = new SKPaint { ImageFilter = soft };
            small.SaveLayer(all, layer);
            Behind(width, height).Paint(small);
            small.Restore();
        });
    })
    { Detail = .5f };

    /// <summary>A soft light blue over water, fish and decorations. The sand, and the sides of a wide window, stay clearer.</summary>
    public static Painting Haziness(float width = Width, float height = Height) => new(width, height, canvas =>
    {
        const float cards = 400, wing = 900, beside = .5f;
        var floor = height - Height + Floor;
        canvas.SaveLayer(SKRect.Create(width, height), null);
        using (var veil = Down(0, height, [Veil.A(.30f), Veil.A(.46f), Veil.A(.46f), Veil.A(.18f)], [0, .14f, (floor - 90) / height, (floor + 60) / height]))
            canvas.DrawPaint(veil);
        var (middle, clear) = (cards / wing / 2, SKColors.White.A(beside));
        using (var sides = Across(width / 2 - wing, width / 2 + wing, [clear, SKColors.White, SKColors.White, clear], [0, .5f - middle, .5f + middle, 1]))
        {
            sides.BlendMode = SKBlendMode.DstIn;
            canvas.DrawPaint(sides);
        }
        canvas.Restore();
    })
    { Detail = .25f };
}

using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws the world's stack onto a canvas.</summary>
public sealed class Renderer(World world)
{
    internal void Draw(SKCanvas canvas)
    {
        var screen = world.Screen;
        var window = SKMatrix.CreateScaleTranslation(screen.Scale, screen.Scale, screen.Pixels.X / 2, screen.Pixels.Y / 2);
        var layers = world.Stack.Build();
        canvas.Save();
        for (var i = 0; i < layers.Count; i++)
        {
            var (visual, alpha, mask, _) = layers[i];
            if (alpha <= 0) continue;
            canvas.Save();
            mask?.Clip(canvas, window);
            canvas.SetMatrix(SKMatrix.Concat(window, ToPaint(visual.Node.ToWorld)));
            try { visual.Draw(new(canvas, alpha, screen.Scale)); }
            catch (Exception error) { world.Log.Error($"{visual}.Draw", error); }
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>The same placement for painters, whose y runs down.</summary>
    internal static SKMatrix ToPaint(in Matrix3x2 m) => new(m.M11, -m.M21, m.M31, -m.M12, m.M22, -m.M32, 0, 0, 1);
}

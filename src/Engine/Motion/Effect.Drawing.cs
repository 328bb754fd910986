/*
 * Draws the particles of an effect with a single atlas call and measures the area that they cover.
 * Draw fills three parallel arrays, first with the living particles and then with the flying ones,
 * and clears what is left over. GetPixelBounds uses the same position and size helpers, so boxes
 * and drawing agree. Positions have y pointing up and are negated for the canvas, where y points
 * down.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

public sealed partial class Effect
{
    /// <summary>
    /// The same index in all three arrays describes one particle.
    /// </summary>
    SKRect[] sprites = [];
    SKRotationScaleMatrix[] spriteMatrices = [];
    SKColor[] colours = [];

    readonly List<SKRect> particleBoxes = [];

    /// <summary>
    /// Holds the boxes of the latest GetPixelBounds call, which refills this same list.
    /// </summary>
    internal override IReadOnlyList<SKRect> PartPixelBounds => particleBoxes;

    internal override SKRect GetPixelBounds(in SKMatrix matrix)
    {
        particleBoxes.Clear();
        if (flights.Count > 0)
        {
            // Flying particles aren't measured one by one; a single unlimited box stands for
            // everything.
            particleBoxes.Add(UnlimitedBox);
            return UnlimitedBox;
        }
        if (settings == null || picture == null) return SKRect.Empty;
        var worldToNode = Matrix3x2.Identity;
        // World positions must become node positions first, because the given matrix is applied to
        // node coordinates.
        if (settings.UsesWorldSpace) Matrix3x2.Invert(Node.WorldMatrix, out worldToNode);
        var frameWidth = picture.Size.X / settings.FrameCount;
        // Half the diagonal of a particle of width 1, so that any rotation fits.
        var reach = new Vector2(frameWidth, picture.Size.Y).Length() / frameWidth / 2;
        var all = SKRect.Empty;
        foreach (ref readonly var particle in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(livingParticles))
        {
            var position = GetPosition(particle);
            if (settings.UsesWorldSpace) position = Vector2.Transform(position, worldToNode);
            // A frame of 30 by 40 has a reach of 50 / 30 / 2 = 0.83, so a particle of size 12
            // needs 10 on each side of its centre.
            var far = reach * GetSize(particle);
            var box = matrix.MapRect(new(position.X - far, -position.Y - far, position.X + far, -position.Y + far));
            particleBoxes.Add(box);
            // The first box is taken as it is, since a union with the empty start rectangle could
            // stretch to the origin.
            all = particleBoxes.Count == 1 ? box : SKRect.Union(all, box);
        }
        return all;
    }

    public override void Draw(in DrawingContext context)
    {
        var flying = CountFlyingParticles();
        var count = livingParticles.Count + flying;
        if (count == 0 || settings == null || picture == null) return;
        var frameWidth = picture.Size.X / settings.FrameCount;
        // Asks for the image at the scale of the upper size limit: a limit of 50 with frames 100
        // wide gives 0.5.
        if (context.GetImage(picture, settings.Size.High / frameWidth) is not { } image) return;
        EnsureSpriteCapacity(count);

        // Measured in pixels of the returned image, whose size may differ from that of the
        // picture.
        var frame = new Vector2(image.Width / (float)settings.FrameCount, image.Height);
        var worldToNode = Matrix3x2.Identity;
        if (settings.UsesWorldSpace || flying > 0) Matrix3x2.Invert(Node.WorldMatrix, out worldToNode);
        var index = 0;
        foreach (ref readonly var particle in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(livingParticles))
        {
            var progress = particle.Age / particle.Lifetime;
            var position = GetPosition(particle);
            if (settings.UsesWorldSpace) position = Vector2.Transform(position, worldToNode);
            var rotation = particle.Rotation * MathF.PI / 180;
            SetSprite(index, position, rotation, GetSize(particle), GetFrameIndex(particle.FirstFrameIndex, particle.Age), frame, particle.Tint,
                settings.AlphaOverLifetime.Evaluate(progress));
            index++;
        }
        // Continues at index and advances it, so that the loop below clears only the elements
        // after the last particle.
        SetFlyingSprites(ref index, frame, worldToNode);
        // Unused elements of the arrays get no size.
        for (; index < spriteMatrices.Length; index++) spriteMatrices[index] = default;

        var brush = context.GetBrush(SKColors.White);
        brush.BlendMode = settings.BlendMode;
        // Modulate multiplies the image by each colour; the blend mode of the brush then decides
        // how the result meets the canvas. The arrays are drawn in full, including unused
        // elements.
        context.Canvas.DrawAtlas(image, sprites, spriteMatrices, colours, SKBlendMode.Modulate, context.Renderer.DownscaleSampling, brush);
        // Keeps the particle blend mode from staying on the brush of the context.
        brush.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>
    /// Sway is computed from the age and leaves the stored position alone. With frequency 0.5 and
    /// phase 0, a particle aged 0.5 is a quarter turn in, at the full width.
    /// </summary>
    Vector2 GetPosition(in Particle particle)
    {
        var position = particle.Position;
        if (settings!.Sway.Width > 0)
            position.X += settings.Sway.Width * MathF.Sin((particle.Age * settings.Sway.Frequency + particle.Phase) * MathF.Tau);
        return position;
    }

    float GetSize(in Particle particle) => particle.Size * (settings!.SizeOverLifetime?.Evaluate(particle.Age / particle.Lifetime) ?? 1);

    /// <summary>
    /// Wraps around after the last frame: first frame 2, age 0.35 and 10 frames per second give (2
    /// + 3) % 4 = 1 for four frames.
    /// </summary>
    int GetFrameIndex(int first, float age) => settings!.FramesPerSecond > 0 ? (first + (int)(age * settings.FramesPerSecond)) % settings.FrameCount
        : first;

    /// <summary>
    /// Size is the width of the particle; the height follows from the proportions of the frame.
    /// </summary>
    void SetSprite(int index, Vector2 position, float rotation, float size, int number, Vector2 frame, SKColor tint, float alpha)
    {
        var scale = size / frame.X;
        // The angle is negated because the y axis is flipped.
        var (sin, cos) = MathF.SinCos(-rotation);
        (sin, cos) = (sin * scale, cos * scale);
        // Frames lie side by side in one row.
        sprites[index] = new(number * frame.X, 0, (number + 1) * frame.X, frame.Y);
        var half = frame / 2;
        // The matrix turns around the top left corner of the frame, so the offset subtracts the
        // rotated half frame to put its centre on the position.
        spriteMatrices[index] = new(cos, sin, position.X - cos * half.X + sin * half.Y, -position.Y - sin * half.X - cos * half.Y);
        // Clamping alpha matters because an easing may go beyond 0 to 1, which the byte can't
        // hold.
        colours[index] = new(
            MultiplyChannels(tint.Red, Tint.Red),
            MultiplyChannels(tint.Green, Tint.Green),
            MultiplyChannels(tint.Blue, Tint.Blue),
            (byte)(MultiplyChannels(tint.Alpha, Tint.Alpha) * Math.Clamp(alpha, 0, 1)));
    }

    static byte MultiplyChannels(int a, int b) => (byte)(a * b / 255);

    // The three arrays must have the same length. They grow in steps, so that they are rarely allocated anew.
    void EnsureSpriteCapacity(int count)
    {
        // Also shrinks arrays that are far too large: for 10 particles, lengths from 10 to 71 are
        // kept.
        if (spriteMatrices.Length >= count && spriteMatrices.Length < count * 4 + 32) return;
        // Rounds up to a multiple of 16, so 17 becomes 32. Old contents are dropped, so this must
        // run before any sprite is set.
        var size = (count + 15) / 16 * 16;
        sprites = new SKRect[size];
        spriteMatrices = new SKRotationScaleMatrix[size];
        colours = new SKColor[size];
    }
}

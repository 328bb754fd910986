using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Returns how far a point of a picture is moved at the given time, in seconds. The point and the distance are
/// fractions of the picture's size: (0, 0) is the lower left corner, (1, 1) the upper right one.
/// </summary>
public delegate Vector2 BendFunction(Vector2 point, float time);

/// <summary>Shows a picture that bends like something soft (fins, plants, flags), without painting it again.</summary>
public sealed class BentImage : Visual, IAnimation
{
    SKPoint[] points = [], texturePoints = [];
    ushort[] indices = [];
    SKImage? shaderImage;
    SKShader? shader;
    Vector2 textureSize;
    int columns = 4, rows = 10;

    public Picture? Picture { get; set => Set(ref field, value); }

    public BendFunction? Bend { get; set => Set(ref field, value); }

    /// <summary>The time that is passed to <see cref="Bend"/>. Give neighbouring images different start times, or they move in unison.</summary>
    public float Time { get; set => Set(ref field, value); }

    AnimationState IAnimation.AnimationState { get; } = new();

    Node? IAnimation.Scene => Node;

    /// <summary>Sets the number of cells of the mesh. A picture that bends more needs more of them.</summary>
    public BentImage SetMeshSize(int columnCount, int rowCount)
    {
        (columns, rows) = (Math.Max(1, columnCount), Math.Max(1, rowCount));
        points = [];
        return this;
    }

    /// <summary>Sways like a plant that is held at its foot.</summary>
    /// <param name="width">How far the top swings to each side, as a fraction of the picture's width.</param>
    /// <param name="frequency">Swings in a second.</param>
    /// <param name="wavesPerHeight">How many waves run up the plant at once.</param>
    public static BendFunction Sway(float width = 0.08f, float frequency = 0.25f, float wavesPerHeight = 0.35f) => (point, time) =>
        new(width * point.Y * point.Y * MathF.Sin((time * frequency - point.Y * wavesPerHeight) * MathF.Tau), 0);

    /// <summary>Waves like a fin or a flag that is held at its left side.</summary>
    public static BendFunction Wave(float height = 0.1f, float frequency = 0.8f, float wavesPerWidth = 0.8f) => (point, time) =>
        new(0, height * point.X * MathF.Sin((time * frequency - point.X * wavesPerWidth) * MathF.Tau));

    internal override SKRect GetPixelBounds(in SKMatrix matrix)
    {
        if (Picture == null) return SKRect.Empty;
        if (points.Length == 0) MakeMesh();
        PlaceMesh(Node.BoundsYDown);
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
        {
            low = new(Math.Min(low.X, point.X), Math.Min(low.Y, point.Y));
            high = new(Math.Max(high.X, point.X), Math.Max(high.Y, point.Y));
        }
        return matrix.MapRect(new(low.X, low.Y, high.X, high.Y));
    }

    public override void Draw(in DrawingContext context)
    {
        if (Picture == null) return;
        var box = Node.BoundsYDown;
        if (context.GetImage(Picture, MathF.Max(box.Width / Picture.Size.X, box.Height / Picture.Size.Y)) is not { } image) return;
        if (points.Length == 0) MakeMesh();
        UpdateShader(image);
        PlaceMesh(box);
        var brush = context.GetBrush(Tint);
        if (context.DrawBentImage(image, points, texturePoints, indices, brush)) return;
        brush.Shader = shader;
        context.Canvas.DrawVertices(SKVertexMode.Triangles, points, texturePoints, null, indices, brush);
        brush.Shader = null;
    }

    protected override void Enabled() => World.Animations.BentImages.Start(this);

    protected override void Disabled() => World.Animations.BentImages.Stop(this);

    protected override void Destroyed()
    {
        shader?.Dispose();
        shader = null;
        shaderImage = null;
    }

    void IAnimation.Advance(float seconds) => Time += seconds;

    void IAnimation.Fail(Exception error)
    {
        World.Log.Error($"{this}", error);
        World.Animations.BentImages.Stop(this);
    }

    void PlaceMesh(SKRect box)
    {
        for (int row = 0, i = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++, i++)
            {
                var point = new Vector2(column / (float)columns, 1 - row / (float)rows);
                if (Bend != null) point += Bend(point, Time);
                points[i] = new(box.Left + point.X * box.Width, box.Bottom - point.Y * box.Height);
            }
    }

    void MakeMesh()
    {
        var across = columns + 1;
        points = new SKPoint[across * (rows + 1)];
        texturePoints = new SKPoint[points.Length];
        indices = new ushort[columns * rows * 6];
        textureSize = default;
        var i = 0;
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var first = row * across + column;
                foreach (var corner in (ReadOnlySpan<int>)[first, first + 1, first + across, first + 1, first + across + 1, first + across])
                    indices[i++] = (ushort)corner;
            }
    }

    void UpdateShader(SKImage image)
    {
        if (image != shaderImage)
        {
            shader?.Dispose();
            shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            shaderImage = image;
        }
        var size = new Vector2(image.Width, image.Height);
        if (size == textureSize) return;
        textureSize = size;
        for (int row = 0, i = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++, i++)
                texturePoints[i] = new(size.X * column / columns, size.Y * row / rows);
    }
}

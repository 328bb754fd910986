using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

public sealed partial class Effect
{
    SKRect[] sprites = [];
    SKRotationScaleMatrix[] places = [];
    SKColor[] colours = [];

    readonly List<SKRect> particleBoxes = [];

    internal override IReadOnlyList<SKRect> CoveredAreas => particleBoxes;

    internal override SKRect GetCoveredBox(in SKMatrix matrix)
    {
        particleBoxes.Clear();
        if (flights.Count > 0)
        {
            particleBoxes.Add(UnlimitedBox);
            return UnlimitedBox;
        }
        if (settings == null || picture == null) return SKRect.Empty;
        var back = Matrix3x2.Identity;
        if (settings.UsesWorldSpace) Matrix3x2.Invert(Node.WorldMatrix, out back);
        var frameWidth = picture.Size.X / settings.FrameCount;
        // Distance from the middle to a corner for a width of 1, which is enough for any rotation.
        var reach = new Vector2(frameWidth, picture.Size.Y).Length() / frameWidth / 2;
        var all = SKRect.Empty;
        foreach (ref readonly var one in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(livingParticles))
        {
            var place = GetPlace(one);
            if (settings.UsesWorldSpace) place = Vector2.Transform(place, back);
            var far = reach * GetSize(one);
            var box = matrix.MapRect(new(place.X - far, -place.Y - far, place.X + far, -place.Y + far));
            particleBoxes.Add(box);
            all = particleBoxes.Count == 1 ? box : SKRect.Union(all, box);
        }
        return all;
    }

    public override void Draw(in Surface surface)
    {
        var flying = CountFlyingParticles();
        var count = livingParticles.Count + flying;
        if (count == 0 || settings == null || picture == null) return;
        var frameWidth = picture.Size.X / settings.FrameCount;
        if (surface.GetImage(picture, settings.Size.High / frameWidth) is not { } image) return;
        MakeRoom(count);

        var frame = new Vector2(image.Width / (float)settings.FrameCount, image.Height);
        var back = Matrix3x2.Identity;
        if (settings.UsesWorldSpace || flying > 0) Matrix3x2.Invert(Node.WorldMatrix, out back);
        var index = 0;
        foreach (ref readonly var one in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(livingParticles))
        {
            var part = one.Age / one.Lifetime;
            var place = GetPlace(one);
            if (settings.UsesWorldSpace) place = Vector2.Transform(place, back);
            var turn = one.Rotation * MathF.PI / 180;
            SetSprite(index, place, turn, GetSize(one), GetFrameIndex(one.Frame, one.Age), frame, one.Tint, settings.AlphaOverLifetime.At(part));
            index++;
        }
        SetFlyingSprites(ref index, frame, back);
        // Unused elements of the arrays get no size.
        for (; index < places.Length; index++) places[index] = default;

        var brush = surface.GetBrush(SKColors.White);
        brush.BlendMode = settings.BlendMode;
        surface.Canvas.DrawAtlas(image, sprites, places, colours, SKBlendMode.Modulate, surface.Renderer.DownscaleSampling, brush);
        brush.BlendMode = SKBlendMode.SrcOver;
    }

    Vector2 GetPlace(in Particle one)
    {
        var place = one.Place;
        if (settings!.Sway.Width > 0) place.X += settings.Sway.Width * MathF.Sin((one.Age * settings.Sway.Frequency + one.Phase) * MathF.Tau);
        return place;
    }

    float GetSize(in Particle one) => one.Size * (settings!.SizeOverLifetime?.At(one.Age / one.Lifetime) ?? 1);

    int GetFrameIndex(int first, float age) => settings!.FramesPerSecond > 0 ? (first + (int)(age * settings.FramesPerSecond)) % settings.FrameCount
        : first;

    void SetSprite(int index, Vector2 place, float turn, float size, int number, Vector2 frame, SKColor tint, float alpha)
    {
        var scale = size / frame.X;
        var (sin, cos) = MathF.SinCos(-turn);
        (sin, cos) = (sin * scale, cos * scale);
        sprites[index] = new(number * frame.X, 0, (number + 1) * frame.X, frame.Y);
        var half = frame / 2;
        places[index] = new(cos, sin, place.X - cos * half.X + sin * half.Y, -place.Y - sin * half.X - cos * half.Y);
        colours[index] = new(
            Multiply(tint.Red, Tint.Red),
            Multiply(tint.Green, Tint.Green),
            Multiply(tint.Blue, Tint.Blue),
            (byte)(Multiply(tint.Alpha, Tint.Alpha) * Math.Clamp(alpha, 0, 1)));
    }

    static byte Multiply(int a, int b) => (byte)(a * b / 255);

    // Skia wants three arrays of one length, so they grow in steps and are kept.
    void MakeRoom(int count)
    {
        if (places.Length >= count && places.Length < count * 4 + 32) return;
        var size = (count + 15) / 16 * 16;
        sprites = new SKRect[size];
        places = new SKRotationScaleMatrix[size];
        colours = new SKColor[size];
    }
}

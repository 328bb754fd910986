using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

public sealed partial class Effect
{
    SKRect[] sprites = [];
    SKRotationScaleMatrix[] places = [];
    SKColor[] colours = [];

    readonly List<SKRect> spots = [];

    internal override IReadOnlyList<SKRect> CoveredAreas => spots;

    internal override SKRect CoveredBox(in SKMatrix matrix)
    {
        spots.Clear();
        if (flights.Count > 0)
        {
            spots.Add(Everywhere);
            return Everywhere;
        }
        if (particles == null || picture == null) return SKRect.Empty;
        var back = Matrix3x2.Identity;
        if (particles.StaysBehind) Matrix3x2.Invert(Node.ToWorld, out back);
        var frameWidth = picture.Size.X / particles.Frames;
        // Distance from the middle to a corner for a width of 1, which is enough for any rotation.
        var reach = new Vector2(frameWidth, picture.Size.Y).Length() / frameWidth / 2;
        var all = SKRect.Empty;
        foreach (ref readonly var one in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(living))
        {
            var place = PlaceOf(one);
            if (particles.StaysBehind) place = Vector2.Transform(place, back);
            var far = reach * SizeOf(one);
            var box = matrix.MapRect(new(place.X - far, -place.Y - far, place.X + far, -place.Y + far));
            spots.Add(box);
            all = spots.Count == 1 ? box : SKRect.Union(all, box);
        }
        return all;
    }

    public override void Draw(in Surface surface)
    {
        var flying = CountFlying();
        var count = living.Count + flying;
        if (count == 0 || particles == null || picture == null) return;
        var frameWidth = picture.Size.X / particles.Frames;
        if (surface.Pixels(picture, particles.Size.High / frameWidth) is not { } image) return;
        MakeRoom(count);

        var frame = new Vector2(image.Width / (float)particles.Frames, image.Height);
        var back = Matrix3x2.Identity;
        if (particles.StaysBehind || flying > 0) Matrix3x2.Invert(Node.ToWorld, out back);
        var index = 0;
        foreach (ref readonly var one in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(living))
        {
            var part = one.Age / one.Life;
            var place = PlaceOf(one);
            if (particles.StaysBehind) place = Vector2.Transform(place, back);
            var turn = one.Turn * MathF.PI / 180;
            Put(index, place, turn, SizeOf(one), FrameAt(one.Frame, one.Age), frame, one.Tint, particles.AlphaOverLife.At(part));
            index++;
        }
        PutFlying(ref index, frame, back);
        // Unused elements of the arrays get no size.
        for (; index < places.Length; index++) places[index] = default;

        var brush = surface.Brush(SKColors.White);
        brush.BlendMode = particles.Blend;
        surface.Canvas.DrawAtlas(image, sprites, places, colours, SKBlendMode.Modulate, surface.Renderer.DownscaleSampling, brush);
        brush.BlendMode = SKBlendMode.SrcOver;
    }

    Vector2 PlaceOf(in Particle one)
    {
        var place = one.Place;
        if (particles!.Sway.Width > 0) place.X += particles.Sway.Width * MathF.Sin((one.Age * particles.Sway.Frequency + one.Phase) * MathF.Tau);
        return place;
    }

    float SizeOf(in Particle one) => one.Size * (particles!.SizeOverLife?.At(one.Age / one.Life) ?? 1);

    int FrameAt(int first, float age) => particles!.FramesPerSecond > 0 ? (first + (int)(age * particles.FramesPerSecond)) % particles.Frames : first;

    void Put(int index, Vector2 place, float turn, float size, int number, Vector2 frame, SKColor tint, float alpha)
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

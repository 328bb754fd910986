using SkiaSharp;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// The parts of a fish, and how they bend with its spine.
partial class Fish
{
    /// <summary>How a part looks when the fish turns: fins are flat, the body and its spikes are volumes, markings lie on its sides.</summary>
    enum PartKind { FlatPart, VolumePart, BodySide }

    sealed class FishPart
    {
        public required SKPoint[] Points { get; init; }

        /// <summary>Number of points of each outline; null = all points form one outline.</summary>
        public int[]? PointCountPerOutline { get; init; }
        public bool IsOpenPath { get; init; }
        public PartKind Kind { get; init; }
        public SKPaint? FillPaint { get; init; }
        public SKPaint? LinePaint { get; init; }

        /// <summary>A coloured line along the inside of the outline.</summary>
        public SKPaint? InnerLinePaint { get; init; }

        /// <summary>How strongly the loose end of a fin waves. 0 = not at all.</summary>
        public float FlutterStrength { get; init; }

        /// <summary>The point at which a part that keeps its shape, such as a mouth, is attached to the body. Fins beat around it.</summary>
        public SKPoint Hinge { get; init; }

        /// <summary>How far a fin beats, in radians.</summary>
        public float FlapAngle { get; init; }
        public float SideSign { get; init; } = 1;
    }

    const int JointCount = 58;
    const float FirstJointX = 160, JointGap = 8;

    readonly float bodyThickness, tailSwing, cameraTilt;
    readonly float[] spineX = new float[JointCount], spineY = new float[JointCount], spineZ = new float[JointCount];
    readonly float[] spineCos = new float[JointCount], spineSin = new float[JointCount];
    float time, cosYaw, sinYaw;

    // Whether the fish is turned so far that its other side shows.
    bool IsFarSideVisible => sinYaw > .3f;

    void BendSpine(float tailBeatPhase, float yaw, float bodyBendAngle, float tailSwingFactor)
    {
        (time, cosYaw, sinYaw) = (tailBeatPhase, MathF.Cos(yaw), MathF.Sin(yaw));
        if (isSeahorse) BendUprightSpine();
        else BendHorizontalSpine(yaw, bodyBendAngle, tailSwingFactor);
    }

    // The spine seen from above (x, z). The wave grows from head to tail, and the tail lags behind the head by .8 of a beat.
    void BendHorizontalSpine(float yaw, float bodyBendAngle, float tailSwingFactor)
    {
        const float waves = MathF.Tau * .8f;
        float x = 0, z = 0;
        var middle = 0;
        for (var i = 0; i < JointCount; i++)
        {
            var rest = FirstJointX - i * JointGap;
            var along = Math.Max(0, (100 - rest) / 200);
            var swing = tailSwing * tailSwingFactor * (5 + 40 * along * MathF.Min(along, 1.3f));
            var slope = swing * waves / 200 * MathF.Cos(MathF.Tau * time - waves * along);
            var angle = yaw + bodyBendAngle * (MathF.Min(along, 1.05f) - .35f) + MathF.Atan(slope);
            (spineCos[i], spineSin[i]) = (MathF.Cos(angle), MathF.Sin(angle));
            (spineX[i], spineZ[i]) = (x, z);
            x -= spineCos[i] * JointGap;
            z -= spineSin[i] * JointGap;
            if (rest >= 10) middle = i;
        }
        CentreSpineAt(spineX[middle] - 8 * cosYaw, 0, spineZ[middle]);
    }

    // For seahorses, which are upright: the spine bends in the picture plane, and the tail coils.
    void BendUprightSpine()
    {
        for (var i = 0; i < JointCount; i++)
        {
            var x = FirstJointX - i * JointGap;
            var coil = 400 * SmoothStep(-90, -300, x) * (1 + .05f * MathF.Sin(MathF.Tau * time));
            var angle = (4 + 84 * SmoothStep(88, 40, x) + 22 * SmoothStep(40, -10, x) - 42 * SmoothStep(-10, -90, x) + coil) * MathF.PI / 180;
            (spineCos[i], spineSin[i]) = (-MathF.Cos(angle), MathF.Sin(angle));
            spineX[i] = i == 0 ? 0 : spineX[i - 1] + spineCos[i] * JointGap;
            spineY[i] = i == 0 ? 0 : spineY[i - 1] + spineSin[i] * JointGap;
        }
        const int chest = 19;
        CentreSpineAt(spineX[chest] + 4, spineY[chest] + 16, 0);
    }

    void CentreSpineAt(float x, float y, float z)
    {
        for (var i = 0; i < JointCount; i++)
        {
            spineX[i] -= x;
            spineY[i] -= y;
            spineZ[i] -= z;
        }
    }

    SKPath CreatePath(FishPart part, float sideSign = 1)
    {
        // Far behind the tail, which is at -1: nothing is hidden.
        const float none = -9;
        var visibleBodyStart = part.Kind == PartKind.BodySide && part.FlapAngle == 0 && IsFarSideVisible ? GetVisibleBodyStart(sideSign) : none;
        var bent = new SKPoint[part.Points.Length];
        for (var i = 0; i < bent.Length; i++) bent[i] = Bend(ClampToVisiblePart(part.Points[i], visibleBodyStart), part, part.SideSign * sideSign);
        using var path = new SKPathBuilder();
        var from = 0;
        foreach (var count in part.PointCountPerOutline ?? [bent.Length])
        {
            if (IsVisible(part.Points.AsSpan(from, count), visibleBodyStart)) Smooth(path, bent.AsSpan(from, count), !part.IsOpenPath);
            from += count;
        }
        return path.Detach();
    }

    // Returns where the visible part of one side of the body begins; it extends to the nose. When the fish is turned, less of the far side is
    // visible than of the near side.
    float GetVisibleBodyStart(float sideSign)
    {
        var slant = (noseX - tailRootX) / 2 / bodyThickness * cosYaw / sinYaw;
        return -sideSign * slant / MathF.Sqrt(1 + slant * slant);
    }

    bool IsVisible(ReadOnlySpan<SKPoint> outline, float visibleBodyStart)
    {
        foreach (var point in outline)
            if (PositionAlongBody(point.X) > visibleBodyStart) return true;
        return false;
    }

    SKPoint ClampToVisiblePart(SKPoint point, float visibleBodyStart) =>
        new(Math.Max(point.X, Lerp(tailRootX, noseX, (visibleBodyStart + 1) / 2)), point.Y);

    // The position along the body, from -1 at the tail's root to 1 at the nose.
    float PositionAlongBody(float x) => Math.Clamp((x - (noseX + tailRootX) / 2) / ((noseX - tailRootX) / 2), -1, 1);

    SKPoint Bend(SKPoint point, FishPart part, float sideSign)
    {
        if (part.FlapAngle != 0) point = Flap(point, part, sideSign);
        var joint = Math.Clamp((FirstJointX - point.X) / JointGap, 0, JointCount - 1.01f);
        var i = (int)joint;
        var rest = joint - i;
        var x = Lerp(spineX[i], spineX[i + 1], rest);
        if (isSeahorse)
        {
            var (c, s) = (Lerp(spineCos[i], spineCos[i + 1], rest), Lerp(spineSin[i], spineSin[i + 1], rest));
            var length = MathF.Sqrt(c * c + s * s);
            return new(x + s / length * point.Y, Lerp(spineY[i], spineY[i + 1], rest) - c / length * point.Y + 4 * MathF.Sin(MathF.Tau * time));
        }

        var z = Lerp(spineZ[i], spineZ[i + 1], rest);
        if (part.FlutterStrength != 0)
        {
            var reach = Math.Max(0, Math.Abs(point.Y) - heightAboveMiddle * .6f) + Math.Max(0, tailRootX - point.X);
            x += part.FlutterStrength * reach * .10f * MathF.Sin(MathF.Tau * (time - .35f) + point.Y * .02f);
        }
        var y = point.Y;
        if (isRay) y *= 1 + .20f * MathF.Sin(MathF.Tau * time - Math.Abs(y) * .014f) * Math.Min(1, Math.Abs(y) / 70);
        if (part.Kind == PartKind.FlatPart || sinYaw < .02f) return new(x, y + cameraTilt * z);

        var ahead = PositionAlongBody(point.X);
        var sink = cameraTilt * z * cosYaw * cosYaw;
        if (part.Kind == PartKind.VolumePart)
        {
            var thick = bodyThickness * sinYaw * ahead;
            var round = Math.Sign(y) * heightAboveMiddle * MathF.Sqrt(Math.Max(0, 1 - ahead * ahead));
            return new(MathF.Sqrt(x * x + thick * thick) * Math.Sign(ahead), Lerp(y, round, MathF.Pow(sinYaw, 4)) + sink);
        }
        // Both sides meet at the ridge of the back and under the belly.
        var (level, at) = part.Hinge == default ? (y, point.X) : (part.Hinge.Y, part.Hinge.X);
        var up = level / GetHeightAt(level < 0 ? topOutline : bottomOutline, at);
        var deep = bodyThickness * MathF.Sqrt(Math.Max(.02f, 1 - ahead * ahead * .8f) * Math.Max(0, 1 - up * up));
        return new(x - sideSign * deep * spineSin[i], y + sink);
    }

    SKPoint Flap(SKPoint point, FishPart part, float sideSign)
    {
        var (s, c) = MathF.SinCos(part.FlapAngle * MathF.Sin(MathF.Tau * time + (sideSign < 0 ? 1.2f : 0)));
        var x = (point.X - part.Hinge.X) * (1 - .18f * MathF.Cos(MathF.Tau * time));
        var y = point.Y - part.Hinge.Y;
        return new(part.Hinge.X + x * c - y * s, part.Hinge.Y + x * s + y * c);
    }
}

using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The full piggy bank in pieces that fit together.</summary>
public static class PigShards
{
    // The middle of the pig's belly in the whole picture. All points below are relative to it, with y running down.
    static readonly SKPoint bellyCentre = new(PigArt.Width / 2, 246);

    // Each crack starts at a corner of the inner part and ends outside of the pig.
    static readonly SKPoint[]
        crackStartPoints = [new(-8, -84), new(84, -90), new(122, -22), new(66, 84), new(-44, 124), new(-124, -4), new(-92, -88)],
        crackEndPoints = [new(-20, -330), new(190, -290), new(330, 10), new(170, 300), new(-150, 300), new(-330, 40), new(-220, -280)];

    static readonly SKRect pigBounds = new(-234, -232, 234, 162);

    // The inner part breaks into three pieces, along lines from this point to three of its corners.
    static readonly SKPoint innerPiecesCentre = new(6, 14);
    static readonly int[][] innerPieceCorners = [[0, 1, 2], [2, 3, 4], [4, 5, 6, 0]];

    public static int Count => crackStartPoints.Length + innerPieceCorners.Length;

    /// <summary>Returns one piece, and the position of its middle relative to the middle of the whole picture, with y running up.</summary>
    public static (Vector2 Place, Painting Picture) CreatePiece(int index, float scale)
    {
        var shape = CreatePieceOutline(index);
        var box = SKRect.Intersect(shape.Bounds, pigBounds);
        return (new Vector2(box.MidX, PigArt.Height / 2 - bellyCentre.Y - box.MidY) * scale, new(box.Width * scale, box.Height * scale, c =>
        {
            c.Scale(scale);
            c.Translate(-box.Left, -box.Top);
            using var inside = c.ClipTo(shape);
            c.SaveLayer();
            using (c.Transform(-bellyCentre.X, -bellyCentre.Y)) PigArt.Pig(1, hasFace: false).Paint(c);
            // Shows bare clay along the break. The blend mode keeps it within the piece.
            using var clay = Ink.Pen(new(0xFFFFE0CC), 13);
            clay.BlendMode = SKBlendMode.SrcATop;
            c.DrawPath(shape, clay);
            c.Restore();
        }));
    }

    static SKPath CreatePieceOutline(int index)
    {
        using var shape = new SKPathBuilder();
        if (index >= crackStartPoints.Length)
            shape.AddPoly([innerPiecesCentre,
                .. innerPieceCorners[index - crackStartPoints.Length].Select(static cornerIndex => crackStartPoints[cornerIndex])], true);
        else
        {
            var next = (index + 1) % crackStartPoints.Length;
            shape.AddPoly([crackStartPoints[index], GetCrackBendPoint(index), crackEndPoints[index], crackEndPoints[next], GetCrackBendPoint(next),
                crackStartPoints[next]], true);
        }
        return shape.Detach();
    }

    static SKPoint GetCrackBendPoint(int crackIndex)
    {
        var way = crackEndPoints[crackIndex] - crackStartPoints[crackIndex];
        return crackStartPoints[crackIndex] + new SKPoint(way.X * .25f - way.Y * .07f, way.Y * .25f + way.X * .07f);
    }
}

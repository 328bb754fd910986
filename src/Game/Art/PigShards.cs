using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The full piggy bank in pieces that fit together.</summary>
public static class PigShards
{
    // The middle of the pig's belly in the whole picture. All points below are relative to it, with y running down.
    static readonly SKPoint belly = new(PigArt.Width / 2, 246);

    // The corners of the core around the middle, and where the crack from each corner leaves the pig.
    static readonly SKPoint[]
        coreCorners = [new(-8, -84), new(84, -90), new(122, -22), new(66, 84), new(-44, 124), new(-124, -4), new(-92, -88)],
        crackEnds = [new(-20, -330), new(190, -290), new(330, 10), new(170, 300), new(-150, 300), new(-330, 40), new(-220, -280)];

    static readonly SKRect pigBounds = new(-234, -232, 234, 162);

    // The core breaks into three pieces, along lines from this point to three of its corners.
    static readonly SKPoint coreCentre = new(6, 14);
    static readonly int[][] innerPieces = [[0, 1, 2], [2, 3, 4], [4, 5, 6, 0]];

    public static int Count => coreCorners.Length + innerPieces.Length;

    /// <summary>Returns one piece, and the position of its middle relative to the middle of the whole picture, with y running up.</summary>
    public static (Vector2 Place, Painting Picture) Piece(int index, float scale)
    {
        var shape = Outline(index);
        var box = SKRect.Intersect(shape.Bounds, pigBounds);
        return (new Vector2(box.MidX, PigArt.Height / 2 - belly.Y - box.MidY) * scale, new(box.Width * scale, box.Height * scale, c =>
        {
            c.Scale(scale);
            c.Translate(-box.Left, -box.Top);
            using var inside = c.ClipTo(shape);
            c.SaveLayer();
            using (c.Transform(-belly.X, -belly.Y)) PigArt.Pig(1, hasFace: false).Paint(c);
            // Shows bare clay along the break. The blend mode keeps it within the piece.
            using var clay = Ink.Pen(new(0xFFFFE0CC), 13);
            clay.BlendMode = SKBlendMode.SrcATop;
            c.DrawPath(shape, clay);
            c.Restore();
        }));
    }

    static SKPath Outline(int index)
    {
        using var shape = new SKPathBuilder();
        if (index >= coreCorners.Length)
            shape.AddPoly([coreCentre, .. innerPieces[index - coreCorners.Length].Select(static corner => coreCorners[corner])], true);
        else
        {
            var next = (index + 1) % coreCorners.Length;
            shape.AddPoly([coreCorners[index], CrackBend(index), crackEnds[index], crackEnds[next], CrackBend(next), coreCorners[next]], true);
        }
        return shape.Detach();
    }

    static SKPoint CrackBend(int crack)
    {
        var way = crackEnds[crack] - coreCorners[crack];
        return coreCorners[crack] + new SKPoint(way.X * .25f - way.Y * .07f, way.Y * .25f + way.X * .07f);
    }
}

using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Text chunks in lines, at one font size.</summary>
sealed class TextLayout
{
    // Relative to the text's size: the height of a line, and half the height of a capital. Letters are centred by their capitals.
    public const float RelativeLineHeight = 1.2f, HalfCapitalHeight = 0.355f;

    // Sums of widths may exceed the measured width by a rounding error.
    const float Tolerance = 0.01f;

    readonly List<(int From, int To, float Width)> lines = [];
    readonly List<TextChunk> chunks;
    readonly float size, lineHeight;

    /// <summary>Breaks the text into lines that are no wider than the width, which may be infinite. A chunk that is wider gets its own line.</summary>
    public TextLayout(List<TextChunk> chunks, float size, float width, float lineSpacing)
    {
        this.chunks = chunks;
        this.size = size;
        lineHeight = size * RelativeLineHeight * lineSpacing;
        var from = 0;
        var line = 0f;
        var rest = 0f;
        for (var i = 0; i < chunks.Count; i++)
        {
            var chunk = chunks[i];
            if (i > from && line + rest + chunk.Width * size > width + Tolerance)
            {
                HasWrappedLines = true;
                End(i);
            }
            line += rest + chunk.Width * size;
            rest = chunk.TrailingSpaceWidth * size;
            WidestChunkWidth = Math.Max(WidestChunkWidth, chunk.Width * size);
            if (chunk.EndsWithLineBreak) End(i + 1);
        }
        if (from < chunks.Count) End(chunks.Count);
        Size = new(Size.X, lines.Count * lineHeight);

        void End(int to)
        {
            lines.Add((from, to, line));
            Size = new(Math.Max(Size.X, line), 0);
            from = to;
            line = 0;
            rest = 0;
        }
    }

    public Vector2 Size { get; private set; }

    /// <summary>Whether a line was broken for lack of room.</summary>
    public bool HasWrappedLines { get; }

    public float WidestChunkWidth { get; }

    public float FontSize => size;

    /// <summary>Places the lines in a box and prepares them for drawing.</summary>
    public TextDrawing CreateDrawing(SKRect box, Alignment alignment, bool underline, Func<float, float>? baselineCurve = null)
    {
        var drawing = new TextDrawing
        {
            Left = box.Left + (box.Width - Size.X) * ((int)alignment % 3) / 2,
            Top = box.Top + (box.Height - Size.Y) * ((int)alignment / 3) / 2,
            Width = Size.X,
            LineHeight = lineHeight,
            BaselineCurve = baselineCurve,
        };
        var y = drawing.Top + lineHeight / 2 + size * HalfCapitalHeight;
        foreach (var (from, to, width) in lines)
        {
            var x = box.Left + (box.Width - width) * ((int)alignment % 3) / 2;
            if (underline && width > 0) drawing.Underlines.Add(new(x, y + size * 0.1f, x + width, y + size * 0.17f));
            for (var i = from; i < to; i++)
                foreach (var piece in chunks[i].Pieces)
                {
                    AddPiece(drawing, piece, x, y);
                    x += piece.Width * size;
                }
            y += lineHeight;
        }
        drawing.Finish(box, size);
        return drawing;
    }

    void AddPiece(TextDrawing drawing, TextPiece piece, float x, float y)
    {
        var width = piece.Width * size;
        if (piece.Run.LinkId is { } linkId) drawing.Links.Add((linkId, new(x, y - size * 0.85f, x + width, y + size * 0.35f)));
        if (piece.Sprite is { } sprite)
        {
            var middle = y - size * HalfCapitalHeight;
            drawing.Sprites.Add((sprite, new(x, middle - size / 2, x + width, middle + size / 2)));
            return;
        }
        if (piece.Glyphs.Length == 0) return;
        var glyphPositions = new SKPoint[piece.GlyphPositions.Length];
        for (var i = 0; i < glyphPositions.Length; i++)
            glyphPositions[i] = new(x + piece.GlyphPositions[i].X * size, y + piece.GlyphPositions[i].Y * size);
        drawing.Add(piece.Run.Colour, piece.Face!, size, piece.Glyphs, glyphPositions);
    }
}

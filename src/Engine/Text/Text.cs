using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>The order matters: value / 3 is the row, value % 3 the column.</summary>
public enum Alignment { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>
/// Shows text in its node's rectangle, in the colour of the tint. The layout is cached. After
/// a change, it is recomputed on demand, so that sizes are always up to date.
/// </summary>
public sealed class Text : Visual
{
    string value = "", language = "";
    (string Value, bool IgnoresTags) initialValues = ("", false);
    bool ignoresTags;
    float size = 30, minFontSize;
    FontWeight weight = FontWeight.Bold;
    List<TextChunk>? chunks;
    TextDrawing? drawing;
    float fittedFontSize;

    /// <summary>
    /// Text with tags: &lt;sprite name="coin"&gt;, &lt;color=#888888&gt;...&lt;/color&gt;, &lt;link=id&gt;...&lt;/link&gt;.
    /// </summary>
    public string Value
    {
        get => value;
        set => SetValue(value, isPlainText: false);
    }

    /// <summary>Text without tags, such as names that players typed: anything that looks like a tag is shown as it is.</summary>
    public string PlainText
    {
        get => value;
        set => SetValue(value, isPlainText: true);
    }

    /// <summary>The font size, in units. Capitals are 0.71 times as high, lines 1.2 times. Inline pictures are as high as the font size.</summary>
    public float FontSize
    {
        get => size;
        set
        {
            minFontSize = 0;
            SetLayoutField(ref size, value);
        }
    }

    public FontWeight Weight
    {
        get => weight;
        set
        {
            if (weight == value) return;
            weight = value;
            chunks = null;
            InvalidateLayout();
        }
    }

    public Alignment Alignment { get; set => SetLayoutField(ref field, value); } = Alignment.Middle;

    public bool WordWrap { get; set => SetLayoutField(ref field, value); } = true;

    public float LineSpacing { get; set => SetLayoutField(ref field, value); } = 1;

    public bool Underline { get; set => SetLayoutField(ref field, value); }

    /// <summary>Bends the lines: returns how many units to raise a letter, given its horizontal position as a fraction of the text's width.</summary>
    public Func<float, float>? BaselineCurve { get; set => SetLayoutField(ref field, value); }

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Plain;

    /// <summary>The font size that is used: <see cref="FontSize"/>, or the one that <see cref="FitFontSize"/> has found.</summary>
    public float FittedFontSize
    {
        get
        {
            GetDrawing();
            return fittedFontSize;
        }
    }

    /// <summary>The width of the longest line at <see cref="FittedFontSize"/>.</summary>
    public float FittedWidth => GetDrawing().Width;

    /// <summary>Size of the text without automatic line breaks.</summary>
    public Vector2 PreferredSize => MeasureSize(float.PositiveInfinity);

    /// <summary>Makes the letters as large as the rectangle allows, between these sizes. Setting <see cref="FontSize"/> ends it.</summary>
    public Text FitFontSize(float maxSize, float minSize)
    {
        SetLayoutField(ref size, maxSize);
        SetLayoutField(ref this.minFontSize, minSize);
        return this;
    }

    /// <summary>Returns the size of the text if its lines wrap at this width.</summary>
    public Vector2 MeasureSize(float maxWidth) => BreakLines(new(GetChunks(), size, maxWidth, LineSpacing), maxWidth).Size;

    public float MeasureHeight(float maxWidth) => MeasureSize(maxWidth).Y;

    public float MeasureWidth(float maxWidth) => MeasureSize(maxWidth).X;

    /// <summary>Returns the id of the link under a point, or null.</summary>
    public string? GetLinkAt(Vector2 worldPoint)
    {
        var point = Node.PointFromWorld(worldPoint);
        foreach (var (id, box) in GetDrawing().Links)
            if (box.Contains(point.X, -point.Y)) return id;
        return null;
    }

    public override SKRect? DrawnArea => value.Length > 0 ? GetDrawing().DrawnArea : SKRect.Empty;

    public override void Draw(in DrawingContext context)
    {
        if (value.Length > 0) GetDrawing().Draw(context, Tint, Style, fittedFontSize);
    }

    public override void Reset()
    {
        base.Reset();
        SetValue(initialValues.Value, initialValues.IgnoresTags);
    }

    private protected override void SaveInitialValues()
    {
        base.SaveInitialValues();
        initialValues = (value, ignoresTags);
    }

    protected override void Destroyed() => InvalidateLayout();

    void SetValue(string? text, bool isPlainText)
    {
        text ??= "";
        if (value == text && ignoresTags == isPlainText) return;
        value = text;
        ignoresTags = isPlainText;
        chunks = null;
        InvalidateLayout();
    }

    void SetLayoutField<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        InvalidateLayout();
    }

    void InvalidateLayout()
    {
        drawing?.Dispose();
        drawing = null;
        MarkChanged();
    }

    List<TextChunk> GetChunks()
    {
        if (chunks != null && language == World.Language) return chunks;
        language = World.Language;
        return chunks = TextChunk.Split(ignoresTags ? [new(value, null, null, null)] : TextRun.Parse(value), weight, language);
    }

    TextDrawing GetDrawing()
    {
        var box = Node.BoundsYDown;
        if (drawing != null && drawing.LayoutBounds == box && language == World.Language) return drawing;
        drawing?.Dispose();
        var layout = LayOut(box);
        fittedFontSize = layout.FontSize;
        return drawing = layout.CreateDrawing(box, Alignment, Underline, BaselineCurve);
    }

    TextLayout LayOut(SKRect box)
    {
        var all = GetChunks();
        var width = WordWrap ? box.Width : float.PositiveInfinity;
        var layout = new TextLayout(all, size, width, LineSpacing);
        if (minFontSize == 0 || Fits(layout, box)) return BreakLines(layout, width);
        layout = FindLargestLayout(all, box, width);
        // Phrases of Japanese are only divided if the letters can then be more than a quarter larger.
        List<TextChunk> characters = [.. all.SelectMany(chunk => chunk.Split(weight, language, canSplitWords: false))];
        if (characters.Count <= all.Count) return BreakLines(layout, width);
        var divided = FindLargestLayout(characters, box, width);
        return divided.FontSize > layout.FontSize * 1.25f ? BalanceLines(divided, characters) : BreakLines(layout, width);
    }

    TextLayout FindLargestLayout(List<TextChunk> chunks, SKRect box, float width)
    {
        // Only whole and half sizes, so that neighbouring texts are more likely to have the same one.
        int low = (int)MathF.Ceiling(minFontSize * 2), high = (int)(size * 2);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (Fits(new(chunks, middle / 2f, width, LineSpacing), box)) low = middle;
            else high = middle - 1;
        }
        return new(chunks, low / 2f, width, LineSpacing);
    }

    /// <summary>Breaks the text into lines. Words that are longer than a line are divided between any characters.</summary>
    TextLayout BreakLines(TextLayout layout, float width)
    {
        if (layout.WidestChunkWidth <= width + 0.5f) return BalanceLines(layout, GetChunks());
        var parts = new List<TextChunk>();
        foreach (var chunk in GetChunks())
        {
            if (chunk.Width * layout.FontSize > width) parts.AddRange(chunk.Split(weight, language));
            else parts.Add(chunk);
        }
        return BalanceLines(new(parts, layout.FontSize, width, LineSpacing), parts);
    }

    /// <summary>Makes centred lines about equally long, so that the last one doesn't consist of a single word.</summary>
    TextLayout BalanceLines(TextLayout layout, List<TextChunk> chunks)
    {
        if ((int)Alignment % 3 != 1) return layout;
        var (low, high) = (layout.Size.X / 2, layout.Size.X);
        for (var steps = 0; steps < 6 && layout.HasWrappedLines; steps++)
        {
            var middle = (low + high) / 2;
            var narrower = new TextLayout(chunks, layout.FontSize, middle, LineSpacing);
            if (narrower.Size.Y > layout.Size.Y) low = middle;
            else (layout, high) = (narrower, middle);
        }
        return layout;
    }

    static bool Fits(TextLayout layout, SKRect box) =>
        layout.Size.X <= box.Width + 0.5f && layout.Size.Y <= box.Height + 0.5f && layout.WidestChunkWidth <= box.Width + 0.5f;
}

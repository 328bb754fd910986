using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Code calculates with the order of these values: divided by 3, a value gives the row, and the remainder is the column.</summary>
public enum Align { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>
/// Shows text in its node's rectangle, in the colour of the tint. The text is laid out once for each change, and its size can be
/// asked for at once.
/// </summary>
public sealed class Text : Visual
{
    string value = "", language = "";
    (string Value, bool IsPlain) initial = ("", false);
    bool isPlain;
    float size = 30, smallest;
    Weight weight = Weight.Bold;
    List<Chunk>? chunks;
    TextInk? ink;
    float inkSize;

    /// <summary>
    /// Text with tags: &lt;sprite name="coin"&gt;, &lt;color=#888888&gt;...&lt;/color&gt;, &lt;link=id&gt;...&lt;/link&gt;.
    /// </summary>
    public string Value
    {
        get => value;
        set => Write(value, plain: false);
    }

    /// <summary>Text without tags, such as names that players typed: anything that looks like a tag is shown as it is.</summary>
    public string PlainText
    {
        get => value;
        set => Write(value, plain: true);
    }

    /// <summary>The font size, in units. Capitals are 0.71 times as high, lines 1.2 times. Inline pictures are as high as the font size.</summary>
    public float Size
    {
        get => size;
        set
        {
            smallest = 0;
            ChangeLayout(ref size, value);
        }
    }

    public Weight Weight
    {
        get => weight;
        set
        {
            if (weight == value) return;
            weight = value;
            chunks = null;
            DropLayout();
        }
    }

    public Align Align { get; set => ChangeLayout(ref field, value); } = Align.Middle;

    /// <summary>Whether lines end at the rectangle's edge.</summary>
    public bool Wrap { get; set => ChangeLayout(ref field, value); } = true;

    public float LineSpacing { get; set => ChangeLayout(ref field, value); } = 1;

    public bool Underline { get; set => ChangeLayout(ref field, value); }

    /// <summary>Bends the lines. Returns how many units a letter is raised, depending on its place in the text's width, 0 to 1.</summary>
    public Func<float, float>? Bend { get; set => ChangeLayout(ref field, value); }

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Plain;

    /// <summary>The font size that is used: <see cref="Size"/>, or the one that <see cref="Fit"/> has found.</summary>
    public float FittedSize
    {
        get
        {
            Ink();
            return inkSize;
        }
    }

    /// <summary>The width of the longest line at <see cref="FittedSize"/>.</summary>
    public float FittedWidth => Ink().Width;

    /// <summary>The size of the text if it only has the line breaks that are written in it.</summary>
    public Vector2 PreferredSize => SizeFor(float.PositiveInfinity);

    /// <summary>Makes the letters as large as the rectangle allows, between these sizes. Setting <see cref="Size"/> ends it.</summary>
    public Text Fit(float largest, float smallest)
    {
        ChangeLayout(ref size, largest);
        ChangeLayout(ref this.smallest, smallest);
        return this;
    }

    /// <summary>Returns the size of the text if its lines may be this wide.</summary>
    public Vector2 SizeFor(float width) => LinesOf(new(Chunks(), size, width, LineSpacing), width).Size;

    public float HeightFor(float width) => SizeFor(width).Y;

    public float WidthFor(float width) => SizeFor(width).X;

    /// <summary>The id of the link under a point, or null.</summary>
    public string? LinkAt(Vector2 worldPoint)
    {
        var point = Node.FromWorld(worldPoint);
        foreach (var (id, box) in Ink().Links)
            if (box.Contains(point.X, -point.Y)) return id;
        return null;
    }

    public override SKRect? Reach => value.Length > 0 ? Ink().Reach : SKRect.Empty;

    public override void Draw(in Surface surface)
    {
        if (value.Length > 0) Ink().Draw(surface, Tint, Style, inkSize);
    }

    public override void Reset()
    {
        base.Reset();
        Write(initial.Value, initial.IsPlain);
    }

    private protected override void Remember()
    {
        base.Remember();
        initial = (value, isPlain);
    }

    protected override void Destroyed() => DropLayout();

    void Write(string? text, bool plain)
    {
        text ??= "";
        if (value == text && isPlain == plain) return;
        value = text;
        isPlain = plain;
        chunks = null;
        DropLayout();
    }

    void ChangeLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        DropLayout();
    }

    void DropLayout()
    {
        ink?.Dispose();
        ink = null;
        MarkChanged();
    }

    List<Chunk> Chunks()
    {
        if (chunks != null && language == World.Language) return chunks;
        language = World.Language;
        return chunks = Chunk.Cut(isPlain ? [new(value, null, null, null)] : TextRun.Read(value), weight, language);
    }

    TextInk Ink()
    {
        var box = Node.PaintBounds;
        if (ink != null && ink.Box == box && language == World.Language) return ink;
        ink?.Dispose();
        var layout = LayOut(box);
        inkSize = layout.FontSize;
        return ink = layout.Place(box, Align, Underline, Bend);
    }

    TextLayout LayOut(SKRect box)
    {
        var all = Chunks();
        var width = Wrap ? box.Width : float.PositiveInfinity;
        var layout = new TextLayout(all, size, width, LineSpacing);
        if (smallest == 0 || Fits(layout, box)) return LinesOf(layout, width);
        layout = LargestThatFits(all, box, width);
        // Phrases of Japanese are only divided if the letters can then be more than a quarter larger.
        List<Chunk> characters = [.. all.SelectMany(chunk => chunk.Split(weight, language, force: false))];
        if (characters.Count <= all.Count) return LinesOf(layout, width);
        var divided = LargestThatFits(characters, box, width);
        return divided.FontSize > layout.FontSize * 1.25f ? Balance(divided, characters) : LinesOf(layout, width);
    }

    TextLayout LargestThatFits(List<Chunk> parts, SKRect box, float width)
    {
        // Whole and half sizes are enough, and neighbouring texts are more likely to have the same one.
        int low = (int)MathF.Ceiling(smallest * 2), high = (int)(size * 2);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (Fits(new(parts, middle / 2f, width, LineSpacing), box)) low = middle;
            else high = middle - 1;
        }
        return new(parts, low / 2f, width, LineSpacing);
    }

    /// <summary>Breaks the text into lines. Words that are longer than a line are divided between any characters.</summary>
    TextLayout LinesOf(TextLayout layout, float width)
    {
        if (layout.WidestChunk <= width + 0.5f) return Balance(layout, Chunks());
        var parts = new List<Chunk>();
        foreach (var chunk in Chunks())
        {
            if (chunk.Width * layout.FontSize > width) parts.AddRange(chunk.Split(weight, language));
            else parts.Add(chunk);
        }
        return Balance(new(parts, layout.FontSize, width, LineSpacing), parts);
    }

    /// <summary>Centred lines become about equally long, so that no word is left over for the last one.</summary>
    TextLayout Balance(TextLayout layout, List<Chunk> parts)
    {
        if ((int)Align % 3 != 1) return layout;
        var (low, high) = (layout.Size.X / 2, layout.Size.X);
        for (var steps = 0; steps < 6 && layout.HasBrokenLines; steps++)
        {
            var middle = (low + high) / 2;
            var narrower = new TextLayout(parts, layout.FontSize, middle, LineSpacing);
            if (narrower.Size.Y > layout.Size.Y) low = middle;
            else (layout, high) = (narrower, middle);
        }
        return layout;
    }

    static bool Fits(TextLayout layout, SKRect box) =>
        layout.Size.X <= box.Width + 0.5f && layout.Size.Y <= box.Height + 0.5f && layout.WidestChunk <= box.Width + 0.5f;
}

using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

public enum Align { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>
/// Shows text in its node's rectangle. The tint is its colour. It is laid out once for each change, and its size can be
/// asked for at once.
/// </summary>
public sealed class Text : Visual
{
    string value = "", language = "";
    (string Value, bool IsPlain) first = ("", false);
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

    /// <summary>Text that is shown as it stands, tags too: what players typed.</summary>
    public string PlainText
    {
        get => value;
        set => Write(value, plain: true);
    }

    /// <summary>In units. Capitals are 0.71 of it high, a line 1.2; inline pictures are as high as the size.</summary>
    public float Size
    {
        get => size;
        set
        {
            smallest = 0;
            Relay(ref size, value);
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
            Forget();
        }
    }

    public Align Align { get; set => Relay(ref field, value); } = Align.Middle;

    /// <summary>Whether lines end at the rectangle's edge.</summary>
    public bool Wrap { get; set => Relay(ref field, value); } = true;

    public float LineSpacing { get; set => Relay(ref field, value); } = 1;

    public bool Underline { get; set => Relay(ref field, value); }

    /// <summary>Bends the lines: how many units a letter is lifted at each part, 0 to 1, of the text's width.</summary>
    public Func<float, float>? Bend { get; set => Relay(ref field, value); }

    public TextLook Look { get; set => Set(ref field, value); } = TextLook.Plain;

    /// <summary>The size in which the letters stand: that of <see cref="Size"/>, or the one that fits.</summary>
    public float FittedSize
    {
        get
        {
            Ink();
            return inkSize;
        }
    }

    /// <summary>How wide the longest line stands, in that size.</summary>
    public float FittedWidth => Ink().Width;

    /// <summary>The size that the text would like to have when it breaks only where it says so.</summary>
    public Vector2 Wish => SizeFor(float.PositiveInfinity);

    /// <summary>Makes the letters as large as the rectangle allows, between these sizes. Setting <see cref="Size"/> ends it.</summary>
    public Text Fit(float largest, float smallest)
    {
        Relay(ref size, largest);
        Relay(ref this.smallest, smallest);
        return this;
    }

    /// <summary>What the text covers when its lines may be this wide.</summary>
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
        if (value.Length > 0) Ink().Draw(surface, Tint, Look, inkSize);
    }

    public override void Reset()
    {
        base.Reset();
        Write(first.Value, first.IsPlain);
    }

    private protected override void Remember()
    {
        base.Remember();
        first = (value, isPlain);
    }

    protected override void Destroyed() => Forget();

    void Write(string? text, bool plain)
    {
        text ??= "";
        if (value == text && isPlain == plain) return;
        value = text;
        isPlain = plain;
        chunks = null;
        Forget();
    }

    void Relay<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Forget();
    }

    void Forget()
    {
        ink?.Dispose();
        ink = null;
        Changed();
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
        layout = Largest(all, box, width);
        // Better a phrase of Japanese on two lines than one that is hard to read.
        List<Chunk> signs = [.. all.SelectMany(chunk => chunk.Split(weight, language, force: false))];
        if (signs.Count > all.Count && Largest(signs, box, width) is var divided && divided.FontSize > layout.FontSize * 1.25f) return Balance(divided, signs);
        return LinesOf(layout, width);
    }

    TextLayout Largest(List<Chunk> parts, SKRect box, float width)
    {
        // Whole and half sizes are enough, and they keep neighbours alike.
        int low = (int)MathF.Ceiling(smallest * 2), high = (int)(size * 2);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (Fits(new(parts, middle / 2f, width, LineSpacing), box)) low = middle;
            else high = middle - 1;
        }
        return new(parts, low / 2f, width, LineSpacing);
    }

    /// <summary>Divides what is longer than a line between its signs.</summary>
    TextLayout LinesOf(TextLayout layout, float width)
    {
        if (layout.Longest <= width + 0.5f) return Balance(layout, Chunks());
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
        layout.Size.X <= box.Width + 0.5f && layout.Size.Y <= box.Height + 0.5f && layout.Longest <= box.Width + 0.5f;
}

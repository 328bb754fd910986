using System.Text;

namespace Coralby.Engine;

/// <summary>
/// A line of text that the player can type. While it is selected, all letters go to it. The first ones replace the old text, unless the
/// player has touched the field again or moved the caret. Every change, pasted text too, first passes the filter, then the length limit.
/// </summary>
public sealed class InputField : Component, IUpdate
{
    const double BlinkSeconds = 0.53;

    string value = "", compositionText = "";
    int cursor, cursorInCompositionText;
    double blinkStartTime;
    bool typingReplacesText;

    /// <summary>Shows the typed text, in one line.</summary>
    public required Text Text { get; init; }

    public Node? Caret { get; init; }

    /// <summary>Shown behind the text while the next letter would replace all of it.</summary>
    public Node? SelectionHighlight { get; init; }

    /// <summary>Shown while the field is empty.</summary>
    public Node? Hint { get; init; }

    public TouchArea Area => field ??= Node.GetOrAttach<TouchArea>();

    /// <summary>Returns whether a character is accepted.</summary>
    public Func<Rune, bool> CharacterFilter { get; set; } = static _ => true;

    /// <summary>The maximum length of the text in UTF-16 characters; 0 = unlimited.</summary>
    public int MaxLength { get; set; }

    public string Value
    {
        get => value;
        set => Insert("", value, "");
    }

    public bool IsSelected => Input.FocusedField == this;

    public event Action? Selected;

    public event Action? Deselected;

    public event Action<string>? Changed;

    /// <summary>Enter was pressed; the field is deselected already.</summary>
    public event Action? Submitted;

    public void Select()
    {
        if (!IsEnabled) return;
        if (IsSelected)
        {
            typingReplacesText = false;
            Show();
            return;
        }
        Input.FocusedField?.Deselect();
        Input.FocusedField = this;
        cursor = value.Length;
        typingReplacesText = cursor > 0;
        Show();
        World.Raise(Selected, nameof(Selected));
    }

    public void Deselect()
    {
        if (!IsSelected) return;
        // Text that was still being composed was visible in the field, so it is kept.
        Type(compositionText);
        // A listener to Changed may have deselected the field already.
        if (!IsSelected) return;
        Input.FocusedField = null;
        Show();
        World.Raise(Deselected, nameof(Deselected));
    }

    public void Update()
    {
        if (Caret != null) Caret.Active = IsSelected && (World.RealTime - blinkStartTime) % (2 * BlinkSeconds) < BlinkSeconds;
    }

    internal void Type(string text)
    {
        (compositionText, cursorInCompositionText) = ("", 0);
        if (typingReplacesText && text.EnumerateRunes().Any(IsAccepted)) Empty();
        Insert(value[..cursor], text, value[cursor..]);
    }

    internal void SetCompositionText(string text, int cursor)
    {
        if (typingReplacesText && text.Length > 0) Empty();
        (compositionText, cursorInCompositionText) = (text, Math.Clamp(cursor, 0, text.Length));
        Show();
    }

    internal void Press(Key key)
    {
        // The input method uses these keys itself while it composes.
        if (compositionText.Length > 0) return;
        if (typingReplacesText && key is (Key.Backspace or Key.Delete))
        {
            Empty();
            return;
        }
        if (key is Key.Left or Key.Right or Key.Home or Key.End) typingReplacesText = false;
        switch (key)
        {
            case Key.Backspace:
                Insert(value[..GetPreviousCursorIndex(cursor)], "", value[cursor..]);
                return;
            case Key.Delete:
                Insert(value[..cursor], "", value[GetNextCursorIndex(cursor)..]);
                return;
            case Key.Enter:
                Deselect();
                World.Raise(Submitted, nameof(Submitted));
                return;
            case Key.Left:
                cursor = GetPreviousCursorIndex(cursor);
                break;
            case Key.Right:
                cursor = GetNextCursorIndex(cursor);
                break;
            case Key.Home:
                cursor = 0;
                break;
            case Key.End:
                cursor = value.Length;
                break;
        }
        Show();
    }

    protected override void Created()
    {
        Area.Clicked += _ => Select();
        Text.WordWrap = false;
        Show();
    }

    protected override void Disabled() => Deselect();

    bool IsAccepted(Rune rune) => !Rune.IsControl(rune) && CharacterFilter(rune);

    void Empty()
    {
        typingReplacesText = false;
        Insert("", "", "");
    }

    // Inserts text, but only the characters that the filter accepts and for which there is room.
    void Insert(string textBefore, string text, string textAfter)
    {
        var taken = new StringBuilder(textBefore);
        foreach (var rune in text.EnumerateRunes())
        {
            if (!IsAccepted(rune)) continue;
            if (MaxLength > 0 && taken.Length + textAfter.Length + rune.Utf16SequenceLength > MaxLength) break;
            taken.Append(rune);
        }
        cursor = taken.Length;
        var old = value;
        value = taken.Append(textAfter).ToString();
        Show();
        if (value != old) World.Raise(Changed, value, this, nameof(Changed));
    }

    int GetPreviousCursorIndex(int index)
    {
        if (index <= 0) return 0;
        var isPair = index > 1 && char.IsLowSurrogate(value[index - 1]);
        return index - (isPair ? 2 : 1);
    }

    int GetNextCursorIndex(int index)
    {
        if (index >= value.Length) return index;
        var isPair = char.IsHighSurrogate(value[index]);
        return index + (isPair ? 2 : 1);
    }

    void Show()
    {
        Text.PlainText = value.Insert(cursor, compositionText);
        if (Hint != null) Hint.Active = Text.PlainText.Length == 0;
        blinkStartTime = World.RealTime;
        var (low, high) = Text.Node.Bounds;
        var start = low.X + (high.X - low.X - MeasureWidth(Text.PlainText)) * ((int)Text.Alignment % 3) / 2;
        // A dot is added, because spaces at the end don't count.
        var place = IsSelected ? start + MeasureWidth(Text.PlainText[..(cursor + cursorInCompositionText)] + ".") - MeasureWidth(".") : start;
        // Text that is longer than the field moves with the caret. If the field isn't selected, it shows its beginning.
        Text.Node.PositionOffset = new(Math.Clamp(place, low.X, high.X) - place, 0);
        if (Caret != null) Caret.WorldPosition = Text.Node.PointToWorld(new(place, (low.Y + high.Y) / 2));
        if (SelectionHighlight == null) return;
        SelectionHighlight.Active = IsSelected && typingReplacesText;
        SelectionHighlight.Width = MeasureWidth(Text.PlainText) + 12;
        SelectionHighlight.WorldPosition = Text.Node.PointToWorld(new(start + MeasureWidth(Text.PlainText) / 2, (low.Y + high.Y) / 2));
    }

    // Spaces at the end of the text don't count.
    float MeasureWidth(string text) =>
        new TextLayout(TextChunk.Split([new(text, null, null, null)], Text.Weight, World.Language), Text.FittedFontSize, float.PositiveInfinity,
            1).Size.X;
}

using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Keeps a text in the player's language until other code changes it.</summary>
public sealed class StyledTextBind : TextBind
{
    (string Key, object?[] PlaceholderValues) first = ("", []);
    string? shownText;
    object?[] placeholderValues = [];
    long? number;

    /// <param name="values">The values for the text's placeholders, as in "Level {0}".</param>
    public void Show(string key, params object?[] values)
    {
        Key = key;
        placeholderValues = values;
        number = null;
        shownText = null;
        LoadTextConfig();
    }

    public void Show(long number)
    {
        Key = "";
        this.number = number;
        shownText = null;
        LoadTextConfig();
    }

    public override void SetTextContent()
    {
        var isEmpty = Key.Length == 0 && number == null;
        if (!IsBindContent || isEmpty || Node.Get<Text>() is not { } text) return;
        var isOverwritten = shownText != null && text.Value != shownText;
        if (isOverwritten) return;
        var value = ComposeText();
        text.Value = value;
        shownText = value;
    }

    string ComposeText()
    {
        if (number is { } plain) return GameUtils.GetCommaFormat(plain);
        return placeholderValues.Length == 0 ? TextConfigManager.GetText(Key) : TextConfigManager.GetText(Key, placeholderValues);
    }

    public override void Reset()
    {
        (Key, placeholderValues) = first;
        number = null;
        shownText = null;
    }

    protected override void Created() => first = (Key, placeholderValues);

    protected override void Enabled()
    {
        if (Node.Get<Text>() == null)
        {
            World.Log.Error($"{Node.Path} has no text to keep in the player's language.");
            Destroy();
            return;
        }
        World.LanguageChanged += SetTextContent;
        base.Enabled();
    }

    protected override void Disabled() => World.LanguageChanged -= SetTextContent;
}

public static class LocalizedTextExtensions
{
    /// <summary>Shows the text of a key, with values for its placeholders. Updates the text when the language changes.</summary>
    public static void SetText(this Text text, string key, params object?[] values) => text.Node.GetOrAttach<StyledTextBind>().Show(key, values);

    /// <summary>Shows a number in the format of the player's language. Updates the format when the language changes.</summary>
    public static void SetText(this Text text, long number) => text.Node.GetOrAttach<StyledTextBind>().Show(number);
}

using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Keeps a text in the player's language until other code changes it.</summary>
public sealed class StyledTextBind : TextBind
{
    (string Key, object?[] PlaceholderValues) first = ("", []);
    string? shownText;
    object?[] placeholderValues = [];

    /// <param name="values">The values for the text's placeholders, as in "Level {0}".</param>
    public void Show(string key, params object?[] values)
    {
        Key = key;
        placeholderValues = values;
        shownText = null;
        LoadTextConfig();
    }

    public override void SetTextContent()
    {
        if (!IsBindContent || Key.Length == 0 || Node.Get<Text>() is not { } text) return;
        var isOverwritten = shownText != null && text.Value != shownText;
        if (isOverwritten) return;
        var value = placeholderValues.Length == 0 ? TextConfigManager.GetText(Key) : TextConfigManager.GetText(Key, placeholderValues);
        text.Value = value;
        shownText = value;
    }

    public override void Reset()
    {
        (Key, placeholderValues) = first;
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

    public static void SetText(this Text text, long number) => text.Value = $"{number}";
}

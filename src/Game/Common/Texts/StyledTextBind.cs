using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Keeps a text in the player's language.</summary>
public sealed class StyledTextBind : Component
{
    public string Key
    {
        get;
        set
        {
            field = value;
            if (IsEnabled) LoadTextConfig();
        }
    } = "";

    public void LoadTextConfig()
    {
        if (Key.Length > 0 && Node.Get<Text>() is { } text) text.Value = TextConfigManager.GetText(Key);
    }

    protected override void Enabled()
    {
        World.LanguageChanged += LoadTextConfig;
        LoadTextConfig();
    }

    protected override void Disabled() => World.LanguageChanged -= LoadTextConfig;
}

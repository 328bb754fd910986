using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Sets the node's text in the player's language whenever the node is shown.</summary>
public class TextBind : Component
{
    public string Key { get; set; } = "";

    /// <summary>False if other code writes the text.</summary>
    public bool IsBindContent { get; set; } = true;

    public void LoadTextConfig() => SetTextContent();

    public virtual void SetTextContent()
    {
        if (IsBindContent && Key.Length > 0 && Node.Get<Text>() is { } text) text.Value = TextConfigManager.GetText(Key);
    }

    protected override void Enabled() => LoadTextConfig();
}

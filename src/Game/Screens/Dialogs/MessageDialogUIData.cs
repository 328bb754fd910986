namespace Coralby.Game.Screens;

/// <summary>One button of a dialog.</summary>
public sealed record ButtonBaseInfo(string LabelInfo = "", Action? ClickEvent = null);

/// <summary>Texts of a message dialog, and the callbacks for its buttons.</summary>
public sealed class MessageDialogUIData
{
    public string TitleInfo { get; set; } = "";
    public string ContentInfo { get; set; } = "";

    /// <summary>A small text below the main one.</summary>
    public string ContentTip { get; set; } = "";

    /// <summary>Whether the close button shows and the back key closes the dialog.</summary>
    public bool OwnCloseButton { get; set; } = true;

    /// <summary>Runs whenever the dialog closes, whatever closes it.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs when the close button is pressed, before <see cref="CloseAction"/>.</summary>
    public Action? CloseButtonAction { get; set; }

    /// <summary>One or two buttons, from the left.</summary>
    public List<ButtonBaseInfo> ButtonInfo { get; set; } = [];
}

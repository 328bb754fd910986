/*
 * Shows fixed messages with one OK button through the message dialog. The public methods choose
 * text keys and options, and ShowNotice looks up the texts and opens the window.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Tells the player that there is no internet connection. False if there is one.</summary>
    public bool ShowNetError(Action? closeAction = null)
    {
        // When the device is online, closeAction is dropped without being called, so the caller
        // must carry on by itself after false.
        if (World.Device.IsOnline) return false;
        ShowNotice("Message_NoInternet_Title", "Message_NoInternet_Content", closeAction: closeAction);
        return true;
    }

    public void ShowSupportError() => ShowNotice("Message_Support_Title", "Message_SupportError_Content", hasCloseButton: false);

    public void ShowSupportClaimed(string claimTimeInfo) => ShowNotice("Message_Support_Title", "Message_SupportClaimed_Content", false, null, claimTimeInfo);

    public void ShowDailyPuzzleLocked() => ShowNotice("Message_DailyPuzzleLocked_Title", "Message_DailyPuzzleLocked_Content");

    /// <summary>
    /// The values fill in the content only; the title is looked up without any. The button has no
    /// action of its own.
    /// </summary>
    void ShowNotice(string title, string content, bool hasCloseButton = true, Action? closeAction = null, params ReadOnlySpan<object?> values) =>
        showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        TitleInfo = TextConfigManager.GetText(title),
        ContentInfo = TextConfigManager.GetText(content, values),
        ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
        OwnCloseButton = hasCloseButton,
        CloseAction = closeAction,
    });
}

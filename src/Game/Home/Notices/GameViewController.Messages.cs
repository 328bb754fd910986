using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Messages with nothing to decide.
partial class GameViewController
{
    const float UntilToldAgain = 180;

    double toldOfFailedSave = double.NegativeInfinity;

    /// <summary>Tells the player that there is no internet connection. False if there is one.</summary>
    public bool ShowNetError(Action? closeAction = null)
    {
        if (World.Device.IsOnline) return false;
        Tell("Message_NoInternet_Title", "Message_NoInternet_Content", closeAction: closeAction);
        return true;
    }

    public void ShowSupportError() => Tell("Message_Support_Title", "Message_SupportError_Content", hasCross: false);

    public void ShowSupportClaimed(string claimTimeInfo) => Tell("Message_Support_Title", "Message_SupportClaimed_Content", false, null, claimTimeInfo);

    public void ShowDailyPuzzleLocked() => Tell("Message_DailyPuzzleLocked_Title", "Message_DailyPuzzleLocked_Content");

    /// <summary>The game tries again by itself. It comes back here each time, for as long as nothing can be saved.</summary>
    void TellOfFailedSave(bool isNew)
    {
        if (isNew) toldOfFailedSave = double.NegativeInfinity;
        // Under the loading picture nobody would see it.
        if (World.RealTime - toldOfFailedSave < UntilToldAgain || World.First<LaunchLoading>() != null
            || KvUIMgr.Instance?.GetTopShowView() is null or LoadingWindowUI) return;
        toldOfFailedSave = World.RealTime;
        CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "Save_failed");
    }

    void Tell(string title, string content, bool hasCross = true, Action? closeAction = null, params ReadOnlySpan<object?> values) =>
        showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        TitleInfo = TextConfigManager.GetText(title),
        ContentInfo = TextConfigManager.GetText(content, values),
        ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
        OwnCloseButton = hasCross,
        CloseAction = closeAction,
    });
}

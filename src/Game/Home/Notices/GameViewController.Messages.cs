using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Messages with nothing to decide.
partial class GameViewController
{
    /// <summary>Seconds. The message doesn't hold up the player.</summary>
    const float UntilToldAgain = 180, FailedSaveStays = 6;

    double toldOfFailedSave = double.NegativeInfinity;

    /// <summary>The game tries again by itself. It comes back here each time, for as long as nothing can be saved.</summary>
    void TellOfFailedSave(bool isNew)
    {
        if (isNew) toldOfFailedSave = double.NegativeInfinity;
        // Under the loading picture nobody would see it.
        if (World.RealTime - toldOfFailedSave < UntilToldAgain || World.First<LaunchLoading>() != null
            || KvUIMgr.Instance?.GetTopShowView() is null or LoadingWindowUI) return;
        toldOfFailedSave = World.RealTime;
        CommonTipMgr.Instance?.ShowTip(CommonTipType.Normal, TextConfigManager.GetText(SaveLoadMgr.Instance.Problem), FailedSaveStays, mustBeRead: true);
    }

    /// <summary>Before anything else: the first screen may be a new player's first deal.</summary>
    void TellOfLostRecords(Action goOn) => showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        OwnCloseButton = false,
        TitleInfo = TextConfigManager.GetText("Save_lost_title"),
        ContentInfo = TextConfigManager.GetText("Save_lost"),
        ContentTip = World.Setup.DataFolder,
        ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
        CloseAction = goOn,
    });
}

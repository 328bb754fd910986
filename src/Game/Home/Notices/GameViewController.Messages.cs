using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Shows messages that need no decision from the player.
partial class GameViewController
{
    /// <summary>In seconds: when to repeat the message about a failed save, and how long to show it. The message doesn't block the game.</summary>
    const float FailedSaveTipInterval = 180, FailedSaveTipTime = 6;

    double failedSaveShownAt = double.NegativeInfinity;

    /// <summary>Tells the player that nothing can be saved. Called after each failed attempt; the game keeps trying by itself.</summary>
    void ReportFailedSave(bool isNew)
    {
        if (isNew) failedSaveShownAt = double.NegativeInfinity;
        // The message would be hidden under the loading picture.
        if (World.RealTime - failedSaveShownAt < FailedSaveTipInterval || World.First<LaunchLoading>() != null
            || KvUIMgr.Instance?.GetTopShowView() is null or LoadingWindowUI) return;
        failedSaveShownAt = World.RealTime;
        CommonTipMgr.Instance?.ShowTip(CommonTipType.Normal, TextConfigManager.GetText(SaveLoadMgr.Instance.SaveErrorTextKey), FailedSaveTipTime, mustBeRead: true);
    }

    /// <summary>Tells the player that saved records were lost. This comes before the first screen, which may be a new player's first deal.</summary>
    void ReportLostSaveData(Action proceed) => showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        OwnCloseButton = false,
        TitleInfo = TextConfigManager.GetText("Save_lost_title"),
        ContentInfo = TextConfigManager.GetText("Save_lost"),
        ContentTip = World.Setup.DataFolder,
        ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
        CloseAction = proceed,
    });
}

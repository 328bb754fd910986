using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Opens the calendar of the daily challenge. Players can't reach it: they have the weekly challenge instead.</summary>
    public void ShowDailyChallengeUI() =>
        showUIController.Show(GameViewConfigEnum.DailyChallengeUI,
            new DailyChallengeUIData(GetGameCtrl().DailyChallengeCtrl, StartDailyChallenge, ShowDailyChallengeQuestionTip, ShowShopUI, ShowSettingUI));

    void ShowDailyChallengeQuestionTip() => showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
    {
        TitleInfo = TextConfigManager.GetText("Message_DailyChallengeQuestionTip_Title"),
        ContentInfo = TextConfigManager.GetText("Message_DailyChallengeQuestionTip_Content"),
        ButtonInfo = [new(TextConfigManager.GetText("Message_OK_Button"))],
    });
}

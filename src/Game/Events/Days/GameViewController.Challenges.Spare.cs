using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Events;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class GameViewController
{
    /// <summary>The month. No way of the game leads there: the week has taken its place.</summary>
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

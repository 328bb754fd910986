using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Notices that are ready for use, but that nothing in the game opens yet.
partial class GameViewController
{
    /// <summary>
    /// Offers a new version. Returns false if there is none, if the player declined it in the last three days, or if they have already chosen to
    /// update since the game started.
    /// </summary>
    public bool TryShowUpdateNotice()
    {
        var tips = GetGameCtrl().UserSystemSettingsCtrl;
        if (!tips.IsNeedShowVersionUpgradeTips()) return false;
        GameLogController.ShowUpgradeView();
        showUIController.Show(GameViewConfigEnum.VersionUpgradeUI, new VersionUpgradeUIData(tips.GetTipInfo()!, UpdateGame, LaterUpdateNotice));
        return true;

        void UpdateGame()
        {
            tips.HasShowVersionUpgradeTips();
            GameLogController.UpdateApplication();
            OpenStorePage();
        }

        void LaterUpdateNotice()
        {
            tips.ShowVersionUpgradeTipsNoAgree();
            GameLogController.LaterShowUpgradeView();
        }
    }

    public void ShowUpdateNotice(string title, string content, params ButtonBaseInfo[] buttons) =>
        showUIController.Show(GameViewConfigEnum.UpdateNoticeUI, new UpdateNoticeUIData(title, content, buttons, GameLogController.CloseUpgradeView));

    /// <summary>Asks for a rating under a picture of five stars.</summary>
    public void ShowRateUsStarsUI() =>
        showUIController.Show(GameViewConfigEnum.RateUsStarsUI, new RateUsUIData(StorePageAddress, GameLogController.RateUs));

    public void ShowOptoutUI() => showUIController.Show(GameViewConfigEnum.OptoutUI, new OptoutUIData(TextConfigManager.GetText("Optout_iOS_Content")));

    public void ShowNoNetworkUI() => showUIController.Show(GameViewConfigEnum.NoNetworkUI);

    public void ShowScoreDescUI() => showUIController.Show(GameViewConfigEnum.ScoreDescUI, new ScoreDescUIData(0));
}

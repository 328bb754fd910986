/*
 * Adds the lucky wheel's button to the home screen and shows it while spins are left and enough
 * deals are won.
 */
using Coralby.Game.Config;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController luckyWheelBtn = null!;
    bool isLuckyWheelShown;

    EventButtonWithRedPointController AddWheelButton() => luckyWheelBtn = rightColumn.Event(Icon.Wheel, ColourRole.Bonus, "Home_wheel");

    void ShowWheelButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            luckyWheelBtn.Init(GameViewController.Instance.ShowWheelUI);
            isLuckyWheelShown = false;
        }
        var game = Data.gameCtrl;
        // This call also grants a new day's spins, so a refresh after midnight can bring the
        // button back.
        var spins = game.luckWheelCtrl.GetRetainTimes();
        luckyWheelBtn.Node.Active = spins > 0 && game.AllFinishedLevelCount >= game.GetValueByKey<int>(FeatureConfigEnum.LuckyWheel_EnableLevel);
        luckyWheelBtn.ShowRedPoint(true, spins);
        // Logs the button's appearance once per Init, and only when it is really visible.
        if (isLuckyWheelShown || !luckyWheelBtn.Node.Active) return;
        isLuckyWheelShown = true;
        GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.lucky_wheel, RvAdsAction.show);
    }
}

using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController miniGameSaveFishBtn = null!;

    EventButtonWithRedPointController AddSaveFishButton() =>
        miniGameSaveFishBtn = AddGameButton(Icon.FishInIntactNet, ColourRole.Main, GuideEventType.EnterMiniGameSaveFishUI);

    // New scissors aren't credited here, but when the rescue's window has shown them or when the next deal begins.
    void FlyScissorsToButton() => FlyItemsOnto(miniGameSaveFishBtn, "HomeSaveFishFlyItem", Logic.MiniGameSaveFishCtrl.GetScissorCountOnlyInCache());

    void ShowSaveFishButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) miniGameSaveFishBtn.Init(GameViewController.Instance.ShowMiniGameSaveFishUI);
        var nets = Data.gameCtrl.MiniGameSaveFishCtrl;
        miniGameSaveFishBtn.Node.Active = nets.CheckInActivity(activeRequired: false);
        if (!miniGameSaveFishBtn.Node.Active) return;
        CountDown(miniGameSaveFishBtn, nets.GetActivityFinishLocalTime());
        miniGameSaveFishBtn.ShowRedPoint(nets.CheckCanClaim(withCache: true) && !HasEntered(GameViewConfigEnum.MiniGameSaveFishUI), null);
    }
}

using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    const float BetweenScissors = .1f, UntilEntering = 1.4f;

    bool hasScissorsFlown;

    partial void ShowSaveFish(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            miniGameSaveFishBtn.Init(GameViewController.Instance.ShowMiniGameSaveFishUI);
            hasScissorsFlown = false;
        }
        var nets = Data.gameCtrl.MiniGameSaveFishCtrl;
        // Not under the player's eyes: its window shows the nets of a running event.
        if (IsTop) nets.TryFinishActivity();
        miniGameSaveFishBtn.Node.Active = nets.CheckInActivity(activeRequired: false);
        if (!miniGameSaveFishBtn.Node.Active) return;
        miniGameSaveFishBtn.StartCountDown(nets.GetActivityFinishLocalTime(), null);
        miniGameSaveFishBtn.ShowRedPoint(nets.CheckCanClaim(withCache: true) && !HasEntered(GameViewConfigEnum.MiniGameSaveFishUI), null);
    }

    /// <summary>Begins the event, shows new scissors, or opens its window when a fish can be freed and once a day.</summary>
    public bool TryProcessMiniGameSaveFish()
    {
        var nets = Data.gameCtrl.MiniGameSaveFishCtrl;
        nets.TryFinishActivity();
        if (nets.CheckWillEnterActivity())
        {
            nets.StartNewMiniGameCycle();
            GameViewController.Instance.ShowMiniGameSaveFishEnableUI();
            ShowSaveFish(ViewUpdateType.Others);
            return true;
        }
        var canClaim = nets.CheckCanClaim(withCache: true);
        if (!hasScissorsFlown && nets.GetScissorCountOnlyInCache() is > 0 and var scissors)
        {
            hasScissorsFlown = true;
            for (var i = 0; i < scissors; i++) After(i * BetweenScissors, () => FlyOnto(miniGameSaveFishBtn, "HomeSaveFishFlyItem"));
            if (canClaim) After(UntilEntering, () =>
            {
                if (CanContinueWithOneByOne && nets.CheckCanClaim(withCache: true)) GameViewController.Instance.ShowMiniGameSaveFishUI();
            });
            else ContinueWithOneByOne();
            return true;
        }
        if (!canClaim && !nets.CheckNeedPopUpToday()) return false;
        GameViewController.Instance.ShowMiniGameSaveFishUI();
        return true;
    }
}

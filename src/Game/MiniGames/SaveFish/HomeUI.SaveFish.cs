/*
 * Puts the fish rescue on the home screen: a button with a countdown and a red dot, and a check
 * whether the rescue should show itself now. Both paths call TryFinishActivity first, so that an
 * expired event is closed before its state is read. TryProcessMiniGameSaveFish returns false when
 * there is nothing to show. AddSaveFishButton has to run before either, because it sets the button
 * field they share.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    EventButtonWithRedPointController miniGameSaveFishBtn = null!;

    EventButtonWithRedPointController AddSaveFishButton() =>
        miniGameSaveFishBtn = AddGameButton(Icon.FishInIntactNet, ColourRole.Main, GuideEventType.EnterMiniGameSaveFishUI);

    /// <summary>
    /// Starts the rescue, or shows the scissors that the last deal brought. Opens the rescue if a fish can be freed, and otherwise once a day.
    /// </summary>
    public bool TryProcessMiniGameSaveFish()
    {
        var nets = Logic.MiniGameSaveFishCtrl;
        nets.TryFinishActivity();
        if (nets.CheckWillEnterActivity()) return StartGame(nets.StartNewMiniGameCycle, ViewController.ShowMiniGameSaveFishEnableUI);
        var canClaim = nets.CheckCanClaim(withCache: true);
        // Add returns false once the button has been served, so the flight isn't repeated and the
        // plain check below decides.
        if (nets.GetScissorCountOnlyInCache() > 0 && servedButtons.Add(miniGameSaveFishBtn))
        {
            Run(AddScissors(), "new scissors");
            if (!canClaim) ContinueWithOneByOne();
            return true;
        }
        if (!canClaim && !nets.CheckNeedPopUpToday()) return false;
        ViewController.ShowMiniGameSaveFishUI();
        return true;

        IEnumerator<Wait> AddScissors()
        {
            using var hold = Input.Lock(this);
            FlyItemsOnto(miniGameSaveFishBtn, "HomeSaveFishFlyItem");
            yield return Wait.Seconds(FlyingMiniGameItems.Interval);
            if (!canClaim) yield break;
            yield return Wait.Seconds(PauseBeforeBoard);
            // Releases the input before the board opens. If no fish can be freed, the using
            // declaration does this at the yield break.
            hold.Dispose();
            ViewController.ShowMiniGameSaveFishUI();
        }
    }

    void ShowSaveFishButton(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) miniGameSaveFishBtn.Init(GameViewController.Instance.ShowMiniGameSaveFishUI);
        var nets = Data.gameCtrl.MiniGameSaveFishCtrl;
        nets.TryFinishActivity();
        // With false, the button also stays while a fish waits to be freed.
        miniGameSaveFishBtn.Node.Active = nets.CheckInActivity(activeRequired: false);
        if (!miniGameSaveFishBtn.Node.Active) return;
        miniGameSaveFishBtn.StartCountDown(nets.GetActivityFinishLocalTime(), null);
        miniGameSaveFishBtn.ShowRedPoint(nets.CheckCanClaim(withCache: true) && !HasEntered(GameViewConfigEnum.MiniGameSaveFishUI), null);
    }
}

using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    /// <summary>The pig's window opens by itself at first, and then after so many fed deals.</summary>
    const int PigShowsEvery = 4;

    bool isPigFed;

    partial void ShowPig(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            miniGamePigBtn.Init(() => GameViewController.Instance.ShowMiniGamePigUI());
            isPigFed = false;
        }
        var pig = Data.gameCtrl.MiniGamePigCtrl;
        pig.TryFinishActivity();
        miniGamePigBtn.Node.Active = pig.CheckInActivity(activeRequired: false);
        if (!miniGamePigBtn.Node.Active) return;
        miniGamePigBtn.StartCountDown(pig.GetActivityFinishLocalTime(), null);
        miniGamePigBtn.ShowRedPoint(pig.isFull(), null);
    }

    /// <summary>Begins a new pig, or shows what the last deals have fed it: on its button, and now and then in its window.</summary>
    public bool TryProcessMiniGamePig()
    {
        var pig = Data.gameCtrl.MiniGamePigCtrl;
        pig.TryFinishActivity();
        if (pig.CheckWillEnterActivity())
        {
            pig.StartNewMiniGameCycle();
            ShowPig(ViewUpdateType.Others);
            return false;
        }
        if (isPigFed || pig.GetCoinCountOnlyInCache() <= 0 || !pig.CheckInActivity(activeRequired: false)) return false;
        isPigFed = true;
        var isFull = pig.isFull();
        if (isFull ? !pig.HasFillFistPop() || pig.GetFullPassLevel() % PigShowsEvery == 0 : !pig.HasFistPop() || pig.GetPassLevel() % PigShowsEvery == 0)
        {
            if (isFull) pig.FullFirstPoped();
            else pig.FirstPoped();
            GameViewController.Instance.ShowMiniGamePigUI(isAuto: true, isMax: isFull);
            return true;
        }
        pig.CleanCoinCache();
        FlyOnto(miniGamePigBtn, "HomePigFlyItem", () =>
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_pig_save);
            ShowPig(ViewUpdateType.Others);
        });
        ContinueWithOneByOne();
        return true;
    }
}

using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    /// <summary>The pig's window opens by itself the first time, and then each time this number of won deals has fed it.</summary>
    const int PigShowsEvery = 4;

    // Fed, the pig swallows; full, it can hardly stand still.
    static readonly Clip[] pigStates =
    [
        new Clip("save", .6f).ScaleXY((0, 1, 1), (.1f, 1.16f, .86f, Ease.OutQuad), (.26f, .92f, 1.1f), (.6f, 1, 1, Ease.OutBack)),
        new Clip("full", 1.8f).Loop().Move((0, 0, 0), (.2f, 0, 11, Ease.OutQuad), (.4f, 0, 0, Ease.InQuad), (1.8f, 0, 0))
            .ScaleXY((0, 1, 1), (.2f, .95f, 1.06f), (.4f, 1.1f, .9f), (.6f, 1, 1, Ease.OutBack), (1.8f, 1, 1)),
    ];

    bool isPigFed;

    Clips PigMotion => miniGamePigBtn.Node.Find("Icon")!.Clips;

    partial void ShowPig(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init)
        {
            miniGamePigBtn.Init(() => GameViewController.Instance.ShowMiniGamePigUI());
            isPigFed = false;
            PigMotion.Add(pigStates).First = "";
        }
        var pig = Data.gameCtrl.MiniGamePigCtrl;
        // Not under the player's hand: what its window shows can still be taken.
        if (IsTop) pig.TryFinishActivity();
        miniGamePigBtn.Node.Active = pig.CheckInActivity(activeRequired: false);
        if (!miniGamePigBtn.Node.Active) return;
        miniGamePigBtn.StartCountDown(pig.GetActivityFinishLocalTime(), null);
        miniGamePigBtn.ShowRedPoint(pig.isFull(), null);
        var state = pig.isFull() ? "full" : "";
        if (PigMotion.State != state) PigMotion.Play(state);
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
            PigMotion.Play("save", end =>
            {
                if (end == ClipEnd.Finished) ShowPig(ViewUpdateType.Others);
            });
        });
        ContinueWithOneByOne();
        return true;
    }
}

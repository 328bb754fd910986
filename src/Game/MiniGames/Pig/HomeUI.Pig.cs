/*
 * Puts the piggy bank on the home screen and decides how newly won coins are shown. AddPigButton
 * has to run first, since it creates the button and registers the clips that the other methods
 * use. ShowPigButton brings the button in line with the pig's state. TryProcessMiniGamePig starts
 * a due pig, or presents cached coins in the window or on the icon, and returns true only if it
 * presented something.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    /// <summary>Number of won deals after which the pig's window opens by itself again.</summary>
    const int DealsBetweenPigWindows = 4;

    // The icon swallows new coins (save), nearly bursts if the pig was full before (savefull), and keeps jumping while it is full (full).
    static readonly AnimationClip[] pigStateClips =
    [
        new AnimationClip("save", .6f).ScaleXY((0, 1, 1), (.1f, 1.16f, .86f, Ease.OutQuad), (.26f, .92f, 1.1f), (.6f, 1, 1, Ease.OutBack)),
        new AnimationClip("savefull", .9f).ScaleXY((0, 1, 1), (.12f, 1.3f, 1.22f, Ease.OutQuad), (.5f, 1.22f, 1.16f), (.9f, 1, 1, Ease.OutBack))
            .Rotate((0, 0), (.12f, 0), (.2f, -7), (.3f, 7), (.4f, -5), (.5f, 0)),
        new AnimationClip("full", 1.8f).Loop().Move((0, 0, 0), (.2f, 0, 11, Ease.OutQuad), (.4f, 0, 0, Ease.InQuad), (1.8f, 0, 0))
            .ScaleXY((0, 1, 1), (.2f, .95f, 1.06f), (.4f, 1.1f, .9f), (.6f, 1, 1, Ease.OutBack), (1.8f, 1, 1)),
    ];

    EventButtonWithRedPointController miniGamePigBtn = null!;

    AnimationPlayer PigAnimator => miniGamePigBtn.Node.Find("Icon")!.Animator;

    EventButtonWithRedPointController AddPigButton()
    {
        miniGamePigBtn = rightColumn.Event(Icon.PiggyBank, ColourRole.Undo);
        PigAnimator.Add(pigStateClips).InitialClipName = "";
        return miniGamePigBtn;
    }

    void ShowPigButton(ViewUpdateType type)
    {
        // The click handler is set at Init only; later refreshes keep it.
        if (type == ViewUpdateType.Init) miniGamePigBtn.Init(() => GameViewController.Instance.ShowMiniGamePigUI());
        var pig = Data.gameCtrl.MiniGamePigCtrl;
        // Ends an expired pig first, so that the check below hides its button.
        pig.TryFinishActivity();
        miniGamePigBtn.Node.Active = pig.CheckInActivity(activeRequired: false);
        if (!miniGamePigBtn.Node.Active) return;
        miniGamePigBtn.StartCountDown(pig.GetActivityFinishLocalTime(), null);
        // Switches clips only if looping and fullness disagree, so a refresh doesn't restart the
        // jump of a full pig.
        if (PigAnimator.IsEndless != pig.isFull()) PigAnimator.Play(pig.isFull() ? "full" : "");
    }

    /// <summary>Starts a new pig, or shows the coins of the last deal: every few deals in the pig's window, otherwise on its button.</summary>
    public bool TryProcessMiniGamePig()
    {
        var pig = Data.gameCtrl.MiniGamePigCtrl;
        pig.TryFinishActivity();
        if (pig.CheckWillEnterActivity())
        {
            pig.StartNewMiniGameCycle();
            RefreshFeatureButtons(ViewUpdateType.Others);
            return false;
        }
        // servedButtons.Add comes last because it has a side effect: placed earlier, it would mark
        // the button as served even with no coins to show.
        if (pig.GetCoinCountOnlyInCache() <= 0 || !pig.CheckInActivity(activeRequired: false) || !servedButtons.Add(miniGamePigBtn)) return false;
        // Cached coins don't count yet. With a maximum of 1000, 980 saved and 50 new coins are not
        // full, so "save" plays; the pig then holds 1000, and the refresh after the clip starts
        // the jump.
        var isFull = pig.isFull();
        // The window opens the first time for a filling pig, once more the first time for a full
        // one, and otherwise when the matching count is a multiple of 4, such as 4 or 8.
        if (isFull ? !pig.HasFillFistPop() || pig.GetFullPassLevel() % DealsBetweenPigWindows == 0
            : !pig.HasFistPop() || pig.GetPassLevel() % DealsBetweenPigWindows == 0)
        {
            GameViewController.Instance.ShowMiniGamePigUI(isAuto: true, isMax: isFull);
            if (isFull) pig.FullFirstPoped();
            else pig.FirstPoped();
            return true;
        }
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_pig_save);
        PigAnimator.Play(isFull ? "savefull" : "save", end =>
        {
            if (end == AnimationEndReason.Finished) ShowPigButton(ViewUpdateType.Others);
        });
        // Credits the coins without waiting for the clip, so that ShowPigButton sees the new total
        // when the clip ends.
        pig.CleanCoinCache();
        ContinueWithOneByOne();
        return true;
    }
}

/*
 * Adds the drifting coin button to the home screen and keeps its state current. AddFreeCoinsButton
 * must run first, as it sets the field that ShowFreeCoinsButton uses. The click action is set on
 * the Init update only, while visibility and amount are read again on each call.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    /// <summary>
    /// The path ends where it starts, at (0, 0), so that the loop repeats without a jump.
    /// </summary>
    static readonly AnimationClip driftClip =
        new AnimationClip("Drift", 6).Loop().Move((0, 0, 0), (1.5f, 9, 8, Ease.InOutSine), (3, 0, 16, Ease.InOutSine), (4.5f, -9, 8, Ease.InOutSine),
            (6, 0, 0, Ease.InOutSine));

    EventButtonWithRedPointController freeCoinBtn = null!;

    /// <summary>Adds the button that offers coins for a video. It floats like a bubble, behind all other buttons.</summary>
    EventButtonWithRedPointController AddFreeCoinsButton()
    {
        var node = Node.Box(116, 116, -8, -262, "Free coins");
        node.MoveToBack();
        node.Bubble(116);
        node.Icon(Icon.Coin, 72, 0, 6);
        freeCoinBtn = node.MakeTappable<EventButtonWithRedPointController>().IgnoreAccidentalTaps();
        freeCoinBtn.btnName = node.Amount("", 90, 0, -26, 32);
        node.RoundIcon(Icon.Video, ColourRole.Bonus, 42, 40, 36);
        node.Animator.Add(driftClip);
        return freeCoinBtn;
    }

    void ShowFreeCoinsButton(ViewUpdateType type)
    {
        // The lambda reads the start point of the flight when the button is tapped, not when it is
        // set up.
        if (type == ViewUpdateType.Init) freeCoinBtn.Init(() => GameViewController.Instance.WatchVideoForFreeCoins(flyItemStartPoint));
        freeCoinBtn.Node.Active = Data.gameCtrl.IsCanPlayHomeRewardAd();
        freeCoinBtn.btnName?.SetText(Data.gameCtrl.GetRewardVideoCoin());
    }
}

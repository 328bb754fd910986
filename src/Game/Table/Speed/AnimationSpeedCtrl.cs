using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Table;

/// <summary>How often the player has tapped since taps began to count.</summary>
public enum AnimationSpeedLogicState { Disable, ActiveBeforeClick, ClickOnce, ClickTwice }

/// <summary>Whether a text tells the player to tap.</summary>
public enum AnimationSpeedViewState { Disable, ActiveBeforeShow, Show }

public interface IAnimationSpeedInfo
{
    int LastPlayMaxLevelId { get; }
}

/// <summary>
/// Counts the player's taps during a long animation: two of them ask for a faster one. An animation that can be sped up would call
/// <see cref="ReadyAnimationScaleOpen"/>, but none does so now. Each new window ends the count.
/// </summary>
public sealed partial class AnimationSpeedCtrl : HostSingleton<AnimationSpeedCtrl>
{
    IAnimationSpeedInfo? infoCtrl;
    Routine? tapCountingStart;

    /// <summary>Whether taps count again when the player comes back to the table.</summary>
    bool reactiveToReadyState;

    public AnimationSpeedLogicState AnimationSpeedUpLogicState { get; private set; }

    public AnimationSpeedViewState AnimationSpeedUpViewState { get; private set; }

    public void RegisinInfoController(IAnimationSpeedInfo info) => infoCtrl = info;

    public void ReActiveTryToReady()
    {
        if (reactiveToReadyState) ReadyAnimationScaleOpen(syncWithView: false);
    }

    /// <summary>Starts to count taps at the end of this frame. Does nothing in the player's first level, where nothing is sped up.</summary>
    public void ReadyAnimationScaleOpen(bool syncWithView)
    {
        if (infoCtrl is not { LastPlayMaxLevelId: > 1 }) return;
        reactiveToReadyState = true;
        tapCountingStart?.Stop();
        tapCountingStart = Run(OpenLogicLockState(syncWithView));
    }

    public void OpenViewLockState()
    {
        if (AnimationSpeedUpViewState != AnimationSpeedViewState.Disable) return;
        AnimationSpeedUpViewState = AnimationSpeedUpLogicState switch
        {
            AnimationSpeedLogicState.ActiveBeforeClick => AnimationSpeedViewState.ActiveBeforeShow,
            AnimationSpeedLogicState.ClickOnce => AnimationSpeedViewState.Show,
            _ => AnimationSpeedViewState.Disable,
        };
    }

    public void ClickScreen()
    {
        switch (AnimationSpeedUpLogicState)
        {
            case AnimationSpeedLogicState.ActiveBeforeClick:
                AnimationSpeedUpLogicState = AnimationSpeedLogicState.ClickOnce;
                if (AnimationSpeedUpViewState == AnimationSpeedViewState.ActiveBeforeShow) AnimationSpeedUpViewState = AnimationSpeedViewState.Show;
                break;
            case AnimationSpeedLogicState.ClickOnce:
                AnimationSpeedUpLogicState = AnimationSpeedLogicState.ClickTwice;
                AnimationSpeedUpViewState = AnimationSpeedViewState.Disable;
                break;
        }
    }

    /// <summary>Ends the count of taps and any speed-up, or only hides the text that tells the player to tap.</summary>
    public void ResetAnimationScale(bool onlyHideTip)
    {
        tapCountingStart?.Stop();
        reactiveToReadyState = false;
        AnimationSpeedUpViewState = AnimationSpeedViewState.Disable;
        if (onlyHideTip) return;
        AnimationSpeedUpLogicState = AnimationSpeedLogicState.Disable;
        World.TimeScale = 1;
    }

    IEnumerator<Wait> OpenLogicLockState(bool syncWithView)
    {
        yield return Wait.EndOfFrame;
        if (AnimationSpeedUpLogicState != AnimationSpeedLogicState.Disable) yield break;
        AnimationSpeedUpLogicState = AnimationSpeedLogicState.ActiveBeforeClick;
        if (syncWithView) OpenViewLockState();
    }
}

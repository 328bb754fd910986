using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Table;

/// <summary>Number of taps counted so far; Disable if taps aren't counted.</summary>
public enum AnimationSpeedLogicState { Disable, ActiveBeforeClick, ClickOnce, ClickTwice }

/// <summary>Whether a text tells the player to tap. ActiveBeforeShow: it appears after the first tap.</summary>
public enum AnimationSpeedViewState { Disable, ActiveBeforeShow, Show }

public interface IAnimationSpeedInfo
{
    int LastPlayMaxLevelId { get; }
}

/// <summary>
/// Counts the player's taps during a long animation: two taps ask to speed it up. The animation has to call
/// <see cref="ReadyAnimationScaleOpen"/> for this, which none does at present. Each new window except a deal's summary ends the count.
/// </summary>
public sealed partial class AnimationSpeedCtrl : HostSingleton<AnimationSpeedCtrl>
{
    IAnimationSpeedInfo? infoCtrl;
    Routine? tapCountingStart;

    /// <summary>Whether to count taps again when the player returns to the table.</summary>
    bool reactiveToReadyState;

    public AnimationSpeedLogicState AnimationSpeedUpLogicState { get; private set; }

    public AnimationSpeedViewState AnimationSpeedUpViewState { get; private set; }

    public void RegisinInfoController(IAnimationSpeedInfo info) => infoCtrl = info;

    public void ReActiveTryToReady()
    {
        if (reactiveToReadyState) ReadyAnimationScaleOpen(syncWithView: false);
    }

    /// <summary>Starts counting taps at the end of this frame. Does nothing during the player's first level.</summary>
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

    /// <summary>Stops counting taps and restores the normal speed, or only hides the text that tells the player to tap.</summary>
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

using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>Moves one piece of a window while the window opens or closes.</summary>
public interface IItemAnimation
{
    /// <summary>Whether the window plays this animation and waits for its end.</summary>
    bool IsControlByUIMgr { get; }

    bool IsEnabled { get; }

    void PlayAnimation(Action? onFinished);

    void StopAnimation();
}

public interface IItemShowAnimation : IItemAnimation;

public interface IItemHideAnimation : IItemAnimation;

// Animates windows when they open and close, and controls their visibility.
public abstract partial class UIWindowBase
{
    /// <summary>Maximum duration of a transition, in seconds, in case one of its animations never ends.</summary>
    const float TransitionTimeout = 2;

    // Whether the window has opened, and whether it was hidden after that, so that its return is animated.
    bool hasFinishInit, isCleanThemeAfterInit;
    CleanThemeState cleanThemeState;
    Routine? transitionTimeoutRoutine;

    /// <summary>Whether pieces of the window are moving in or out.</summary>
    public bool IsPlayFrameAnimation { get; private set; }

    bool IsHidden => cleanThemeState == CleanThemeState.CleanTheme || !hasFinishInit;

    public virtual void PlayOnCoverAnimation(Action? onFinished)
    {
        if (windowAnimation.Exists()) windowAnimation.PlayOnCoverAnimation(onFinished);
        else onFinished?.Invoke();
    }

    public virtual void PlayOnRevealAnimation(Action? onFinished)
    {
        if (windowAnimation.Exists()) windowAnimation.PlayOnRevealAnimation(onFinished);
        else onFinished?.Invoke();
    }

    /// <summary>Hides the window, or shows it again. A hidden window stays open.</summary>
    public virtual void SetCleanThemeState(CleanThemeState state)
    {
        if (cleanThemeState == state) return;
        cleanThemeState = state;
        UpdateVisibility();
    }

    protected virtual void FadeInFromCleanTheme()
    {
        if (Node.Get<AlphaGroup>() is not { } group) return;
        group.Alpha = 0;
        group.FadeTo(1, CommonUIConst.TIME_DURATION_NORMAL);
    }

    /// <summary>Shows or hides the window. A hidden window keeps running, but can't be seen or touched.</summary>
    internal void SetStageobjectActive(bool isActive)
    {
        hasFinishInit = isActive;
        UpdateVisibility();
    }

    internal void StartOpenAnimation(Action onFinished)
    {
        PlaySound(UIWindowBaseHelper.GetUIOpeningSoundByViewId(GetViewId(), true));
        Start(Node.FindAll<IItemShowAnimation>(activeOnly: true), End, animation => animation.PlayOpenAnimation(End));

        void End()
        {
            // The window may be closing already.
            if (!IsActive) return;
            EndOpenAnimation();
            onFinished();
            TryRun(AfterOpen);
        }
    }

    internal void StartCloseAnimation(Action onFinished)
    {
        foreach (var item in Node.FindAll<IItemShowAnimation>(activeOnly: true)) item.StopAnimation();
        PlaySound(UIWindowBaseHelper.GetUIOpeningSoundByViewId(GetViewId(), false));
        var hasEnded = false;
        Start(Node.FindAll<IItemHideAnimation>(activeOnly: true), End, animation => animation.PlayCloseAnimation(End));

        void End()
        {
            if (hasEnded) return;
            hasEnded = true;
            EndCloseAnimation();
            onFinished();
        }
    }

    /// <summary>Ends the opening animation, and subscribes the window to events.</summary>
    void EndOpenAnimation()
    {
        IsPlayFrameAnimation = false;
        GameMain.Event.RegisterObserver(this);
    }

    internal void EndCloseAnimation()
    {
        transitionTimeoutRoutine?.Stop();
        IsPlayFrameAnimation = false;
        GameMain.Event.RemoveObserver(this);
    }

    /// <summary>Runs a hook. An error is logged, and doesn't keep the window from opening or closing. Returns false on an error.</summary>
    internal bool TryRun(Action hook)
    {
        try
        {
            hook();
            return true;
        }
        catch (Exception error)
        {
            World.Log.Error($"{GetType().Name}.{hook.Method.Name}", error);
            return false;
        }
    }

    void Start<T>(List<T> items, Action end, Action<UIWindowBaseAnimation> play) where T : IItemAnimation
    {
        transitionTimeoutRoutine?.Stop();
        if (items.Count == 0 && windowAnimation.Exists())
        {
            play(windowAnimation);
            return;
        }
        items.RemoveAll(static item => !item.IsControlByUIMgr || !item.IsEnabled);
        if (items.Count == 0)
        {
            end();
            return;
        }
        IsPlayFrameAnimation = true;
        var (state, moving) = (ViewLifeState, items.Count);
        transitionTimeoutRoutine = World.Routines.Run(EndAfterTimeout(), $"transition of {GetType().Name}");
        foreach (var item in items) item.PlayAnimation(OnPieceEnded);

        IEnumerator<Wait> EndAfterTimeout()
        {
            yield return Wait.RealSeconds(TransitionTimeout);
            if (ViewLifeState == state && moving > 0) EndAll();
        }

        // The window has opened, or closed, when its last animation has ended.
        void OnPieceEnded()
        {
            if (--moving == 0) EndAll();
        }

        void EndAll()
        {
            moving = 0;
            end();
        }
    }

    void UpdateVisibility()
    {
        if (IsHidden)
        {
            isCleanThemeAfterInit = hasFinishInit;
            if (hasFinishInit && windowAnimation.Exists()) windowAnimation.PlayOnInvisibleAnimation(StopDrawingIfHidden);
            else StopDrawingIfHidden();
            return;
        }
        Node.Invisible = false;
        if (!isCleanThemeAfterInit) return;
        isCleanThemeAfterInit = false;
        FadeInFromCleanTheme();
        windowAnimation?.PlayOnVisibleAnimation(null);
    }

    void StopDrawingIfHidden()
    {
        // The window may have been shown again while it was moving out.
        if (IsHidden) Node.Invisible = true;
    }

    void PlaySound(SoundConfigEnum sound)
    {
        if (sound != SoundConfigEnum.au_none) SoundConfigManager.PlayAudio(sound);
    }
}

public static class UIWindowBaseHelper
{
    public static SoundConfigEnum GetUIOpeningSoundByViewId(GameViewConfigEnum viewId, bool isOpening) =>
        isOpening && viewId == GameViewConfigEnum.ShopUI ? SoundConfigEnum.au_openShop : SoundConfigEnum.au_none;
}

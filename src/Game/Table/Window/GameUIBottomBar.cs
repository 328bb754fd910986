/*
 * Runs the lower bar during a deal: it connects the buttons to their actions, enables them, slides
 * the bar in and out and shows the hand on the hint button. Init and InitEvent must both run
 * before the buttons are used. RemindUseItem doesn't call the bar directly: it broadcasts events,
 * and HandleEvent shows or hides the hand in response. The bar listens from Started until
 * Destroyed.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>The lower bar: menu, hint, undo and shuffle, in an order that suits right-handed or left-handed players.</summary>
public sealed partial class GameUIBottomBar : Component, IEventObserver
{
    const float UndoInterval = 0.3f, HintPromptDuration = 4;

    BaseGameUI baseGameUI = null!;
    /// <summary>
    /// Undo needs both flags. It starts as unavailable, so enabling the whole bar doesn't enable
    /// undo until UpdateUndoBtnAvailable(true) is called.
    /// </summary>
    bool isWholeBarEnabled = true, isUndoBtnEnabled;
    Routine? hintPromptRoutine;

    public bool IsBarShowInView { get; private set; }

    public void Init(BaseGameUI tempGameUI, PlaygroundLayer playgroundLayer)
    {
        baseGameUI = tempGameUI;
        var data = baseGameUI.BaseUIData;
        // The callback is read from the data at each press, so one that is assigned after Init
        // still works.
        playMenuBtn.Init(() => data.OnClickPlayMenu?.Invoke(data, false));
        RemindUseItem.Init(playgroundLayer);
        ShowTutorialClickEffect(false);
    }

    public void InitEvent(Action OnClickHintAction, Action OnClickUndoAction)
    {
        hintBtn.Init(OnClickHintAction, withSound: false);
        undoBtn.Init(OnClickUndoAction);
        undoBtn.SetTriggerInterval(UndoInterval);
    }

    /// <summary>
    /// Stopping the reminder also broadcasts the event that makes this bar hide the hand.
    /// </summary>
    public void OnExitFromLevel() => RemindUseItem.StopAutoRemindCircle();

    public void UpdateHandDirection(bool isRightHanded)
    {
        hintBtn.Node.Index = 1;
        playMenuBtn.Node.Index = isRightHanded ? 0 : 2;
        undoBtn.Node.Index = isRightHanded ? 2 : 0;
        ShuffleBtn.Node.Index = isRightHanded ? 1 : 0;
    }

    public void SetAllButtonEnable(bool isEnable)
    {
        isWholeBarEnabled = isEnable;
        playMenuBtn.SetButtonState(isEnable);
        hintBtn.SetButtonState(isEnable);
        RefreshUndoButton();
    }

    public void UpdateUndoBtnAvailable(bool isAvailable)
    {
        isUndoBtnEnabled = isAvailable;
        RefreshUndoButton();
    }

    public void ShowBottomBar(bool isShow)
    {
        // The bar counts as hidden at first, so an initial call with false plays nothing. Repeated
        // calls don't restart the slide.
        if (isShow == IsBarShowInView) return;
        IsBarShowInView = isShow;
        Node.Animator.Play(isShow ? "Appear" : "Disappear");
    }

    /// <summary>Points at the hint button for some seconds.</summary>
    public void AutoRemindUseHintItem()
    {
        ShowTutorialClickEffect(true);
        // The line above has already stopped an earlier countdown, so a repeated prompt gets its
        // full 4 seconds.
        hintPromptRoutine = RunAfter(HintPromptDuration, () => ShowTutorialClickEffect(false));
    }

    public void ShowTutorialClickEffect(bool isShow)
    {
        // Without this, the countdown of an older prompt would hide a newer one: shown at 0 s and
        // again at 3 s, the hand would vanish at 4 s instead of 7 s.
        hintPromptRoutine?.Stop();
        tutorialClickItem.Active = isShow;
    }

    public IReadOnlyList<string> ListEventInterests() => [UI_GAME_PLAY_REFRESH_HAND_DIRECTION, UI_USE_HINT_ITEM_AUTO_TIP_SHOW, UI_USE_HINT_ITEM_AUTO_TIP_HIDE];

    public void HandleEvent(EventData e)
    {
        switch (e.Name)
        {
            case UI_GAME_PLAY_REFRESH_HAND_DIRECTION when e.TryGet(out bool isRightHanded):
                // Stored in the window's data as well, so that code reading it later sees the same
                // choice as the bar.
                baseGameUI.BaseUIData.isRightHanded = isRightHanded;
                UpdateHandDirection(isRightHanded);
                break;
            case UI_USE_HINT_ITEM_AUTO_TIP_SHOW:
                AutoRemindUseHintItem();
                break;
            case UI_USE_HINT_ITEM_AUTO_TIP_HIDE:
                ShowTutorialClickEffect(false);
                break;
        }
    }

    protected override void Started() => GameMain.Event.RegisterObserver(this);

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void RefreshUndoButton() => undoBtn.SetButtonState(isWholeBarEnabled && isUndoBtnEnabled);
}

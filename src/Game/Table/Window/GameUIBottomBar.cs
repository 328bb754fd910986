using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Menu, hint and undo, in the order that suits the player's hand.</summary>
public sealed partial class GameUIBottomBar : Component, IEventObserver
{
    const float UndoInterval = 0.3f;

    BaseGameUI baseGameUI = null!;
    bool isWholeBarEnabled = true, isUndoBtnEnabled;

    public bool IsBarShowInView { get; private set; }

    public void Init(BaseGameUI tempGameUI, Action OnClickHintAction, Action OnClickUndoAction)
    {
        baseGameUI = tempGameUI;
        var data = baseGameUI.BaseUIData;
        playMenuBtn.Init(() => data.OnClickPlayMenu?.Invoke(data, false));
        hintBtn.Init(OnClickHintAction, withSound: false);
        undoBtn.Init(OnClickUndoAction);
        undoBtn.triggerInterval = UndoInterval;
        remindUseItem.Init(baseGameUI);
        UpdateHandDirection(data.isRightHanded);
    }

    public void UpdateHandDirection(bool isRightHanded)
    {
        hintBtn.Node.Index = 1;
        playMenuBtn.Node.Index = isRightHanded ? 0 : 2;
        undoBtn.Node.Index = isRightHanded ? 2 : 0;
    }

    public void SetAllButtonEnable(bool isEnable)
    {
        isWholeBarEnabled = isEnable;
        playMenuBtn.SetButtonState(isEnable);
        hintBtn.SetButtonState(isEnable);
        RefreshUndo();
    }

    public void UpdateUndoBtnAvailable(bool isAvailable)
    {
        isUndoBtnEnabled = isAvailable;
        RefreshUndo();
    }

    public void ShowBottomBar(bool isShow)
    {
        if (isShow == IsBarShowInView) return;
        IsBarShowInView = isShow;
        Node.Clips.Play(isShow ? "Appear" : "Disappear");
    }

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.UI_GAME_PLAY_REFRESH_HAND_DIRECTION];

    public void HandleEvent(EventData e)
    {
        if (e.Body is bool isRightHanded) UpdateHandDirection(baseGameUI.BaseUIData.isRightHanded = isRightHanded);
    }

    protected override void Started() => GameMain.Event.RegisterObserver(this);

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void RefreshUndo()
    {
        var isOn = isWholeBarEnabled && isUndoBtnEnabled;
        undoBtn.SetButtonState(isOn);
    }
}

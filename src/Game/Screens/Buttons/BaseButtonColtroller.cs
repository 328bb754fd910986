using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Screens;

/// <summary>A button of a window: it clicks, and does one thing.</summary>
public class BaseButtonColtroller : Component
{
    Action? clickButtonCallback;
    bool clickAudio = true;

    /// <summary>The engine's button, which yields under the finger.</summary>
    public Button clickButton => field ??= Node.GetOrAttach<Button>();

    /// <summary>Takes what a tap does, in place of anything before.</summary>
    public virtual void Init(Action? action, bool withSound = true)
    {
        clickButtonCallback = action;
        clickAudio = withSound;
        clickButton.OnClick(Click);
        ResetToBaseState();
    }

    public void IsMuteButton(bool isMute) => clickAudio = !isMute;

    /// <summary>Off, it lets touches fall to what lies beneath it.</summary>
    public virtual void SetButtonState(bool isOn) => clickButton.Area.Touch = isOn;

    public virtual void ResetToBaseState()
    {
        SetButtonState(true);
        (clickButton.Face ?? Node).Scale = Vector2.One;
    }

    void Click()
    {
        if (clickButtonCallback == null) return;
        if (clickAudio) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        clickButtonCallback();
    }
}

/// <summary>A button with a text.</summary>
public class NormalButtonController : BaseButtonColtroller
{
    public Text? buttonInfoLabel { get; set; }

    public virtual void RefreshText(string text)
    {
        if (buttonInfoLabel.Exists()) buttonInfoLabel.Value = text;
    }
}

/// <summary>A button with a picture: home screen, window corners, things that can be taken.</summary>
public class EventButtonController : BaseButtonColtroller;

/// <summary>An event's button, with its name, the time it lasts and a red dot.</summary>
public class EventButtonWithRedPointController : EventButtonController
{
    public RedPointItem? redPointItem { get; set; }
    public SimpleCountDown? countDownItem { get; set; }
    public Text? btnName { get; set; }

    public void ShowRedPoint(bool isShown, int count) => redPointItem?.ShowRedPoint(isShown, count);

    public void ShowRedPoint(bool isShown, string? text) => redPointItem?.ShowRedPoint(isShown, text);

    public void RefreshText(string text)
    {
        if (btnName.Exists()) btnName.Value = text;
    }

    /// <summary>Counts down to a local time.</summary>
    public void StartCountDown(DateTime endTime, Action? finished) =>
        countDownItem?.Init(endTime, finished, finishedText: TextConfigManager.GetText("countdown_finished"));

    /// <summary>Plays a state of the button's own animation.</summary>
    public void PlayActivityAniByName(string state) => Node.Clips.Play(state);
}

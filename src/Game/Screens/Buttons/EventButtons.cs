using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

/// <summary>A button with a picture, for example on the home screen or in the corner of a window.</summary>
public class EventButtonController : BaseButtonColtroller;

/// <summary>The button of an event, with its name or the time that is left, and a red dot.</summary>
public class EventButtonWithRedPointController : EventButtonController
{
    public RedPointItem? redPointItem { get; set; }
    public SimpleCountDown? countDownItem { get; set; }
    public Text? btnName { get; set; }

    public void ShowRedPoint(bool isShown, int count) => redPointItem?.ShowRedPoint(isShown, count);

    public void ShowRedPoint(bool isShown, string? text) => redPointItem?.ShowRedPoint(isShown, text);

    /// <summary>Counts down to a local time.</summary>
    public void StartCountDown(DateTime endTime, Action? onFinished)
    {
        if (countDownItem == null) Debugger.LogDError($"{Node} has no countdown to start.");
        else countDownItem.InitForEvent(endTime, onFinished);
    }

    /// <summary>Plays a state of the button's own animation.</summary>
    public void PlayActivityAniByName(string state) => Node.Animator.Play(state);
}

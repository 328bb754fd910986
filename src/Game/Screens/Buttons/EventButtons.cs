using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Screens;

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

    /// <summary>Counts down to a local time.</summary>
    public void StartCountDown(DateTime endTime, Action? finished)
    {
        if (countDownItem == null) Debugger.LogDError($"{Node} has no countdown to start.");
        else countDownItem.InitForEvent(endTime, finished);
    }

    /// <summary>Plays a state of the button's own animation.</summary>
    public void PlayActivityAniByName(string state) => Node.Clips.Play(state);
}

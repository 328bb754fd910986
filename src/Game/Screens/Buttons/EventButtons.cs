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

    public void RefreshText(string text)
    {
        if (btnName.Exists()) btnName.Value = text;
    }

    /// <summary>Counts down to a local time.</summary>
    public void StartCountDown(DateTime endTime, Action? finished)
    {
        if (countDownItem == null) Debugger.LogDError($"{Node} has no countdown to start.");
        else countDownItem.InitForEvent(endTime, finished);
    }

    /// <summary>Plays a state of the button's own animation.</summary>
    public void PlayActivityAniByName(string state) => Node.Clips.Play(state);
}

/// <summary>Shows how far something has come, and how much of it there is.</summary>
public sealed partial class EventAndSliderButtonController : BaseButtonColtroller
{
    public Text countText { get; set; } = null!;
    public Image sliderImage { get; set; } = null!;
}

/// <summary>A picture with a text.</summary>
public sealed partial class EventAndTextButtonController : BaseButtonColtroller
{
    public Text buttonInfoLabel { get; set; } = null!;
}

/// <summary>A picture with a mark that comes and goes.</summary>
public sealed partial class EventAndTipButtonController : BaseButtonColtroller
{
    public Node tipIcon { get; set; } = null!;
}

/// <summary>A picture with something beside it that gives way under the finger together with it.</summary>
public sealed partial class EventButtonOfSyncController : BaseButtonColtroller, ILateFrame
{
    public Node? syncAnimLayer { get; set; }
}

using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Screens;

public static class SpareEventButtons
{
    extension(EventButtonWithRedPointController button)
    {
        public void RefreshText(string text) => button.btnName?.Value = text;
    }
}

/// <summary>Shows how far something has come, and how much of it there is.</summary>
public sealed class EventAndSliderButtonController : BaseButtonColtroller
{
    const float SLIDER_ANIM_TIME = 0.2f;

    Tween? filling;

    public Text countText { get; set; } = null!;
    public Image sliderImage { get; set; } = null!;

    public void RefreshSliderState(float value, bool withAnim)
    {
        filling?.Stop();
        value = Math.Min(value, 1);
        if (withAnim) filling = sliderImage.FillTo(value, SLIDER_ANIM_TIME);
        else sliderImage.Filled = value;
    }

    /// <summary>Nothing to reach counts as reached.</summary>
    public void SetProgress(int current, int max, bool withAnim) => RefreshSliderState(max == 0 ? 1 : (float)current / max, withAnim);

    public void SetDisplayCount(int count, bool showWhenZero) =>
        countText.Value = count > 0 || showWhenZero ? count.ToString(CultureInfo.InvariantCulture) : "";
}

/// <summary>A picture with a text.</summary>
public sealed class EventAndTextButtonController : BaseButtonColtroller
{
    public Text buttonInfoLabel { get; set; } = null!;

    public void RefreshText(string text) => buttonInfoLabel.Value = text;
}

/// <summary>A picture with a mark that comes and goes.</summary>
public sealed class EventAndTipButtonController : BaseButtonColtroller
{
    public Node tipIcon { get; set; } = null!;

    public void RefreshTipState(bool isShown) => SetTargetObjState(tipIcon, isShown);
}

/// <summary>A picture with something beside it that gives way under the finger together with it.</summary>
public sealed class EventButtonOfSyncController : BaseButtonColtroller, ILateFrame
{
    public Node? syncAnimLayer { get; set; }

    public void LateFrame()
    {
        if (syncAnimLayer.Exists()) syncAnimLayer.Scale = animTarget.Scale;
    }
}

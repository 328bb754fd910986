using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Screens;

public static class EventButtonExtensions
{
    extension(EventButtonWithRedPointController button)
    {
        public void RefreshText(string text) => button.btnName?.Value = text;
    }
}

/// <summary>A button with a progress bar and a count.</summary>
public sealed class EventAndSliderButtonController : BaseButtonColtroller
{
    const float SLIDER_ANIM_TIME = 0.2f;

    Tween? fillTween;

    public Text countText { get; set; } = null!;
    public Image sliderImage { get; set; } = null!;

    public void RefreshSliderState(float value, bool withAnim)
    {
        fillTween?.Stop();
        value = Math.Min(value, 1);
        if (withAnim) fillTween = sliderImage.FillTo(value, SLIDER_ANIM_TIME);
        else sliderImage.FillAmount = value;
    }

    /// <summary>Shows the progress. If max is 0, the bar is full.</summary>
    public void SetProgress(int current, int max, bool withAnim) => RefreshSliderState(max == 0 ? 1 : (float)current / max, withAnim);

    public void SetDisplayCount(int count, bool isZeroShown) =>
        countText.Value = count > 0 || isZeroShown ? count.ToString(CultureInfo.InvariantCulture) : "";
}

/// <summary>A picture button with a text.</summary>
public sealed class EventAndTextButtonController : BaseButtonColtroller
{
    public Text buttonInfoLabel { get; set; } = null!;

    public void RefreshText(string text) => buttonInfoLabel.Value = text;
}

/// <summary>A picture button with a mark that can be shown and hidden.</summary>
public sealed class EventAndTipButtonController : BaseButtonColtroller
{
    public Node tipIcon { get; set; } = null!;

    public void RefreshTipState(bool isShown) => SetTargetObjState(tipIcon, isShown);
}

/// <summary>A picture button that shrinks when it is pressed, together with a second node.</summary>
public sealed class EventButtonOfSyncController : BaseButtonColtroller, ILateUpdate
{
    public Node? syncAnimLayer { get; set; }

    public void LateUpdate()
    {
        if (syncAnimLayer.Exists()) syncAnimLayer.Scale = animTarget.Scale;
    }
}

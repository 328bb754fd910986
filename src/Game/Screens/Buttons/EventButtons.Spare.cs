/*
 * Updates what event buttons show: a progress bar with a count, a text, a tip icon, and a layer
 * that moves with the button.
 */
using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class EventAndSliderButtonController
{
    const float SLIDER_ANIM_TIME = 0.2f;

    Tween? filling;

    public void RefreshSliderState(float value, bool withAnim)
    {
        // An earlier animation that is still running would compete with the new value.
        filling?.Stop();
        // Progress can exceed the goal: 3 of 2 gives 1.5, which is shown as a full bar.
        value = Math.Min(value, 1);
        if (withAnim) filling = sliderImage.FillTo(value, SLIDER_ANIM_TIME);
        else sliderImage.Filled = value;
    }

    /// <summary>Nothing to reach counts as reached.</summary>
    public void SetProgress(int current, int max, bool withAnim) => RefreshSliderState(max == 0 ? 1 : (float)current / max, withAnim);

    public void SetDisplayCount(int count, bool showWhenZero) =>
        countText.Value = count > 0 || showWhenZero ? count.ToString(CultureInfo.InvariantCulture) : "";
}

partial class EventAndTextButtonController
{
    public void RefreshText(string text) => buttonInfoLabel.Value = text;
}

partial class EventAndTipButtonController
{
    public void RefreshTipState(bool isShown) => SetTargetObjState(tipIcon, isShown);
}

partial class EventButtonOfSyncController
{
    public void LateFrame()
    {
        // Copies the press animation's scale, so the layer shrinks along with the button.
        if (syncAnimLayer.Exists()) syncAnimLayer.Scale = animTarget.Scale;
    }
}

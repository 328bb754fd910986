/*
 * Fades a text in, counts down its time frame by frame and fades it out, while NotTop and
 * UIReActive hide or show it, pause or resume the current tween and gate the countdown through
 * IsTop.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Shows a short hint over the card table. Its display time only runs while the hint's window is on top.</summary>
public sealed class TapToSkip : Component
{
    const float CLUE_LABEL_SHOW_TIME = 1.4f, FadeTime = 0.2f;

    Tween? fadeTweener;
    float fullAlpha;

    public required Text textContent { get; init; }

    public bool IsTop { get; private set; } = true;

    public void ShowOnLevelStart() => Run(ShowBriefly());

    public void NotTop()
    {
        textContent.IsOn = IsTop = false;
        fadeTweener?.Pause();
    }

    public void UIReActive()
    {
        textContent.IsOn = IsTop = true;
        fadeTweener?.Resume();
    }

    public void Clear() => textContent.Value = "";

    protected override void Created() => fullAlpha = textContent.Alpha;

    IEnumerator<Wait> ShowBriefly()
    {
        textContent.Alpha = 0;
        fadeTweener = textContent.FadeTo(fullAlpha, FadeTime);
        // The countdown starts together with the fade-in, so of the 1.4 seconds about 1.2 remain
        // at full alpha.
        for (var left = CLUE_LABEL_SHOW_TIME; left > 0;)
        {
            yield return Wait.EndOfFrame;
            if (IsTop) left -= World.FrameTime;
        }
        fadeTweener = textContent.FadeTo(0, FadeTime).Then(() =>
        {
            // Deactivating the node first keeps the restored alpha from flashing on screen.
            textContent.Node.Active = false;
            textContent.Alpha = fullAlpha;
        });
    }
}

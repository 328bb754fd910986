/*
 * Tells a tap from a hold by timing the press. Down starts the timing, Update runs the action
 * whenever the interval has passed, and Up runs it only if no repetition has. Leaving the button
 * or disabling it ends the press.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A button that repeats its action while it is held, or runs it once for a tap.</summary>
public sealed class LongPressButtonController : Component, IUpdate
{
    Action? clickAction;
    double waitedSeconds;
    float triggerInterval = 0.5f;
    bool isPressed, hasTriggered;

    Button Button => field ??= Node.GetOrAttach<Button>();

    public void Init(Action? action) => clickAction = action;

    /// <summary>Sets the interval between two repetitions, in seconds.</summary>
    public void SetTriggerInterval(float seconds) => triggerInterval = seconds;

    public void SetButtonState(bool isEnabled)
    {
        Button.Enabled = IsOn = isEnabled;
        if (!isEnabled) isPressed = false;
    }

    public void Update()
    {
        if (!isPressed) return;
        waitedSeconds += World.RealFrameTime;
        if (waitedSeconds <= triggerInterval) return;
        // Starts the next interval from zero, so the first repetition and later ones wait equally
        // long.
        waitedSeconds = 0;
        hasTriggered = true;
        clickAction?.Invoke();
    }

    protected override void Created()
    {
        Button.Area.Down += _ =>
        {
            isPressed = IsEnabled;
            hasTriggered = false;
            waitedSeconds = 0;
        };
        Button.Area.Left += _ => isPressed = false;
        Button.Area.Up += pointer =>
        {
            // Read before isPressed is cleared. A hold that already repeated must not run the
            // action once more on release.
            var isTap = isPressed && !hasTriggered && !pointer.IsCancelled;
            isPressed = false;
            if (isTap) clickAction?.Invoke();
        };
    }

    protected override void Disabled() => isPressed = false;
}

/*
 * Passes a field's selection events, the frame update and the Escape key on to four callbacks,
 * each held in a field that a later binding overwrites.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Calls back when an input field is selected and deselected. In between, also calls back when Escape is pressed, and in each frame.</summary>
public sealed class SelectEventCustomHandler : Component, IUpdate
{
    Action? onSelectAction, onCancelAction, onUpdateSelectedAction, onDeselectedAction;

    public required InputField Field { get; init; }

    public void BindingSelectAction(Action? action) => onSelectAction = action;

    public void BindingCancelAction(Action? action) => onCancelAction = action;

    public void BindingUpdateSelectedAction(Action? action) => onUpdateSelectedAction = action;

    public void BindingDeselectedAction(Action? action) => onDeselectedAction = action;

    public void ResetBindingAction() => onSelectAction = onCancelAction = onUpdateSelectedAction = onDeselectedAction = null;

    public void Update()
    {
        if (Field.IsSelected) onUpdateSelectedAction?.Invoke();
    }

    protected override void Created()
    {
        // The lambda reads the callback when the event fires, so one that is bound or reset after
        // creation still takes effect.
        Field.Selected += () => onSelectAction?.Invoke();
        Field.Deselected += () => onDeselectedAction?.Invoke();
    }

    /// <summary>
    /// The keyboard event is shared, so the handler is attached only while this component is
    /// enabled.
    /// </summary>
    protected override void Enabled() => Input.Keys.Down += Cancel;

    protected override void Disabled() => Input.Keys.Down -= Cancel;

    void Cancel(Key key)
    {
        if (key == Key.Escape && Field.IsSelected) onCancelAction?.Invoke();
    }
}

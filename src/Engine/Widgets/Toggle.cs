namespace Coralby.Engine;

/// <summary>A switch that changes with each tap. Toggles in a group are tabs, of which one is on.</summary>
public sealed class Toggle : Component
{
    Action<bool>? onChanged;
    IReadOnlyList<Toggle>? group;
    bool value;
    double lastTapTime = double.MinValue;

    /// <summary>The button that handles the taps. Disable it to disable the toggle.</summary>
    public Button Button => field ??= Node.GetOrAttach<Button>();

    /// <summary>Whether the toggle is on. Setting it calls the callback if the value changes.</summary>
    public bool Value
    {
        get => value;
        set => SetValue(value, notify: true);
    }

    /// <summary>Raised at every change, even by <see cref="SetWithoutNotify"/>, so that the look can follow.</summary>
    public event Action<bool>? ValueChanged;

    /// <summary>Replaces the callback for changes, and calls it once with the current value.</summary>
    public void Bind(Action<bool> onChanged)
    {
        this.onChanged = onChanged;
        onChanged(value);
    }

    /// <summary>Sets the value, replaces the callback for changes, and calls it once with that value.</summary>
    public void Bind(bool value, Action<bool> onChanged)
    {
        SetWithoutNotify(value);
        Bind(onChanged);
    }

    /// <summary>Changes the value and the look without calling the callback.</summary>
    public void SetWithoutNotify(bool value) => SetValue(value, notify: false);

    /// <summary>Groups toggles as tabs: turning one on turns the others off, and a tap on the one that is on does nothing.</summary>
    public static void MakeGroup(params IReadOnlyList<Toggle> toggles)
    {
        foreach (var toggle in toggles) toggle.group = toggles;
    }

    protected override void Created() => Button.OnClick(Tap);

    void Tap()
    {
        // The second half of a double click would turn it back.
        if (group == null && World.RealTime - lastTapTime <= Input.DoubleClickSeconds) return;
        lastTapTime = World.RealTime;
        Value = group != null || !Value;
    }

    void SetValue(bool value, bool notify)
    {
        if (this.value == value) return;
        this.value = value;
        ValueChanged?.Invoke(value);
        if (value && group != null)
            foreach (var other in group)
                if (other != this) other.SetValue(false, notify);
        if (notify) onChanged?.Invoke(value);
    }
}

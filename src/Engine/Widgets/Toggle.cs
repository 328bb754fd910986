namespace Coralby.Engine;

/// <summary>A switch that changes with each tap. United toggles are tabs, of which one is on.</summary>
public sealed class Toggle : Component
{
    Action<bool>? changed;
    IReadOnlyList<Toggle>? group;
    bool value;
    double tappedAt = double.MinValue;

    /// <summary>The button that takes the taps, with its enabled flag and touch area.</summary>
    public Button Button => field ??= Node.GetOrAttach<Button>();

    /// <summary>Setting it reports a change.</summary>
    public bool Value
    {
        get => value;
        set => Turn(value, report: true);
    }

    /// <summary>For the toggle's look: raised at every change, quiet ones too.</summary>
    public event Action<bool>? Shown;

    /// <summary>Replaces the callback for changes, and calls it once with the current value.</summary>
    public void Bind(Action<bool> changed)
    {
        this.changed = changed;
        changed(value);
    }

    /// <summary>Sets the value, replaces the callback for changes, and calls it once with that value.</summary>
    public void Bind(bool value, Action<bool> changed)
    {
        SetQuietly(value);
        Bind(changed);
    }

    /// <summary>Changes the value and the look, and reports nothing.</summary>
    public void SetQuietly(bool value) => Turn(value, report: false);

    /// <summary>Makes tabs of toggles: turning one on turns the others off, and a tap on the one that is on does nothing.</summary>
    public static void Unite(params IReadOnlyList<Toggle> toggles)
    {
        foreach (var toggle in toggles) toggle.group = toggles;
    }

    protected override void Created() => Button.OnClick(Tap);

    void Tap()
    {
        // The second half of a double click would turn it back.
        if (group == null && World.RealTime - tappedAt <= Input.DoubleClick) return;
        tappedAt = World.RealTime;
        Value = group != null || !Value;
    }

    void Turn(bool value, bool report)
    {
        if (this.value == value) return;
        this.value = value;
        Shown?.Invoke(value);
        if (value && group != null)
            foreach (var other in group)
                if (other != this) other.Turn(false, report);
        if (report) changed?.Invoke(value);
    }
}

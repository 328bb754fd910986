using System.Numerics;

namespace Coralby.Engine;

/// <summary>Runs an action when it is tapped, and shrinks a little while it is pressed. Its nodes determine its look.</summary>
public sealed class Button : Component
{
    const float PressedScale = 0.92f, PressSeconds = 0.08f, ReleaseSeconds = 0.15f;

    Action? action;
    Tween? scaleTween;
    Vector2 initialScale = Vector2.One;

    /// <summary>
    /// The area that takes the touches, even if the button is disabled. To let touches through to what
    /// lies beneath, turn off TakesTouch for it and for all pictures on the button.
    /// </summary>
    public TouchArea Area => field ??= Node.GetOrAttach<TouchArea>();

    /// <summary>The node that shrinks while the button is pressed. Null: the button's own node.</summary>
    public Node? Face { get; set; }

    /// <summary>
    /// Whether the button shrinks while it is pressed. If not, listeners to <see cref="Pressed"/> and <see cref="Released"/> show the press.
    /// </summary>
    public bool ShrinksWhenPressed { get; set; } = true;

    public bool IsPressed { get; private set; }

    /// <summary>Whether the button responds to taps.</summary>
    public new bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!value) Release();
            EnabledChanged?.Invoke(value);
        }
    } = true;

    /// <summary>Raised when <see cref="Enabled"/> changes, so that listeners can adapt the button's look.</summary>
    public event Action<bool>? EnabledChanged;

    public event Action? Pressed;

    public event Action? Released;

    /// <summary>Sets the action for taps, replacing the old one.</summary>
    public Button OnClick(Action? action)
    {
        this.action = action;
        return this;
    }

    /// <summary>Runs the action for taps, if the button is enabled.</summary>
    public void Click()
    {
        if (Enabled) action?.Invoke();
    }

    public override void Reset()
    {
        scaleTween?.Stop();
        (Face ?? Node).Scale = initialScale;
    }

    protected override void Created()
    {
        initialScale = (Face ?? Node).Scale;
        Area.Down += _ => Press();
        Area.Up += _ => Release();
        Area.Left += _ => Release();
        Area.Clicked += _ => Click();
    }

    protected override void Disabled()
    {
        Release();
        Reset();
    }

    void Press()
    {
        if (!Enabled) return;
        IsPressed = true;
        ScaleFace(PressedScale, PressSeconds, Ease.OutQuad);
        Pressed?.Invoke();
    }

    void Release()
    {
        if (!IsPressed) return;
        IsPressed = false;
        ScaleFace(1, ReleaseSeconds, Ease.OutBack);
        Released?.Invoke();
    }

    void ScaleFace(float scale, float seconds, Ease ease)
    {
        if (!ShrinksWhenPressed) return;
        scaleTween?.Stop();
        scaleTween = (Face ?? Node).ScaleTo(initialScale * scale, seconds).Ease(ease);
    }
}

/*
 * Pointer input and code both set Value, which clamps, moves the knob and then raises the event.
 */
namespace Coralby.Engine;

/// <summary>Lets the player set a value from 0 to 1 with a knob.</summary>
public sealed class Slider : Component
{
    float value;

    public required Node Knob { get; init; }

    public TouchArea Area => field ??= Node.GetOrAttach<TouchArea>();

    /// <summary>Raised at every change, including those by code.</summary>
    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            // Compared after clamping, so dragging on past an end raises nothing.
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    protected override void Created()
    {
        Area.Down += SetValueFromPointer;
        Area.DragBegan += SetValueFromPointer;
        Area.Dragged += SetValueFromPointer;
        // Setting the initial 0 again returns early, so the knob is placed here.
        Show();
    }

    /// <summary>
    /// A pointer at 50 in bounds from -100 to 100 gives 0.75.
    /// </summary>
    void SetValueFromPointer(Pointer pointer) => Value = (pointer.PositionIn(Node).X - Node.Bounds.Low.X) / Node.Width;

    void Show() => Knob.LocalPosition = new(Node.Bounds.Low.X + Node.Width * value, Knob.LocalPosition.Y);
}

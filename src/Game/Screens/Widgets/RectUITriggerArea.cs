using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Forwards touches on its rectangle to its owner, with one callback for each kind of event.</summary>
public sealed partial class RectUITriggerArea : Component
{
    public TouchArea areaImage => field ??= Node.GetOrAttach<TouchArea>();

    /// <summary>Whether the callbacks are called. Setting this to false ends a running drag, but its end is still reported.</summary>
    public bool isTriggerEnable
    {
        get;
        set
        {
            if (field && !value && World.Input.DraggedArea == areaImage)
            {
                areaImage.TakesTouch = false;
                areaImage.TakesTouch = true;
            }
            field = value;
        }
    } = true;

    public Action<Pointer>? PointDownEventHandler { get; set; }
    public Action<Pointer>? PointUpEventHandler { get; set; }
    public Action<Pointer>? PointClickEventHandler { get; set; }
    public Action<Pointer>? DragBeginEventHandler { get; set; }
    public Action<Pointer>? DragEventHandler { get; set; }
    public Action<Pointer>? DragEndEventHandler { get; set; }

    protected override void Created()
    {
        // Where nothing can be dragged, a touch that slips a little still counts as a tap.
        areaImage.TakesDrag = _ => DragBeginEventHandler != null;
        areaImage.AcceptsReleaseJustOutside = true;
        areaImage.Down += pointer => CallIfEnabled(PointDownEventHandler, pointer);
        areaImage.Up += pointer => CallIfEnabled(PointUpEventHandler, pointer);
        areaImage.Clicked += pointer => CallIfEnabled(PointClickEventHandler, pointer);
        areaImage.DragBegan += pointer => CallIfEnabled(DragBeginEventHandler, pointer);
        areaImage.Dragged += pointer => CallIfEnabled(DragEventHandler, pointer);
        areaImage.DragEnded += pointer => CallIfEnabled(DragEndEventHandler, pointer);
    }

    void CallIfEnabled(Action<Pointer>? handler, Pointer pointer)
    {
        if (isTriggerEnable) handler?.Invoke(pointer);
    }
}

/*
 * Connects the pointer events of a node's touch area to handlers kept in entries. Add creates an
 * entry, lists it and subscribes its Raise to the matching event of the area, which is attached if
 * the node has none. From then on, each event goes through the entry to its handlers.
 */
using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The events of a <see cref="TouchArea"/>.</summary>
public enum PointerEvent { Down, Up, Clicked, Left, Entered, DragBegan, Dragged, DragEnded, WheelTurned }

/// <summary>Pointer handlers that can be removed by event type. The node's touch area only takes events whose type has an entry.</summary>
public sealed class PointerEventDispatcher : Component
{
    public sealed class HandlerEntry(PointerEvent type)
    {
        public PointerEvent Type => type;
        public Action<Pointer>? Handlers { get; set; }

        /// <summary>
        /// Handlers is read at each event, so it can be set after Add has subscribed the entry.
        /// </summary>
        internal void Raise(Pointer pointer) => Handlers?.Invoke(pointer);
    }

    public List<HandlerEntry> HandlerEntries { get; } = [];

    /// <summary>
    /// Doesn't look for an existing entry: after two calls with Clicked, one click raises both
    /// entries.
    /// </summary>
    internal HandlerEntry Add(PointerEvent type)
    {
        var entry = new HandlerEntry(type);
        HandlerEntries.Add(entry);
        var area = Node.GetOrAttach<TouchArea>();
        switch (type)
        {
            case PointerEvent.Down: area.Down += entry.Raise; break;
            case PointerEvent.Up: area.Up += entry.Raise; break;
            case PointerEvent.Clicked: area.Clicked += entry.Raise; break;
            case PointerEvent.Left: area.Left += entry.Raise; break;
            case PointerEvent.Entered: area.Entered += entry.Raise; break;
            case PointerEvent.DragBegan: area.DragBegan += entry.Raise; break;
            case PointerEvent.Dragged: area.Dragged += entry.Raise; break;
            case PointerEvent.DragEnded: area.DragEnded += entry.Raise; break;
            case PointerEvent.WheelTurned: area.WheelTurned += entry.Raise; break;
        }
        return entry;
    }
}

using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The events of a <see cref="TouchArea"/>.</summary>
public enum PointerEvent { Down, Up, Clicked, Left, Entered, DragBegan, Dragged, DragEnded, Wheel }

/// <summary>Handlers that can be removed by the type of their event. The node's touch area only takes events of types that have an entry.</summary>
public sealed class PointerTrigger : Component
{
    public sealed class Entry(PointerEvent type)
    {
        public PointerEvent Type => type;
        public Action<Pointer>? Handlers { get; set; }

        internal void Tell(Pointer pointer) => Handlers?.Invoke(pointer);
    }

    public List<Entry> Entries { get; } = [];

    internal Entry Add(PointerEvent type)
    {
        var entry = new Entry(type);
        Entries.Add(entry);
        var area = Node.GetOrAttach<TouchArea>();
        switch (type)
        {
            case PointerEvent.Down: area.Down += entry.Tell; break;
            case PointerEvent.Up: area.Up += entry.Tell; break;
            case PointerEvent.Clicked: area.Clicked += entry.Tell; break;
            case PointerEvent.Left: area.Left += entry.Tell; break;
            case PointerEvent.Entered: area.Entered += entry.Tell; break;
            case PointerEvent.DragBegan: area.DragBegan += entry.Tell; break;
            case PointerEvent.Dragged: area.Dragged += entry.Tell; break;
            case PointerEvent.DragEnded: area.DragEnded += entry.Tell; break;
            case PointerEvent.Wheel: area.Wheel += entry.Tell; break;
        }
        return entry;
    }
}

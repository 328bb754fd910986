namespace Coralby.Engine;

/// <summary>
/// Lifts a node with all below it to a level of its own. Orders count in the whole tree; equal ones follow the tree.
/// An inner canvas keeps its order when an outer one changes.
/// </summary>
public sealed class Canvas : Component
{
    public int Order { get; set => this.Put(ref field, value); }

    /// <summary>Whether anything on this canvas takes touches.</summary>
    public bool Touch
    {
        get;
        set
        {
            if (field && !value) Node?.World.Input.Losing(Node);
            field = value;
        }
    } = true;
}

namespace Coralby.Engine;

/// <summary>
/// Sets the z-order of a node and its descendants. Orders are compared across the whole tree. If they are
/// equal, the order in the tree decides. An inner canvas keeps its order when that of an outer one changes.
/// </summary>
public sealed class Canvas : Component
{
    public int Order { get; set => this.SetField(ref field, value); }

    /// <summary>Whether anything on this canvas takes touches. Inner canvases have their own flag.</summary>
    public bool TakesTouch
    {
        get;
        set
        {
            if (field && !value) Node?.World.Input.CancelPressOn(Node);
            field = value;
        }
    } = true;
}

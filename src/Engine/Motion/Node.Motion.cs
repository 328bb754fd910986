namespace Coralby.Engine;

public sealed partial class Node
{
    /// <summary>The node's clips; it gets a place for them if it has none.</summary>
    public Clips Clips => GetOrAttach<Clips>();
}

namespace Coralby.Engine;

/// <summary>Gives a node that fills the canvas the width of the whole window.</summary>
public sealed class SpansWindow : Component
{
    protected override void Created()
    {
        World.Screen.Resized += Span;
        Span();
    }

    protected override void Destroyed() => World.Screen.Resized -= Span;

    void Span() => Node.ExtraSize = new(World.Screen.WindowSize.X - World.Screen.Size.X, 0);
}

namespace Coralby.Engine;

/// <summary>Gives a node that fills the canvas the width of the whole window.</summary>
public sealed class WindowWidthFitter : Component
{
    protected override void Created()
    {
        World.Screen.Resized += FillWindowWidth;
        FillWindowWidth();
    }

    protected override void Destroyed() => World.Screen.Resized -= FillWindowWidth;

    void FillWindowWidth() => Node.SizeBeyondAnchors = new(World.Screen.WindowSize.X - World.Screen.Size.X, 0);
}

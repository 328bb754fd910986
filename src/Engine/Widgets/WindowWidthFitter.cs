namespace Coralby.Engine;

/// <summary>Widens a node that fills the canvas to the width of the whole program window.</summary>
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

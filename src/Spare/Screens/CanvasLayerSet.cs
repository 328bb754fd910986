using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Keeps a canvas inside a window at a fixed distance above the window's own order.</summary>
public sealed class CanvasLayerSet : Component, ILateUpdate
{
    public int AddLayer { get; set; }

    /// <summary>The canvas to follow. By default, the nearest one among the parents.</summary>
    public Canvas? parentCanvas { get; set; }

    Canvas currentCanvas => field ??= Node.GetOrAttach<Canvas>();

    public void SetTargetLayer()
    {
        parentCanvas ??= Node.Parent?.FindInParents<Canvas>();
        if (parentCanvas.Exists()) currentCanvas.Order = parentCanvas.Order + AddLayer;
    }

    public void LateUpdate() => SetTargetLayer();

    protected override void Enabled() => SetTargetLayer();
}

using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Keeps the z-order of a canvas at a fixed distance above that of its parent canvas.</summary>
public sealed class CanvasLayerSet : Component, ILateUpdate
{
    public int AddLayer { get; set; }

    /// <summary>The canvas to follow; by default, that of the nearest ancestor.</summary>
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

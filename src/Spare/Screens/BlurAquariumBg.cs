using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Covers its parent with a view of the player's tank, out of focus.</summary>
public sealed class BlurAquariumBg : Component
{
    /// <summary>How far the backdrop extends beyond its parent: X on each side, Y at the top.</summary>
    static readonly Vector2 outerMargin = new(56.22189f, 200);

    Image targetImg = null!;

    public void SetImage()
    {
        if (GameViewController.Instance.GetCurrentSelectedAquariumConfig() is not { } tank) return;
        (targetImg.PictureName, targetImg.Tint) = (tank.AquariumsBg, SkiaSharp.SKColors.White);
    }

    public void SimpleAdaptScreen()
    {
        // Set first, because Fill uses the pivot.
        Node.Pivot = new(.5f, 0);
        Node.Fill(-outerMargin.X, 0, -outerMargin.X, -outerMargin.Y);
    }

    protected override void Created() => targetImg = Node.GetOrAttach<Image>();

    protected override void Enabled()
    {
        SimpleAdaptScreen();
        SetImage();
    }
}

using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using SkiaSharp;

namespace Coralby.Game.Effects;

partial class CommonBgRoot
{
    Image sea = null!;
    Node sceneContainer = null!, greenBgForVideoRecord = null!;
    TouchArea touchArea = null!;
    int number = 1;

    /// <summary>Builds the background below everything that is already there.</summary>
    public static CommonBgRoot Build(Node parent)
    {
        var node = parent.Add(nameof(CommonBgRoot)).Fill();
        (node.SurvivesSceneChange, node.Index) = (true, 0);
        var root = node.Attach<CommonBgRoot>();
        // In a wide window, fish also swim beside the game and can be tapped there.
        root.touchArea = node.Add("Touch").Fill().Attach<TouchArea>();
        root.touchArea.Node.Attach<WindowWidthFitter>();
        root.touchArea.Clicked += static _ => CLickFishScene();
        root.sea = node.Add("Sea").Fill().Attach<Image>();
        root.sea.TakesTouch = false;
        root.sceneContainer = node.Add("Scenes").Fill();
        // Scaled from its upper edge when the tank comes closer: the surface stays where it is, and the floor sinks towards the table's lower bar.
        root.sceneContainer.Pivot = new(0.5f, 1);
        root.fishSceneScaleMax = Tank.ScaleBehindCards;
        // Wide enough to cover the sides of a wide window, too.
        root.greenBgForVideoRecord = node.Add("Green").Fill(-2000, 0, -2000, 0);
        root.greenBgForVideoRecord.Attach(new SolidRectangle { Tint = new SKColor(0xFF00FF00), TakesTouch = false, CoversWindow = true });
        root.greenBgForVideoRecord.Active = false;
        return root;
    }

    /// <summary>Shows a painted sea until the first tank is there.</summary>
    public void Show(BackgroundSourceConfig background)
    {
        number = background.BgSuffix;
        FillScreen();
    }

    protected override void Created()
    {
        World.SetService(this);
        World.Screen.Resized += FillScreen;
    }

    protected override void Destroyed() => World.Screen.Resized -= FillScreen;

    /// <summary>Paints the sea for about the window's height, so that the sand stays at its foot.</summary>
    void FillScreen()
    {
        sea.Picture = Scene.GetPicture(number, Scene.GetPaintedHeight(World.Screen.Size.Y));
        if (!aquarium.Exists()) World.Renderer.Backdrop = sea.Picture;
    }
}

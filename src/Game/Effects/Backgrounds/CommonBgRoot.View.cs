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

    /// <summary>Builds the background behind all other children of the parent node.</summary>
    public static CommonBgRoot Build(Node parent)
    {
        var node = parent.Add(nameof(CommonBgRoot)).Fill();
        (node.SurvivesSceneChange, node.Index) = (true, 0);
        var root = node.Attach<CommonBgRoot>();
        // Fish that swim at the sides of a wide window can be tapped, too.
        root.touchArea = node.Add("Touch").Fill().Attach<TouchArea>();
        root.touchArea.Node.Attach<WindowWidthFitter>();
        root.touchArea.Clicked += static _ => CLickFishScene();
        root.sea = node.Add("Sea").Fill().Attach<Image>();
        root.sea.TakesTouch = false;
        root.sceneContainer = node.Add("Scenes").Fill();
        // The tank is enlarged from its upper edge, so that the surface stays in place and the floor sinks towards the lower bar of the card table.
        root.sceneContainer.Pivot = new(0.5f, 1);
        root.fishSceneScaleMax = Tank.ScaleBehindCards;
        root.greenBgForVideoRecord = node.Add("Green").FillWindow();
        root.greenBgForVideoRecord.Attach(new SolidRectangle { Tint = new SKColor(0xFF00FF00), TakesTouch = false, CoversWindow = true });
        root.greenBgForVideoRecord.Active = false;
        return root;
    }

    /// <summary>Shows a painted sea until the first tank has loaded.</summary>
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

    /// <summary>Fits the painted sea to the window's height, so that the sand stays at the bottom.</summary>
    void FillScreen()
    {
        sea.Picture = Scene.GetPicture(number, Scene.GetPaintedHeight(World.Screen.Size.Y));
        if (!aquarium.Exists()) World.Renderer.Backdrop = sea.Picture;
    }
}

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
    TouchArea area = null!;
    int number = 1;

    /// <summary>Goes below everything that is there.</summary>
    public static CommonBgRoot Build(Node parent)
    {
        var node = parent.Add(nameof(CommonBgRoot)).Fill();
        (node.Persistent, node.Index) = (true, 0);
        var root = node.Attach<CommonBgRoot>();
        // In a wide window fish swim beside the screen, too.
        root.area = node.Add("Touch").Fill().Attach<TouchArea>();
        root.area.Node.Attach<SpansWindow>();
        root.area.Clicked += static _ => CLickFishScene();
        root.sea = node.Add("Sea").Fill().Attach<Image>();
        root.sea.Touch = false;
        root.sceneContainer = node.Add("Scenes").Fill();
        // The surface stays where it is when the tank comes closer, and the floor sinks towards the table's lower bar.
        root.sceneContainer.Pivot = new(0.5f, 1);
        root.fishSceneScaleMax = Tank.CalmScale;
        // Also beside the screen, where wide windows go on.
        root.greenBgForVideoRecord = node.Add("Green").Fill(-2000, 0, -2000, 0);
        root.greenBgForVideoRecord.Attach(new Solid { Tint = new SKColor(0xFF00FF00), Touch = false, CoversWindow = true });
        root.greenBgForVideoRecord.Active = false;
        return root;
    }

    /// <summary>The sea that is there before the first tank.</summary>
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

    /// <summary>Painted for about the window's height, so that the sand stays at its foot.</summary>
    void FillScreen()
    {
        sea.Picture = Scene.Picture(number, Scene.HeightFor(World.Screen.Size.Y));
        if (!aquarium.Exists()) World.Renderer.Backdrop = sea.Picture;
    }
}

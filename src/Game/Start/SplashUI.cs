using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Home;

namespace Coralby.Game;

/// <summary>The splash screen, which the player sees first. It becomes the loading screen.</summary>
public sealed class SplashUI : Component
{
    const float DELAY_TIME = 2, DelayAfterSlowPainting = .05f, MaxPaintingTime = 8;

    public static SplashUI Build(Node parent)
    {
        var root = parent.Add("Launch").Fill();
        LoadingPicture.Build(root);
        return root.Attach<SplashUI>();
    }

    protected override void Started() => Run(DelayCall());

    /// <summary>Paints the first tank, and then begins to load the game.</summary>
    IEnumerator<Wait> DelayCall()
    {
        var start = World.RealTime;
        // The first frame comes before this painting, which would delay it.
        yield return Wait.Frame;
        var painting = Run(PictureLibrary.Preload(TankScene.GetFirstPictureNames(World.Screen)), "first tank");
        yield return Wait.Until(() => painting.HasEnded, MaxPaintingTime);
        var rest = DELAY_TIME - (float)(World.RealTime - start);
        yield return Wait.RealSeconds(rest < 0 ? DelayAfterSlowPainting : rest);
        World.Build(() => LaunchLoading.Build(Node));
        Destroy();
    }
}

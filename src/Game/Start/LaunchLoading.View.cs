using Coralby.Engine;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class LaunchLoading
{
    LoadingProcessItem loadingProcessItem = null!;
    StartUpMonitor monitor = null!;

    /// <summary>Adds the loading bar to the picture of the splash screen.</summary>
    public static LaunchLoading Build(Node splash) =>
        splash.Attach(new LaunchLoading { loadingProcessItem = LoadingPicture.AddBar(splash), monitor = StartUpMonitor.Build(splash.World.Root) });
}

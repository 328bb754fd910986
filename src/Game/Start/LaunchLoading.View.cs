using Coralby.Engine;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class LaunchLoading
{
    LoadingProcessItem loadingProcessItem = null!;
    StartUpMonitor monitor = null!;

    public static LaunchLoading Build(Node parent)
    {
        var root = parent.Add("Launch").Fill();
        var bar = LoadingPicture.Build(root);
        return root.Attach(new LaunchLoading { loadingProcessItem = bar, monitor = StartUpMonitor.Build(parent) });
    }
}

using Coralby.Engine;
using Coralby.Game.Home;

namespace Coralby.Game;

partial class LaunchLoading
{
    LoadingProcessItem loadingProcessItem = null!;
    StartWatch watch = null!;

    public static LaunchLoading Build(Node parent)
    {
        var root = parent.Add("Launch").Fill();
        var bar = LoadingPicture.Build(root);
        return root.Attach(new LaunchLoading { loadingProcessItem = bar, watch = StartWatch.Build(parent) });
    }
}

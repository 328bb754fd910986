using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Unused by the game itself, whose backgrounds need no time to load.
partial class CollectionBackgroundItem
{
    const float LOADING_LOCALROTATE_DURATION = 2;

    static readonly Clip turns = new Clip("Turn", LOADING_LOCALROTATE_DURATION).Loop().Turn((0, 0), (LOADING_LOCALROTATE_DURATION, -360, Ease.Linear));

    /// <summary>Shows a turning ring over the background until <see cref="Show"/> or <see cref="StopLoading"/> is called.</summary>
    public void StartLoading()
    {
        if (loadingPoint is { Active: true }) return;
        if (loadingPoint == null)
        {
            var ring = Node.Picture(Pictures.Of("loading ring", HomeArt.Ring(110)));
            (ring.FillWay, ring.Filled, loadingPoint) = (FillWay.Clockwise, .75f, ring.Node);
            loadingPoint.Clips.Add(turns);
        }
        loadingPoint.Active = true;
        loadingPoint.Clips.Play("Turn");
    }
}

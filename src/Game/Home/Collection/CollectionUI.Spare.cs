using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// The game doesn't use these members, because its backgrounds need no time to load.
partial class CollectionBackgroundItem
{
    const float LOADING_LOCALROTATE_DURATION = 2;

    static readonly AnimationClip turnClip = new AnimationClip("Turn", LOADING_LOCALROTATE_DURATION).Loop().Rotate((0, 0),
        (LOADING_LOCALROTATE_DURATION, -360, Ease.Linear));

    /// <summary>Shows a loading spinner over the background until <see cref="Show"/> or <see cref="StopLoading"/> is called.</summary>
    public void StartLoading()
    {
        if (loadingRing is { Active: true }) return;
        if (loadingRing == null)
        {
            var ring = Node.Picture(PictureLibrary.GetOrAdd("loading ring", HomeArt.Ring(110)));
            (ring.FillDirection, ring.FillAmount, loadingRing) = (FillDirection.Clockwise, .75f, ring.Node);
            loadingRing.Animator.Add(turnClip);
        }
        loadingRing.Active = true;
        loadingRing.Animator.Play("Turn");
    }
}

/*
 * Tests that an offer slides in from its hidden place only once it is allowed to show, tells how
 * much time it has left and leaves when that time is up.
 */
using Coralby.Engine;
using Coralby.Game.Home;
using Coralby.Game.Tests.Effects;

namespace Coralby.Game.Tests.Home;

public class OfferTests
{
    [Fact]
    public void An_offer_is_shown_while_it_is_valid_and_says_for_how_long()
    {
        using var play = EffectsTestWorld.Play();
        var node = play.World.Root.Add("Offer");
        var offer = node.Attach(new BasePromote { showPoint = node.Add("Panel"), remindTimeTxt = node.Add("Time").Attach<Text>() });
        offer.InitMove(new(-300, 0));
        var end = play.Clock.Local.AddMinutes(90);
        offer.Init(new(() => end, static () => true));
        offer.TryShow();
        play.Step(1);
        Assert.False(offer.IsShow);
        offer.SetCanShowState(true);
        offer.TryShow();
        play.Step(1);
        // The 90 minutes that are left read "1 Hour", and the panel has moved from -300 to 0.
        Assert.Equal((true, 0f, "1 Hour"), (offer.IsShow, offer.showPoint.X, offer.remindTimeTxt!.Value));
        play.Clock.Advance(90 * 60);
        play.Step(1);
        Assert.Equal((false, -300f), (offer.IsShow, offer.showPoint.X));
    }
}

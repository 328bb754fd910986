namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class HomeUI
{
    public void ClaimStarRewardWithFlyAni(Action claim) => Run(StartFlyToScreenCenterForClaim(claim), "the full star chest");
}

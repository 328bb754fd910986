/*
 * Animates a chest icon before a claim. The icon exists only for the flight, and the claim action
 * runs once it has arrived.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

// Not used yet: moves a full star chest from the player level's button to the middle of the screen.
partial class HomeUI
{
    const float ChestFlightTime = .6f, ChestSize = 110, ChestScaleAtCentre = 2.4f;

    public void ClaimStarRewardWithFlyAni(Action claim) => Run(StartFlyToScreenCenterForClaim(claim), "the full star chest");

    IEnumerator<Wait> StartFlyToScreenCenterForClaim(Action claim)
    {
        using (GlobalGraphicRaycasterMask.AddLockToView(this))
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_boxOpen);
            var chest = Node.Icon(Icon.Chest, ChestSize).Node;
            chest.WorldPosition = playerLevelBtn.Node.WorldPosition;
            chest.ScaleTo(ChestScaleAtCentre, ChestFlightTime).Ease(Ease.OutBack);
            // Waits for the move alone. The scaling started just before takes the same 0.6 seconds
            // and ends at 110 * 2.4 = 264 units.
            yield return Wait.For(chest.MoveToWorldPosition(flyItemStartPoint.WorldPosition, ChestFlightTime).Ease(Ease.InOutCubic));
            chest.Destroy();
        }
        // Runs after the using block, so the view is unlocked again before the claim starts.
        claim();
    }
}

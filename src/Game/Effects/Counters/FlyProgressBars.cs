/*
 * Moves the level bar once per flight, at the first arrival, while each arrival bounces the icon
 * and asks for its own burst. Level and progress are read from the player, not summed up here.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>Shows the player's level and the progress to the next one.</summary>
public sealed class FlyExpBar : FlyItemBarBase
{
    const float ADD_ITEM_COUNT_TIME = 0.5f;

    public required Node itemIconPoint { get; init; }
    public required BaseProgressBarUIController progressBar { get; init; }
    public required RewardArrivalEffects boomEfxList { get; init; }

    public override int ItemId => ItemConst.Exp;

    public override Node TargetIconPoint => itemIconPoint;

    public override void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount)
    {
        // Later icons of the flight leave the bar alone, because this refresh already goes to the
        // player's current progress.
        if (curFlyItemCount == 1) RefreshProgress(realAddItemCount);
        itemIconPoint.Animator.Play(IconAnimation);
        boomEfxList.Play(curFlyItemCount);
    }

    public void HideHitEfx() => boomEfxList.Hide();

    /// <summary>Shows the player's level and progress. If experience was added, the bar is animated.</summary>
    public void RefreshProgress(int addExp)
    {
        if (GameCtrl.Instance is not { PlayerInfoCtrl: var player }) return;
        progressBar.SetAnimTime(ADD_ITEM_COUNT_TIME);
        // The added amount only decides whether the change is animated: 0 shows the current
        // progress without animation.
        progressBar.UpdateProgress(player.CalculatePlayerLevelProgress(true), withAnim: addExp > 0);
        progressBar.contentText?.SetText("Homescreen_ExpBar", player.GetPlayerLevel());
    }
}

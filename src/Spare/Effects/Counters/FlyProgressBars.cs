using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>Shows how many stars are in the star chest, and how many it needs to open.</summary>
public sealed class FlyStarBar : FlyItemBarBase
{
    const float PROGRESS_BAR_ADD_TIME = 0.5f;

    public required Node itemIconPoint { get; init; }
    public required BaseProgressBarUIController progressBar { get; init; }

    /// <summary>Returns the number of stars in the chest, and how many it needs to open.</summary>
    public Func<(int Stars, int Cost)> Chest { get; set; } = static () => (0, 0);

    public override int ItemId => ItemConst.Star;

    public override Node TargetIconPoint => itemIconPoint;

    public override void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount)
    {
        progressBar.SetAnimTime(PROGRESS_BAR_ADD_TIME);
        progressBar.UpdateProgress(ChestProgress, withAnim: true, () => RefreshProgress(0));
        itemIconPoint.Animator.Play(IconAnimation);
    }

    public void RefreshProgress(int addStar)
    {
        if (addStar > 0) return;
        var (stars, cost) = Chest();
        progressBar.UpdateProgress(ChestProgress);
        progressBar.UpdateDisplayContent(string.Create(CultureInfo.InvariantCulture, $"{stars}/{cost}"));
    }

    float ChestProgress => Chest() is var (stars, cost) && cost > 0 ? stars / (float)cost : 0;
}

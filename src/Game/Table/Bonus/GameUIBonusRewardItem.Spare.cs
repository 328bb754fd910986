using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameUIBonusRewardItem
{
    const float CountUpTime = .5f;

    RedPointItem? fullJarCountBadge;

    /// <summary>Returns the node at which the points land.</summary>
    public Node GetFlyTargetTransform() => scaleLayerOnHit;

    /// <summary>Lets a point fly to the panel, and calls back when it has landed.</summary>
    public void FlyBonusRewardToTarget(Vector2 start, Action onLanded)
    {
        FlyBonusRewardToTarget(start);
        RunAfter(FlyTime, onLanded);
    }

    /// <summary>Shows how many jars are full.</summary>
    public void UpdateBonusTipCount(int count)
    {
        fullJarCountBadge ??= World.Build(() => movingLayer.Badge(-24));
        fullJarCountBadge.ShowRedPoint(count > 0, count);
    }

    /// <summary>Keeps the panel in view until the next point is collected.</summary>
    public void SetLongTimeStay() => slideOutRoutine?.Stop();

    /// <summary>Animates the numbers of points and of full jars up to their new values.</summary>
    public void PlayProgressAni(int pointFrom, int pointTo, int tipFrom, int tipTo)
    {
        UpdateBonusProgress(pointFrom);
        UpdateBonusTipCount(tipFrom);
        Node.Count(pointFrom, pointTo, CountUpTime, UpdateBonusProgress);
        movingLayer.Count(tipFrom, tipTo, CountUpTime, UpdateBonusTipCount);
    }
}

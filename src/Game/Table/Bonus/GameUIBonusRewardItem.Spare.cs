using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class GameUIBonusRewardItem
{
    const float CountTime = .5f;

    RedPointItem? jars;

    /// <summary>Where points land.</summary>
    public Node GetFlyTargetTransform() => scaleLayerOnHit;

    /// <summary>Calls back when the point has landed.</summary>
    public void FlyBonusRewardToTarget(Vector2 start, Action landed)
    {
        FlyBonusRewardToTarget(start);
        After(FlyTime, landed);
    }

    /// <summary>How many jars are full.</summary>
    public void UpdateBonusTipCount(int count)
    {
        jars ??= World.Build(() => movingLayer.Badge(-24));
        jars.ShowRedPoint(count > 0, count);
    }

    /// <summary>It stays until the next point comes.</summary>
    public void SetLongTimeStay() => staying?.Stop();

    /// <summary>Counts points and jars up before the player's eyes.</summary>
    public void PlayProgressAni(int pointFrom, int pointTo, int tipFrom, int tipTo)
    {
        UpdateBonusProgress(pointFrom);
        UpdateBonusTipCount(tipFrom);
        Node.Count(pointFrom, pointTo, CountTime, UpdateBonusProgress);
        movingLayer.Count(tipFrom, tipTo, CountTime, UpdateBonusTipCount);
    }
}

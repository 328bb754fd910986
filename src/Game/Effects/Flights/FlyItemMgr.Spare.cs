/*
 * Starts flights of coins, mission points and stars as groups of icons. Without a start or target,
 * stars report arrival 1 of 1, the others 10 of 10.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

partial class FlyItemMgr
{
    /// <summary>
    /// Unlike most kinds, this one leaves touches unlocked.
    /// </summary>
    public void FlySmallCoins(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyCoinCountInView, int showAddNum) =>
        FlyIcons("FlyCoinItem", GetWorldPosition(start), end, finishFly,
            new(FlyItemType.Fly_SmallCoinInBet, flyCoinCountInView, delayFlyTime) { Amount = showAddNum }, ArrivalCountIfNoFlight);

    /// <summary>
    /// The negative default delay becomes 0.3 seconds in FlyItemBase.Fly.
    /// </summary>
    public void FlyMissionPoints(Node? start, Node? end, Action<int, int>? finishFly, int flyCoinCount) =>
        FlyIcons("FlyMissionPointItem", GetWorldPosition(start), end, finishFly, new(FlyItemType.Fly_Daily_Mission, flyCoinCount, DefaultDelay),
            ArrivalCountIfNoFlight);

    /// <summary>
    /// Stars leave 0.12 seconds apart, not 0.06.
    /// </summary>
    public void FlyStars(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyStarCount) =>
        FlyIcons("FlyStarItem", GetWorldPosition(start), end, finishFly, new(FlyItemType.Fly_Star, flyStarCount, delayFlyTime));
}

using Coralby.Engine;

namespace Coralby.Game.Effects;

// Unused by the game itself.
partial class FlyItemMgr
{
    public void FlySmallCoins(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyCoinCountInView, int showAddNum) =>
        Icons("FlyCoinItem", PlaceOf(start), end, finishFly, new(FlyItemType.Fly_SmallCoinInBet, flyCoinCountInView, delayFlyTime) { Amount = showAddNum },
            ManyIcons);

    public void FlyMissionPoints(Node? start, Node? end, Action<int, int>? finishFly, int flyCoinCount) =>
        Icons("FlyMissionPointItem", PlaceOf(start), end, finishFly, new(FlyItemType.Fly_Daily_Mission, flyCoinCount, UsualDelay), ManyIcons);

    public void FlyStars(Node? start, Node? end, Action<int, int>? finishFly, float delayFlyTime, int flyStarCount) =>
        Icons("FlyStarItem", PlaceOf(start), end, finishFly, new(FlyItemType.Fly_Star, flyStarCount, delayFlyTime));
}

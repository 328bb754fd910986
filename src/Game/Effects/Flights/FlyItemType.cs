/*
 * Tells a reward flight what it carries: OneItemBase shows Fly_Star at full opacity at once and
 * may rotate it, while other kinds fade in without rotation.
 */
namespace Coralby.Game.Effects;

/// <summary>The kinds of things that fly to a counter.</summary>
public enum FlyItemType
{
    Fly_None = 0, Fly_Coin = 1, Fly_Star = 2, Fly_Exp = 3, Fly_CardBack = 4, Fly_CardFace = 5, Fly_Daily_Mission = 7, Fly_Crown = 8,
    Fly_SmallCoinInBet = 9, Fly_Diamond = 10, Fly_CollectMissionRewardCoin = 11, Fly_DailyRewardCoin = 12, Fly_LevelSummaryRewardCoin = 13,
    Fly_FishSimple = 21, Fly_Fish = 22, Fly_FishSimpleToShop = 23, Fly_CollectMissionItem = 31, Fly_Decoretion = 41, FlyFishTankImg = 42,
    FlyMiniMergeJar = 43,
}

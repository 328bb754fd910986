/*
 * Accepts calls about ranks, fish, missions, rewarded ads and mini games and returns at once. The
 * empty bodies use neither the State nor the event file, so the calls don't depend on Init having
 * run. Callers still evaluate their arguments, so an expression with a side effect or a high cost
 * runs although its value goes nowhere. A body that needs the State can get it through
 * ReportSafely, as the other reports of this class do.
 */
using Coralby.Game.Aquarium;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Services;

// Reports that no service receives. Callers make them anyway, so that a service can be connected here without changes elsewhere.
static partial class GameLogController
{
    public static void AppFirstLaunchToday() { }
    public static void LevelStuck(SolitaireMode gameMode) { }
    public static void GuideStart(GameLogGuideType guideType) { }
    public static void GuideFinish(GameLogGuideType guideType) { }
    public static void LogStarRankStart() { }
    public static void LogStarRankEnd() { }
    public static void LogSellFish(int fishID, int aquariumID) { }
    public static void FishGot(int fishId, FishGotSourceType source) { }
    public static void StartCollectMissionSegment(int missionId, int segmentIndex) { }
    public static void EndCollectMissionSegment(int missionId, int segmentIndex) { }
    public static void AdsRVTap(RVAdsSourceType source, string unitId, string networkName) { }
    public static void OnRvActionInSpecialPos(RvAdsSpecialPos position, RvAdsAction action) { }
    public static void MiniMergeClaimUnlockReward(object content) { }
    public static void MiniMergeMergeSuccess(object content) { }
    public static void MiniGamePuzzleStart() { }
    public static void MiniGamePuzzleEnd() { }
    public static void MiniGameSaveFishEvent(int claimedFishCount) { }
    public static void MiniGameSaveFishEnd() { }
    public static void MiniGameOceanStart(int index, string rewardCreatureId) { }
    public static void MiniGameOceanPassEnd(int index, int stage, string rewardCreatureId, int passLevels) { }
    public static void MiniGameDiceEnd() { }
}

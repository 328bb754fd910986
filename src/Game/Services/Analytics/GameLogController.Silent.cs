using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Services;

// Reports that nobody receives today. Callers make them all the same, so that a service can be joined here alone.
static partial class GameLogController
{
    public static void OpenByNotify(string notifyId, string notifySource, string isResume) { }
    public static void AppLaunchSetOnce() { }
    public static void AppFirstLaunchToday() { }
    public static void OnAppPause(bool isPause) { }
    public static void OnAppFocus(bool isFocus) { }
    public static void OnAppResumeNormal() { }
    public static void FirstLevelLogShowOthersUI(GameViewConfigEnum viewId, bool isShow) { }
    public static void FirstLevelLogOthersOperation(string operation) { }
    public static void LevelStuck(SolitaireMode gameMode) { }
    public static void BetModeEvent(Enum eventType) { }
    public static void GuideStart(GameLogGuideType guideType) { }
    public static void GuideFinish(GameLogGuideType guideType) { }
    public static void GTAStartTutorial() { }
    public static void GTACompleteTutorial() { }
    public static void BeginDailyAdjust() { }
    public static void SendNotificationTipShow() { }
    public static void SendNotificationTipClose(bool sureClick) { }
    public static void GDPRInfo() { }
    public static void SettingsBtn(string buttonName, int state) { }
    public static void Redeem(string result, Dictionary<string, int> items) { }
    public static void ThemeUnlock(int themeId) { }
    public static void ThemeSelect(int id) { }
    public static void ShowUpgradeView() { }
    public static void CloseUpgradeView() { }
    public static void LaterShowUpgradeView() { }
    public static void UpdateApplication() { }
    public static void LogStarRankStart() { }
    public static void LogStarRankEnd() { }
    public static void LogSellFish(int fishID, int aquariumID) { }
    public static void ItemAdd(int itemID, int count, ItemGotSourceType source) { }
    public static void ItemUseTarget(int itemID, string word) { }
    public static void FishGot(int fishId, FishGotSourceType source) { }
    public static void StartCollectMissionSegment(int missionId, int segmentIndex) { }
    public static void EndCollectMissionSegment(int missionId, int segmentIndex) { }
    public static void LogDailyMissionBoxReward(int index) { }
    public static void AdsInterstitialTap(string unitId, string networkName) { }
    public static void AdsRVTap(RVAdsSourceType source, string unitId, string networkName) { }
    public static void OnRvActionInSpecialPos(RvAdsSpecialPos position, RvAdsAction action) { }
    public static void MiniMergeActivityStart() { }
    public static void MiniMergeActivityEnd() { }
    public static void MiniMergeGuide(GuideEventType guide) { }
    public static void MiniMergeClaimUnlockReward(object content) { }
    public static void MiniMergeMergeSuccess(object content) { }
    public static void MiniGamePuzzleStart() { }
    public static void MiniGamePuzzleEnd() { }
    public static void MiniGameSaveFishEvent(int claimedFishCount) { }
    public static void MiniGameSaveFishEnd() { }
    public static void MiniGameOceanStart(int index, string rewardCreatureId) { }
    public static void MiniGameOceanPassEnd(int index, int stage, string rewardCreatureId, int passLevels) { }
    public static void MiniGameDiceEvent(int claimedRewardCount) { }
    public static void MiniGameDiceEnd() { }
}

namespace Coralby.Game.Services;

/// <summary>Between which screens an advertisement might come.</summary>
public enum InterstitialAdsSourceType
{
    MainLevelComplete, DailyChallengeComplete, BetLevelComplete, EnterMainLevelFromHome, EnterMainLevelFromGame, EnterDailyChallenge, EnterBetLevel,
    BackToHomeFromLevel, LuckyWheelComplete, AppStart, AppResume,
}

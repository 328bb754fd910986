namespace Coralby.Game.Services;

/// <summary>Occasions for an advertisement between two screens.</summary>
public enum InterstitialAdsSourceType
{
    MainLevelComplete, DailyChallengeComplete, BetLevelComplete, EnterMainLevelFromHome, EnterMainLevelFromGame, EnterDailyChallenge, EnterBetLevel,
    BackToHomeFromLevel, LuckyWheelComplete, AppStart, AppResume,
}

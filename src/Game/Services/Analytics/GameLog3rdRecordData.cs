namespace Coralby.Game.Services;

/// <summary>Counters that are reported to the external services.</summary>
public sealed class GameLog3rdRecordData
{
    /// <summary>Seconds since 1970; 0 until the first launch.</summary>
    public long appInstallTimeInSecs;

    public int launchCount;
    public bool isUserRegistered;
    public long lastPurchaseTimeInSecs;
    public int AdsInterstitialRequestCount, AdsInterstitialImpressionCount;
    public int AdsRVClickCount, AdsRVClickImpressionCount, AdsRVClickRewardCount, AdsRVClickRewardCountInGame, AdsRVClickRewardCountOnCloseShop;
    public int UseCoinCount, UseMagicCount;
}

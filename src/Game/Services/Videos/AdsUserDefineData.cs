using Coralby.Game.Config;

namespace Coralby.Game.Services;

public enum ADSStatus
{
    eADS_InitSuccess, eADS_InitFailure, eADS_LoadFailure, eADS_LoadSuccess, eADS_ReadyPlay, eADS_PlayFailure, eADS_PlaySuccess, eADS_TapAd, eADS_CloseAd,
    eADS_GetRewardSuccess, eADS_GetRewardFailure, eADS_Abandon, eADS_LeaveApp,
}

/// <summary>A request to show an advertisement, or to initialise the service.</summary>
public sealed class AdsUserDefineData
{
    // Only used during initialisation.
    public string SDK_KEY = "", SDK_BANNER_ID = "", SDK_INTERSTITIAL_ID = "", SDK_REWARD_ID = "";
    public ADSType adsType;

    /// <summary>Passed back with each callback.</summary>
    public object? userData;

    public Action<object?, ADSStatus, AdInfo?>? userCallback;

    public void ReportStatus(ADSStatus status, AdInfo? info) => userCallback?.Invoke(userData, status, info);
}

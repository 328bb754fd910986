namespace Coralby.Game.Debug;

/// <summary>Developer's switches that outlive a run.</summary>
public sealed class BackDoorSaveData
{
    public bool isRapidPass, isRapidStuck, isShowMagicStickInGame, isShowLevelSeedInfo, isDCRapidPass;

    /// <summary>The code was once entered right here.</summary>
    public bool isEverValidPWD;

    public bool isIgnoreWhiteList, isUseReleaseAdsKeyInDebug;
    public bool isTreatAsTestDevice = true;
}

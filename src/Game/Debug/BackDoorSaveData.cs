namespace Coralby.Game.Debug;

/// <summary>The developers' switches that are saved.</summary>
public sealed class BackDoorSaveData
{
    public bool isRapidPass, isRapidStuck, isShowMagicStickInGame, isShowLevelSeedInfo, isDCRapidPass;

    /// <summary>Whether the right code was ever entered on this device.</summary>
    public bool isEverValidPWD;

    public bool isIgnoreWhiteList, isUseReleaseAdsKeyInDebug;
    public bool isTreatAsTestDevice = true;
}

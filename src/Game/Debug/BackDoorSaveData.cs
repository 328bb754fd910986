namespace Coralby.Game.Debug;

/// <summary>Saved values of the developers' switches.</summary>
public sealed class BackDoorSaveData
{
    public bool isRapidPass, isRapidStuck, isShowMagicStickInGame, isShowLevelSeedInfo, isDCRapidPass;

    /// <summary>Whether the developers' code was ever entered correctly on this device.</summary>
    public bool isEverValidPWD;

    public bool isIgnoreWhiteList, isUseReleaseAdsKeyInDebug;
    public bool isTreatAsTestDevice = true;
}

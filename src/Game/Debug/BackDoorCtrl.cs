using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Debug;

/// <summary>
/// Holds the developers' switches, and opens their panel. Until the game's logic has started, the switches have the values of a new player.
/// </summary>
public sealed partial class BackDoorCtrl : Singleton<BackDoorCtrl>, ISaveDelegate
{
    BackDoorSaveData saveData = new();
    GameCtrl gameCtrl = null!;
    string savedContent = "";

    public string SaveContentKey => SaveModleName.BACK_DOOR;

    public bool IsNeedSave => Json.Write(saveData) != savedContent;

    public string SaveContent => savedContent = Json.Write(saveData);

    /// <summary>The seed for all deals of main levels from now on; 0 = the game chooses.</summary>
    public int forceSeed { get; set; }

    /// <summary>Factor for the reported revenue of videos.</summary>
    public int AdsRevenueTimes { get; set; } = 1;

    /// <summary>Whether the next deals offer a multiplied reward for a video, without the usual pause between such offers.</summary>
    public bool IsRapidRvInLevel { get; set; }

    /// <summary>Whether each deal has a piece of the puzzle.</summary>
    public bool IsRapidPuzzleInLevel { get; set; }

    /// <summary>Whether testers' devices send reports like all others.</summary>
    public bool IgnoreDeviceWhiteList { get => saveData.isIgnoreWhiteList; set => Set(ref saveData.isIgnoreWhiteList, value); }

    public bool IsUseReleaseAdsKeyInDebug { get => saveData.isUseReleaseAdsKeyInDebug; set => Set(ref saveData.isUseReleaseAdsKeyInDebug, value); }

    public bool IsTreatAsTestDevice { get => saveData.isTreatAsTestDevice; set => Set(ref saveData.isTreatAsTestDevice, value); }

    bool isRapidFinishCollectMission, isRapidLevelUp, isGreenBgForVideoRecord, isBannerForceHide;

    public void Init(GameCtrl gameController)
    {
        gameCtrl = gameController;
        BdCode = ToolString.SplitStringToIntList(FeatureConfigMgr.GetValueByKey<string>(FeatureConfigEnum.BackDoor_Code), ",");
        SaveLoadMgr.Instance.RegisterAutoSave(this);
    }

    public bool RecoverSaveData(string recordContent)
    {
        savedContent = recordContent;
        var record = Json.Read<BackDoorSaveData>(recordContent);
        saveData = record ?? new();
        return record != null || string.IsNullOrWhiteSpace(recordContent);
    }

    /// <summary>Whether deals are won at once: all cards move to the foundations by themselves.</summary>
    public bool GetIsRapidPass() => saveData.isRapidPass;
    public void SetIsRapidPass(bool isOn) => Set(ref saveData.isRapidPass, isOn, MessageEventName.BD_RAPID_PASS);

    /// <summary>Whether deals get stuck after a few moves.</summary>
    public bool GetIsRapidStuck() => saveData.isRapidStuck;
    public void SetIsRapidStuck(bool isOn) => Set(ref saveData.isRapidStuck, isOn, MessageEventName.BD_RAPID_GAME_STUCK);

    /// <summary>Whether calendar deals are won and rewarded without being played.</summary>
    public bool GetIsDCRapidPass() => saveData.isDCRapidPass;
    public void SetIsDCRapidPass(bool isOn) => Set(ref saveData.isDCRapidPass, isOn);

    /// <summary>Whether the table has a button for the magic wand.</summary>
    public bool GetIsShowMagicStickInGame() => saveData.isShowMagicStickInGame;
    public void SetIsShowMagicStickInGame(bool isOn) => Set(ref saveData.isShowMagicStickInGame, isOn, MessageEventName.BD_SHOW_MAGIC_STICK);

    /// <summary>Whether the top bar shows the deal's seed, and the start button the level.</summary>
    public bool GetIsShowLevelSeedInfo() => saveData.isShowLevelSeedInfo;
    public void SetIsShowLevelSeedInfo(bool isOn) => Set(ref saveData.isShowLevelSeedInfo, isOn, MessageEventName.BD_SHOW_LEVEL_SEED_INFO);

    public int GetForceSeed() => forceSeed;
    public void SetForceSeed(int seed) => forceSeed = seed;

    /// <summary>Whether each won deal finishes a segment of the collect mission.</summary>
    public bool GetIsRapidFinishCollectMission() => isRapidFinishCollectMission;
    public void SetIsRapidFinishCollectMission(bool isOn) => isRapidFinishCollectMission = isOn;

    /// <summary>Whether each won deal raises the player to the next level.</summary>
    public bool GetIsRapidLevelUp() => isRapidLevelUp;
    public void SetIsRapidLevelUp(bool isOn) => isRapidLevelUp = isOn;

    /// <summary>Whether the background is plain green, to cut the windows out of recordings.</summary>
    public bool GetIsGreenBgForVideoRecord() => isGreenBgForVideoRecord;

    public void SetIsGreenBgForVideoRecord(bool isOn)
    {
        isGreenBgForVideoRecord = isOn;
        if (CommonBgRoot.Instance is { } ground) ground.IsGreenScreenOn = isOn;
        GameMain.Event.Broadcast(MessageEventName.BD_BG_GRAY_FOR_VIDEO_RECORD);
    }

    public bool GetIsBannerForceHide() => isBannerForceHide;
    public void SetIsBannerForceHide(bool isOn) => isBannerForceHide = isOn;

    void Set(ref bool flag, bool isOn, string eventName = "")
    {
        flag = isOn;
        if (eventName != "") GameMain.Event.Broadcast(eventName, isOn);
    }
}

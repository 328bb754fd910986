using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Debug;

/// <summary>
/// The developers' switches, which code all over the game reads, and the way to their panel. Until the game's logic has started
/// all are as a new player has them.
/// </summary>
public sealed partial class BackDoorCtrl : Singleton<BackDoorCtrl>, ISaveDelegate
{
    BackDoorSaveData saveData = new();
    GameCtrl gameCtrl = null!;
    string saved = "";

    public string SaveContentKey => SaveModleName.BACK_DOOR;

    public bool IsNeedSave => Json.Write(saveData) != saved;

    public string SaveContent => saved = Json.Write(saveData);

    /// <summary>Deals this one from now on; 0 = the game chooses.</summary>
    public int forceSeed { get; set; }

    /// <summary>Multiplies what videos earn.</summary>
    public int AdsRevenueTimes { get; set; } = 1;

    /// <summary>The next deals carry an offer to multiply their reward by a video.</summary>
    public bool IsRapidRvInLevel { get; set; }

    /// <summary>Each deal carries a piece of the puzzle.</summary>
    public bool IsRapidPuzzleInLevel { get; set; }

    /// <summary>Devices of testers report like all others.</summary>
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
        saved = recordContent;
        var record = Json.Read<BackDoorSaveData>(recordContent);
        saveData = record ?? new();
        return record != null || string.IsNullOrWhiteSpace(recordContent);
    }

    /// <summary>All cards go home by themselves at once.</summary>
    public bool GetIsRapidPass() => saveData.isRapidPass;
    public void SetIsRapidPass(bool isOn) => Set(ref saveData.isRapidPass, isOn, MessageEventName.BD_RAPID_PASS);

    /// <summary>The deal gets stuck after a few moves.</summary>
    public bool GetIsRapidStuck() => saveData.isRapidStuck;
    public void SetIsRapidStuck(bool isOn) => Set(ref saveData.isRapidStuck, isOn, MessageEventName.BD_RAPID_GAME_STUCK);

    /// <summary>Deals of the calendar are solved and paid without being played.</summary>
    public bool GetIsDCRapidPass() => saveData.isDCRapidPass;
    public void SetIsDCRapidPass(bool isOn) => Set(ref saveData.isDCRapidPass, isOn);

    /// <summary>The magic stick has a button on the table.</summary>
    public bool GetIsShowMagicStickInGame() => saveData.isShowMagicStickInGame;
    public void SetIsShowMagicStickInGame(bool isOn) => Set(ref saveData.isShowMagicStickInGame, isOn, MessageEventName.BD_SHOW_MAGIC_STICK);

    /// <summary>The top bar names the deal, the start button the level.</summary>
    public bool GetIsShowLevelSeedInfo() => saveData.isShowLevelSeedInfo;
    public void SetIsShowLevelSeedInfo(bool isOn) => Set(ref saveData.isShowLevelSeedInfo, isOn, MessageEventName.BD_SHOW_LEVEL_SEED_INFO);

    public int GetForceSeed() => forceSeed;
    public void SetForceSeed(int seed) => forceSeed = seed;

    /// <summary>Each won deal finishes a segment of the collect mission.</summary>
    public bool GetIsRapidFinishCollectMission() => isRapidFinishCollectMission;
    public void SetIsRapidFinishCollectMission(bool isOn) => isRapidFinishCollectMission = isOn;

    /// <summary>Each won deal lifts the player to the next level.</summary>
    public bool GetIsRapidLevelUp() => isRapidLevelUp;
    public void SetIsRapidLevelUp(bool isOn) => isRapidLevelUp = isOn;

    /// <summary>A plain green ground behind the windows, to cut them out of recordings.</summary>
    public bool GetIsGreenBgForVideoRecord() => isGreenBgForVideoRecord;

    public void SetIsGreenBgForVideoRecord(bool isOn)
    {
        isGreenBgForVideoRecord = isOn;
        if (CommonBgRoot.Instance is { } ground) ground.GreenBgForVideoRecord = isOn;
        GameMain.Event.Broadcast(MessageEventName.BD_BG_GRAY_FOR_VIDEO_RECORD);
    }

    public bool GetIsBannerForceHide() => isBannerForceHide;
    public void SetIsBannerForceHide(bool isOn) => isBannerForceHide = isOn;

    void Set(ref bool flag, bool isOn, string tells = "")
    {
        flag = isOn;
        if (tells != "") GameMain.Event.Broadcast(tells, isOn);
    }
}

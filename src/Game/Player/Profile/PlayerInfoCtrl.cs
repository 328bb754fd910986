using System.Buffers.Text;
using System.Globalization;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>The player's profile: level and experience, name and picture, and statistics of their deals.</summary>
public sealed partial class PlayerInfoCtrl : BaseRecordCtrl<PlayerInfoSaveData>
{
    const string DefaultNameKey = "MyProfile_Name_default_player";

    /// <summary>Up to this version, a default name was shown without the word "Player" before its number.</summary>
    const int LastVersionWithNumericNicknames = 118;

    /// <summary>Up to this version, fish did not depend on the player's level.</summary>
    const int LastVersionWithoutLevels = 115;

    public override string SaveContentKey => SaveModleName.PLAYER_PROFILE;

    /// <summary>Whether a deal was won and neither the next deal nor the home screen has been opened since.</summary>
    public bool IsLevelFinishedJustNow { get; private set; }

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (gameCtrl.AppService.InstallVersion <= LastVersionWithNumericNicknames) saveData.hasEditNickName = true;
        saveData.Version = gameCtrl.AppService.Version;
        LoadLevelConfig();
    }

    /// <summary>Returns the saved record itself, for callers that only read.</summary>
    public PlayerInfoSaveData GetAllPlayInfo() => saveData;

    /// <summary>Called when the game has loaded. Grants levels for which the last run's experience is enough.</summary>
    public void OnLoadingBarFinished()
    {
        if (gameCtrl.AppService.InstallVersion <= LastVersionWithoutLevels && GetPlayerLevel() <= 1) SetLevelByFishCount();
        else ProcessExpForLevelUp(isOnlyCheckLevelUp: false);
        UnlockCoinFishByPlayerLevel(GetPlayerLevel());
        if (saveData.PlayerNickname == null || saveData.PlayerProfilePictureId == 0) InitRecordForMorInfo();
    }

    public void OnEnterHome() => IsLevelFinishedJustNow = false;

    /// <summary>Called when the home screen is about to show the rewards of the last deal.</summary>
    public void JustPassLevelViewRefreshed()
    {
        saveData.JustPassLevelViewNotRefresh = false;
    }

    public void SetNickNameAndIcon(string nickName, int pictureId)
    {
        saveData.PlayerProfilePictureId = pictureId;
        saveData.PlayerNickname = GetNickNameBase64(nickName);
        saveData.hasEditNickName = true;
    }

    /// <summary>Returns the name that the player chose, or a default name such as "Player1234" in their language.</summary>
    public string GetPlayerDisplayNickName()
    {
        if (string.IsNullOrEmpty(saveData.PlayerNickname)) return "";
        var name = DecodeNickName(saveData.PlayerNickname);
        return saveData.hasEditNickName ? name : TextConfigManager.GetText(DefaultNameKey) + name;
    }

    public static string GetNickNameBase64(string name) => Convert.ToBase64String(Encoding.UTF8.GetBytes(name));

    public static string DecodeNickName(string name) => Encoding.UTF8.GetString(Convert.FromBase64String(name));

    protected override PlayerInfoSaveData InitRecord() =>
        new() { PlayerCurLevel = FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.CommonConst_InitLevel) };

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        // With an impossible level from a damaged file, the home screen would announce a new level again and again.
        const int MaxLevel = 1 << 30;
        if (saveData.PlayerCurLevel is <= 0 or > MaxLevel) saveData.PlayerCurLevel = InitRecord().PlayerCurLevel;
        // With an unreadable name, the settings could not be opened. Null lets the player get a new default name.
        if (saveData.PlayerNickname is { } name && !Base64.IsValid(name)) saveData.PlayerNickname = null;
        return true;
    }

    void InitRecordForMorInfo()
    {
        var number = World.Current.Random.Next(
            gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Name_Range_Min), gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Name_Range_Max));
        SetNickNameAndIcon(number.ToString(CultureInfo.InvariantCulture), gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID));
        saveData.hasEditNickName = false;
    }
}

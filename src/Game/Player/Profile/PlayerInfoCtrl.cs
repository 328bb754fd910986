using System.Buffers.Text;
using System.Globalization;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>The player's profile: level and experience, name and picture, and how their deals went.</summary>
public sealed partial class PlayerInfoCtrl : BaseRecordCtrl<PlayerInfoSaveData>
{
    const string DefaultNameKey = "MyProfile_Name_default_player";

    /// <summary>Programs up to this one showed a default name without the word before it.</summary>
    const int LastVersionWithPlainNames = 118;

    /// <summary>In programs up to this one fish came without levels.</summary>
    const int LastVersionWithoutLevels = 115;

    public override string SaveContentKey => SaveModleName.PLAYER_PROFILE;

    /// <summary>A deal was won, and neither the next one nor the home screen has come since.</summary>
    public bool IsLevelFinishedJustNow { get; private set; }

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (gameCtrl.AppService.InstallVersion <= LastVersionWithPlainNames) saveData.hasEditNickName = true;
        saveData.Version = gameCtrl.AppService.Version;
        LoadLevelConfig();
    }

    /// <summary>The record itself, for those who only read.</summary>
    public PlayerInfoSaveData GetAllPlayInfo() => saveData;

    /// <summary>A level that the last deal of the last run has reached is left for the home screen, which shows it with what it pays.</summary>
    public void OnLoadingBarFinished()
    {
        if (gameCtrl.AppService.InstallVersion <= LastVersionWithoutLevels && GetPlayerLevel() <= 1) TakeLevelFromFish();
        UnlockCoinFishByPlayerLevel(GetPlayerLevel());
        if (saveData.PlayerNickname == null || saveData.PlayerProfilePictureId == 0) InitRecordForMorInfo();
    }

    public void OnEnterHome() => IsLevelFinishedJustNow = false;

    /// <summary>The home screen has shown what the last deal paid.</summary>
    public void JustPassLevelViewRefreshed()
    {
        saveData.JustPassLevelViewNotRefresh = false;
    }

    public void SetNickNameAndIcon(string nickName, int headId)
    {
        saveData.PlayerProfilePictureId = headId;
        // A default name that the player leaves as it is goes on following the language.
        if (nickName != GetPlayerDisplayNickName())
        {
            saveData.PlayerNickname = GetNickNameBase64(nickName);
            saveData.hasEditNickName = true;
        }
    }

    /// <summary>The name that the player chose, or "Player1234" in their language.</summary>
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
        // From a level that there isn't no experience leads on, and the home screen would tell of a new one for ever.
        const int Highest = 1 << 30;
        if (saveData.PlayerCurLevel is <= 0 or > Highest) saveData.PlayerCurLevel = InitRecord().PlayerCurLevel;
        // A name that can't be read would keep the settings shut. Without one the player gets a new one.
        if (saveData.PlayerNickname is { } name && !Base64.IsValid(name)) saveData.PlayerNickname = null;
        return true;
    }

    void InitRecordForMorInfo()
    {
        var number = World.Current.Chance.Next(
            gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Name_Range_Min), gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Name_Range_Max));
        SetNickNameAndIcon(number.ToString(CultureInfo.InvariantCulture), gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Profile_Head_ID));
        saveData.hasEditNickName = false;
    }
}

/*
 * Collects the values that describe the player, the program and the device. Nearly all properties
 * read their source again on each access, from the saved app data, GameCtrl or World, so they
 * follow the game without being refreshed. The exceptions are a few fixed values and the level
 * numbers that SetLevelIdForS and SetLevelIdForRV store. FillCommonSegment copies a selection of
 * the values into a message for the game server.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using static Coralby.Game.Services.GameLogEventParams;

namespace Coralby.Game.Services;

partial class GameLogImplement
{
    public int DailyLevel => 0;
    public string InterstitialSource => InterstitialAdsSourceTypeValue.ToString();

    public string AppID => "brinefolly";
    public string Platform => GameBuildSettings.DistChannel.ToString();
    /// <summary>
    /// Every channel except Google counts as "ios". Platform gives the channel's own name instead.
    /// </summary>
    public string DeployPlatform => GameBuildSettings.DistChannel == DistChannel.Google ? "googleplay" : "ios";
    public string Session => gameController.AppService.SessionId;
    public string ClientID => gameController.AppService.GetClientId();
    public string VisitorID => gameController.AppService.GetVisitorId();

    // Advertising ids. They are empty because no service tracks the player.
    public string Adid => "";
    public string Gaid => "";
    public string Idfa => "";
    public string Idfv => "";
    public Dictionary<string, string> GetAdjustTrackInfo() => [];

    public string UserID => App.userID;
    public string Version => Text(App.ver);
    public string GameVersion => "0";
    public string ClientReportTime => TimeUtil.GetUtcTimeStringISO8601();
    public string OSVersion => World.Current.Device.SystemName;
    public string DeviceModel => World.Current.Device.RuntimeIdentifier;
    public string CountryName => App.countryName;
    public int UserCoins => gameController.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
    public int MaxFinishLevel => gameController.AllFinishedLevelCount;
    /// <summary>
    /// Outside a deal this is the highest level entered, not the one played last. IsInGamePlay must
    /// therefore be kept up to date by the code that starts and ends deals.
    /// </summary>
    public int CurrentLevel => IsInGamePlay ? gameController.GetMainCurrentLevel() : MaxEnteredLevel;
    public int MaxEnteredLevel => gameController.MaxEnteredLevelId;
    public int MainLevel => gameController.MainLastLevel;
    /// <summary>
    /// Falls back to MainMaxLevel as long as LastPlayMaxLevelId is 0 or less.
    /// </summary>
    public int MaxLevel => gameController.LastPlayMaxLevelId > 0 ? gameController.LastPlayMaxLevelId : gameController.MainMaxLevel;
    public string InstallVer => Text(App.installVer);
    public int DayAge => App.playday;
    public int DebugUser => App.debugUser;

    /// <summary>
    /// Empty as long as there is no KvUIMgr, so a report can be made before the first window
    /// exists.
    /// </summary>
    public string CurrentScreen => KvUIMgr.Instance?.currentViewID.ToString() ?? "";
    public string PreviousScreen => KvUIMgr.Instance?.lastViewID.ToString() ?? "";

    AppServiceRecordData App => gameController.AppService.GetAppServiceData();

    public string GetViewPosName() => IsInGamePlay ? "level" : "home";

    public string GetEventViewName() => CurrentScreen;

    /// <summary>
    /// Takes a snapshot: the stored numbers stay the same when the player moves on, until the next
    /// call. SetLevelIdForRV keeps a separate pair, so neither call overwrites the other's numbers.
    /// </summary>
    public void SetLevelIdForS() => (ShowLevelIdForS, ShowMaxLevelIdForS) = (gameController.GetMainCurrentLevel(), MaxLevel);

    public void SetLevelIdForRV() => (ShowLevelIdForRV, ShowMaxLevelIdForRV) = (gameController.GetMainCurrentLevel(), MaxLevel);

    /// <summary>Returns the whole seconds since a video of this type was closed; 0 if there was none.</summary>
    public int GetDuration(string adType) =>
        ReadAdCloseTimes().TryGetValue(adType, out var closed) ? Math.Max(0, (int)(World.Current.Clock.Local - closed).TotalSeconds) : 0;

    /// <summary>
    /// Looks for the paths anywhere in the address and distinguishes upper and lower case.
    /// </summary>
    public bool CheckNeedSession(string targetUrl) => targetUrl.Contains("/api/user/save") || targetUrl.Contains("/api/abtest/get_info");

    /// <summary>
    /// Changes the given object. A key that it already contains is replaced, so values of the
    /// message itself must not use the names in CommonSeg.
    /// </summary>
    public void FillCommonSegment(JsonObject content, string targetUrl)
    {
        content[CommonSeg.PLATFORM] = DeployPlatform;
        content[CommonSeg.CLIENT_ID] = ClientID;
        content[CommonSeg.ADID] = Adid;
        content[CommonSeg.USER_ID] = UserID;
        content[CommonSeg.USER_COINS] = UserCoins;
        content[CommonSeg.CAN_PLAY_LEVEL] = MaxFinishLevel;
        content[CommonSeg.CURRENT_LEVEL] = CurrentLevel;
        content[CommonSeg.VERSION] = Version;
        content[CommonSeg.GAME_VERSION] = GameVersion;
        content[CommonSeg.CLIENT_REPORT_TIME] = ClientReportTime;
        // For other addresses the key is left out entirely, not written as an empty text.
        if (CheckNeedSession(targetUrl)) content[CommonSeg.SESSION_ID] = Session;
        content[CommonSeg.GAID] = Gaid;
        content[CommonSeg.OS_VERSION] = OSVersion;
        content[CommonSeg.INSTALL_VERSION] = InstallVer;
        content[CommonSeg.DAY_AGE] = DayAge;
        content[CommonSeg.DEBUG_USER] = DebugUser;
    }

    static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Maps a video type to the local time of its last closing, for GetDuration. Closed 90.8
    /// seconds ago gives 90 there; a time in the future, as after the clock was set back, gives 0.
    /// </summary>
    static Dictionary<string, DateTime> ReadAdCloseTimes()
    {
        try
        {
            // A null result becomes an empty dictionary, so callers never have to check for null.
            return Json.Read<Dictionary<string, DateTime>>(World.Current.Preferences.Get("GameTrackDataAdTime", "")) ?? [];
        }
        catch (JsonException error)
        {
            World.Current.Log.Error("The times of the last videos cannot be read and are forgotten", error);
            // Unreadable data counts as if no video had been closed, so GetDuration returns 0. The
            // stored text is not changed here.
            return [];
        }
    }
}

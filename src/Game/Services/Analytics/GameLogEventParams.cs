/*
 * Holds the keys under which event values are stored, in one nested class for each kind of event
 * or message. Callers import the outer class with "using static" and pair a key with a text, as in
 * (Ads_Video.RV_TYPE, "0"); GameLogController.Event then turns the pairs into a dictionary.
 * CommonSeg is different: GameLogImplement.FillCommonSegment writes its keys straight into a JSON
 * object. The texts are the data format, so a constant can be renamed freely, but a changed text
 * is a new key to whoever reads the data. Within a class the texts must differ, while separate
 * events may share them.
 */
namespace Coralby.Game.Services;

/// <summary>Parameter names of the events for the game server.</summary>
public static class GameLogEventParams
{
    public static class NewbieStepKey
    {
        public const string STEPID = "stepId";
    }

    public static class ABTest
    {
        public const string ACTION = "abAction", NAME = "abName", GROUP = "abGroup", VERSION = "abVersion";
    }

    public static class CommonSeg
    {
        /// <summary>
        /// Some names differ from the properties that fill them: PLATFORM takes DeployPlatform, not
        /// Platform, and CAN_PLAY_LEVEL takes MaxFinishLevel. SESSION_ID is only written for the
        /// addresses that CheckNeedSession accepts.
        /// </summary>
        public const string APP_ID = "appId", PLATFORM = "deployPlatform", CLIENT_ID = "clientId", ADID = "adid", USER_ID = "userId",
            SESSION_ID = "session", USER_COINS = "userCoins", CAN_PLAY_LEVEL = "canPlayLevel", CURRENT_LEVEL = "currentLevel", VERSION = "version",
            GAME_VERSION = "gameVersion", CLIENT_REPORT_TIME = "clientReportTime", GAID = "gaid", IDFA = "idfa", IDFV = "idfv",
            OS_VERSION = "osVersion", INSTALL_VERSION = "installVersion", DAY_AGE = "dayAge", DEBUG_USER = "debugUser";
    }

    public static class ProgressSave
    {
        public const string LEVEL_PRE = "levelPre", COIN_PRE = "coinPre", LEVEL_POST = "levelPost", COIN_POST = "coinPost";
    }

    public static class AppStart
    {
        public const string DEVICE_MODEL = "deviceModel", COUNTRY_CODE = "countryCode";
    }

    public static class LOGIN_INFO
    {
        /// <summary>
        /// These keys use underscores, unlike the camel case in CommonSeg. Their spelling is part
        /// of the data, so copy it exactly.
        /// </summary>
        public const string FIRST_LOGIN_DATE = "first_login_date", FIRST_LOGIN_TIME = "first_login_time", LAST_LOGIN_DATE = "last_login_date",
            CURRENT_MAX_LEVEL = "current_maximun_level";
    }

    public static class PhoneInfo
    {
        /// <summary>
        /// DEVICE_INFO stands for "device_model", while AppStart.DEVICE_MODEL is "deviceModel". The
        /// two are different keys and can't replace each other.
        /// </summary>
        public const string PHONEINFO = "phoneinfo", DEVICE_INFO = "device_model", SYSTEMVERSION = "systemversion", NETWORK = "network";
    }

    public static class ExitGame
    {
        public const string EXIT_TYPE = "exitType", PLAY_TIME = "exitPlayTime", MUSIC_STATE = "music", SOUND_STATE = "sound", NOTIFY_STATE = "noti",
            EXIT_POS = "gameExitPos", SCORE_TOTAL = "sunScoreTotal";
    }

    public static class GameBack
    {
        public const string DURATION = "duration";
    }

    public static class LevelStart
    {
        /// <summary>
        /// IS_REPLAY is written as "hasPass", here and in the other level events, so search reports
        /// for that text and not for the constant's name.
        /// </summary>
        public const string LEVEL_ID = "levelId", IS_REPLAY = "hasPass", START_TYPE = "startType", ITEM_LEFT_SHUFFLE = "shuffleLeft",
            ITEM_LEFT_MAGIC_STICK = "magicStickLeft";
    }

    public static class LevelEnd
    {
        /// <summary>
        /// The two "Left" keys have the same texts as in LevelStart, so the stock at the start and
        /// at the end of a level can be compared. The "Use" keys are added here.
        /// </summary>
        public const string LEVEL_ID = "levelId", IS_REPLAY = "hasPass", LEVEL_DURATION = "lv_time", ITEM_USE_SHUFFLE = "shuffleUse",
            ITEM_USE_MAGIC_STICK = "magicStickUse", ITEM_LEFT_SHUFFLE = "shuffleLeft", ITEM_LEFT_MAGIC_STICK = "magicStickLeft",
            BONUS_COUNT = "bonusCount", COMBO_COUNT = "comboCount", SCORE_LEVEL = "sunScoreLevel";
    }

    public static class LevelQuitInHalfWay
    {
        /// <summary>
        /// Contains all keys of LevelEnd with the same texts, and adds the type of quitting and the
        /// two answer counts. Change a shared text in both classes, or finished and abandoned
        /// levels can no longer be compared.
        /// </summary>
        public const string LEVEL_ID = "levelId", IS_REPLAY = "hasPass", QUIT_TYPE = "lvQuitType", LEVEL_DURATION = "lv_time",
            ANSWER_COUNT_GOT = "answerGot", ANSWER_COUNT_LEFT = "answerLeft", ITEM_USE_SHUFFLE = "shuffleUse",
            ITEM_USE_MAGIC_STICK = "magicStickUse", ITEM_LEFT_SHUFFLE = "shuffleLeft", ITEM_LEFT_MAGIC_STICK = "magicStickLeft",
            BONUS_COUNT = "bonusCount", COMBO_COUNT = "comboCount", SCORE_LEVEL = "sunScoreLevel";
    }

    public static class ItemUse
    {
        public const string ITEM_ID = "boosterId", LEVEL_ID = "levelId", USE_TYPE = "useType", COUNT = "count", COIN_COST = "coinCost",
            ANSWER_COUNT_GOT = "answerGot", ANSWER_COUNT_LEFT = "answerLeft", COMBO_STAGE = "comboStage", POS = "pos";
    }

    public static class ItemGot
    {
        /// <summary>
        /// SOURCE and SOURCE_ID have the same texts in CoinGot, so coins and items that were gained
        /// together can be matched by one id.
        /// </summary>
        public const string ITEM_ID = "boosterId", SOURCE = "source", SOURCE_ID = "sourceId", COUNT = "count", POS = "pos";
    }

    public static class CoinUse
    {
        public const string USE_TYPE = "useType", COUNT = "count", POS = "pos";
    }

    public static class CoinGot
    {
        public const string SOURCE = "source", SOURCE_ID = "sourceId", COUNT = "count", POS = "pos";
    }

    public static class Rate
    {
        public const string STAR_COUNT = "starCount", RATE_TYPE = "rateType";
    }

    public static class LevelError
    {
        public const string IS_REPLAY = "hasPass", ERROR_TYPE = "errorType";
    }

    public static class Ads_Video
    {
        /// <summary>
        /// RV_TYPE tells the stage, such as "0" for a request and "2" for a close. RV_WHAT is the
        /// name of the RVAdsSourceType value, so renaming an enum member changes the data.
        /// RV_CHANNEL takes the network name.
        /// </summary>
        public const string RV_TYPE = "rvType", RV_CHANNEL = "rvChannel", RV_UNIT_ID = "rvUnitId", RV_WHAT = "rvWhat";
    }

    public static class Ads_Ad
    {
        /// <summary>
        /// AD_WHAT has the text "rvWhat", the same as Ads_Video.RV_WHAT; only the event name tells
        /// the two apart.
        /// </summary>
        public const string AD_REULT = "adResult", AD_CHANNEL = "adChannel", AD_UNIT_ID = "adUnitId", AD_WHAT = "rvWhat";
    }

    public static class UIClick
    {
        public const string ID = "id", STATE = "state", INFO = "info";
        /// <summary>
        /// These are numbers, but Event accepts only text values, so they must be converted first.
        /// A number has a meaning only within its group: 101 is ID_RATE_ANSWER here, CLICK_OK in
        /// RateAsk and CLICK_GO in RateAnswer.
        /// </summary>
        public const int ID_RATE_ASK = 100, ID_RATE_ANSWER = 101, ID_RATE_CONTACTUS = 102, ID_SHOP = 200, STATE_OPEN = 1;

        public static class RateAsk { public const int CLICK_OK = 101, CLICK_NO = 102, CLOSED = 103; }
        public static class RateAnswer { public const int CLICK_GO = 101, CLOSED = 102; }
        public static class RateContactUs { public const int CLICK_CONTACK = 101; }

        public static class Shop
        {
            public const int SOURCE_CLICK = 100, SOURCE_LIFE = 200, SOURCE_REVIVE = 300, SOURCE_ITEM1 = 301, SOURCE_ITEM2 = 302, SOURCE_ITEM3 = 303;
        }
    }
}

/*
 * Fixes the texts that tie each module to its saved data. A module returns one of them as its
 * SaveContentKey, and SaveLoadMgr uses it to find the module's text in memory and as the name
 * under which World.Storage reads and writes it. The two methods return such names in the form
 * that SaveLoadMgr.Init takes: the modules whose changes are saved early, and the full set. A new
 * name must differ from all others, because a second module with the same key would replace the
 * first, and it must also be added to allKeys.
 */
namespace Coralby.Game.Framework;

/// <summary>The names under which the parts of the game are saved.</summary>
public static class SaveModleName
{
    public const string AppService = "AppService";
    public const string THEME = "ThemeModleSave";
    /// <summary>
    /// The misspelt text is part of the stored data's name. With a corrected text, nothing would be
    /// found under the key, and the module would start fresh for existing players.
    /// </summary>
    public const string BONUS = "BounsModleSave";
    public const string COMBO = "ComboModelSave";
    public const string SCORE_SYS = "ScoreSysModleSave";
    public const string LEVEL_PROGRESS_MAIN = "LevelProgressMainSave";
    public const string DAILY_CHALLENGE = "LevelProgressDailyChallenge";
    /// <summary>
    /// Unlike DAILY_CHALLENGE, this is not in GetImpontPoint. A change here waits until at least 3
    /// seconds after the last save instead of half a second, unless an important module changes
    /// first, as SaveAll then writes both.
    /// </summary>
    public const string WEEKLY_CHALLENGE = "WeeklyChallenge";
    public const string LEVEL_PROGRESS_BET = "LevelProgressBet";
    public const string MAIN_PLAY = "MainPlay";
    public const string DAILY_CHALLENGE_PLAY = "DailyChallengePlay";
    public const string RECOVER_SERVICE = "RecoverServiceModleSave";
    public const string PLAYER_PROFILE = "PlayerProfileSave";
    public const string PROPERTY = "PropertySave";
    public const string PLAYER_SETTING = "PlayerSettingSave";
    public const string GUIDE = "Guide";
    public const string IAP = "IAPSave";
    public const string REWARD = "RewardSave";
    public const string ADS = "ADSSave";
    public const string AdsRevenue = "AdsRevenueSave";
    public const string ONE_OFF = "OneOffSave";
    public const string NOTIFICATION = "NotificationData";
    public const string GAME_LOG_3RD_EVENT = "GameLogThirdSDKSave";
    public const string INIT_DATA = "InitDataModleSave";
    public const string CACHE_REWARD = "CacheModleSave";
    public const string USER_SYSTEM_SETTINGS = "UserSystemSettingsSave";
    public const string AB_TEST_DATA = "ABTestSave";
    public const string GDPR_MODEL = "GDPR";
    /// <summary>
    /// The text resembles the name of STAR_RANK, whose own text starts with "Real". Swapping the
    /// two texts to match the names would hand each module the other's saved state.
    /// </summary>
    public const string STAR_CHEST = "StarRankProfileKey";
    public const string STAR_RANK = "RealStarRankProfileKey";
    public const string DAILY_MISSION = "DailyMission";
    public const string COLLECT_MISSION = "CollectMission";
    public const string DAILY_REWARD = "DailyReward";
    public const string BACK_DOOR = "BackDoor";
    public const string AQUARIUM = "Aquarium";
    public const string OCEAN_TOUR = "OceanTour";
    public const string WHEEL = "Wheel";
    public const string MULTI_REWARD_RV_IN_LEVEL = "MultiRewardRvInLevel";
    public const string MINI_GAME_ONE_BY_ONE = "MiniGameOneByOne";
    public const string MINI_GAME_MERGE = "MiniGameMerge";
    public const string MINI_GAME_PUZZLE = "MiniGamePuzzle";
    public const string MINI_GAME_OCEAN_PASS = "MiniGameOceanPass";
    public const string MINI_GAME_SAVE_FISH = "MiniGameSaveFish";
    public const string MINI_GAME_DICE = "MiniGameDice";
    public const string MINI_GAME_BINGO = "MiniGameBingo";
    public const string MINI_GAME_PIG = "MiniGamePig";
    public const string EndlessRV = "EndlessRV";
    public const string FishClash = "FishClash";
    public const string FEATRURE_CONFIG_FROM_NET = "FeautreConfigFromNet";

    /// <summary>All names above. Only files with these names are copied before an older version of the game changes them.</summary>
    static readonly string[] allKeys =
    [
        AppService, THEME, BONUS, COMBO, SCORE_SYS, LEVEL_PROGRESS_MAIN, DAILY_CHALLENGE, WEEKLY_CHALLENGE, LEVEL_PROGRESS_BET,
        MAIN_PLAY, DAILY_CHALLENGE_PLAY, RECOVER_SERVICE, PLAYER_PROFILE, PROPERTY, PLAYER_SETTING, GUIDE, IAP, REWARD, ADS,
        AdsRevenue, ONE_OFF, NOTIFICATION, GAME_LOG_3RD_EVENT, INIT_DATA, CACHE_REWARD, USER_SYSTEM_SETTINGS, AB_TEST_DATA,
        GDPR_MODEL, STAR_CHEST, STAR_RANK, DAILY_MISSION, COLLECT_MISSION, DAILY_REWARD, BACK_DOOR, AQUARIUM, OCEAN_TOUR, WHEEL,
        MULTI_REWARD_RV_IN_LEVEL, MINI_GAME_ONE_BY_ONE, MINI_GAME_MERGE, MINI_GAME_PUZZLE, MINI_GAME_OCEAN_PASS,
        MINI_GAME_SAVE_FISH, MINI_GAME_DICE, MINI_GAME_BINGO, MINI_GAME_PIG, EndlessRV, FishClash,
        FEATRURE_CONFIG_FROM_NET,
    ];

    /// <summary>Returns the modules that are saved at once when they change.</summary>
    public static List<string> GetImpontPoint() =>
        [LEVEL_PROGRESS_MAIN, MAIN_PLAY, DAILY_CHALLENGE_PLAY, DAILY_CHALLENGE, LEVEL_PROGRESS_BET, PLAYER_PROFILE, PROPERTY];

    /// <summary>
    /// Returns a new list each time, so callers can change theirs without affecting allKeys.
    /// SaveLoadMgr derives the names of copies from these, such as "Guide.newer" from "Guide", so
    /// no name may equal another one with that suffix.
    /// </summary>
    public static List<string> GetAllPoint() => [.. allKeys];
}

/*
 * Holds the event names that GameLogController.Event passes to GameLogicServerController.LogEvent,
 * while GameLogEventParams has the keys for their values. The texts identify the events in the
 * data, so changing one starts a new event.
 */
namespace Coralby.Game.Services;

/// <summary>Names of the events for the game server.</summary>
public static class GameLogEvents
{
    public const string APP_START = "app_start";
    public const string PHONE_INFO = "phone_info";
    public const string LOGIN_INFO = "login_info";
    public const string EXIT_GAME = "exit_game";
    public const string GAME_BACK = "game_back";
    public const string LEVEL_START = "level_start";
    public const string LEVEL_END = "level_end";
    public const string LEVEL_QUIT_HALFWAY = "level_quit";
    public const string LEVEL_ANSWER = "level_answer";
    public const string LEVEL_ERROR = "level_error";
    /// <summary>
    /// The texts say "booster" where the constants say ITEM, as does the key "boosterId".
    /// </summary>
    public const string ITEM_USE = "booster_use";
    public const string COIN_USE = "coin_use";
    public const string ITEM_GOT = "booster_got";
    public const string COIN_GOT = "coin_got";
    public const string RATE = "rate";
    public const string ADS_AD = "ad";
    public const string ADS_VIDEO = "video";
    public const string AB_TEST = "abtest";
    /// <summary>
    /// This is a text, not the enum NewbieStep of the same namespace.
    /// </summary>
    public const string NewbieStep = "guide";
}

/*
 * Adds template names, sizes, durations and limits to GamePlayConst. The class is public and
 * static through its other declaration, and both share one scope, so a name may occur only once
 * across them. Times are in seconds and lengths in design units there as well. Being const, the
 * values are compiled into the code that reads them, so another assembly would keep an old value
 * until it is rebuilt.
 */
namespace Coralby.Game.Table;

// The game doesn't use these constants: changing them has no effect. Designers tune the table in SolitaireArtConfig.
partial class GamePlayConst
{
    public const string TEMPLATE_MainGameUI = "MainGameUI";
    public const string TEMPLATE_PAUSE_UI = "GamePauseUI";
    public const int CARD_LETTER_SIZE = 42;
    public const int CARD_INTERVAL_V = 95;
    public const int CARD_INTERVAL_H = 194;
    public const float MAX_PLAYGROUND_WIDTH = 710;
    public const int CARD_LAYER_OFFSET_Y = 8;
    public const float MIN_PLAYGROUND_SCALE = 0.4f;
    public const float MAX_PLAYGROUND_SCALE = 1.1f;
    /// <summary>
    /// Equal to the normal scale below, so a change from one to the other leaves a card's size as
    /// it is.
    /// </summary>
    public const float CARD_SCALE_SELECT = 1;
    public const float CARD_SCALE_NORNAL = 1;
    public const int BALL_COUNT_FOR_LEVEL_MAX = 20;
    public const int BALL_COUNT_FOR_LEVEL_MIN = 4;
    public const int LESS_BALL_COUNT_IN_PLAYGROUND = 4;
    public const int SORT_ORDER_PER_CARD = 2;
    public const float DURATION_CARD_SHAKE = 0.2f;
    public const float DURATION_CARD_SELECT_WITH_SCALE = 0.25f;
    public const float DURATION_CARD_SELECT_WITHOUT_SCALE = 0.05f;
    public const float DELAY_TURNOVER_ON_CORRECT_MANUAL = 0.2f;
    public const float DELAY_TURNOVER_ON_CORRECT_LETTER_HINT = 0.4f;
    public const float CREATE_CARDS_INTERVAL = 0.015f;
    public const float FLY_COIN_TIME_INGAME_LEVEL = 1.5f;
    public const string TEMPLATE_HOME_UI = "HomeUI";
    public const string TEMPLATE_HELP_CONTENT_UI = "HelpContentUI";
    public const string TEMPLATE_SETTING_UI = "SettingUI";
    public const string TEMPLATE_LEVEL_SUMMARY = "LevelSummaryUI";
    public const string TEMPLATE_PLAY_GROUND_CARD_LAYER = "PlaygroundCardLayer";
    public const string TEMPLATE_PLAY_GROUND_CARD_ROW = "PlaygroundCardRow";
    public const float DURATION_CARDHINT_ITEM_FLY = 0.3f;
    public const float INTERVAL_DROPDOWN_FROM_TOP = 0.02f;
    public const float INTERVAL_DROPDOWN_FROM_TOP_DIFF_LAYER = 0.02f;
    public const float USE_ITEM_CD_CARD_HINT = 0.5f;
    public const float USE_ITEM_CD_LETTER_HINT = 0.2f;
    public const float USE_ITEM_CD_LETTER_HINT_FINISH_WORD = 1.2f;
    public const float DURATION_CARD_TURN_OVER = 0.4f;
    public const int COMBO_MAX_COUNT = 8;
    public const int MAX_ROW_COUNT_IN_ANSWER_AREA = 5;
    /// <summary>
    /// As this is a constant, the compiler treats a branch that needs it to be false as
    /// unreachable.
    /// </summary>
    public const bool HIDE_OTHERS_ON_SHOW_BONUS = true;
    public const bool IS_MOVE_BOTTOM_BTN = true;
    /// <summary>
    /// With IDs from 1 to LEVEL_ID_MAX, this division gives 1000 files: 999 full ones and a last
    /// one with 99 levels.
    /// </summary>
    public const int SPLIT_LEVEL_COUNT_PER_FILE = 100;
    public const int DEFAULT_HARD_LEVEL = 1;
    public const int MAX_ITEM_COUNT_IN_VIEW = 99;
    public const int LEVEL_ID_MAX = 99999;
}

namespace Coralby.Game.Framework;

/// <summary>The names of all events on the bus. Their texts are fixed, odd spellings included. Beside a name is the type of the event's data.</summary>
public static partial class MessageEventName
{
    // Start-up loading
    public const string PROGRESS_CHANGED = "progress_changed"; // int: percent
    public const string PROGRESS_LOADING = "progress_loading"; // LoadingUIData
    public const string PRELOAD_FINISHED_IN_LOADING = "preload_finished_in_loading";

    // No event
    public const string NONE = "none";

    // Window notices
    public const string UI_VIEW_REFRESH = "ui_viewrefresh"; // KvUIBaseData: the top window
    public const string UI_VIEW_ENTER = "ui_view_enter"; // GameViewConfigEnum
    // The same event as UI_VIEW_ENTER.
    public const string UI_VIEW_EXIT = "ui_view_enter";

    // Home screen
    public const string UI_HOME_FLUSH_COLLECTION_RED_POINT = "ui_home_flush_collection_red_poing";
    public const string UI_HOME_REFRESH_EVENT_BUTTONS = "ui_home_refresh_event_buttons";
    public const string UI_NEW_ENTER_VIEW_HOME = "ui_new_enter_view_home";
    public const string UI_HOME_REFRESH_MAINLEVEL_TIP = "ui_home_refresh_mainlevel_tiop"; // bool: whether to hide the tip
    public const string UI_HOME_APPEAR_FROM_GAME = "ui_home_appear_from_game";
    public const string UI_HOME_DISAPPEAR_TO_GAME = "ui_home_disappear_to_game";

    // Settings and table options
    public const string UI_SETTING_REFRESH = "ui_mainmenu_refreshuidata";
    public const string UI_GAME_PLAY_REFRESH_SHOW_TIMER = "ui_gameplay_refresh_showtimer"; // bool
    public const string UI_GAME_PLAY_REFRESH_HAND_DIRECTION = "ui_gameplay_refresh_handdirection"; // bool: whether it is the right hand
    public const string UI_GAME_PLAY_REFRESH_CARD_FONT = "ui_gameplay_refresh_cardfont"; // bool: whether it is bold
    public const string UI_GAME_PLAY_REFRESH_BOTTOM_TOOLBAR_STAY_IN_GAME = "ui_gameplay_refresh_bottom_toolbar_stay_in_game"; // bool
    public const string UI_GAME_PLAY_AUTO_HINT_ENABLE_IN_GAME = "ui_gameplay_auto_hint_enable_in_game"; // bool
    public const string UI_USE_HINT_ITEM_AUTO_TIP_SHOW = "ui_gameplay_use_hint_auto_tip_show";
    public const string UI_USE_HINT_ITEM_AUTO_TIP_HIDE = "ui_gameplay_use_hint_auto_tip_hide";
    public const string UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME = "ui_gameplay_quick_play_enable_in_game"; // bool
    public const string UI_GAME_PLAY_REFRESH_CARD_FACE = "ui_gameplay_refresh_cardface"; // CardDeckConfig, or null to keep the design
    public const string UI_GAME_PLAY_REFRESH_CARD_BACK = "ui_gameplay_refresh_cardback"; // CardBackSourceConfig

    // Level flow
    public const string UI_LEVEL_START_MAIN = "level_start_main";
    public const string UI_LEVEL_START_DAILY_CHALLENGE = "level_start_daily_challenge";
    public const string UI_LEVEL_START_BET_MODE = "level_start_bet_mode";
    public const string GAME_PLAY_ENTER_STATE_AUTOCOMPLETE = "gameplay_enter_state_autocomplete";
    public const string UI_PAUSE_BACK_HOME = "ui_pause_home";
    public const string UI_PAUSE_NEW_DEAL = "ui_pause_new_deal";
    public const string UI_PAUSE_REPLAY = "ui_pause_replay";
    public const string UI_GAME_STUCK_NEW_DEAL = "ui_game_stuck_new_deal";
    public const string UI_GAME_STUCK_REPLAY = "ui_game_stuck_replay";
    public const string UI_GAME_STUCK_GIVEUP = "ui_game_stuck_give_up";
    public const string UI_QUIT_FROM_BET_BACK_HOME = "ui_quit_from_bet_home";
    public const string UI_GAME_DRAW_MODE_CONFIRM_NEW_DEAL = "ui_game_draw_mode_confirm_new_deal";
    public const string UI_SHOW_QUIT_CONFIRM_BET = "ui_show_quit_confirm_bet";
    public const string UI_CLOSE_QUIT_CONFIRM_BET = "ui_CLOSE_quit_confirm_bet";

    // Tutorial
    public const string GUIDE_START = "guide_start"; // int: a GuideEventType
    public const string GUIDE_FINISH = "guide_finish"; // int: a GuideEventType
    public const string GUIDE_INNER_CLOSE_IN_VIEW = "guide_inner_close_in_view";

    // Developer commands
    public const string BD_RAPID_PASS = "bd_rapid_pass"; // bool
    public const string BD_RAPID_GAME_STUCK = "bd_rapid_game_stuck"; // bool
    public const string BD_SHOW_MAGIC_STICK = "show_magic_stick"; // bool
    public const string BD_SHOW_LEVEL_SEED_INFO = "show_level_seed_info"; // bool
    public const string BD_DAILYCHALLENGE_DATACHANGED = "bd_dailychallenge_datachanged";
    public const string BD_BG_GRAY_FOR_VIDEO_RECORD = "backdoor_gray_bg_for_video_record";
    public const string BD_MINI_GAME_MERGE_CLEAR_MATERIAL = "bd_mini_game_merge_clear_material";

    // Currencies and player
    public const string UI_COIN_COUNT_CHANGED = "ui_coin_count_changed";
    public const string UI_DIAMOND_COUNT_CHANGED = "ui_diamond_count_changed";
    public const string COIN_COUNT_CHANGED = "coin_count_changed";
    public const string DIAMOND_COUNT_CHANGED = "diamond_count_changed";
    public const string PLAYER_LEVEL_CHANGED = "player_level_changed";
    public const string USER_INFO_REFRESH = "user_info_refresh";
    public const string UI_BACKGROUNDUNLOCK_FLYBACKGROUND_FINISH = "ui_backgroundunlock_flybackground_finish";

    // Themes and card decks
    public const string THEME_BG_CHANGE = "theme_bg_changed"; // BackgroundSourceConfig

    // Daily features
    public const string DAILYCHALLENGE_PASSLEVEL = "dailychallenge_passlevel"; // DailyChallengeDayData
    public const string UI_DAILY_REWARD_FLY_COIN = "ui_daily_reward_fly_coin"; // int: how many
    public const string UI_DAILY_REWARD_FLY_DIAMOND = "ui_daily_reward_fly_diamond"; // int: how many
    public const string UI_WHEEL_FLUSH_RETAIN_TIMES = "ui_wheel_flush_retain_times";

    // Aquarium
    public const string AQUARIUM_SCENE_STATE_CHANGED = "aquarium_scene_state_changed"; // bool: whether the fish stand still
    public const string FISH_UNLOCK = "fish_unlock"; // int: its id
    public const string DECO_UNLOCK = "deco_unlock"; // int: its id
    public const string AQUA_UNLOCK = "aqua_unlock"; // int: its id
    public const string FISH_SCENE_SCALED = "fish_scene_scaled"; // float
    public const string FISH_GOT_NEW = "fish_buy_new"; // int: its id
    public const string FISH_DROP_OVER = "fish_drop_over"; // int: its id
    public const string FISH_RESET_OWNED = "fish_reset_owned";
    public const string FISH_DECO_APPEAR = "fish_deco_appear";
    public const string FISH_AFTER_DECO_APPEAR = "fish_after_deco_appear";
    public const string OCEAN_TOUR_REFRESH = "ocean_tour_refresh"; // int: a fish's id
    public const string OCEAN_TOUR_CLAIMED = "ocean_tour_claimed"; // OceanTourItemData
    public const string FISH_PLACE_FISH = "fish_place_fish"; // int: its id
    public const string FISH_MOVE_TO_BAG_OVER = "fish_move_to_bag_over";
    public const string AQUARIUM_RESTART = "aquarium_restart"; // int: the tank's id

    // Application and device
    public const string APP_LOW_MEMORY = "app_low_memory";
    public const string APP_PAUSE = "app_pause";
    public const string APP_RESUME = "app_resume";
    public const string APP_FAKE_REBOOT = "app_fake_reboot";
    public const string SAVE_FAILED = "save_failed"; // bool: whether it is the first report
    public const string KEYBOARD_KEY_DOWN = "keyboard_down"; // int: a Key
    public const string NEW_SUPPORT_MESSAGE = "new_support_msg"; // int: how many
    public const string ALL_SUPPORT_MSG_READ = "all_support_msg_read";
    public const string LOCALIZATION_EXCHNAGE = "localization_exchange";

    // Mini-games
    public const string MINIGAME_REFRESH_AFTER_BUY = "minigame_refersh_after_buy";

    // Events raised by animations, and events of the tank
    public const string CLICK_FISH_SCENE = "ClickFishScene";
    public const string ANI_EVENT_LEVEL_SUMMARY_REWARDS = "RewardAppear";
    public const string ANI_EVENT_LEVEL_SUMMARY_NEW_RECORD = "NewRecordAni";
    public const string FISH_SCENE_SWITCH_READY = "FishSceneSwitchReady";
    public const string FISH_SCENE_SWITCH_START = "FishSceneSwitchStart";
    public const string FISH_SCENE_SWITCH_OVER = "FishSceneSwitchOver"; // bool: whether the tank has changed
}

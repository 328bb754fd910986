/*
 * Adds further text constants to MessageEventName, which takes its public and static modifiers
 * from its other declaration. Two names with the same text stand for one event, so a text added
 * here must differ from those in both declarations, unless an alias is wanted as with UI_VIEW_EXIT
 * and UI_VIEW_ENTER. As constants, the texts are copied at compile time into the code that uses
 * them.
 */
namespace Coralby.Game.Framework;

// Events that are never sent.
partial class MessageEventName
{
    public const string UI_VIEW_CLOSE_FISH_CYCLE_DES = "ui_view_close_fish_cycle_des";
    public const string UI_GAME_PLAY_REFRESH_NEED_WINANI = "ui_gameplay_refresh_need_winani";
    public const string UI_GAME_STUCK_QUIT = "ui_game_stuck_quit";
    public const string UI_COIN_BAR_ORDER_UPDATE = "ui_coin_bar_order_update";
    /// <summary>
    /// Differs from THEME_BG_CHANGE, "theme_bg_changed", only by its ending, so a text cut short
    /// would name that event instead.
    /// </summary>
    public const string THEME_BG_CHANGE_FINISHED = "theme_bg_changed_finished";
    public const string UI_THEME_CHANGE_ANI = "ui_theme_change_ani";
    public const string UI_THEME_CANCEL_ANI = "ui_theme_cancel_ani";
    public const string DRAWCARD_SUCCESS = "drawcard_success";
    public const string CARDDECK_UNLOCK = "carddeck_unlock";
    public const string SHOW_UNLOCK_TIP = "show_item_unlock_tip";
    public const string UI_DAILY_CHALLENGE_TIP_VISIBLE = "ui_daily_challenge_tip_visible";
    public const string UI_DAILY_REWARD_SHOW_TIP = "ui_daily_reward_show_tip";
    public const string UI_DAILY_REWARD_SHOW_TIP_AUTO = "ui_daily_reward_show_tip_auto";
    public const string DAILY_REWARD_BEFORE_CLOSE = "daily_reward_before_close";
    public const string FISH_GOT = "fish_got";
    public const string KEYBOARD_KEY_UP = "keyboard_up";
    public const string ANI_EVENT_CARD_FLIP_OPEN_OVER = "FlipOpenEnd";
    public const string ANI_EVENT_CARD_FLIP_CLOSE_OVER = "FlipCloseEnd";
    public const string LOAD_FISH_SKELETON_OVER = "LoadFishSkeletonOver";
    public const string LOAD_FISH_SPRITE_OVER = "LoadFishSpriteOver";
    public const string LOAD_FISH_SKELETON_OVER_FISH_LIST = "LoadFishSkeletonOverFishList";
    public const string OCEAN_PASS_PROGRESS_FULL = "OceanPassProgressFull";
    public const string MINIGAME_OCEAN_PASS_PLAY_UNLOCK_REWARD_ANIM = "OceanPassNewRewardUnlock";
}

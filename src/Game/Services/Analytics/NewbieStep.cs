/*
 * Lists the early steps of a player in the order of their numbers, from the first start to the
 * later features. GameLogController reports two of them itself: guide_first_init_log in AfterInit
 * and guide_first_launch at each launch or restart. Because a step is recorded by its name, a
 * renamed member would count as not yet reached.
 */
namespace Coralby.Game.Services;

/// <summary>Milestones of a new player. Each is recorded once, by its name.</summary>
public enum NewbieStep
{
    none = 0, guide_first_init_log = 100, guide_open_gdpr = 200, guide_close_gdpr = 300, guide_first_launch = 400, guide_enter_level1 = 500,
    /// <summary>
    /// The number in a name is not its value: guide_step5 is 900 and guide_step10 is 1000.
    /// </summary>
    guide_open_tutorial = 600, guide_close_tutorial = 700, guide_start = 800, guide_step5 = 900, guide_step10 = 1000, guide_step20 = 1100,
    guide_step30 = 1200, guide_step50 = 1300, guide_win_anim = 1400, guide_pass_level1 = 1500, guide_level_summary_go_home = 1600,
    /// <summary>
    /// The gaps leave room for steps in between, as 1610 lies between 1600 and 1700.
    /// </summary>
    guide_enter_home = 1610, guide_enter_player_level_reward_ui_1 = 1700, guide_unlock_fish_first = 1800, guide_enter_fish_shop = 1900,
    guide_enter_buy_fish_ui = 2000, guide_buy_cancel_fish = 2100, guide_enter_level2 = 2300, guide_pass_level2 = 2400,
    guide_daily_reward_open = 2410, guide_daily_reward_claim = 2420, guide_enter_level3 = 2800, guide_pass_level3 = 2900,
    guide_unlock_fish_second = 2910, guide_enable_collect_mission = 3000, guide_enter_collect_mission_desc_ui = 3100,
    guide_collect_mission_claim_first = 3110, guide_unlock_fish_third = 3120, guide_collect_mission_claim_second = 3130,
    guide_collect_mission_claim_third = 3140, guide_unlock_fish_fourth = 3150, guide_enable_ocean_tour = 3200,
    guide_claim_ocean_decoration = 3300, guide_unlock_first_aquarium = 3400, guide_claim_ocean_aquarium = 3500, guide_enter_aquarium = 3600,
    guide_exchange_aquarium = 3700, guide_enter_savefish_enable_ui = 3800,
}

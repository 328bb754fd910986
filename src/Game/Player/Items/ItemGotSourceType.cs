/*
 * Names the reason for a grant, which is passed on to analytics; for temporary coins,
 * collect_mission also makes PlayerPropertyCtrl keep them apart from other temporary items.
 */
namespace Coralby.Game.Player;

/// <summary>Why an item was granted. The numbers are saved, so a new one comes last.</summary>
public enum ItemGotSourceType
{
    /// <summary>
    /// The numbers follow from the position, starting with none = 0 and init = 1, so removing or
    /// moving a name shifts those after it.
    /// </summary>
    none, init, iap, coin, restore, daily_reward, daily_reward_rv, bonus_word, main_level_pass_reward, daily_challenge_level_pass_reward,
    bet_level_pass_reward, bet_chest, rv_main_level_pass, rv_daily_challenge_level_pass, rv_bet_level_pass, backdoor, teach,
    daily_challenge_reward, exitshop_rv, game_rv, rv_home, rv_double_home, relogin, itemtocoin, not_enough_coins, star_chest,
    daily_mission, collect_mission, star_rank, wheel, minigame_merge, minigame_puzzle, fish_sell, wheel_reward_video, unlock_fish,
    minigame_pass, minigame_pass_rv, player_levelup, weekly_challenge, minigame_dice, from_endless_treasure_free,
    from_endless_treasure_rv, from_bingo_box, from_bingo_card, piggy, submarine, fish_clash,
}

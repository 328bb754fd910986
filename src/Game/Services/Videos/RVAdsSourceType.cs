/*
 * Names the occasion for a rewarded video, which RvLoadingUIData carries and passes to its
 * PlayRewardAdAction; none is 0, so data that sets no source has none.
 */
namespace Coralby.Game.Services;

/// <summary>Reasons for watching a rewarded video.</summary>
public enum RVAdsSourceType
{
    none, rv_ingame, daily_reward, game_stuck_main, game_stuck_daily_challenge, game_stuck_bet, main_level_pass_summary,
    daily_challenge_level_pass_summary, bet_level_pass_summary, not_enough_money, home_free_coin, home_free_coin_more_coin,
    multi_inlevel_collectmission, multi_inlevel_diamond, multi_inlevel_puzzle, lucky_wheel, minigame_oceanpass, weekly_challenge,
    minigame_dice, endlessRV, submarine,
}

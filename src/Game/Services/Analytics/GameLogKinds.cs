namespace Coralby.Game.Services;

/// <summary>Whether a level is played for the first time.</summary>
public enum LevelBeginType { first_start = 1, common_start }

/// <summary>How a deal ended.</summary>
public enum LevelEndType { back_home, replay, new_deal, stuck_replay, stuck_new_deal, stuck_back_home, success }

/// <summary>Places in the game that offer a video, for analytics reports.</summary>
public enum RvAdsSpecialPos { lucky_wheel, daily_rewards, multitimes_rv_inlevel_diamond, multitimes_rv_inlevel_collectmission, multitimes_rv_inlevel_puzzle }

/// <summary>Reported steps of a video offer.</summary>
public enum RvAdsAction { show, open, watch, reward }

/// <summary>The types of lessons in reports. There is only one type.</summary>
public enum GameLogGuideType { None }

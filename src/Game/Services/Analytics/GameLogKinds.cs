namespace Coralby.Game.Services;

/// <summary>How a deal came to the table.</summary>
public enum LevelBeginType { first_start = 1, common_start }

/// <summary>How a deal ended.</summary>
public enum LevelEndType { back_home, replay, new_deal, stuck_replay, stuck_new_deal, stuck_back_home, success }

/// <summary>Offers of a video whose every step is reported.</summary>
public enum RvAdsSpecialPos { lucky_wheel, daily_rewards, multitimes_rv_inlevel_diamond, multitimes_rv_inlevel_collectmission, multitimes_rv_inlevel_puzzle }

/// <summary>The steps of such an offer.</summary>
public enum RvAdsAction { show, open, watch, reward }

/// <summary>Lessons are reported without a kind of their own.</summary>
public enum GameLogGuideType { None }

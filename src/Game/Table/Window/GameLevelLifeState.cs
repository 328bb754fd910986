namespace Coralby.Game.Table;

/// <summary>The state of a deal in its window. The values stand in the order in which a deal goes through them.</summary>
public enum GameLevelLifeState
{
    Empty, DealCardsToDesk, InGame, AutoComplete, BreakRecordOrFirstWinTodayAni, WinAnimation,
    CollectMissionProgress, DiamondRewardProgress, LevelSummary, ExitFromGame,
}

/// <summary>What triggered the check whether there are moves left.</summary>
public enum GameStuckCheckType { None, DealCard, UseHint }

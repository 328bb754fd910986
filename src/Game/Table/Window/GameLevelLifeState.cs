namespace Coralby.Game.Table;

/// <summary>The state of a deal in its window. The values are in the order in which a deal goes through them.</summary>
public enum GameLevelLifeState
{
    Empty, DealCardsToDesk, InGame, AutoComplete, BreakRecordOrFirstWinTodayAni, WinAnimation,
    CollectMissionProgress, DiamondRewardProgress, LevelSummary, ExitFromGame,
}

/// <summary>What triggered the check for remaining moves.</summary>
public enum GameStuckCheckType { None, DealCard, UseHint }

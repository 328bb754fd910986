namespace Coralby.Game.Table;

/// <summary>Where a deal stands in its window, in the order in which a deal goes through it.</summary>
public enum GameLevelLifeState
{
    Empty, DealCardsToDesk, InGame, AutoComplete, BreakRecordOrFirstWinTodayAni, WinAnimation,
    CollectMissionProgress, DiamondRewardProgress, LevelSummary, ExitFromGame,
}

/// <summary>What made the table look whether there are moves left.</summary>
public enum GameStuckCheckType { None, DealCard, UseHint }

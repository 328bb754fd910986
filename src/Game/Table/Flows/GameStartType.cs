namespace Coralby.Game.Table;

/// <summary>Buttons and windows that can start a deal.</summary>
public enum GameStartType
{
    Home, GamePause, GameStuck, DrawModeConfirm, LevelSummary, Calendar, WeeklyChallenge, DailyMission, CollectMission, StarRank,
    MiniGameMerge, MiniGamePuzzle, MiniGameSaveFish, MiniGameBingo,
}

namespace Coralby.Game.Table;

/// <summary>From where a deal is started.</summary>
public enum GameStartType
{
    Home, GamePause, GameStuck, DrawModeConfirm, LevelSummary, Calendar, WeeklyChallenge, DailyMission, CollectMission, StarRank,
    MiniGameMerge, MiniGamePuzzle, MiniGameSaveFish, MiniGameBingo,
}

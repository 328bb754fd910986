namespace Coralby.Game.Player;

// Tells events when a deal or a day begins, and when a deal is won. The home screen begins and ends them.
partial class GameCtrl
{
    IGameEvent[] Events =>
    [
        collectMissionCtrl, MiniGameSaveFishCtrl, MiniGamePuzzleCtrl, MiniGameOceanPassCtrl, MiniGameDiceCtrl, MiniGameBingoCtrl, MiniGamePigCtrl,
        StarRankCtrl, endlessRVCtrl, MiniGameMergeCtrl, FishClashCtrl, dailyRewardCtrl,
    ];

    /// <summary>Runs the action for each event, even if it fails for another one.</summary>
    void RunForEachGameEvent(string description, Action<IGameEvent> action)
    {
        foreach (var gameEvent in Events) RunAndLogErrors($"{description} for {gameEvent.GetType().Name}", _ => action(gameEvent));
    }
}

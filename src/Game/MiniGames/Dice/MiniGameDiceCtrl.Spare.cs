namespace Coralby.Game.MiniGames;

// Unused by the game itself.
partial class MiniGameDiceCtrl
{
    public bool HasClaimAllReward() => saveData.boxRewardState.Count >= MAX_BOX_COUNT;
}

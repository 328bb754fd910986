namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGameDiceCtrl
{
    public bool HasClaimAllReward() => saveData.boxRewardState.Count >= MAX_BOX_COUNT;
}

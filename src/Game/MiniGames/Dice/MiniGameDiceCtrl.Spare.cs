namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameDiceCtrl
{
    public bool HasClaimAllReward() => saveData.boxRewardState.Count >= MAX_BOX_COUNT;
}

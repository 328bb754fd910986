namespace Coralby.Game.MiniGames;

// Members that only previews or planned features need.
partial class MiniGameDiceCtrl
{
    public bool HasClaimAllReward() => saveData.boxRewardState.Count >= MAX_BOX_COUNT;
}

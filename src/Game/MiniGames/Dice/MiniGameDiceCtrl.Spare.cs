/*
 * Counts the entries of boxRewardState, to which ClaimFinalReward adds one per opened box: two
 * give false, three give true.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGameDiceCtrl
{
    public bool HasClaimAllReward() => saveData.boxRewardState.Count >= MAX_BOX_COUNT;
}

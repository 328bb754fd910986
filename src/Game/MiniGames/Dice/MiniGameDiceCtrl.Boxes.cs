using Coralby.Game.Aquarium;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Opens the three reward boxes once there are enough steps. The boxes are numbered from 1.
partial class MiniGameDiceCtrl
{
    public const int MAX_BOX_COUNT = 3;

    public int FinalStepCount => CurDiceConfig.FinalRewardStep3;

    public int GetFinalRewardNeedStep(int boxNumber) => boxNumber switch
    {
        1 => CurDiceConfig.FinalRewardStep1,
        2 => CurDiceConfig.FinalRewardStep2,
        3 => CurDiceConfig.FinalRewardStep3,
        _ => int.MaxValue,
    };

    public bool HasGotFinalReward(int boxNumber) => saveData.boxRewardState.GetValueOrDefault(boxNumber);

    public bool CanClaimFinalReward(int boxNumber) => !HasGotFinalReward(boxNumber) && saveData.stepCount >= GetFinalRewardNeedStep(boxNumber);

    public bool CanClaimAnyReward() => Enumerable.Range(1, MAX_BOX_COUNT).Any(CanClaimFinalReward);

    public List<CommonRewardItemData> GetFinalRewardData(int boxNumber) => boxNumber switch
    {
        1 => ToRewards(CurDiceConfig.FinalRewardId1, CurDiceConfig.FinalRewardNum1),
        2 => ToRewards(CurDiceConfig.FinalRewardId2, CurDiceConfig.FinalRewardNum2),
        3 => [new(CurDiceConfig.FinalRewardId3, CurDiceConfig.FinalRewardNum3)],
        _ => [],
    };

    /// <summary>Pays out the contents of a box and returns them. The list is empty if the box isn't reached yet or was opened before.</summary>
    /// <param name="boxNumber">1-based.</param>
    public List<CommonRewardItemData> ClaimFinalReward(int boxNumber)
    {
        if (!CanClaimFinalReward(boxNumber)) return [];
        var rewards = GetFinalRewardData(boxNumber);
        if (boxNumber == MAX_BOX_COUNT) gameCtrl.AquariumController.GetNewFish(rewards[0].ID, FishGotSourceType.from_minigame_dice);
        else foreach (var reward in rewards)
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.minigame_dice, isAddTemp: true);
        saveData.boxRewardState[boxNumber] = true;
        return rewards;
    }

    static List<CommonRewardItemData> ToRewards(IReadOnlyList<int> itemIds, IReadOnlyList<int> counts) =>
        [.. itemIds.Zip(counts, static (id, count) => new CommonRewardItemData(id, count))];
}

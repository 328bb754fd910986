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
    /// <param name="rewardFliesToCounter">If false, the rewards are paid at once and announced later.</param>
    public List<CommonRewardItemData> ClaimFinalReward(int boxNumber, bool rewardFliesToCounter = true)
    {
        if (!CanClaimFinalReward(boxNumber)) return [];
        var rewards = GetFinalRewardData(boxNumber);
        if (boxNumber == MAX_BOX_COUNT) gameCtrl.AquariumController.GetNewFish(rewards[0].ID, FishGotSourceType.from_minigame_dice);
        else foreach (var reward in rewards)
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.minigame_dice, isAddTemp: rewardFliesToCounter);
        if (!rewardFliesToCounter)
            foreach (var reward in rewards) gameCtrl.News.AddPrize(reward.ID, reward.Count, "Dice_title");
        saveData.boxRewardState[boxNumber] = true;
        return rewards;
    }

    /// <summary>Uses up all dice and opens all reached boxes, so that the player doesn't lose them. The rewards are announced later.</summary>
    void UseRemainingDice()
    {
        CleanTemp();
        while (saveData.diceCount > 0)
        {
            saveData.diceCount--;
            var stepCount = GetNextMoveStep();
            while (stepCount > 0)
            {
                var block = MoveStep(stepCount, isAddTemp: false);
                stepCount = block is { RewardId: ItemConst.MiniGameDiceMove } ? block.RewardNum : 0;
                if (stepCount == 0 && block is { RewardId: > 0 and not ItemConst.MiniGameDice })
                    gameCtrl.News.AddPrize(block.RewardId, block.RewardNum, "Dice_title");
            }
            CleanTemp();
        }
        for (var boxNumber = 1; boxNumber <= MAX_BOX_COUNT; boxNumber++) ClaimFinalReward(boxNumber, rewardFliesToCounter: false);
    }

    static List<CommonRewardItemData> ToRewards(IReadOnlyList<int> itemIds, IReadOnlyList<int> counts) =>
        [.. itemIds.Zip(counts, static (id, count) => new CommonRewardItemData(id, count))];
}

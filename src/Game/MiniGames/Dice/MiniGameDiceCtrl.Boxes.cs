using Coralby.Game.Aquarium;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// The three boxes that open after enough steps. They are numbered from 1.
partial class MiniGameDiceCtrl
{
    public const int MAX_BOX_COUNT = 3;

    public int FinalStepCount => CurDiceConfig.FinalRewardStep3;

    public int GetFinalRewardNeedStep(int box) => box switch
    {
        1 => CurDiceConfig.FinalRewardStep1,
        2 => CurDiceConfig.FinalRewardStep2,
        3 => CurDiceConfig.FinalRewardStep3,
        _ => int.MaxValue,
    };

    public bool HasGotFinalReward(int box) => saveData.boxRewardState.GetValueOrDefault(box);

    public bool CanClaimFinalReward(int box) => !HasGotFinalReward(box) && saveData.stepCount >= GetFinalRewardNeedStep(box);

    public bool CanClaimAnyReward() => Enumerable.Range(1, MAX_BOX_COUNT).Any(CanClaimFinalReward);

    public List<CommonRewardItemData> GetFinalRewardData(int box) => box switch
    {
        1 => ToRewards(CurDiceConfig.FinalRewardId1, CurDiceConfig.FinalRewardNum1),
        2 => ToRewards(CurDiceConfig.FinalRewardId2, CurDiceConfig.FinalRewardNum2),
        3 => [new(CurDiceConfig.FinalRewardId3, CurDiceConfig.FinalRewardNum3)],
        _ => [],
    };

    /// <summary>Pays what is in a box and returns it. The list is empty if the box isn't reached yet or was opened before.</summary>
    /// <param name="box">From 1.</param>
    /// <param name="isShown">Whether a window lets the rewards fly to their counters. Otherwise they are paid at once and announced later.</param>
    public List<CommonRewardItemData> ClaimFinalReward(int box, bool isShown = true)
    {
        if (!CanClaimFinalReward(box)) return [];
        var rewards = GetFinalRewardData(box);
        if (box == MAX_BOX_COUNT) gameCtrl.AquariumController.GetNewFish(rewards[0].ID, FishGotSourceType.from_minigame_dice);
        else foreach (var reward in rewards) gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.minigame_dice, isAddTemp: isShown);
        if (!isShown)
            foreach (var reward in rewards) gameCtrl.News.AddPrize(reward.ID, reward.Count, "Dice_title");
        saveData.boxRewardState[box] = true;
        return rewards;
    }

    /// <summary>Uses up all dice and opens all reached boxes, so that the player doesn't lose them. The rewards are announced later.</summary>
    void UseRemainingDice()
    {
        CleanTemp();
        while (saveData.diceCount > 0)
        {
            saveData.diceCount--;
            var steps = GetNextMoveStep();
            while (steps > 0)
            {
                var block = MoveStep(steps, isAddTemp: false);
                steps = block is { RewardId: ItemConst.MiniGameDiceMove } ? block.RewardNum : 0;
                if (steps == 0 && block is { RewardId: > 0 and not ItemConst.MiniGameDice })
                    gameCtrl.News.AddPrize(block.RewardId, block.RewardNum, "Dice_title");
            }
            CleanTemp();
        }
        for (var box = 1; box <= MAX_BOX_COUNT; box++) ClaimFinalReward(box, isShown: false);
    }

    static List<CommonRewardItemData> ToRewards(IReadOnlyList<int> ids, IReadOnlyList<int> counts) =>
        [.. ids.Zip(counts, static (id, count) => new CommonRewardItemData(id, count))];
}

using Coralby.Game.Player;

namespace Coralby.Game.Config;

// Events and mini-games.
public sealed partial class ConfigValidator
{
    void CheckEvents()
    {
        var rounds = tables.GetRows<DailyRewardConfig>().GroupBy(row => row.Round).ToList();
        if (rounds.Count < 2 || rounds.Exists(round => !round.Select(row => row.Days).SequenceEqual(Enumerable.Range(1, 7))))
            errors.Add(new("DailyRewardConfigDataList.csv", 0, "", "two or more rounds of seven days are needed."));
        CheckConsecutive<DailyRewardConfig>("ID", row => row.ID);
        ForEachRow<DailyRewardConfig>((row, at) =>
        {
            at.Require(new[] { row.Coins, row.Diamond, row.FishID }.Count(reward => reward > 0) == 1, nameof(row.Coins),
                "a day pays one thing: coins, diamonds or a fish.");
            at.Require(row.Days != 7 || row.FishID > 0, nameof(row.FishID), "the seventh day pays a fish.");
            if (row.FishID > 0) at.CheckFish(nameof(row.FishID), row.FishID);
        });

        if (tables.GetRows<LuckyWheelConfig>().Count != 6) errors.Add(new("LuckyWheelConfigDataList.csv", 0, "", "the wheel has six fields."));
        CheckConsecutive<LuckyWheelConfig>("Reward_ID", row => row.Reward_ID);
        ForEachRow<LuckyWheelConfig>((row, at) =>
        {
            at.Require(row.Reward_ItemID is ItemConst.GoldID or ItemConst.Diamond, nameof(row.Reward_ItemID), "the wheel pays coins or diamonds.");
            at.Require(row.Reward_Times >= 2, nameof(row.Reward_Times), "a video must double the reward at least.");
            at.CheckAsset(nameof(row.Reward_ItemUI), row.Reward_ItemUI);
        });

        if (tables.GetRows<StarRankAIConfig>().Count != GetSetting(FeatureConfigEnum.StarRank_Player_Num) - 1)
            errors.Add(new("StarRankAIConfigDataList.csv", 0, "", "the tournament needs 49 opponents."));
        ForEachRow<DailyMissionConfig>((row, at) => at.CheckText(nameof(row.MissionDesc), row.MissionDesc));

        CheckConsecutive<CollectMissionConfig>("ID", row => row.ID, first: ItemConst.CollectMissionId_Default);
        ForEachRow<CollectMissionConfig>((row, at) =>
        {
            at.CheckItem(nameof(row.ID), row.ID);
            at.Require(row.SegmentCostInfo.All(cost => cost >= row.CountInLevelInfo[1]), nameof(row.SegmentCostInfo), "one deal must not reach two goals.");
            foreach (var goal in row.SegmentRewardInfo)
            {
                at.CheckRewards(nameof(row.SegmentRewardInfo), goal);
                at.Require(goal.Any(static reward => reward.Item is ItemConst.GoldID or ItemConst.Diamond), nameof(row.SegmentRewardInfo),
                    "each goal must hold coins or diamonds, for players who own all the rest.");
            }
        });
    }

    void CheckMiniGames()
    {
        CheckKnownIds<FishConfig>(FeatureConfigEnum.WeeklyChallenge_FinalRewardFishIds, row => row.ID);
        CheckKnownIds<FishConfig>(FeatureConfigEnum.MiniGameSaveFish_RewardFishIds, row => row.ID);

        ForEachRow<MiniGamePuzzleConfig>((row, at) =>
        {
            at.CheckRewards(nameof(row.Reward1), row.Reward1);
            at.CheckRewards(nameof(row.Reward2), row.Reward2);
            at.CheckFish(nameof(row.FishRewardId), row.FishRewardId);
            at.CheckAsset(nameof(row.FishSimpleIcon), row.FishSimpleIcon);
            at.CheckAsset(nameof(row.FinishedBigImage), row.FinishedBigImage);
        });
        CheckDice();
        CheckBingo();
        CheckOceanPass();
        CheckTreasure();
        CheckClash();
    }

    void CheckDice()
    {
        var blocks = tables.GetRows<MiniGameDiceBlockConfig>().ToDictionary(row => row.Id);
        ForEachRow<MiniGameDiceBlockConfig>((row, at) =>
        {
            if (row.RewardId is not (ItemConst.MiniGameDice or ItemConst.MiniGameDiceMove)) at.CheckPrize(nameof(row.RewardId), row.RewardId);
        });
        ForEachRow<MiniGameDiceConfig>((row, at) =>
        {
            at.Require(row.RewardIds.Count == 20 && row.RewardIds[0] == 0, nameof(row.RewardIds), "twenty blocks are needed, the first one empty.");
            at.Require(row.RewardIds.All(id => id == 0 || blocks.ContainsKey(id)), nameof(row.RewardIds), "a block is not in the table of blocks.");
            for (var i = 0; i < row.RewardIds.Count; i++)
                at.Require(CanStopFrom(row.RewardIds, i), nameof(row.RewardIds), $"the piece runs in a circle from block {i}.");
            at.Require(row.FinalRewardStep1 < row.FinalRewardStep2 && row.FinalRewardStep2 < row.FinalRewardStep3, nameof(row.FinalRewardStep3),
                "the steps must rise.");
            at.Require(row.FinalRewardId1.Count == row.FinalRewardNum1.Count, nameof(row.FinalRewardNum1), "each reward needs its number.");
            at.Require(row.FinalRewardId2.Count == row.FinalRewardNum2.Count, nameof(row.FinalRewardNum2), "each reward needs its number.");
            foreach (var id in row.FinalRewardId1) at.CheckPrize(nameof(row.FinalRewardId1), id);
            foreach (var id in row.FinalRewardId2) at.CheckPrize(nameof(row.FinalRewardId2), id);
            at.CheckFish(nameof(row.FinalRewardId3), row.FinalRewardId3);
        });

        bool CanStopFrom(IReadOnlyList<int> ring, int place)
        {
            for (var moves = 0; moves <= ring.Count; moves++)
            {
                if (!blocks.TryGetValue(ring[place], out var block) || block.RewardId != ItemConst.MiniGameDiceMove) return true;
                place = (place + Math.Max(0, block.RewardNum)) % ring.Count;
            }
            return false;
        }
    }

    void CheckBingo()
    {
        const int Size = 5;
        if (tables.GetRows<MiniGameBingoConfig>().Count is var cards && (cards == 0 || cards % 4 != 0))
            errors.Add(new("MiniGameBingoConfigDataList.csv", 0, "", "the cards come in rounds of four."));
        ForEachRow<MiniGameBingoConfig>((row, at) =>
        {
            var marked = row.CompleteIndex.ToHashSet();
            for (var ball = 0; ball < row.BallOrder.Count; ball++)
            {
                at.Require(!HasLine(marked), nameof(row.BallOrder), $"the card is complete before ball {ball + 1}.");
                marked.Add(row.BallOrder[ball]);
            }
            at.Require(HasLine(marked), nameof(row.BallOrder), "the last ball must complete a line.");
            if (row.Id % 4 == 0) at.CheckFish(nameof(row.RewardId1), row.RewardId1);
            else at.Require(row.RewardId1 is ItemConst.GoldID or ItemConst.Diamond, nameof(row.RewardId1), "only the fourth card pays a fish.");
        });

        static bool HasLine(HashSet<int> marked)
        {
            for (var line = 0; line < Size; line++)
                if (IsMarked(marked, line * Size + 1, 1) || IsMarked(marked, line + 1, Size)) return true;
            return IsMarked(marked, 1, Size + 1) || IsMarked(marked, Size, Size - 1);
        }

        static bool IsMarked(HashSet<int> marked, int first, int step)
        {
            for (var i = 0; i < Size; i++)
                if (!marked.Contains(first + i * step)) return false;
            return true;
        }
    }

    void CheckOceanPass()
    {
        var steps = tables.GetRows<MiniGameOceanPassRewardConfig>().Select(row => row.Id).ToHashSet();
        ForEachRow<MiniGameOceanPassRewardConfig>((row, at) =>
        {
            at.Require(row.KeyNum > 0, nameof(row.KeyNum), "a step needs keys.");
            at.CheckPrize(nameof(row.FreeRewardId), row.FreeRewardId);
            at.CheckPrize(nameof(row.RVRewardId1), row.RVRewardId1);
            if (row.RVRewardId2 > 0) at.CheckPrize(nameof(row.RVRewardId2), row.RVRewardId2);
        });
        ForEachRow<MiniGameOceanPassConfig>((row, at) =>
        {
            at.Require(row.RewardIds.Count > 0 && row.RewardIds.All(steps.Contains), nameof(row.RewardIds), "a step is not in the table of steps.");
            at.CheckFish(nameof(row.FinalRewardId3), row.FinalRewardId3);
        });
    }

    void CheckTreasure()
    {
        CheckConsecutive<EndlessRVConfig>("Id", row => row.Id);
        CheckConsecutive<EndlessRVItemConfig>("Id", row => row.Id);
        var compasses = tables.GetRows<EndlessRVItemConfig>().Sum(row =>
            (row.Reward1 < 0 ? row.Reward1Num : 0) + (row.Reward2 < 0 ? row.Reward2Num : 0) + (row.Reward3 < 0 ? row.Reward3Num : 0));
        ForEachRow<EndlessRVConfig>((row, at) =>
        {
            at.CheckFish(nameof(row.FishId), row.FishId);
            at.Require(row.CompassNum > 0 && row.CompassNum <= compasses, nameof(row.CompassNum), $"the steps hold {compasses} compasses.");
        });
        ForEachRow<EndlessRVItemConfig>((row, at) =>
        {
            at.Require(row.BackgroundColor is >= 1 and <= 3, nameof(row.BackgroundColor), "a colour from 1 to 3 is needed.");
            foreach (var (column, id) in new[] { (nameof(row.Reward1), row.Reward1), (nameof(row.Reward2), row.Reward2), (nameof(row.Reward3), row.Reward3) })
                if (id > 0) at.CheckPrize(column, id);
        });
    }

    void CheckClash()
    {
        // Up to this id opponents have pictures of their own; all others are fish of the fish table.
        const int LastPlainOpponent = 4;
        CheckConsecutive<FishClashConfig>("ID", row => row.ID);
        ForEachRow<FishClashConfig>((row, at) =>
        {
            (IReadOnlyList<int> Ids, IReadOnlyList<float> Values)[] all =
            [
                (row.array1_id, row.array1_value), (row.array2_id, row.array2_value), (row.array3_id, row.array3_value),
                (row.array4_id, row.array4_value), (row.array5_id, row.array5_value), (row.array6_id, row.array6_value),
            ];
            if (row.array_count is < 1 or > 6)
            {
                at.AddError(nameof(row.array_count), "one to six columns are needed.");
                return;
            }
            var columns = all[..row.array_count];
            for (var i = 0; i < columns.Length; i++)
            {
                if (columns[i].Ids.Count == 0 || columns[i].Ids.Count != columns[i].Values.Count)
                {
                    at.AddError($"array{i + 1}_value", "each fish needs its strength.");
                    return;
                }
                foreach (var id in columns[i].Ids)
                    if (id > LastPlainOpponent) at.CheckFish($"array{i + 1}_id", id);
            }
            at.Require(ClashSolver.FindBestStrength(row) >= row.last_array, nameof(row.last_array), "nobody can win this round.");
            at.Require(row.ID < ClashSolver.FirstHardRound || ClashSolver.FindSimpleRuleStrength(row) < row.last_array, nameof(row.last_array),
                "this round is won without thinking.");
            if (row.ID == 1)
                at.Require(row.array1_value[0] <= row.hero_initial, nameof(row.array1_value), "the first fish of all must be small enough to eat.");
        });
    }
}

/*
 * Checks the tables of events and mini-games for values that parse but would spoil play, such as a
 * bingo card that is won too early or a circle of dice blocks. Rules about a single row run in the
 * callback of ForEachRow and report through its checker, while rules about a whole table add to
 * the shared errors list with row 0 and no column. CheckMiniGameConfigs checks the puzzles itself
 * and then calls one method per game; CheckEventConfigs covers the daily, wheel, tournament and
 * mission tables. Some methods first build a set, dictionary or sum from one table, which the
 * callback for another table then reads. For bingo, dice and fish clash the rules are tested by
 * playing the row through, not just by comparing columns.
 */
using Coralby.Game.Player;

namespace Coralby.Game.Config;

// Checks for events and mini-games.
public sealed partial class ConfigValidator
{
    void CheckEventConfigs()
    {
        // GroupBy keeps the table's order inside a round, so the days must also stand in order: 1,
        // 2, 4, 3, 5, 6, 7 fails like a missing day does.
        var rounds = tables.GetRows<DailyRewardConfig>().GroupBy(row => row.Round).ToList();
        if (rounds.Count < 2 || rounds.Exists(round => !round.Select(row => row.Days).SequenceEqual(Enumerable.Range(1, 7))))
            errors.Add(new("DailyRewardConfigDataList.csv", 0, "", "two or more rounds of seven days are needed."));
        CheckConsecutive<DailyRewardConfig>("ID", row => row.ID);
        ForEachRow<DailyRewardConfig>((row, checker) =>
        {
            // Counts the rewards above 0, so coins 100, diamonds 0 and fish 0 pass, while coins
            // 100 with 5 diamonds, or three zeros, fail.
            checker.Require(new[] { row.Coins, row.Diamond, row.FishID }.Count(reward => reward > 0) == 1, nameof(row.Coins),
                "a day pays one thing: coins, diamonds or a fish.");
            // Since a day pays one thing only, this also keeps coins and diamonds off day 7. Other
            // days may pay a fish, too.
            checker.Require(row.Days != 7 || row.FishID > 0, nameof(row.FishID), "the seventh day pays a fish.");
            if (row.FishID > 0) checker.CheckFishExists(nameof(row.FishID), row.FishID);
        });

        if (tables.GetRows<LuckyWheelConfig>().Count != 6) errors.Add(new("LuckyWheelConfigDataList.csv", 0, "", "the wheel has six fields."));
        CheckConsecutive<LuckyWheelConfig>("Reward_ID", row => row.Reward_ID);
        ForEachRow<LuckyWheelConfig>((row, checker) =>
        {
            checker.Require(row.Reward_ItemID is ItemConst.GoldID or ItemConst.Diamond, nameof(row.Reward_ItemID),
                "the wheel pays coins or diamonds.");
            checker.Require(row.Reward_Times >= 2, nameof(row.Reward_Times), "a video must double the reward at least.");
            checker.CheckAssetExists(nameof(row.Reward_ItemUI), row.Reward_ItemUI);
        });

        // One place of the tournament is left out of the count: a setting of 50 needs 49 rows.
        // Change the setting and the table together.
        if (tables.GetRows<StarRankAIConfig>().Count != GetSetting(FeatureConfigEnum.StarRank_Player_Num) - 1)
            errors.Add(new("StarRankAIConfigDataList.csv", 0, "", "the tournament needs 49 opponents."));
        ForEachRow<DailyMissionConfig>((row, checker) => checker.CheckTextExists(nameof(row.MissionDesc), row.MissionDesc));

        // These ids double as item ids, so they count up from CollectMissionId_Default instead of
        // from the default start.
        CheckConsecutive<CollectMissionConfig>("ID", row => row.ID, first: ItemConst.CollectMissionId_Default);
        ForEachRow<CollectMissionConfig>((row, checker) =>
        {
            checker.CheckItemExists(nameof(row.ID), row.ID);
            // Compares each goal's cost with the second number of CountInLevelInfo: if that is 5,
            // a cost of 5 passes and 4 fails. The list needs at least two numbers as soon as there
            // is a cost.
            checker.Require(row.SegmentCostInfo.All(cost => cost >= row.CountInLevelInfo[1]), nameof(row.SegmentCostInfo),
                "one deal must not reach two goals.");
            foreach (var goal in row.SegmentRewardInfo)
            {
                checker.CheckRewards(nameof(row.SegmentRewardInfo), goal);
                // An empty goal fails as well, because Any finds nothing in it.
                checker.Require(goal.Any(static reward => reward.Item is ItemConst.GoldID or ItemConst.Diamond), nameof(row.SegmentRewardInfo),
                    "each goal must hold coins or diamonds, for players who own all the rest.");
            }
        });
    }

    void CheckMiniGameConfigs()
    {
        CheckIdsInSetting<FishConfig>(FeatureConfigEnum.WeeklyChallenge_FinalRewardFishIds, row => row.ID);
        CheckIdsInSetting<FishConfig>(FeatureConfigEnum.MiniGameSaveFish_RewardFishIds, row => row.ID);

        ForEachRow<MiniGamePuzzleConfig>((row, checker) =>
        {
            checker.CheckRewards(nameof(row.Reward1), row.Reward1);
            checker.CheckRewards(nameof(row.Reward2), row.Reward2);
            checker.CheckFishExists(nameof(row.FishRewardId), row.FishRewardId);
            checker.CheckAssetExists(nameof(row.FishSimpleIcon), row.FishSimpleIcon);
            checker.CheckAssetExists(nameof(row.FinishedBigImage), row.FinishedBigImage);
        });
        CheckDiceConfigs();
        CheckBingoConfigs();
        CheckOceanPassConfigs();
        CheckTreasureConfigs();
        CheckFishClashConfigs();
    }

    void CheckDiceConfigs()
    {
        // Looks up blocks by id for the callbacks below and for CanStopFrom. Ids must be unique,
        // as ToDictionary throws on a duplicate.
        var blocks = tables.GetRows<MiniGameDiceBlockConfig>().ToDictionary(row => row.Id);
        ForEachRow<MiniGameDiceBlockConfig>((row, checker) =>
        {
            // Blocks that give dice or move the piece hold no prize, so only the others go through
            // CheckPrize.
            if (row.RewardId is not (ItemConst.MiniGameDice or ItemConst.MiniGameDiceMove)) checker.CheckPrize(nameof(row.RewardId), row.RewardId);
        });
        ForEachRow<MiniGameDiceConfig>((row, checker) =>
        {
            checker.Require(row.RewardIds.Count == 20 && row.RewardIds[0] == 0, nameof(row.RewardIds),
                "twenty blocks are needed, the first one empty.");
            // 0 marks an empty block and has no row in the table of blocks, so it is let through
            // at any position.
            checker.Require(row.RewardIds.All(id => id == 0 || blocks.ContainsKey(id)), nameof(row.RewardIds),
                "a block is not in the table of blocks.");
            // The piece can land on any block, so the walk is tried from each of them. The index
            // goes into the message to show where the circle starts.
            for (var i = 0; i < row.RewardIds.Count; i++)
                checker.Require(CanStopFrom(row.RewardIds, i), nameof(row.RewardIds), $"the piece runs in a circle from block {i}.");
            checker.Require(row.FinalRewardStep1 < row.FinalRewardStep2 && row.FinalRewardStep2 < row.FinalRewardStep3, nameof(row.FinalRewardStep3),
                "the steps must rise.");
            // The ids and numbers are parallel lists, paired by position, so a missing number
            // would leave a reward without its amount.
            checker.Require(row.FinalRewardId1.Count == row.FinalRewardNum1.Count, nameof(row.FinalRewardNum1), "each reward needs its number.");
            checker.Require(row.FinalRewardId2.Count == row.FinalRewardNum2.Count, nameof(row.FinalRewardNum2), "each reward needs its number.");
            foreach (var id in row.FinalRewardId1) checker.CheckPrize(nameof(row.FinalRewardId1), id);
            foreach (var id in row.FinalRewardId2) checker.CheckPrize(nameof(row.FinalRewardId2), id);
            checker.CheckFishExists(nameof(row.FinalRewardId3), row.FinalRewardId3);
        });

        // Follows the move blocks from a start until the piece rests. An id without a row, such as
        // 0, or a block of another kind ends the walk with true.
        bool CanStopFrom(IReadOnlyList<int> ringBlockIds, int blockIndex)
        {
            // The next block depends on the current one alone, so a piece still moving after as
            // many moves as there are blocks has come back to a block and will circle forever.
            for (var moves = 0; moves <= ringBlockIds.Count; moves++)
            {
                if (!blocks.TryGetValue(ringBlockIds[blockIndex], out var block) || block.RewardId != ItemConst.MiniGameDiceMove) return true;
                // The ring wraps: from block 18 of 20, a move of 3 leads to (18 + 3) % 20 = 1. A
                // negative number counts as 0, which keeps the index valid; such a block leads to
                // itself and is reported as a circle.
                blockIndex = (blockIndex + Math.Max(0, block.RewardNum)) % ringBlockIds.Count;
            }
            return false;
        }
    }

    void CheckBingoConfigs()
    {
        const int Size = 5;
        // Zero is tested by itself because 0 % 4 is 0, so an empty table would otherwise pass.
        if (tables.GetRows<MiniGameBingoConfig>().Count is var cards && (cards == 0 || cards % 4 != 0))
            errors.Add(new("MiniGameBingoConfigDataList.csv", 0, "", "the cards come in rounds of four."));
        ForEachRow<MiniGameBingoConfig>((row, checker) =>
        {
            // Plays the card: the cells marked at the start come first, then the balls in order.
            // With 1, 2, 3 and 4 marked, the balls 9, 5 pass, since only the last one fills the
            // row 1 to 5.
            var marked = row.CompleteIndex.ToHashSet();
            for (var ball = 0; ball < row.BallOrder.Count; ball++)
            {
                // The test comes before the ball is added, so the first pass looks at the card as
                // dealt, and the state after the last ball is left to the check below.
                checker.Require(!HasLine(marked), nameof(row.BallOrder), $"the card is complete before ball {ball + 1}.");
                marked.Add(row.BallOrder[ball]);
            }
            checker.Require(HasLine(marked), nameof(row.BallOrder), "the last ball must complete a line.");
            // Ids tell the place in a round: 4, 8 and 12 are fourth cards and pay a fish, the
            // others coins or diamonds.
            if (row.Id % 4 == 0) checker.CheckFishExists(nameof(row.RewardId1), row.RewardId1);
            else checker.Require(row.RewardId1 is ItemConst.GoldID or ItemConst.Diamond, nameof(row.RewardId1), "only the fourth card pays a fish.");
        });

        static bool HasLine(HashSet<int> marked)
        {
            for (var line = 0; line < Size; line++)
                if (IsMarked(marked, line * Size + 1, 1) || IsMarked(marked, line + 1, Size)) return true;
            // The diagonals: 1, 7, 13, 19, 25 with a step of 6, and 5, 9, 13, 17, 21 with a step
            // of 4.
            return IsMarked(marked, 1, Size + 1) || IsMarked(marked, Size, Size - 1);
        }

        static bool IsMarked(HashSet<int> marked, int first, int step)
        {
            for (var i = 0; i < Size; i++)
                if (!marked.Contains(first + i * step)) return false;
            return true;
        }
    }

    void CheckOceanPassConfigs()
    {
        var steps = tables.GetRows<MiniGameOceanPassRewardConfig>().Select(row => row.Id).ToHashSet();
        ForEachRow<MiniGameOceanPassRewardConfig>((row, checker) =>
        {
            checker.Require(row.KeyNum > 0, nameof(row.KeyNum), "a step needs keys.");
            checker.CheckPrize(nameof(row.FreeRewardId), row.FreeRewardId);
            checker.CheckPrize(nameof(row.RVRewardId1), row.RVRewardId1);
            // The second video reward is optional: 0 or less means there is none, and it is not
            // looked up.
            if (row.RVRewardId2 > 0) checker.CheckPrize(nameof(row.RVRewardId2), row.RVRewardId2);
        });
        ForEachRow<MiniGameOceanPassConfig>((row, checker) =>
        {
            // The count is tested first because All is true for an empty list, so a pass without
            // steps would go unnoticed.
            checker.Require(row.RewardIds.Count > 0 && row.RewardIds.All(steps.Contains), nameof(row.RewardIds),
                "a step is not in the table of steps.");
            checker.CheckFishExists(nameof(row.FinalRewardId3), row.FinalRewardId3);
        });
    }

    void CheckTreasureConfigs()
    {
        CheckConsecutive<EndlessRVConfig>("Id", row => row.Id);
        CheckConsecutive<EndlessRVItemConfig>("Id", row => row.Id);
        // A negative reward id stands for compasses, with their number beside it. A row with -1
        // and 2 in its first pair and prizes in the others adds 2 to the sum.
        var compasses = tables.GetRows<EndlessRVItemConfig>().Sum(row =>
            (row.Reward1 < 0 ? row.Reward1Num : 0) + (row.Reward2 < 0 ? row.Reward2Num : 0) + (row.Reward3 < 0 ? row.Reward3Num : 0));
        ForEachRow<EndlessRVConfig>((row, checker) =>
        {
            checker.CheckFishExists(nameof(row.FishId), row.FishId);
            checker.Require(row.CompassNum > 0 && row.CompassNum <= compasses, nameof(row.CompassNum), $"the steps hold {compasses} compasses.");
        });
        ForEachRow<EndlessRVItemConfig>((row, checker) =>
        {
            checker.Require(row.BackgroundColor is >= 1 and <= 3, nameof(row.BackgroundColor), "a colour from 1 to 3 is needed.");
            // Only positive ids are prizes. Compasses have negative ids and would fail the lookup,
            // and 0 is skipped, too.
            foreach (var (column, id) in new[] { (nameof(row.Reward1), row.Reward1), (nameof(row.Reward2), row.Reward2), (nameof(row.Reward3), row.Reward3) })
                if (id > 0) checker.CheckPrize(column, id);
        });
    }

    void CheckFishClashConfigs()
    {
        // Opponents up to this id have pictures of their own; higher ids are those of fish.
        const int LastPlainOpponent = 4;
        CheckConsecutive<FishClashConfig>("ID", row => row.ID);
        ForEachRow<FishClashConfig>((row, checker) =>
        {
            (IReadOnlyList<int> Ids, IReadOnlyList<float> Values)[] all =
            [
                (row.array1_id, row.array1_value), (row.array2_id, row.array2_value), (row.array3_id, row.array3_value),
                (row.array4_id, row.array4_value), (row.array5_id, row.array5_value), (row.array6_id, row.array6_value),
            ];
            // Must come before the slice below, which would throw for 7 columns. The return ends
            // the check of this row only.
            if (row.array_count is < 1 or > 6)
            {
                checker.AddError(nameof(row.array_count), "one to six columns are needed.");
                return;
            }
            var columns = all[..row.array_count];
            for (var i = 0; i < columns.Length; i++)
            {
                // Stops at the first uneven column, so that the solver below gets only rows whose
                // ids and strengths match in the columns used.
                if (columns[i].Ids.Count == 0 || columns[i].Ids.Count != columns[i].Values.Count)
                {
                    checker.AddError($"array{i + 1}_value", "each fish needs its strength.");
                    return;
                }
                foreach (var id in columns[i].Ids)
                    if (id > LastPlainOpponent) checker.CheckFishExists($"array{i + 1}_id", id);
            }
            // Even the best order of play must reach last_array; being equal is enough.
            checker.Require(FishClashSolver.FindBestFinalStrength(row) >= row.last_array, nameof(row.last_array), "nobody can win this round.");
            // From FirstHardRound on, the greedy result must also fall short. With last_array 50,
            // a best of 60 and a greedy 45 pass, but a greedy 50 is reported.
            checker.Require(row.ID < FishClashSolver.FirstHardRound || FishClashSolver.FindGreedyFinalStrength(row) < row.last_array,
                nameof(row.last_array), "this round is won without thinking.");
            // Reading the first value is possible here because the loop above has returned for an
            // empty first column.
            if (row.ID == 1)
                checker.Require(row.array1_value[0] <= row.hero_initial, nameof(row.array1_value),
                    "the first fish of all must be small enough to eat.");
        });
    }
}

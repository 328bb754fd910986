namespace Coralby.Game.Config;

/// <summary>A puzzle of 36 pieces: the number of pieces that each of its three boxes needs, and the rewards in the boxes.</summary>
public sealed record MiniGamePuzzleConfig(
    int Id, IReadOnlyList<int> CostInfo, IReadOnlyList<ItemReward> Reward1, IReadOnlyList<ItemReward> Reward2, int FishRewardId,
    IReadOnlyList<int> KeyAreaInfo, string FishSimpleIcon, string FinishedBigImage) : IValidatableRow
{
    const int PieceCount = 36;

    public IEnumerable<(string Column, string Text)> FindErrors()
    {
        if (CostInfo is not [var first, var second, PieceCount] || first >= second || second >= PieceCount)
            yield return (nameof(CostInfo), "three rising numbers are needed, the last 36.");
        if (KeyAreaInfo.Count <= 2 || KeyAreaInfo.Any(static pieceNumber => pieceNumber is < 1 or > PieceCount))
            yield return (nameof(KeyAreaInfo), "three or more pieces from 1 to 36 are needed.");
    }
}

/// <summary>A dice board: its ring of blocks and the three rewards for steps taken.</summary>
public sealed record MiniGameDiceConfig(
    int Id, IReadOnlyList<int> RewardIds, int FinalRewardStep1, IReadOnlyList<int> FinalRewardId1,
    IReadOnlyList<int> FinalRewardNum1, int FinalRewardStep2, IReadOnlyList<int> FinalRewardId2,
    IReadOnlyList<int> FinalRewardNum2, int FinalRewardStep3, int FinalRewardId3, int FinalRewardNum3);

/// <summary>A block on the dice boards, with its reward.</summary>
public sealed record MiniGameDiceBlockConfig(int Id, int RewardId, int RewardNum);

/// <summary>A bingo card: the cells that are marked from the start, those with coins and diamonds, and the order of the balls.</summary>
public sealed record MiniGameBingoConfig(
    int Id, IReadOnlyList<int> CompleteIndex, IReadOnlyList<int> CoinIndex, int CoinNum, IReadOnlyList<int> DiamondIndex,
    int DiamondNum, IReadOnlyList<int> BallOrder, int RewardId1, int RewardNum1, int RewardId2, int RewardNum2);

/// <summary>An ocean pass: its steps, and the rewards at its end.</summary>
public sealed record MiniGameOceanPassConfig(
    int Id, IReadOnlyList<int> RewardIds, int FinalRewardId1, int FinalRewardNum1, int FinalRewardId2, int FinalRewardNum2,
    int FinalRewardId3, int FinalRewardNum3);

/// <summary>A step of an ocean pass: the keys it needs, its reward, and the additional rewards for a video.</summary>
public sealed record MiniGameOceanPassRewardConfig(
    int Id, int KeyNum, int FreeRewardId, int FreeRewardNum, int RVRewardId1, int RVRewardNum1, int RVRewardId2,
    int RVRewardNum2);

/// <summary>A round of the fish clash: up to six columns of opponents with their strength.</summary>
public sealed record FishClashConfig(
    int ID, int array_count, int hero_initial, int last_array, int reward, IReadOnlyList<int> fish_arrange,
    IReadOnlyList<int> array1_id, IReadOnlyList<float> array1_value, IReadOnlyList<int> array2_id,
    IReadOnlyList<float> array2_value, IReadOnlyList<int> array3_id, IReadOnlyList<float> array3_value,
    IReadOnlyList<int> array4_id, IReadOnlyList<float> array4_value, IReadOnlyList<int> array5_id,
    IReadOnlyList<float> array5_value, IReadOnlyList<int> array6_id, IReadOnlyList<float> array6_value)
{
    /// <summary>The columns in use, each listed from top to bottom.</summary>
    public FishOrBubble[][] Columns => field ??=
        [.. new[] { (array1_id, array1_value), (array2_id, array2_value), (array3_id, array3_value), (array4_id, array4_value), (array5_id, array5_value),
            (array6_id, array6_value) }
            .Take(array_count).Select(static column => column.Item1.Zip(column.Item2, static (id, value) => new FishOrBubble(id, value)).ToArray())];
}

/// <summary>A fish adds its strength to that of the fish that eats it. A bubble, which has no id, multiplies it.</summary>
public readonly record struct FishOrBubble(int Id, float Value)
{
    public bool IsBubble => Id == 0;
}

/// <summary>A period of the endless treasure and the fish at its end.</summary>
public sealed record EndlessRVConfig(int Id, int FishId, int CompassNum, int Duration, int CoolDownTime);

/// <summary>A step of the endless treasure. A reward below 0 is a compass.</summary>
public sealed record EndlessRVItemConfig(
    int Id, bool IsLoop, bool IsRVLevel, int Reward1, int Reward1Num, int Reward2, int Reward2Num, int Reward3,
    int Reward3Num, int BackgroundColor, int CoolDownTimer);

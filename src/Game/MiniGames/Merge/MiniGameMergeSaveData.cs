using System.Text.Json.Serialization;

namespace Coralby.Game.MiniGames;

/// <summary>A kind of sweet: one of three upgrade lines, and one of the ten levels in that line.</summary>
public sealed record MiniGameMergeCellContent(int lineId, int level)
{
    [JsonIgnore]
    public MiniGameMergeCellContent NextLevelContent => this with { level = Math.Min(level + 1, MiniGameMergeCtrl.LEVEL_MAX) };
}

/// <summary>A cell of the board. (0, 0) is at the lower left.</summary>
public readonly record struct GridPos(int x, int y);

/// <summary>A sweet on the board.</summary>
public sealed class MiniGameMergeCellData
{
    public GridPos pos { get; set; }
    public MiniGameMergeCellContent cellContent { get; set; } = new(1, 1);

    public override string ToString() => FormattableString.Invariant($"[<{pos.x},{pos.y}> : <{cellContent.lineId},{cellContent.level}>]");
}

/// <summary>Jar points and jars from the current deal. Not saved.</summary>
public sealed class MiniGameMergeInLevelData
{
    public int jarPointBeforeLevel, jarPointInLevel, convertJarCount;
}

public sealed class MiniGameMergeSaveData : RecurringMiniGameSaveData
{
    public List<MiniGameMergeCellData> cellDatas = [];
    public int passLevelCount, jarCountFromLevel, jarCountFromCoin, jarCountFromDollar;
    public int mergeTimes, mergeTimesClaimedRewardCount;

    /// <summary>Kinds of sweets that have been on the board, and kinds whose reward was claimed.</summary>
    public List<MiniGameMergeCellContent> unlockCellRewards = [], claimedCellRewards = [];

    public void ClearData()
    {
        passLevelCount = jarCountFromLevel = jarCountFromCoin = jarCountFromDollar = mergeTimes = mergeTimesClaimedRewardCount = 0;
        cellDatas = [];
        unlockCellRewards = [];
        claimedCellRewards = [];
    }
}

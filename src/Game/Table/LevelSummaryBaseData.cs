namespace Coralby.Game.Table;

/// <summary>The result of a won deal.</summary>
public sealed class LevelSummaryBaseData
{
    const int UnsetValue = 1_000_000_000;

    public int score;
    public int timeInSecond;
    public int moves;

    /// <summary>Ticks of local time.</summary>
    public long timeStamp;

    /// <summary>Returns a result that any real one beats.</summary>
    public static LevelSummaryBaseData DefaultSummaryData() => new() { moves = UnsetValue, timeInSecond = UnsetValue };

    public LevelSummaryBaseData Clone() => (LevelSummaryBaseData)MemberwiseClone();
}

namespace Coralby.Game.MiniGames;

public sealed class EndlessRVSaveData
{
    /// <summary>Id of the current period.</summary>
    public int curRoundId = 1;

    /// <summary>Number of periods begun so far.</summary>
    public int allRound;

    /// <summary>Id of the next gift.</summary>
    public int curId = 1;

    /// <summary>Start and end of the period, and start of the next one, in Unix seconds; 0 before the first.</summary>
    public long startTime, endTime, nextTime;

    /// <summary>Whether the player was told that the period is over.</summary>
    public bool isEndTips;

    /// <summary>Compasses found in this period.</summary>
    public int num;

    /// <summary>For developers: gifts need no video.</summary>
    public bool SkipRvAd;

    /// <summary>When the next gift can be opened, in Unix seconds; 0 = now.</summary>
    public long coolDownTimer;
}

/// <summary>Data for displaying a gift.</summary>
public sealed record EndlessRV_ItemUIDate(int itemId, Config.EndlessRVItemConfig config, bool isLock);

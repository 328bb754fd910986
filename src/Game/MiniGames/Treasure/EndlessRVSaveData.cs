namespace Coralby.Game.MiniGames;

public sealed class EndlessRVSaveData
{
    /// <summary>The present period.</summary>
    public int curRoundId = 1;

    /// <summary>Periods begun so far.</summary>
    public int allRound;

    /// <summary>The gift that comes next.</summary>
    public int curId = 1;

    /// <summary>Unix seconds: begin and end of the period, and begin of the next. 0 = none has ever begun.</summary>
    public long startTime, endTime, nextTime;

    /// <summary>Whether the player was told that the period is over.</summary>
    public bool isEndTips;

    /// <summary>Compasses found in this period.</summary>
    public int num;

    /// <summary>For developers: gifts need no video.</summary>
    public bool SkipRvAd;

    /// <summary>When the next gift can be had, in Unix seconds; 0 = now.</summary>
    public long coolDownTimer;
}

/// <summary>A gift as the window shows it.</summary>
public sealed record EndlessRV_ItemUIDate(int itemId, Config.EndlessRVItemConfig config, bool isLock);

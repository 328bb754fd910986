using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.MiniGames;

/// <summary>What the games with a time of their own save alike.</summary>
public abstract class MiniGameCycleSaveData
{
    public int version;

    /// <summary>Unix seconds; 0 before the first start.</summary>
    public long startTime, endTime;
}

public static class EventTimes
{
    /// <summary>Times that lie ahead are left from a clock that was ahead. They come back with it; else the game would stand still until then.</summary>
    /// <param name="startTime">Unix seconds.</param>
    /// <param name="endTime">Unix seconds.</param>
    /// <param name="hasEnded">Whether the end was handled: then the rest begins.</param>
    public static void FollowClock(ref long startTime, ref long endTime, bool hasEnded)
    {
        var now = TimeUtil.GetUtcDtSec();
        if (startTime <= now) return;
        (startTime, endTime) = (now, hasEnded ? now : now + (endTime - startTime));
    }
}

/// <summary>A mini-game that runs for some days, rests, and comes again.</summary>
public abstract class MiniGameCycleCtrl<TRecord>(FeatureConfigEnum enableLevel, FeatureConfigEnum disableTemporary, FeatureConfigEnum durationTime,
    FeatureConfigEnum cdTime)
    : BaseRecordCtrl<TRecord> where TRecord : MiniGameCycleSaveData, new()
{
    /// <summary>How long the game rests between its end and its next start, in seconds.</summary>
    protected int cdTimeInConfig => gameCtrl.GetValueByKey<int>(cdTime);

    protected static long Now => TimeUtil.GetUtcDtSec();

    protected override TRecord InitRecord() => new() { version = gameCtrl.AppService.Version };

    public bool CheckEnableByLevel() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(enableLevel);

    /// <summary>False while the game is switched off. One that runs then runs to its end.</summary>
    public bool CheckEnableByDisableTemporary() => gameCtrl.GetValueByKey<int>(disableTemporary) != 1;

    public DateTime GetActivityFinishLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime));

    public bool IsTimeEnd() => Now >= saveData.endTime;

    protected bool IsRunning => saveData.startTime <= Now && !IsTimeEnd();

    /// <summary>Whether a deal that ends now counts. One that began in time does, however long it takes.</summary>
    public bool CountsDeal => IsRunning || saveData.startTime <= gameCtrl.DealBeganAt && gameCtrl.DealBeganAt < saveData.endTime;

    /// <summary>False before the first start.</summary>
    protected bool HasEnded => saveData.endTime > 0 && IsTimeEnd();

    /// <summary>Whether the rest after the last end is over. True before the first start.</summary>
    protected bool HasRested => cdTimeInConfig < Now - saveData.endTime;

    /// <summary>Runs from now until an early morning.</summary>
    protected void StartClock()
    {
        saveData.startTime = Now;
        saveData.endTime = Now + TimeUtil.GetSecondsToTomorrowVeryMorning() + gameCtrl.GetValueByKey<int>(durationTime);
    }

    /// <inheritdoc cref="EventTimes.FollowClock"/>
    protected void FollowClock(bool hasEnded) => EventTimes.FollowClock(ref saveData.startTime, ref saveData.endTime, hasEnded);

    /// <summary>All is won: the rest begins.</summary>
    protected void EndNow()
    {
        saveData.endTime = Now;
    }

    /// <summary>For developers: the end is now.</summary>
    public void BD_ToEndTime() => EndNow();

    /// <summary>For developers: the end was long ago.</summary>
    public void BD_ToNextEvent()
    {
        saveData.endTime = 111;
    }
}

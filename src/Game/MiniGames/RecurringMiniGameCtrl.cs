using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.MiniGames;

/// <summary>Saved fields shared by all mini-games based on <see cref="RecurringMiniGameCtrl{TRecord}"/>.</summary>
public abstract class RecurringMiniGameSaveData
{
    public int version;

    /// <summary>Unix seconds; 0 before the first start.</summary>
    public long startTime, endTime;
}

public static class EventTimes
{
    /// <summary>
    /// Corrects the times of an event whose start lies in the future, because the clock was ahead.
    /// </summary>
    /// <param name="startTime">Unix seconds.</param>
    /// <param name="endTime">Unix seconds.</param>
    /// <param name="hasEnded">Whether the end was already handled. The pause after it then starts now.</param>
    public static void CorrectFutureTimes(ref long startTime, ref long endTime, bool hasEnded)
    {
        var now = TimeUtil.GetUtcDtSec();
        if (startTime <= now) return;
        endTime = hasEnded ? now : now + (endTime - startTime);
        startTime = now;
    }
}

/// <summary>Base class of the mini-games that run for some days, pause, and come back.</summary>
public abstract class RecurringMiniGameCtrl<TRecord>(FeatureConfigEnum enableLevel, FeatureConfigEnum killSwitchKey,
    FeatureConfigEnum durationTime, FeatureConfigEnum cdTime)
    : BaseRecordCtrl<TRecord> where TRecord : RecurringMiniGameSaveData, new()
{
    /// <summary>Pause between the end of an event period and the next start, in seconds.</summary>
    protected int cdTimeInConfig => gameCtrl.GetValueByKey<int>(cdTime);

    protected static long Now => TimeUtil.GetUtcDtSec();

    protected override TRecord InitRecord() => new() { version = gameCtrl.AppService.Version };

    public bool CheckEnableByLevel() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(enableLevel);

    /// <summary>False while the mini-game is switched off in the config. An event period that is already running continues to its end.</summary>
    public bool CheckEnableByDisableTemporary() => gameCtrl.GetValueByKey<int>(killSwitchKey) != 1;

    public DateTime GetActivityFinishLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(saveData.endTime));

    public bool IsTimeEnd() => Now >= saveData.endTime;

    protected bool IsRunning => saveData.startTime <= Now && !IsTimeEnd();

    /// <summary>Whether the last event period is over. False before the first start.</summary>
    protected bool HasEnded => saveData.endTime > 0 && IsTimeEnd();

    /// <summary>Whether the pause after the last event period is over. True before the first start.</summary>
    protected bool IsCooldownOver => cdTimeInConfig < Now - saveData.endTime;

    /// <summary>
    /// Whether it is too late to use or claim what is left of the last event period. Becomes true one second before <see cref="IsCooldownOver"/>.
    /// </summary>
    protected bool IsClaimTimeOver => Now >= saveData.endTime + cdTimeInConfig;

    /// <summary>Starts an event period. It lasts until the next early morning, plus the configured duration.</summary>
    protected void StartEventPeriod()
    {
        saveData.startTime = Now;
        saveData.endTime = Now + TimeUtil.GetSecondsToTomorrowVeryMorning() + gameCtrl.GetValueByKey<int>(durationTime);
    }

    /// <inheritdoc cref="EventTimes.CorrectFutureTimes"/>
    protected void CorrectFutureTimes(bool hasEnded) => EventTimes.CorrectFutureTimes(ref saveData.startTime, ref saveData.endTime, hasEnded);

    /// <summary>Ends the event period early because everything is won. The pause begins.</summary>
    protected void EndEventPeriod()
    {
        saveData.endTime = Now;
    }

    /// <summary>For developers: ends the event period now.</summary>
    public void BD_ToEndTime() => EndEventPeriod();

    /// <summary>For developers: ends the current event by setting its end to a time long ago.</summary>
    public void BD_ToNextEvent()
    {
        saveData.endTime = 111;
    }
}

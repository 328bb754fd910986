using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Table;

/// <summary>When the listener is called: every A seconds; after A, then every B; or after A, then after B and C in turn.</summary>
public enum IntervalTriggerType { SimpleRepeat_AAA, DelayAndRepeat_ABBB, DelayAndShortLongRepeat_ABCBCBC }

/// <summary>The interval that is being counted.</summary>
public enum IntervalTriggerSegment { SegementA, SegementB, SegementC }

/// <summary>Intervals between calls, in seconds. The type decides which of them are used.</summary>
public sealed record IntervalTriggerData(IntervalTriggerType type, float intervalA, float intervalB = 0, float intervalC = 0);

public interface IIntervalTrigger
{
    /// <summary>Called when an interval has passed. Must not register or remove listeners.</summary>
    void TriggerByInterval(object key);
}

/// <summary>Calls listeners back at intervals. The intervals are checked only once a second, so that even many listeners cost little.</summary>
public sealed class IntervalTriggerMgr : HostSingleton<IntervalTriggerMgr>, IUpdate
{
    const float INTERVER_UNIT = 1;

    /// <summary>Tolerance, in seconds: 60 frames of 1/60 s add up to slightly less than a second.</summary>
    const float Tolerance = 1e-4f;

    readonly List<TriggerData> triggerDataList = [];
    float deltaTime;

    sealed class TriggerData(IIntervalTrigger listener, object key, IntervalTriggerData intervals)
    {
        public readonly IIntervalTrigger lisenter = listener;
        public readonly object key = key;
        public readonly IntervalTriggerData intervalData = intervals;
        public bool isEnabled;
        public IntervalTriggerSegment segment;
        public float timeInSegment;
    }

    /// <summary>Registers a listener. Returns false if the key is already taken.</summary>
    public bool RegisterTrigger(IIntervalTrigger listener, object key, IntervalTriggerData data, bool isEnabled)
    {
        if (Find(key) != null) return false;
        triggerDataList.Add(new(listener, key, data) { isEnabled = isEnabled });
        return true;
    }

    public void UnRegisterTriggerListener(IIntervalTrigger listener) => triggerDataList.RemoveAll(trigger => trigger.lisenter.Equals(listener));

    /// <summary>Starts or pauses the timer of a listener. With a reset, it starts again from zero.</summary>
    public bool SetEnable(object key, bool isEnabled, bool needReset)
    {
        if (Find(key) is not { } trigger) return false;
        trigger.isEnabled = isEnabled;
        if (needReset) (trigger.segment, trigger.timeInSegment) = (IntervalTriggerSegment.SegementA, 0);
        return true;
    }

    void IUpdate.Update()
    {
        deltaTime += World.FrameTime;
        if (deltaTime < INTERVER_UNIT - Tolerance) return;
        foreach (var trigger in triggerDataList)
            if (trigger.isEnabled) AdvanceTrigger(trigger, deltaTime);
        deltaTime = 0;
    }

    TriggerData? Find(object key) => triggerDataList.Find(trigger => trigger.key.Equals(key));

    void AdvanceTrigger(TriggerData trigger, float seconds)
    {
        var (pattern, segment) = (trigger.intervalData, trigger.segment);
        trigger.timeInSegment += seconds;
        var interval = segment switch
        {
            IntervalTriggerSegment.SegementA => pattern.intervalA,
            IntervalTriggerSegment.SegementB => pattern.intervalB,
            _ => pattern.intervalC,
        };
        if (trigger.timeInSegment < interval - Tolerance) return;
        trigger.timeInSegment = 0;
        trigger.segment = pattern.type switch
        {
            IntervalTriggerType.SimpleRepeat_AAA => segment,
            IntervalTriggerType.DelayAndShortLongRepeat_ABCBCBC when segment == IntervalTriggerSegment.SegementB => IntervalTriggerSegment.SegementC,
            _ => IntervalTriggerSegment.SegementB,
        };
        trigger.lisenter.TriggerByInterval(trigger.key);
    }
}

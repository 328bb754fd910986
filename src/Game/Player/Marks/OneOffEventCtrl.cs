using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>Remembers what has happened already: starting gifts, introductions, lessons.</summary>
public sealed class OneOffEventCtrl : BaseRecordCtrl<OneOffEventSaveData>
{
    public override string SaveContentKey => SaveModleName.ONE_OFF;

    public bool CheckEventTriggered(OneOffEventType eventType) => GetEventState(eventType) > 0;

    public int GetEventState(OneOffEventType eventType) => saveData.eventDictionary.GetValueOrDefault(eventType.ToString());

    public void TriggerEvent(OneOffEventType eventType, bool isTriggered) => SetEventState(eventType, isTriggered ? 1 : 0);

    /// <summary>Marks an event as happened. Returns true only the first time.</summary>
    public bool TriggerOnce(OneOffEventType eventType)
    {
        if (CheckEventTriggered(eventType)) return false;
        TriggerEvent(eventType, true);
        return true;
    }

    public void SetEventState(OneOffEventType eventType, int state) => Set(eventType.ToString(), state);

    /// <summary>Whether a new player has taken this step.</summary>
    public bool CheckNewbieStepTrigger(NewbieStep step) => saveData.eventDictionary.GetValueOrDefault(Name(step)) > 0;

    public void TriggerNewbieStep(NewbieStep step, bool isTriggered) => Set(Name(step), isTriggered ? 1 : 0);

    static string Name(NewbieStep step) => $"newbie_{step}";

    void Set(string eventName, int state)
    {
        saveData.eventDictionary[eventName] = state;
    }
}

public sealed class OneOffEventSaveData
{
    public int Version = 1;

    /// <summary>An event has happened if its value is above 0.</summary>
    public Dictionary<string, int> eventDictionary = [];
}

using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>Remembers what has happened already: starting gifts, introductions, lessons.</summary>
public sealed class OneOffEventCtrl : BaseRecordCtrl<OneOffEventSaveData>
{
    public override string SaveContentKey => SaveModleName.ONE_OFF;

    public bool CheckEventTriggered(OneOffEventType eventType) => GetEventState(eventType) > 0;

    public int GetEventState(OneOffEventType eventType) => saveData.eventDictionary.GetValueOrDefault(eventType.ToString());

    public void TriggerEvent(OneOffEventType eventType, bool isTriggered) => SetEventState(eventType, isTriggered ? 1 : 0);

    /// <summary>True only the first time.</summary>
    public bool TriggerOnce(OneOffEventType eventType)
    {
        if (CheckEventTriggered(eventType)) return false;
        TriggerEvent(eventType, true);
        return true;
    }

    public void SetEventState(OneOffEventType eventType, int state)
    {
        saveData.eventDictionary[eventType.ToString()] = state;
        IsNeedSave = true;
    }
}

public sealed class OneOffEventSaveData
{
    public int Version = 1;

    /// <summary>A mark is set when its value is above 0.</summary>
    public Dictionary<string, int> eventDictionary = [];
}

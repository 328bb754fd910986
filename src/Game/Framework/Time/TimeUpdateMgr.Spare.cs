using Coralby.Engine;

namespace Coralby.Game.Framework;

partial class TimeUpdateMgr
{
    // Unlike AddUpdateToArray, these events don't remove the callback from other intervals.
    public event Action? frameUpdateArray { add => intervalCallbacks[0].Callbacks += value; remove => intervalCallbacks[0].Callbacks -= value; }
    public event Action? halfSecondUpdateArray { add => intervalCallbacks[1].Callbacks += value; remove => intervalCallbacks[1].Callbacks -= value; }
    public event Action? secondUpdateArray { add => intervalCallbacks[2].Callbacks += value; remove => intervalCallbacks[2].Callbacks -= value; }
    public event Action? minuteUpdateArray { add => intervalCallbacks[3].Callbacks += value; remove => intervalCallbacks[3].Callbacks -= value; }

    public void RemoveUpdateFromArray(Action fun, UpdateFunType type) => intervalCallbacks[(int)type].Callbacks -= fun;

    public DateTime GetRealCurTime() => World.Clock.Local;

    public DateTime GetCurUTCTime() => GetRealCurUTCTime() + timeOffset;

    public DateTime GetCurTime() => GetRealCurTime() + timeOffset;

    /// <summary>Corrects the offset to the server's time after the device's clock was changed.</summary>
    public void SetTimeOffset() => timeOffset = beginGameUtcTime.AddSeconds(TimeUtil.GetElapsedRealtime()) - GetRealCurUTCTime();
}

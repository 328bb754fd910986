using Coralby.Engine;

namespace Coralby.Game.Framework;

// The game doesn't use these members.
partial class TimeUpdateMgr
{
    // Events that add callbacks to the lists directly, without a registration.
    public event Action? frameUpdateArray { add => tickLists[0].Callbacks += value; remove => tickLists[0].Callbacks -= value; }
    public event Action? halfSecondUpdateArray { add => tickLists[1].Callbacks += value; remove => tickLists[1].Callbacks -= value; }
    public event Action? secondUpdateArray { add => tickLists[2].Callbacks += value; remove => tickLists[2].Callbacks -= value; }
    public event Action? minuteUpdateArray { add => tickLists[3].Callbacks += value; remove => tickLists[3].Callbacks -= value; }

    public void RemoveUpdateFromArray(Action fun, UpdateFunType type) => tickLists[(int)type].Callbacks -= fun;

    public DateTime GetRealCurTime() => World.Clock.Local;

    public DateTime GetCurUTCTime() => GetRealCurUTCTime() + timeOffset;

    public DateTime GetCurTime() => GetRealCurTime() + timeOffset;

    /// <summary>Corrects the offset to the server's time after the device's clock was changed.</summary>
    public void SetTimeOffset() => timeOffset = beginGameUtcTime.AddSeconds(TimeUtil.GetElapsedRealtime()) - GetRealCurUTCTime();
}

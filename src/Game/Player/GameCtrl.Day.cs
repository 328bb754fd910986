using Coralby.Game.Screens;

namespace Coralby.Game.Player;

// Updates on a new day. AppServiceController calls this at midnight, or when the player comes back on another day.
// The lucky wheel, the weekly challenge and the daily goals are not listed: they check the date themselves.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl> Run)[] newDaySteps =
    [
        ("the player's day", static root => root.PlayerInfoCtrl.EnterNewDay()),
        ("daily reward", static root => root.dailyRewardCtrl.OnEnterNewLocalDay()),
        ("the day's revenue of videos", static root => root.AdsRevenueCtrl.OnEnterNewDay()),
        ("events", static root => root.RunForEachGameEvent("new day", static gameEvent => gameEvent.OnNewDay())),
        ("open windows", static _ => KvUIMgr.RefreshUIData(KvUIMgr.Instance?.GetTopShowView())),
    ];

    /// <summary>Called when a new day begins in local time. Resets all daily counts.</summary>
    public void EnterNewDay() => RunAndLogErrors(newDaySteps);
}

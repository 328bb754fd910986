namespace Coralby.Game.Player;

// What midnight does. AppServiceController notices it, or that a player comes back on another day.
// The wheel, the week and the goals of the day are not here: they look at the date themselves.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl> Run)[] newDay =
    [
        ("the player's day", static root => root.PlayerInfoCtrl.EnterNewDay()),
        ("daily reward", static root => root.dailyRewardCtrl.OnEnterNewLocalDay()),
        ("the day's revenue of videos", static root => root.AdsRevenueCtrl.OnEnterNewDay()),
        ("events", static root => root.BeginDayOfEvents()),
    ];

    /// <summary>A new day begins by the player's own clock: whatever is counted by the day starts anew.</summary>
    public void EnterNewDay() => TryStart(newDay);
}

namespace Coralby.Game.Player;

// What midnight does. AppServiceController notices it, or that a player comes back on another day.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl> Run)[] newDay =
    [
        ("the player's day", static root => root.PlayerInfoCtrl.EnterNewDay()),
        ("daily reward", static root => root.RenewDailyReward()),
        ("puzzle of the day", static root => root.RenewPuzzle()),
        ("the day's revenue of videos", static root => root.RenewVideoRevenue()),
        ("saved fish of the day", static root => root.RenewSaveFish()),
        ("events", static root => root.BeginDayOfEvents()),
    ];

    /// <summary>A new day begins by the player's own clock: whatever is counted by the day starts anew.</summary>
    public void EnterNewDay() => TryStart(newDay);

    partial void RenewDailyReward();
    partial void RenewPuzzle();
    partial void RenewVideoRevenue();
    partial void RenewSaveFish();
}
